import { partsOf } from '@orlenta/contract';
import { expect, it } from 'vitest';

import { monthGrid } from './monthGrid';

it.each([
  ['a month that begins with the week', 2026, 1, 0, [4, 1, 28]],
  ['a Sunday in a week that begins on Monday', 2026, 1, 1, [5, 26, 1]],
  ['a long month over six weeks', 2027, 4, 0, [6, 25, 5]],
  ['December, with days of January', 2027, 11, 1, [5, 29, 2]],
])('holds %s', (_, year, month, firstDayOfWeek, [count, first, last]) => {
  const weeks = monthGrid({ year, month }, firstDayOfWeek);
  const dayOfMonth = (day: number | undefined) => partsOf(day!).dayOfMonth;
  expect([weeks.length, dayOfMonth(weeks[0]![0]), dayOfMonth(weeks.at(-1)!.at(-1))]).toEqual([
    count,
    first,
    last,
  ]);
});
