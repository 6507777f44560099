import { HabitRepeatFrequency, type HabitStreakDetail } from '@orlenta/contract';
import { expect, it } from 'vitest';

import { indicatorOf, monthAfter, streakWeeks } from './streakCalendar';

const { Daily, Weekly } = HabitRepeatFrequency;
const MARCH = { year: 2026, month: 2 };
const march = (day: number, hour = 12) => new Date(2026, 2, day, hour).toISOString();

const daily = {
  startDate: march(2),
  endDate: null,
  isRepeated: true,
  repeatFrequency: Daily,
  repeatInterval: 1,
  repeatDays: null,
};
const mondays = { ...daily, repeatFrequency: Weekly, repeatDays: [1] };

/** The first 14 days of March, a Sunday first: done "x", due "o", grey ".". */
const marks = (habit: Partial<HabitStreakDetail>) =>
  streakWeeks({ ...daily, ...habit } as HabitStreakDetail, MARCH, 0)
    .flat()
    .slice(0, 14)
    .map((day) => ({ COMPLETED: 'x', NOT_COMPLETED: 'o', INACTIVE: '.' })[indicatorOf(day!)])
    .join('');

it.each<[string, Partial<HabitStreakDetail>, string]>([
  ['ticks count for their local day', { completedDates: [march(3, 0), march(5, 23)] }, '.oxoxooooooooo'],
  [
    'a skipped day is grey unless it was done too',
    { skippedDates: [march(3), march(4)], completedDates: [march(4)] },
    '.o.xoooooooooo',
  ],
  ['a tick on a free day is grey', { ...mondays, completedDates: [march(3), march(9)] }, '.o......x.....'],
  ['no start, no due day', { startDate: undefined }, '..............'],
  [
    'days before an edit keep their plan',
    {
      ...mondays,
      earlierPlans: [{ ...daily, replacedDate: march(6, 0) }],
      completedDates: [march(3), march(5)],
    },
    '.oxox...o.....',
  ],
  [
    'each of several edits holds until the next',
    {
      earlierPlans: [
        { ...mondays, replacedDate: march(12, 0) },
        { ...daily, replacedDate: march(5, 0) },
      ],
    },
    '.ooo....o..ooo',
  ],
])('%s', (_name, habit, expected) => expect(marks(habit)).toBe(expected));

it.each([
  ['Sunday', 0, 0, 5],
  ['Monday', 1, 6, 6],
])('a week that starts on %s moves the 1st', (_name, firstDay, blanks, rows) => {
  const weeks = streakWeeks(daily as HabitStreakDetail, MARCH, firstDay);
  expect([weeks[0]!.findIndex(Boolean), weeks.length, weeks.flat().filter(Boolean).length]).toEqual([
    blanks,
    rows,
    31,
  ]);
});

it('steps over the turn of the year', () => {
  expect(monthAfter({ year: 2026, month: 0 }, -1)).toEqual({ year: 2025, month: 11 });
});
