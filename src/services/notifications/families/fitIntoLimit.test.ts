import { RepeatFrequency } from '@orlenta/platform';
import { expect, it } from 'vitest';

import { fitIntoLimit } from './fitIntoLimit';

const on = (...days: number[]) => days.map((day) => ({ date: new Date(2026, 0, day, 8) }));
const dailyFrom = (day: number) => [{ ...on(day)[0]!, repeatFrequency: RepeatFrequency.DAILY }];

it.each([
  ['every habit before a second one of any', [on(1, 2, 3), on(20, 21)], 2, [1, 20]],
  ['tomorrow before the month after next', [on(1, 2, 3, 4, 5), on(20, 21, 27, 28)], 6, [1, 2, 3, 4, 20, 21]],
  ['a place for each delivery of a repeat', [dailyFrom(1), on(2, 4, 6, 30)], 9, [1, 2, 4, 6]],
])('keeps %s', (_name, reminders, limit, days) => {
  const kept = fitIntoLimit(reminders, limit).map(({ date }) => date.getDate());
  expect(kept.sort((a, b) => a - b)).toEqual(days);
});
