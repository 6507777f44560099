import { type CalendarDay, calendarDay, weekdayOf } from '@orlenta/contract';

import type { CalendarMonth } from '#/stores';

const DAYS_IN_WEEK = 7;

/**
 * The weeks that hold a month's days, each from the first day of the week on. Days of the neighbouring months fill
 * the first and the last one.
 */
export function monthGrid({ year, month }: CalendarMonth, firstDayOfWeek: number): CalendarDay[][] {
  const first = calendarDay(year, month, 1);
  const last = calendarDay(year, month + 1, 0);
  const weeks: CalendarDay[][] = [];
  for (
    let start = first - ((weekdayOf(first) - firstDayOfWeek + DAYS_IN_WEEK) % DAYS_IN_WEEK);
    start <= last;
    start += DAYS_IN_WEEK
  ) {
    weeks.push(Array.from({ length: DAYS_IN_WEEK }, (_, position) => start + position));
  }
  return weeks;
}

/** The month itself and those after it. */
export const monthsFrom = (now: Date, count: number): CalendarMonth[] =>
  Array.from({ length: count }, (_, position) => {
    const first = new Date(now.getFullYear(), now.getMonth() + position, 1);
    return { month: first.getMonth(), year: first.getFullYear() };
  });
