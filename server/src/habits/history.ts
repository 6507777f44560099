import type { CalendarDay } from '@orlenta/contract';
import { sql } from 'kysely';

import type { Database } from '../database/openDatabase';
import { inBatches } from '../limits/inSlices';
import type { DayState, StoredHabit } from './StoredHabit';

/** The state of a habit by day. The days of each state are in ascending order. */
export type History = Map<CalendarDay, DayState>;

const ROWS_PER_QUERY = 6000;
const ALL_DAYS = { first: -(2 ** 31), last: 2 ** 31 - 1 };

/**
 * Years of days arrive as a handful of texts, one for each habit and state: that takes a quarter of the time of
 * sorted lists.
 */
export async function loadHistories(
  db: Database,
  habits: StoredHabit[],
  { first = ALL_DAYS.first, last = ALL_DAYS.last }: { first?: CalendarDay; last?: CalendarDay } = {},
): Promise<(habitId: string) => History> {
  const histories = new Map<string, History>();
  const expectedRows = ({ markCount }: StoredHabit) => Math.min(markCount, last - first + 1);
  for (const batch of inBatches(habits, expectedRows, ROWS_PER_QUERY)) {
    const rows = await db
      .selectFrom('habitDay')
      .select(['habitId', 'state', sql<string>`string_agg(day::text, ',')`.as('days')])
      .where(sql<boolean>`habit_id = any(${batch.map(({ id }) => id)}::uuid[])`)
      .where('day', '>=', first)
      .where('day', '<=', last)
      .groupBy(['habitId', 'state'])
      .execute();
    for (const { habitId, state, days } of rows) {
      const history = histories.get(habitId) ?? new Map();
      for (const day of Int32Array.from(days.split(','), Number).sort()) history.set(day, state);
      histories.set(habitId, history);
    }
  }
  return (habitId) => histories.get(habitId) ?? new Map();
}

/** Every day of one habit that was done or skipped, in order and with its timestamp. */
export async function loadMarkedDays(db: Database, habitId: string) {
  const days: { day: CalendarDay; state: DayState; at: Date }[] = [];
  for (;;) {
    const page = await db
      .selectFrom('habitDay')
      .select(['day', 'state', 'at'])
      .where('habitId', '=', habitId)
      .where('day', '>', days.at(-1)?.day ?? ALL_DAYS.first)
      .orderBy('day')
      .limit(ROWS_PER_QUERY)
      .execute();
    days.push(...page);
    if (page.length < ROWS_PER_QUERY) return days;
  }
}
