import dayjs from 'dayjs';

export type CalendarDate = Date | number | string;

export interface CalendarMonthData {
  /** The first day, at local midnight. */
  month: Date;
  /** January is 0. */
  monthNumber: number;
  weeks: { days: Date[] }[];
}

interface CalendarRange {
  minimumDate: CalendarDate;
  maximumDate: CalendarDate;
  /** 0 is Sunday. */
  firstDayOfWeek: number;
}

const DAYS_PER_WEEK = 7;

/** The key of the local day. Months count from 0: 5 March 2024 is "2024_2_5". */
export function getCalendarDateIndexConvention(date: CalendarDate): string {
  const day = dayjs(date);
  return `${day.year()}_${day.month()}_${day.date()}`;
}

function toMonthData(month: Date, firstDayOfWeek: number): CalendarMonthData {
  const year = month.getFullYear();
  const monthNumber = month.getMonth();
  const daysBefore = (month.getDay() - firstDayOfWeek + DAYS_PER_WEEK) % DAYS_PER_WEEK;
  const weekCount = Math.ceil((daysBefore + dayjs(month).daysInMonth()) / DAYS_PER_WEEK);
  const weeks = Array.from({ length: weekCount }, (_, week) => ({
    days: Array.from(
      { length: DAYS_PER_WEEK },
      (_, day) => new Date(year, monthNumber, 1 - daysBefore + week * DAYS_PER_WEEK + day),
    ),
  }));
  return { month, monthNumber, weeks };
}

/** Every month from that of `maximumDate` back to that of `minimumDate`; none for an invalid date. */
export function generateCalendar({
  minimumDate,
  maximumDate,
  firstDayOfWeek,
}: CalendarRange): CalendarMonthData[] {
  const oldest = dayjs(minimumDate);
  const newest = dayjs(maximumDate);
  const length = (newest.year() - oldest.year()) * 12 + newest.month() - oldest.month() + 1;
  return Array.from({ length }, (_, back) =>
    toMonthData(new Date(newest.year(), newest.month() - back), firstDayOfWeek),
  );
}
