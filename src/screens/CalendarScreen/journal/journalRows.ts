import { scaleHeight, scaleWidth } from '@orlenta/lumetra';

import { rowOffsets } from '#/components/BottomUpList/rowOffsets';
import {
  getClosestDayIndex,
  getClosestMonthData,
  MONTH_HEADER_HEIGHT,
} from '#/components/ScrollableCalendar/monthTables';
import type { JournalDay, JournalMonthSection } from '#/services/journal/queries';
import type { CalendarMonth } from '#/stores';

import { gridHeightOf } from './gridLayout';

export const DATE_HEADER_HEIGHT = scaleWidth(48);
export const DAY_MARGIN = scaleHeight(20);
export const GRID_MARGIN = scaleHeight(24);

export type JournalRow = { key: string; height: number } & ({ month: CalendarMonth } | { day: JournalDay });

export const calculateItemHeight = (day: JournalDay): number =>
  DATE_HEADER_HEIGHT + GRID_MARGIN + 2 * DAY_MARGIN + gridHeightOf(day);

/** The rows from the bottom up: the newest day first, and each month's header after its days. */
export const journalRows = (sections: readonly JournalMonthSection[]): JournalRow[] =>
  sections
    .flatMap(({ month, year, data }): JournalRow[] => [
      { key: `${year}-${month}`, height: MONTH_HEADER_HEIGHT, month: { month, year } },
      ...data.map((day) => ({ key: day.date, height: calculateItemHeight(day), day })),
    ])
    .reverse();

/** The listed day nearest to a date, or the newest one when the date's year has no month up to it. */
export function closestDay(sections: readonly JournalMonthSection[], date: Date): JournalDay | undefined {
  // The search compares month numbers only, and the journal spans more than a year.
  const ofYear = sections.filter(({ year }) => year === date.getFullYear());
  const { monthData } = getClosestMonthData(ofYear, date);
  return monthData?.data[getClosestDayIndex(ofYear, date) ?? 0] ?? sections.at(-1)?.data.at(-1);
}

/** The distance from the end of the journal to the upper edge of a day. */
export function heightThrough(rows: readonly JournalRow[], dayKey: string): number {
  const lowerRows = rows.slice(0, rows.findLastIndex((row) => 'day' in row && row.key >= dayKey) + 1);
  return rowOffsets(lowerRows, ({ height }) => height).at(-1)!;
}
