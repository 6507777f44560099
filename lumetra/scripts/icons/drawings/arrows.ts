import { fill, type Drawing } from './parts';

export const arrows = {
  arrowDown: [['M12 5v14M6 13l6 6 6-6']],
  arrowLeft: [['M19 12H5M11 6l-6 6 6 6']],
  arrowRight: [['M5 12h14M13 6l6 6-6 6']],
  arrowUp: [['M12 19V5M6 11l6-6 6 6']],
  chevronDown: [['M6 9l6 6 6-6']],
  chevronLeft: [['M15 6l-6 6 6 6']],
  chevronRight: [['M9 6l6 6-6 6']],
  chevronUp: [['M6 15l6-6 6 6']],
  login: [['M3 12h12M11 8l4 4-4 4M14 4h3a3 3 0 0 1 3 3v10a3 3 0 0 1-3 3h-3']],
  progressDown: [['M6 9.5h12l-6 5z', fill('M6 9.5h12l-6 5z')]],
  progressUp: [['M6 14.5h12l-6-5z', fill('M6 14.5h12l-6-5z')]],
  reload: [['M4.5 9a8 8 0 0 1 15.4 2M19.5 15a8 8 0 0 1-15.4-2'], ['M4 5v4h4'], ['M20 19v-4h-4']],
  restore: [['M6.5 17.5a8 8 0 1 1 5 2'], ['M7 12.5v5H2']],
  share: [['M12 15V3M8 7l4-4 4 4M5 11v7a3 3 0 0 0 3 3h8a3 3 0 0 0 3-3v-7']],
  sort: [['M7 20V4M3 8l4-4 4 4M17 4v16M13 16l4 4 4-4']],
  upload: [['M12 16V4M6 10l6-6 6 6M5 20h14']],
  cycle: [['M15.4 4.7a8 8 0 1 1-6.8 0']],
  timer: [['M8 19a8 8 0 1 1 8 0']],
} satisfies Record<string, Drawing>;
