import { box, oval, type Path } from '../../../pictures/drawing/kit/curves';
import {
  drawing,
  fill,
  group,
  type Drawing,
  type Moments,
  type Node,
  type Nodes,
} from '../../../pictures/drawing/kit/nodes';

/** A skeleton breathes once in this time. */
const BREATH = 1.6;

const GREY = { block: '#E6EBF0', line: '#F5F7F9' };

/** Rises and falls once; a later block a little later. */
function breathing(position: number): Moments<number> {
  const [low, high] = [0.55, 1];
  const peak = 0.5 + position * 0.12;
  const early = low + (high - low) * Math.max(0, position * 0.08);
  return [
    [0, early],
    [peak, high],
    [BREATH, early],
  ];
}
const breathe = (position: number, ...nodes: Nodes[]) =>
  group({ motion: { opacity: breathing(position) } }, ...nodes);

const bar = (x: number, y: number, width: number, height: number): Path =>
  box(x, y, width, height, height / 2);

/** A habit's card, 343 by 70: emoji, title over details, check. */
const habitCard = (y: number, title: number, details: number): Node[] => [
  fill(GREY.block, box(0, y, 343, 70, 16)),
  fill(
    GREY.line,
    oval(28, y + 35, 12),
    bar(48, y + 19, title, 12),
    bar(48, y + 41, details, 8),
    oval(317, y + 35, 10),
  ),
];

const todayList = drawing(
  343,
  348,
  breathe(0, fill(GREY.block, bar(0, 3, 92, 14), bar(307, 5, 36, 10))),
  [
    [28, 128, 92],
    [114, 96, 120],
    [200, 152, 76],
    [286, 112, 104],
  ].map(([y, title, details], index) => breathe(index + 1, ...habitCard(y!, title!, details!))),
);

const todayReflection = drawing(
  343,
  71,
  breathe(
    0,
    fill(GREY.block, box(0, 0, 343, 70, 16)),
    fill(GREY.line, oval(32, 35, 16), bar(56, 18, 132, 12), bar(56, 42, 84, 8), oval(319, 35, 8)),
  ),
);

/** Seven days, each 48 wide, in the middle of the screen. */
const weeklyCalendar = drawing(
  375,
  67,
  [0, 1, 2, 3, 4, 5, 6].map((day) => {
    const middle = 43.5 + day * 48;
    return breathe(day / 2, fill(GREY.block, bar(middle - 9, 9, 18, 6), oval(middle, 42, 16)));
  }),
);

/** Lies on a habit's own colour. */
const subtasks = drawing(
  343,
  208,
  group({ opacity: 0.25 }, fill('#FFFFFF', box(0, 0, 343, 208, 16))),
  breathe(0, fill('#FFFFFF', bar(16, 20, 88, 12))),
  [150, 112, 176, 96].map((width, index) => {
    const middle = 66 + index * 38;
    return breathe(index + 1, fill('#FFFFFF', bar(16, middle - 5, width, 10), oval(317, middle, 10)));
  }),
);

/** On the cream of the habit screens. */
const CREAM = { block: '#FFFFFF', line: '#FFEACC' };

/** Names of categories, each with its wrapping chips: the widths of every row. */
const habitSelection = drawing(
  327,
  604,
  [
    {
      y: 0,
      heading: 124,
      rows: [
        [148, 126],
        [112, 172],
      ],
    },
    { y: 164, heading: 96, rows: [[178, 104], [134, 140], [160]] },
    {
      y: 380,
      heading: 140,
      rows: [
        [120, 156],
        [186, 98],
        [104, 130],
      ],
    },
  ].map(({ y, heading, rows }, category) => [
    breathe(category * 1.5, fill(CREAM.line, bar(0, y + 6, heading, 14))),
    rows.map((widths, row) =>
      breathe(
        category * 1.5 + row / 2 + 0.5,
        widths.map((width, index) => {
          const [x, top] = [index ? widths[0]! + 8 : 0, y + 36 + row * 48];
          return [
            fill(CREAM.block, bar(x, top, width, 40)),
            fill(CREAM.line, oval(x + 22, top + 20, 10), bar(x + 40, top + 15, width - 56, 10)),
          ];
        }),
      ),
    ),
  ]),
);

/** Title and "Cancel", the habit's card, its colours, its details and its sub-tasks. */
const editHabit = drawing(
  375,
  600,
  breathe(0, fill(CREAM.line, bar(142, 12, 91, 14), bar(307, 13, 44, 12))),
  breathe(
    0.5,
    group(
      { rotate: -2, around: [187.5, 114] },
      fill(CREAM.line, box(40, 70, 295, 88, 16)),
      fill(CREAM.block, box(56, 86, 56, 56, 14), bar(128, 107, 150, 14)),
    ),
  ),
  breathe(
    1,
    fill(CREAM.line, ...[0, 1, 2, 3, 4, 5, 6].map((index) => box(24 + index * 47.8, 182, 40, 40, 12))),
  ),
  breathe(
    1.5,
    fill(CREAM.block, box(24, 238, 327, 227, 16)),
    [0, 1, 2, 3].map((row) => {
      const middle = 266 + row * 57;
      return fill(
        CREAM.line,
        oval(52, middle, 10),
        bar(72, middle - 5, 84, 10),
        bar(275, middle - 5, 60, 10),
      );
    }),
  ),
  breathe(
    2,
    fill(CREAM.block, box(24, 481, 327, 119, 16)),
    fill(CREAM.line, bar(40, 503, 96, 12), bar(40, 540, 170, 10), bar(40, 572, 132, 10)),
  ),
);

export const animations: Record<string, { drawing: Drawing; seconds: number }> = Object.fromEntries(
  Object.entries({
    'Today/today-list-skeleton': todayList,
    'Today/today-reflection-skeleton': todayReflection,
    'Today/today-weekly-calendar-skeleton': weeklyCalendar,
    'Today/habit-subtasks-skeleton': subtasks,
    'HabitSelection/habitSelection': habitSelection,
    'HabitScreenBody/editHabitSkeleton': editHabit,
  }).map(([name, drawn]) => [name, { drawing: drawn, seconds: BREATH }]),
);
