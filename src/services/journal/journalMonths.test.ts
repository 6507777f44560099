import type { HabitItem, LogEntry } from '@orlenta/contract';
import { expect, it } from 'vitest';

import { journalMonths } from './journalMonths';

const texts = { localize: (key: string) => key, localizeNum: String };

const at = (month: number, day: number, hour = 0) => new Date(2026, month, day, hour).toISOString();

const done = (date: string, hour: number) =>
  ({
    title: `${hour}`,
    date,
    isCompleted: true,
    completionDate: at(0, 5, hour),
    goalUnit: null,
  }) as HabitItem;
const open = (date: string) => ({ date, isCompleted: false, completionDate: null }) as HabitItem;
const log = (date: string) => ({ type: 'note', date, data: [] }) as LogEntry;

it('lists the days with something on them, seven things a row, in the order in which they happened', () => {
  const eight = [8, 3, 5, 1, 2, 7, 6, 4].map((hour) => done(at(0, 5), hour));
  const habits = [open(at(2, 9)), ...eight, open(at(0, 5)), open(at(0, 7))];
  const months = journalMonths({ habits, logs: [log(at(2, 9, 20)), log(at(0, 3, 23))] }, texts);

  const days = months.map(({ year, month, data }) => [year, month, data.map(({ date }) => date)]);
  expect(days).toEqual([
    [2026, 0, [at(0, 3), at(0, 5)]],
    [2026, 2, [at(2, 9)]],
  ]);
  const { totalHabitCountForDay, completedItemCount, completedHabitItems } = months[0]!.data[1]!;
  expect([totalHabitCountForDay, completedItemCount]).toEqual([9, 8]);
  expect(completedHabitItems.map((row) => row.map(({ title }) => title).join(''))).toEqual(['1234567', '8']);
});
