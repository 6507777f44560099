import { randomUUID } from 'node:crypto';

import {
  type CalendarDay,
  dayOf,
  type DueRule,
  dueRuleOf,
  isDueOn,
  type SavedHabit,
} from '@orlenta/contract';
import { sql } from 'kysely';

import type { Database } from '../database/openDatabase';
import { RequestError } from '../http/RequestError';
import type { Account } from '../identity/sessions';
import { type HabitBody, planOf, withStoredFields } from './HabitBody';
import { type History, loadHistories } from './history';
import { assertPlansFit } from './quota';
import { findJoinedHabits, loadHabits, planOn, repeatPlanOf, type StoredHabit, toHabit } from './StoredHabit';
import type { HabitPlan } from './tables';
import { clearSkips } from './ticks';

/** How many days that are done ahead an edit keeps in the list. Each takes up to two rows of `habit_version`. */
const MAX_KEPT_DAYS = 31;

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

/** An edit can't move the start into the past: the stored one stays, or a new repetition begins today. */
function startDateOfEdit(plan: HabitPlan, { versions }: StoredHabit, timeZone: string): string {
  const now = new Date();
  if (dayOf(plan.startDate, timeZone) >= dayOf(now, timeZone)) return plan.startDate;
  const stored = versions[0].plan;
  return stored.isRepeated === plan.isRepeated ? stored.startDate : now.toISOString();
}

/** The past keeps its plan. Only a one-time habit can be edited on its day, and leave it unless it was done. */
function firstChangedDay(
  { versions: [{ rule, fromDay }] }: StoredHabit,
  changed: DueRule,
  history: History,
  today: CalendarDay,
): CalendarDay {
  const leavesDoneDay = rule.startDay !== changed.startDay && history.get(rule.startDay) === 'done';
  return rule.isRepeated || changed.isRepeated || leavesDoneDay ? today : Math.min(fromDay, today);
}

const idOf = ({ id, newId }: HabitBody) => id?.toLowerCase() ?? newId;

/**
 * An edit of a guest's habit that was joined applies to the habit of the account. When such a habit is added again,
 * because the first response was lost, nothing changes.
 */
async function followJoinedHabits(
  db: Database,
  accountId: string,
  bodies: HabitBody[],
): Promise<HabitBody[]> {
  const joined = await findJoinedHabits(
    db,
    accountId,
    bodies.flatMap((body) => idOf(body) ?? []),
  );
  return bodies.map((body) => {
    const id = joined.get(idOf(body) ?? '');
    if (!id) return body;
    return { ...body, id, changes: body.id ? body.changes : { fields: [], subhabitIds: [] } };
  });
}

/** The rows of `habit_version` that a save adds, earliest first, under the names of its columns. */
function versionsOf(body: HabitBody, old: StoredHabit | undefined, history: History, timeZone: string) {
  const id = idOf(body) ?? randomUUID();
  const wanted = old ? withStoredFields(body, old.versions[0].plan) : body;
  const plan = planOf(wanted, id, subhabitIdResolver(old));
  // A new habit that was saved already is replaced from its first day on.
  const edited = body.id ? old : undefined;
  if (edited) plan.startDate = startDateOfEdit(plan, edited, timeZone);
  const rule = dueRuleOf(plan, timeZone);
  const { startDay, endDay } = rule;
  if (endDay !== null && endDay < startDay) throw new RequestError('END_BEFORE_START');

  const today = dayOf(new Date(), timeZone);
  const fromDay = edited ? firstChangedDay(edited, rule, history, today) : 0;
  const version = { habit_id: id, from_day: fromDay, start_day: startDay, end_day: endDay, plan };
  if (!edited) return [version];
  // A day that is done already, from today on, stays due by its old rule. Otherwise a tick that is taken back could not
  // be set again.
  const keptDays = [...history.keys()]
    .filter((day) => day >= today && history.get(day) === 'done' && !isDueOn(rule, day))
    .slice(0, MAX_KEPT_DAYS);
  const versions = keptDays.flatMap((day) => {
    const { rule: oldRule, plan: oldPlan } = planOn(edited, day);
    const kept = {
      ...version,
      from_day: day,
      start_day: oldRule.startDay,
      end_day: oldRule.endDay,
      plan: { ...plan, ...repeatPlanOf(oldPlan) },
    };
    return [kept, { ...version, from_day: day + 1 }];
  });
  // Of two versions that begin on the same day, the later one in the list holds the kept day.
  return [...new Map([version, ...versions].map((one) => [one.from_day, one])).values()];
}

/** The days that decide what an edit may replace: those from today on, and the single day of a one-time habit. */
function loadDecidingDays(db: Database, habits: StoredHabit[], timeZone: string) {
  const today = dayOf(new Date(), timeZone);
  const singleDays = habits.flatMap(({ versions: [{ rule }] }) => (rule.isRepeated ? [] : rule.startDay));
  return loadHistories(db, habits, { first: Math.min(today, ...singleDays) });
}

const byId = (habits: StoredHabit[]) => new Map(habits.map((habit) => [habit.id, habit]));

/** A hundred habits take as many queries as one, so that a large save does not hold the database for long. */
export async function saveHabits(db: Database, account: Account, sent: HabitBody[]): Promise<SavedHabit[]> {
  const bodies = await followJoinedHabits(db, account.id, sent);
  const stored = byId(
    await loadHabits(
      db,
      account,
      bodies.flatMap((body) => idOf(body) ?? []),
    ),
  );
  const historyOf = await loadDecidingDays(db, [...stored.values()], account.timeZone);
  const changes = bodies.map((body) => {
    const old = stored.get(idOf(body) ?? '');
    if (body.id && !old) throw new RequestError('NOT_FOUND');
    return versionsOf(body, old, historyOf(old?.id ?? ''), account.timeZone);
  });
  const firsts = changes.map(([first]) => first!);
  const ids = firsts.map((version) => version.habit_id);
  // When a habit is sent twice, the later entry wins.
  const latest = changes.filter((_, index) => ids.lastIndexOf(ids[index]!) === index).flat();

  const newIds = [...new Set(ids)].filter((id) => !stored.has(id));
  const { numAffectedRows } = await sql`
    insert into habit (id, account_id, created_at) select unnest(${newIds}::uuid[]), ${account.id}, ${new Date()}
    on conflict do nothing`.execute(db);
  // The client chose the id of another account's habit.
  if (Number(numAffectedRows) !== newIds.length) throw new RequestError('NOT_FOUND');
  await sql`
    delete from habit_version as old
    using unnest(${ids}::uuid[], ${firsts.map((version) => version.from_day)}::integer[]) as new (id, from_day)
    where old.habit_id = new.id and old.from_day >= new.from_day`.execute(db);
  await sql`
    insert into habit_version
    select * from json_populate_recordset(null::habit_version, ${JSON.stringify(latest)})`.execute(db);
  // "Only today" has taken a habit out of one day. When a one-time habit is moved to that day, it has to show there.
  const moved = changes.flatMap((versions) => {
    const { habit_id: habitId, start_day: day, plan } = versions.at(-1)!;
    const old = stored.get(habitId)?.versions[0].rule;
    return old && !plan.isRepeated && (old.isRepeated || old.startDay !== day) ? { habitId, day } : [];
  });
  await clearSkips(db, account, moved);
  await assertPlansFit(db, account.id);

  const saved = byId(await loadHabits(db, account, ids));
  // The answer is kept for retries, so it must not grow with entries that name the same habit.
  return [...new Set(ids)].map((id) => toHabit(saved.get(id)!));
}
