/** Each group counts one thing and has a badge for each target. The order is that of the list. */
const GROUPS = {
  Habit: { targets: [1, 5, 10, 25, 50], gradientColor: '#BCEB9A', shareColor: '#2F7A06' },
  Streak: { targets: [3, 7, 30, 100, 365], gradientColor: '#FFD599', shareColor: '#B8430F' },
  PerfectDay: { targets: [1, 7, 30, 100, 365], gradientColor: '#A4DFFB', shareColor: '#0B66A8' },
  Reflection: { targets: [1, 7, 30, 100, 365], gradientColor: '#EBCDFF', shareColor: '#5B33B0' },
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
