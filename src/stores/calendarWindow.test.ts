import { expect, it } from 'vitest';

import { initialCalendarMonths } from './calendarWindow';

it.each([
  [new Date(2026, 2, 15), '5/2026 4/2026 3/2026 2/2026 1/2026'],
  [new Date(2026, 0, 10), '3/2026 2/2026 1/2026 12/2025 11/2025'],
  [new Date(2026, 11, 31), '2/2027 1/2027 12/2026 11/2026 10/2026'],
])('lists two months on each side of %s, newest first', (now, months) => {
  const listed = initialCalendarMonths(now).map(({ month, year }) => `${month + 1}/${year}`);
  expect(listed.join(' ')).toBe(months);
});

it('keeps the older months that were listed when a new month begins', () => {
  const listed = initialCalendarMonths(new Date(2027, 0, 1), { month: 7, year: 2026 });
  expect(listed.map(({ month }) => month + 1)).toEqual([3, 2, 1, 12, 11, 10, 9, 8]);
});
