import { FIRST_HABIT } from '@orlenta/contract';
import { sql } from 'kysely';

import type { Database } from '../database/openDatabase';

const { symbol, endDate, isRepeated, repeatFrequency, repeatInterval } = FIRST_HABIT;

const isPlannedAs = (plan: object) => sql`plan::jsonb @> ${JSON.stringify(plan)}::jsonb`;
const isFirstHabit = isPlannedAs(FIRST_HABIT);
const isStillDaily = isPlannedAs({ symbol, endDate, isRepeated, repeatFrequency, repeatInterval });

/** The first habit of the onboarding, while it has not been edited. */
const untouchedFirstHabit = (accountId: string) => sql`
  select id from habit join habit_version on habit_id = id
  where account_id = ${accountId}
  group by id
  having bool_and(${isFirstHabit}) and count(distinct plan ->> 'title') = 1 and count(distinct start_day) = 1`;

/**
 * Whether the account has any other habit than an untouched first one, or has used that one. The onboarding itself
 * completes it on its first day.
 */
export async function hasUsedHabits(db: Database, accountId: string): Promise<boolean> {
  const { rows } = await sql`
    select from habit
    where account_id = ${accountId} and (
      id not in (${untouchedFirstHabit(accountId)})
      or sticker is not null
      or exists (
        select from habit_day join habit_version using (habit_id)
        where habit_id = id and (day <> start_day or state <> 'done')
      )
    ) limit 1`.execute(db);
  return rows.length > 0;
}

/**
 * Both accounts may have the first habit of the onboarding. The one of `fromId` is deleted, unless it was edited, and
 * its ticks go to the one of `accountId`, which may have been edited since, but must have been due every day. That one
 * then begins on the earlier first day, so that days without a tick count as missed.
 */
export async function mergeFirstHabit(db: Database, accountId: string, fromId: string): Promise<void> {
  const { rows } = await sql<{ id: string }>`
    select id from habit join habit_version on habit_id = id
    where account_id = ${accountId}
    group by id
    having bool_or(${isFirstHabit}) and bool_and(${isStillDaily}) and count(distinct start_day) = 1
    order by position limit 1`.execute(db);
  const own = rows[0];
  if (!own) return;

  await sql`
    with other as (${untouchedFirstHabit(fromId)}), moved as (
      select distinct on (day) day, state, at from habit_day join other on habit_id = id order by day, state
    ), added as (
      insert into habit_day select ${own.id}, day, state, at from moved
      on conflict (habit_id, day) do update set state = excluded.state, at = excluded.at
      where excluded.state = 'done'
    ), begun as (
      select min(start_day) as day from habit_version join other on habit_id = id
    ), moved_start as (
      update habit_version set start_day = begun.day from begun
      where habit_id = ${own.id} and start_day > begun.day
    ), joined as (
      update habit set
        sticker = coalesce(sticker, (select max(sticker) from habit join other using (id))),
        joined_ids = joined_ids || array(select id from other)
      where id = ${own.id}
    )
    delete from habit where id in (select id from other)`.execute(db);
  await sql`
    update habit set mark_count = (select count(*) from habit_day where habit_id = id)
      + (select count(*) from subhabit_day where habit_id = id)
    where id = ${own.id}`.execute(db);
}
