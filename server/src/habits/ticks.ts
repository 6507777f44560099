import {
  type CalendarDay,
  dayOf,
  type HabitCompletionRequest,
  type SubhabitCompletion,
} from '@orlenta/contract';
import { sql } from 'kysely';

import type { Database } from '../database/openDatabase';
import { RequestError } from '../http/RequestError';
import type { Account } from '../identity/sessions';
import { countMarks } from './quota';
import { type DayState, isOnDay, loadHabit, loadHabits } from './StoredHabit';

async function loadDay(db: Database, account: Account, requestedId: string, at: string) {
  const habit = await loadHabit(db, account, requestedId);
  const habitId = habit.id;
  const day = dayOf(at, account.timeZone);
  const old = await db
    .selectFrom('habitDay')
    .select('state')
    .where('habitId', '=', habitId)
    .where('day', '=', day)
    .executeTakeFirst();

  async function mark(state: DayState) {
    const row = { habitId, day, state, at: new Date(at) };
    await db
      .insertInto('habitDay')
      .values(row)
      .onConflict((conflict) => conflict.columns(['habitId', 'day']).doUpdateSet(row))
      .execute();
    if (!old) await countMarks(db, account.id, [{ habitId, by: 1 }]);
  }
  return { habit, day, state: old?.state, mark };
}

/** Marks the habit as done or open on the day of the date. Without a wanted state it is toggled. */
export async function completeHabit(db: Database, account: Account, request: HabitCompletionRequest) {
  const { completionDate, isCompleted } = request;
  const { habit, day, state, mark } = await loadDay(db, account, request.habitId, completionDate);
  const isDone = state === 'done';
  if (isCompleted === isDone) return;
  if (isDone) {
    await db.deleteFrom('habitDay').where('habitId', '=', habit.id).where('day', '=', day).execute();
    return countMarks(db, account.id, [{ habitId: habit.id, by: -1 }]);
  }
  if (!isOnDay(habit, day, undefined)) throw new RequestError('NOT_DUE');
  return mark('done');
}

export async function skipHabit(db: Database, account: Account, habitId: string, at: string) {
  const { mark } = await loadDay(db, account, habitId, at);
  await mark('skipped');
}

/** The ids of the one-time habits that "Only today" has taken out of their only day. */
export async function findRemovedHabits(db: Database, accountId: string): Promise<Set<string>> {
  const { rows } = await sql<{ id: string }>`
    select habit.id from habit
    join habit_version as version on version.habit_id = habit.id
    join habit_day on habit_day.habit_id = habit.id and day = start_day and state = 'skipped'
    where account_id = ${accountId} and not (plan->>'isRepeated')::boolean and not exists (
      select from habit_version as later where later.habit_id = habit.id and later.from_day > version.from_day
    )`.execute(db);
  return new Set(rows.map(({ id }) => id));
}

/** Puts each habit back into the list of the day, if it was skipped then. */
export async function clearSkips(
  db: Database,
  account: Account,
  days: { habitId: string; day: CalendarDay }[],
) {
  if (days.length === 0) return;
  const { rows } = await sql<{ habitId: string; by: -1 }>`
    delete from habit_day as old
    using json_to_recordset(${JSON.stringify(days)}) as one ("habitId" uuid, day integer)
    where old.habit_id = one."habitId" and old.day = one.day and state = 'skipped'
    returning old.habit_id, -1 as by`.execute(db);
  await countMarks(db, account.id, rows);
}

export async function toggleSubhabits(db: Database, account: Account, ticks: SubhabitCompletion[]) {
  const habitIds = new Map<string | null, string>();
  for (const { id, versions } of await loadHabits(db, account)) {
    for (const subhabit of versions.flatMap(({ plan }) => plan.subhabits ?? []))
      habitIds.set(subhabit.id, id);
  }
  const toggles = new Map<string, object>();
  let hasUnknown = false;
  for (const { subhabitId, completionDate, isCompleted } of ticks) {
    // The sheet sends its list as it is, also with a sub-task that has not been saved yet.
    if (!subhabitId) continue;
    const habitId = habitIds.get(subhabitId);
    if (!habitId) {
      hasUnknown = true;
      continue;
    }
    const day = dayOf(completionDate ?? new Date(), account.timeZone);
    // Two toggles of one sub-task on one day cancel out.
    const key = `${subhabitId} ${day}`;
    if (isCompleted === undefined && toggles.delete(key)) continue;
    toggles.set(key, { habit_id: habitId, subhabit_id: subhabitId, day, wanted: isCompleted });
  }
  // Another device may have removed one of them; the ticks of the others still count.
  if (hasUnknown && toggles.size === 0) throw new RequestError('NOT_FOUND');
  const { rows } = await sql<{ habitId: string; by: 1 | -1 }>`
    with toggle as (
      select * from json_to_recordset(${JSON.stringify([...toggles.values()])})
        as (habit_id uuid, subhabit_id uuid, day integer, wanted boolean)
    ), removed as (
      delete from subhabit_day
      where (habit_id, subhabit_id, day) in (select habit_id, subhabit_id, day from toggle where wanted is not true)
      returning habit_id, subhabit_id, day
    ), added as (
      insert into subhabit_day (habit_id, subhabit_id, day)
      select habit_id, subhabit_id, day from toggle where wanted is not false except table removed
      on conflict do nothing returning habit_id
    )
    select habit_id, -1 as by from removed union all select habit_id, 1 from added`.execute(db);
  await countMarks(db, account.id, rows);
}
