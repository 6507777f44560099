import { randomUUID } from 'node:crypto';

import { type CalendarDay, dayOf, type Habit } from '@orlenta/contract';

import type { Database } from '../database/openDatabase';
import { RequestError } from '../http/RequestError';
import type { Account } from '../identity/sessions';
import { type HabitBody, planOf } from './HabitBody';
import { loadHabits, type StoredHabit, toHabit } from './StoredHabit';

/** Holds off other changes to the habit until this one is through. */
export async function lockHabit(db: Database, account: Account, id: string): Promise<StoredHabit> {
  const own = db.selectFrom('habit').select('id').where('id', '=', id).where('accountId', '=', account.id);
  await own.forUpdate().execute();
  const [habit] = await loadHabits(db, account, id);
  if (!habit) throw new RequestError('NOT_FOUND');
  return habit;
}

/** Sub-tasks keep the identifiers that this habit gave them, and with them their ticks; all others get new ones. */
function subhabitNames(habit?: StoredHabit) {
  const known = new Set(habit?.versions[0].plan.subhabits?.map(({ id }) => id));
  return (id: string | null | undefined) => (id && known.delete(id) ? id : randomUUID());
}

/** A repeated habit changes from today on; of a one-time habit there is nothing but the day that is being edited. */
function firstChangedDay(habit: StoredHabit | undefined, today: CalendarDay): CalendarDay {
  if (!habit) return 0;
  const [{ rule, fromDay }] = habit.versions;
  return rule.isRepeated ? today : fromDay;
}

export async function saveHabit(db: Database, account: Account, body: HabitBody): Promise<Habit> {
  const { timeZone } = account;
  const old = body.id ? await lockHabit(db, account, body.id) : undefined;
  const id = old?.id ?? randomUUID();
  const plan = planOf(body, id, subhabitNames(old));
  const startDay = dayOf(plan.startDate, timeZone);
  const endDay = plan.endDate ? dayOf(plan.endDate, timeZone) : null;
  if (plan.isRepeated && endDay !== null && endDay < startDay) throw new RequestError('REPEAT_NOT_VALID');

  const fromDay = firstChangedDay(old, dayOf(new Date(), timeZone));
  if (old) {
    await db.deleteFrom('habitVersion').where('habitId', '=', id).where('fromDay', '>=', fromDay).execute();
  } else {
    await db.insertInto('habit').values({ id, accountId: account.id }).execute();
  }
  await db
    .insertInto('habitVersion')
    .values({ habitId: id, fromDay, startDay, endDay, plan: JSON.stringify(plan) })
    .execute();
  const [saved] = await loadHabits(db, account, id);
  return toHabit(saved!);
}
