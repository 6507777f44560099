import { type Habit, HabitRepeatFrequency } from '@orlenta/contract';
import { afterEach, expect, it, vi } from 'vitest';

import { startingToday, withEdit } from './routineRow';

afterEach(() => void vi.useRealTimers());

const { Weekly, None } = HabitRepeatFrequency;
const onDay = (dayOfMonth: number, hour = 0) => new Date(2027, 2, dayOfMonth, hour).toISOString();

/** Loaded late on Thursday, 11 March. */
const weekly = {
  startDate: onDay(11, 23),
  isRepeated: true,
  repeatFrequency: Weekly,
  repeatInterval: 1,
  repeatDays: [4],
} as Habit;
const once = { ...weekly, isRepeated: false, repeatFrequency: None, repeatDays: null };

it.each<[string, Habit, Partial<Habit>[], Partial<Habit>]>([
  ['a weekly habit', weekly, [], { startDate: onDay(12), repeatDays: [5] }],
  ['one of another colour', weekly, [{ primaryColor: 'red' }], { startDate: onDay(12), repeatDays: [5] }],
  [
    'chosen weekdays',
    weekly,
    [{ repeatDays: [2, 4] }, { primaryColor: 'red' }],
    { startDate: onDay(12), repeatDays: [2, 4] },
  ],
  ['a one-time habit', once, [], { startDate: onDay(12) }],
  ['a chosen day', once, [{ startDate: onDay(20) }, { primaryColor: 'red' }], { startDate: onDay(20) }],
])('a routine that is added after midnight begins on the new day: %s', (_name, item, edits, expected) => {
  const row = edits.reduce(
    (current, edit) => ({ ...current, ...withEdit(current, { ...current.item, ...edit }) }),
    {
      item,
      isSelected: true,
    },
  );
  vi.useFakeTimers({ now: new Date(onDay(12, 1)) });
  expect(startingToday(row)).toMatchObject(expected);
});
