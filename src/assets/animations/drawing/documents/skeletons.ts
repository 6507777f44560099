import { box, oval, type Path } from '../../../pictures/drawing/kit/curves';
import {
  drawing,
  fill,
  group,
  type Drawing,
  type Moments,
  type Node,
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
const breathe = (position: number, ...nodes: Node[]) =>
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

export const animations: Record<string, { drawing: Drawing; seconds: number }> = Object.fromEntries(
  Object.entries({
    'Today/today-list-skeleton': todayList,
    'Today/today-reflection-skeleton': todayReflection,
    'Today/today-weekly-calendar-skeleton': weeklyCalendar,
    'Today/habit-subtasks-skeleton': subtasks,
  }).map(([name, drawn]) => [name, { drawing: drawn, seconds: BREATH }]),
);
