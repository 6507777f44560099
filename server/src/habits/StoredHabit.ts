import { type CalendarDay, type DueRule, isDueOn, type RepeatPlan, type SavedHabit } from '@orlenta/contract';
import { sql } from 'kysely';
import { jsonArrayFrom } from 'kysely/helpers/postgres';

import type { Database } from '../database/openDatabase';
import { momentOn } from '../http/days';
import { RequestError } from '../http/RequestError';
import type { Account } from '../identity/sessions';
import type { HabitPlan } from './tables';

interface Version {
  fromDay: CalendarDay;
  rule: DueRule;
  plan: HabitPlan;
  /** The size of the plan as JSON. */
  bytes: number;
}

export interface StoredHabit {
  id: string;
  createdDate: string;
  sticker: string | null;
  markCount: number;
  /** The current plan first. */
  versions: [Version, ...Version[]];
}

export type DayState = 'done' | 'skipped';

/**
 * All habits in the order in which they were made, or those asked for. They come as one JSON text: that takes half
 * the time of as many rows.
 */
export async function loadHabits(db: Database, { id, timeZone }: Account, habitIds?: string[]) {
  const rows = db
    .selectFrom('habit')
    .innerJoin('habitVersion', 'habitVersion.habitId', 'habit.id')
    .select(['habit.id', 'createdAt as created', 'sticker', 'fromDay as since', 'startDay as first'])
    .select([
      'endDay as last',
      'markCount as marks',
      'plan',
      sql<number>`octet_length(plan::text)`.as('bytes'),
    ])
    .where('accountId', '=', id)
    .$if(habitIds !== undefined, (query) => query.where(sql<boolean>`habit.id = any(${habitIds}::uuid[])`))
    .orderBy('position')
    .orderBy('fromDay', 'desc');
  const { versions } = await db.selectNoFrom(jsonArrayFrom(rows).as('versions')).executeTakeFirstOrThrow();

  const habits = new Map<string, StoredHabit>();
  for (const { id, created, sticker, since, first, last, marks, plan, bytes } of versions) {
    plan.startDate = momentOn(first, plan.startDate, timeZone);
    plan.endDate = last === null ? null : momentOn(last, plan.endDate!, timeZone);
    const { isRepeated, repeatFrequency, repeatInterval, repeatDays } = plan;
    const rule = { startDay: first, endDay: last, isRepeated, repeatFrequency, repeatInterval, repeatDays };
    const version = { fromDay: since, rule, plan, bytes };
    const habit = habits.get(id);
    if (habit) habit.versions.push(version);
    else
      habits.set(id, {
        id,
        createdDate: new Date(created).toISOString(),
        sticker,
        markCount: marks,
        versions: [version],
      });
  }
  return [...habits.values()];
}

/** By the ids of guests' habits, those of the account's habits with which they were joined. */
export async function findJoinedHabits(db: Database, accountId: string, habitIds: string[]) {
  const { rows } = await sql<{ id: string; joinedId: string }>`
    select id, joined_id from habit, unnest(joined_ids) as joined_id
    where account_id = ${accountId} and joined_id = any(${habitIds}::uuid[])`.execute(db);
  return new Map(rows.map(({ id, joinedId }) => [joinedId, id]));
}

/** A request may have been under way while the habit that it names was joined. Then the result has another id. */
export async function loadHabit(db: Database, account: Account, habitId: string): Promise<StoredHabit> {
  const [habit] = await loadHabits(db, account, [habitId]);
  if (habit) return habit;
  const [joinedId] = (await findJoinedHabits(db, account.id, [habitId])).values();
  if (!joinedId) throw new RequestError('NOT_FOUND');
  return loadHabit(db, account, joinedId);
}

export const planOn = ({ versions }: StoredHabit, day: CalendarDay): Version =>
  versions.find(({ fromDay }) => fromDay <= day) ?? versions[0];

/** Used by every list, count and streak. A completed day still counts after the plan has changed. */
export function isOnDay(habit: StoredHabit, day: CalendarDay, state: DayState | undefined): boolean {
  return state === 'done' || (state !== 'skipped' && isDueOn(planOn(habit, day).rule, day));
}

export function repeatPlanOf(plan: RepeatPlan): RepeatPlan {
  const { startDate, endDate, isRepeated, repeatFrequency, repeatInterval, repeatDays } = plan;
  return { startDate, endDate, isRepeated, repeatFrequency, repeatInterval, repeatDays };
}

export function toHabit({ id, createdDate, versions: [{ plan }] }: StoredHabit): SavedHabit {
  return { id, createdDate, ...plan };
}
