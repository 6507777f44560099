/** Each group counts one thing and has a badge for each target. The order is that of the list. */
const GROUPS = {
  Habit: { targets: [1, 5, 10, 25, 50], gradientColor: '#BCEB9A', shareColor: '#143D1C' },
  Streak: { targets: [3, 7, 30, 100, 365], gradientColor: '#FFD599', shareColor: '#5C1D10' },
  PerfectDay: { targets: [1, 7, 30, 100, 365], gradientColor: '#A4DFFB', shareColor: '#0A2F57' },
  Reflection: { targets: [1, 7, 30, 100, 365], gradientColor: '#EBCDFF', shareColor: '#21106F' },
};

export type BadgeGroup = keyof typeof GROUPS;

export interface Badge {
  /** Stored with every earned badge, so it must never change. */
  id: string;
  group: BadgeGroup;
  target: number;
  gradientColor: string;
  shareColor: string;
}

export const BADGES: Badge[] = Object.entries(GROUPS).flatMap(([group, { targets, ...colors }]) =>
  targets.map((target) => ({ id: `${group}-${target}`, group: group as BadgeGroup, target, ...colors })),
);

export const UNEARNED_COLOR = '#E6EBF0';
