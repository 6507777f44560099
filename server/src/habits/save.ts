import { randomUUID } from 'node:crypto';

import { type CalendarDay, dayOf, type Habit } from '@orlenta/contract';
import { sql } from 'kysely';

import type { Database } from '../database/openDatabase';
import { RequestError } from '../http/RequestError';
import type { Account } from '../identity/sessions';
import { type HabitBody, planOf, withStoredFields } from './HabitBody';
import { assertPlansFit } from './quota';
import { loadHabits, type StoredHabit, toHabit } from './StoredHabit';

/** Sub-tasks keep the identifiers that this habit gave them, and with them their ticks; all others get new ones. */
function subhabitIdResolver(habit?: StoredHabit) {
  const known = new Set(habit?.versions[0].plan.subhabits?.map(({ id }) => id));
  const used = new Set<string>();
  return ({ id, newId }: { id?: string | null; newId?: string }): string => {
    const wanted = id && known.has(id) ? id : newId;
    const chosen = wanted && !used.has(wanted) ? wanted : randomUUID();
    used.add(chosen);
    return chosen;
  };
}

/** An edit of a repeated habit applies from today; an edit of a one-time habit applies to its single day. */
function firstChangedDay(habit: StoredHabit | undefined, today: CalendarDay): CalendarDay {
  if (!habit) return 0;
  const [{ rule, fromDay }] = habit.versions;
  return rule.isRepeated ? today : fromDay;
}

const idOf = ({ id, newId }: HabitBody) => id?.toLowerCase() ?? newId;

/** A row of `habit_version`, under the names of its columns. */
function versionOf(body: HabitBody, old: StoredHabit | undefined, timeZone: string) {
  const id = idOf(body) ?? randomUUID();
  const wanted = old ? withStoredFields(body, old.versions[0].plan) : body;
  const plan = planOf(wanted, id, subhabitIdResolver(old));
  const startDay = dayOf(plan.startDate, timeZone);
  const endDay = plan.endDate ? dayOf(plan.endDate, timeZone) : null;
  if (plan.isRepeated && endDay !== null && endDay < startDay) throw new RequestError('END_BEFORE_START');
  // A new habit that was saved already is replaced from its first day on.
  const fromDay = firstChangedDay(body.id ? old : undefined, dayOf(new Date(), timeZone));
  return { habit_id: id, from_day: fromDay, start_day: startDay, end_day: endDay, plan };
}

const byId = (habits: StoredHabit[]) => new Map(habits.map((habit) => [habit.id, habit]));

/** A hundred habits take as many queries as one, so that a large save does not hold the database for long. */
export async function saveHabits(db: Database, account: Account, bodies: HabitBody[]): Promise<Habit[]> {
  const stored = byId(
    await loadHabits(
      db,
      account,
      bodies.flatMap((body) => idOf(body) ?? []),
    ),
  );
  const versions = bodies.map((body) => {
    const old = stored.get(idOf(body) ?? '');
    if (body.id && !old) throw new RequestError('NOT_FOUND');
    return versionOf(body, old, account.timeZone);
  });
  const ids = versions.map((version) => version.habit_id);
  // When a habit is sent twice, the later entry wins.
  const latest = versions.filter((version, index) => ids.lastIndexOf(version.habit_id) === index);

  const newIds = [...new Set(ids)].filter((id) => !stored.has(id));
  const { numAffectedRows } = await sql`
    insert into habit (id, account_id) select unnest(${newIds}::uuid[]), ${account.id}
    on conflict do nothing`.execute(db);
  // The client chose the id of another account's habit.
  if (Number(numAffectedRows) !== newIds.length) throw new RequestError('NOT_FOUND');
  await sql`
    delete from habit_version as old
    using unnest(${ids}::uuid[], ${versions.map((version) => version.from_day)}::integer[]) as new (id, from_day)
    where old.habit_id = new.id and old.from_day >= new.from_day`.execute(db);
  await sql`
    insert into habit_version
    select * from json_populate_recordset(null::habit_version, ${JSON.stringify(latest)})`.execute(db);
  await assertPlansFit(db, account.id);

  const saved = byId(await loadHabits(db, account, ids));
  return ids.map((id) => toHabit(saved.get(id)!));
}
