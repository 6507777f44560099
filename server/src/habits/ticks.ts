import { dayOf, type SubhabitCompletion } from '@orlenta/contract';
import type { Insertable } from 'kysely';

import type { Database } from '../database/openDatabase';
import type { Schema } from '../database/schema';
import { RequestError } from '../http/RequestError';
import type { Account } from '../identity/sessions';
import { lockHabit } from './save';
import { isOnDay, loadHabits } from './StoredHabit';

const mark = (db: Database, row: Insertable<Schema['habitDay']>) =>
  db
    .insertInto('habitDay')
    .values(row)
    .onConflict((conflict) => conflict.columns(['habitId', 'day']).doUpdateSet(row))
    .execute();

/** Opens a habit that was done on the day of `at`, and closes one that was not. */
export async function toggleHabit(db: Database, account: Account, habitId: string, at: string) {
  const habit = await lockHabit(db, account, habitId);
  const day = dayOf(at, account.timeZone);
  const { numDeletedRows } = await db
    .deleteFrom('habitDay')
    .where('habitId', '=', habitId)
    .where('day', '=', day)
    .where('state', '=', 'done')
    .executeTakeFirst();
  if (numDeletedRows > 0n) return;
  if (!isOnDay(habit, day, undefined)) throw new RequestError('NOT_DUE');
  await mark(db, { habitId, day, state: 'done', at: new Date(at) });
}

export async function skipHabit(db: Database, account: Account, habitId: string, at: string) {
  await lockHabit(db, account, habitId);
  await mark(db, { habitId, day: dayOf(at, account.timeZone), state: 'skipped', at: new Date(at) });
}

export async function toggleSubhabits(db: Database, account: Account, ticks: SubhabitCompletion[]) {
  const habits = await loadHabits(db, account);
  for (const { subhabitId, completionDate } of ticks) {
    // The sheet sends its list as it is, also with a sub-task that has not been saved yet.
    if (!subhabitId) continue;
    const habit = habits.find(({ versions }) =>
      versions.some(({ plan }) => plan.subhabits?.some(({ id }) => id === subhabitId)),
    );
    if (!habit) throw new RequestError('NOT_FOUND');
    await lockHabit(db, account, habit.id);
    const day = dayOf(completionDate ?? new Date(), account.timeZone);
    const { numDeletedRows } = await db
      .deleteFrom('subhabitDay')
      .where('habitId', '=', habit.id)
      .where('day', '=', day)
      .where('subhabitId', '=', subhabitId)
      .executeTakeFirst();
    if (numDeletedRows > 0n) continue;
    await db.insertInto('subhabitDay').values({ habitId: habit.id, subhabitId, day }).execute();
  }
}
