export interface CalendarMonth {
  /** 0 to 11 */
  month: number;
  year: number;
}

export const INITIAL_NUMBER_OF_PREV_MONTHS = 2;
export const INITIAL_NUMBER_OF_NEXT_MONTHS = 2;

/** No older month is ever loaded. */
export const MIN_DATE_TO_SHOW: CalendarMonth = { month: 0, year: 2015 };

/** The months that the calendar lists, newest first: those around now, and further back if `oldest` was listed. */
export function initialCalendarMonths(now: Date, oldest?: CalendarMonth): CalendarMonth[] {
  const monthsBack = oldest ? (now.getFullYear() - oldest.year) * 12 + now.getMonth() - oldest.month : 0;
  const count = Math.max(monthsBack, INITIAL_NUMBER_OF_PREV_MONTHS) + 1 + INITIAL_NUMBER_OF_NEXT_MONTHS;
  return Array.from({ length: count }, (_, position) => {
    const first = new Date(now.getFullYear(), now.getMonth() + INITIAL_NUMBER_OF_NEXT_MONTHS - position, 1);
    return { month: first.getMonth(), year: first.getFullYear() };
  });
}
