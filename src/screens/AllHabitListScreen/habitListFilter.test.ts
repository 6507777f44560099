import { type Habit, HabitRepeatFrequency } from '@orlenta/contract';
import { LumetraUnitLocalizer } from '@orlenta/lumetra';
import { afterAll, expect, it, vi } from 'vitest';

import { type DescriptionWords, getDescriptionTitle } from './getDescriptionTitle';
import { HABIT_FILTERS, HabitListFilter, isExpired } from './habitListFilter';

vi.stubEnv('TZ', 'Europe/Berlin');
afterAll(() => void vi.unstubAllEnvs());

const { Daily, Weekly, Monthly } = HabitRepeatFrequency;
const habit = (fields: Partial<Habit>) =>
  ({ isRepeated: true, repeatFrequency: Daily, repeatInterval: 1, endDate: null, ...fields }) as Habit;

// The clocks go forward on this day.
const endDate = '2026-03-29T09:00:00+02:00';

it.each([
  [null, '2026-03-29T23:59:59', false],
  [0, '2026-03-29T23:59:59', false],
  [null, '2026-03-30T00:00:00', true],
  [18 * 3600, '2026-03-29T18:00:00.900', false],
  [18 * 3600, '2026-03-29T18:00:01', true],
])('with the time of day %s, a habit at %s has expired: %s', (startTimeSeconds, now, expected) => {
  expect(isExpired(habit({ endDate, startTimeSeconds }), new Date(now))).toBe(expected);
});

const now = new Date('2026-04-02T12:00:00+02:00');
const words = {
  localize: (key: string, args: string[] = []) =>
    [key.replace('editRepeatSheet_feedback_', ''), ...args].join(' '),
  localizeNum: String,
  localizeUnitWithValue: new LumetraUnitLocalizer('en').localizeUnitWithValue,
  formatDate: (date: string) => date.slice(0, 10),
} as unknown as DescriptionWords;
const once = { isRepeated: false, repeatFrequency: null };

it.each<[Partial<Habit>, Partial<Record<HabitListFilter, string>>]>([
  [{ repeatInterval: 3 }, { ALL: 'everyXDays_text_v2 3 days', DAILY: 'everyXDays_text_v2 3 days' }],
  [
    { endDate },
    {
      ALL: 'taskList_sorting_stopped_text 2026-03-29',
      EXPIRED_HABITS: 'taskList_sorting_stopped_text 2026-03-29',
    },
  ],
  [
    { repeatFrequency: Weekly, endDate },
    {
      ALL: 'taskList_sorting_stopped_text 2026-03-29',
      WEEKLY: 'everyWeek_selectedDays_text_v2',
      EXPIRED_HABITS: 'taskList_sorting_stopped_text 2026-03-29',
    },
  ],
  [
    { repeatFrequency: Monthly, repeatInterval: 2 },
    {
      ALL: 'everyXWeeks_selectedDays_text_v2 2 months',
      MONTHLY: 'everyXWeeks_selectedDays_text_v2 2 months',
    },
  ],
  [
    { ...once, startDate: '2026-04-01T22:30:00Z' },
    { ALL: 'Today_text', NO_REPEAT: 'Today_text' },
  ],
  [
    // The end is left from a repetition that was switched off.
    { ...once, startDate: endDate, endDate },
    { ALL: 'onSpecificDate_text 2026-03-29', NO_REPEAT: 'onSpecificDate_text 2026-03-29' },
  ],
])('%j is listed and described under these filters', (fields, expected) => {
  const listed = Object.values(HabitListFilter)
    .filter((filter) => HABIT_FILTERS[filter](habit(fields), now))
    .map((filter) => [filter, getDescriptionTitle(habit(fields), filter, now, words)]);
  expect(Object.fromEntries(listed)).toEqual(expected);
});
