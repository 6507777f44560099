import type { CalendarDay } from '@orlenta/contract';
import { sql } from 'kysely';

import type { Database } from '../database/openDatabase';
import type { DayState } from './StoredHabit';

/** What happened to a habit, by day. The days of one state stand in their order. */
export type History = Map<CalendarDay, DayState>;

/**
 * Years of days arrive as a handful of texts, one for each habit and state: that takes a quarter of the time of
 * sorted lists.
 */
export async function loadHistories(
  db: Database,
  accountId: string,
  range?: { first: CalendarDay; last: CalendarDay },
  habitIds?: string[],
): Promise<(habitId: string) => History> {
  const rows = await db
    .selectFrom('habitDay')
    .innerJoin('habit', 'habit.id', 'habitDay.habitId')
    .select(['habitId', 'state', sql<string>`string_agg(day::text, ',')`.as('days')])
    .where('accountId', '=', accountId)
    .$if(range !== undefined, (query) =>
      query.where('day', '>=', range!.first).where('day', '<=', range!.last),
    )
    .$if(habitIds !== undefined, (query) => query.where(sql<boolean>`habit_id = any(${habitIds}::uuid[])`))
    .groupBy(['habitId', 'state'])
    .execute();
  const histories = new Map<string, History>();
  for (const { habitId, state, days } of rows) {
    const history = histories.get(habitId) ?? new Map();
    const inOrder = days
      .split(',')
      .map(Number)
      .sort((a, b) => a - b);
    for (const day of inOrder) history.set(day, state);
    histories.set(habitId, history);
  }
  return (habitId) => histories.get(habitId) ?? new Map();
}
