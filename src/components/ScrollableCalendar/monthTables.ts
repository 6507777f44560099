import { dayOf } from '@orlenta/contract';
import { capitalized, scaleWidth } from '@orlenta/lumetra';
import dayjs, { type Dayjs } from 'dayjs';

import type { JournalDay, JournalMonthSection } from '#/services/journal/queries';

export const MONTH_HEADER_HEIGHT = scaleWidth(72);

/** From January to December: behind the month's name, in the colour of its picture. */
export const MONTH_COLOR: readonly string[] = [
  '#A4DFFB',
  '#FEEBF5',
  '#A4DFFB',
  '#BCEB9A',
  '#DEF5CC',
  '#A4DFFB',
  '#FFEDED',
  '#5FC9F6',
  '#FFDE66',
  '#FFB64D',
  '#C1C9D4',
  '#D89BFF',
];

/** The names from January to December. Components pass `useDayjs()`, so that the names follow the language. */
export const getMonthKey = (dateOf: (date: Date) => Dayjs = dayjs): string[] =>
  MONTH_COLOR.map((_, month) => {
    const date = dateOf(new Date(2000, month));
    return capitalized(date.format('MMMM'), date.locale());
  });

const isReadable = (date: Date | undefined): date is Date => !!date && !Number.isNaN(date.getTime());

interface ClosestMonth {
  monthData?: JournalMonthSection;
  /** -1 without a month. */
  monthIndex: number;
}

/** The section of the date's month, or of the last one before it in the year. Without a date that is today's. */
export function getClosestMonthData(
  sections: readonly JournalMonthSection[] = [],
  date?: Date,
): ClosestMonth {
  const wanted = (isReadable(date) ? date : new Date()).getMonth();
  for (let month = wanted; month >= 0; month--) {
    const monthIndex = sections.findIndex((section) => section.month === month);
    if (monthIndex >= 0) return { monthData: sections[monthIndex], monthIndex };
  }
  return { monthIndex: -1 };
}

/** Within the closest month: the day itself, else the last one before it, else the first. Null without a month. */
export function getClosestDayIndex(sections?: readonly JournalMonthSection[], date?: Date): number | null {
  if (!sections) return 0;
  const { monthData } = getClosestMonthData(sections, date);
  if (!monthData) return null;
  const wanted = dayOf(isReadable(date) ? date : new Date());
  const isNotLater = (entry: JournalDay) => dayOf(entry.date) <= wanted;
  return Math.max(monthData.data.findLastIndex(isNotLater), 0);
}
