import { expect, it } from 'vitest';

import type { JournalMonthSection } from '#/services/journal/queries';

import { getClosestDayIndex, getClosestMonthData } from './monthTables';

/** A section of the journal: its year, its month counted from one, and the days that it has. */
const section = (year: number, month: number, ...days: number[]) =>
  ({
    year,
    month: month - 1,
    data: days.map((day) => ({ date: new Date(year, month - 1, day).toISOString() })),
  }) as JournalMonthSection;

const spring = [section(2027, 3, 1, 9), section(2027, 4, 3, 10, 20)];

it.each([
  ['the day itself', spring, new Date(2027, 2, 1), [0, 0]],
  ['the last day before', spring, new Date(2027, 3, 15, 12), [1, 1]],
  ['the first day when all come later', spring, new Date(2027, 3, 2), [1, 0]],
  ['the month before', spring, new Date(2027, 4, 5), [1, 2]],
  ['nothing of the year before', [section(2026, 12, 24)], new Date(2027, 0, 1), [-1, null]],
  ['nothing for an unreadable date without sections', [], new Date(NaN), [-1, null]],
])('finds %s', (_, sections, date, [monthIndex, dayIndex]) => {
  expect(getClosestMonthData(sections, date).monthIndex).toBe(monthIndex);
  expect(getClosestDayIndex(sections, date)).toBe(dayIndex);
});
