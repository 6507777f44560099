import { type CalendarDay, dayOf, startOfDay } from '@orlenta/contract';
import { type RawBuilder, sql } from 'kysely';

import type { Database } from '../database/openDatabase';
import { loadHistories } from '../habits/history';
import { isOnDay, loadHabits, type StoredHabit } from '../habits/StoredHabit';
import { streaksOf } from '../habits/streaks';
import type { Account } from '../identity/sessions';
import { mapInSlices } from '../limits/inSlices';
import { type BadgeGroup, BADGES } from './catalogue';

type HistoryOf = Awaited<ReturnType<typeof loadHistories>>;
type DayRange = { first: CalendarDay; last: CalendarDay };

/** A day that was ticked in advance counts once it has come. */
const pendingChanges = (account: Account, today: CalendarDay) =>
  sql<boolean>`account_id = ${account.id} and (day is null or day <= ${today})`;

/** How often an evaluation is retried after a concurrent change; after that it is left to the next poll. */
const MAX_ATTEMPTS = 3;
/** How far before a tick its streak's start is looked for, before the whole history is loaded. */
const RECENT_DAYS = 45;

const HALF_DAY_MS = 12 * 60 * 60 * 1000;

const TARGETS_JSON = JSON.stringify(BADGES, ['id', 'group', 'target']);

/** A summary of the pending changes, and whether a badge is unreported. Days and habits are those of the ticks. */
interface Changes {
  hasUnreported: boolean;
  latestId: string | null;
  needsEverything: boolean;
  first: CalendarDay;
  last: CalendarDay;
  habitIds: string[] | null;
}

interface Evaluation {
  range: DayRange;
  perfectDays: CalendarDay[];
  /** The day on which a habit that changed first had a streak of one day, of two days and so on. */
  streakDays: CalendarDay[];
}

const NO_HABIT_CHANGES: Evaluation = { range: { first: 1, last: 0 }, perfectDays: [], streakDays: [] };

async function loadChanges(db: Database, account: Account, today: CalendarDay): Promise<Changes> {
  const ofTicks = sql`filter (where habit_id is not null)`;
  const { rows } = await sql<Changes>`
    select max(id) as latest_id, bool_or(day is null) as needs_everything,
      min(day) ${ofTicks} as first, max(day) ${ofTicks} as last, array_agg(distinct habit_id) ${ofTicks} as habit_ids,
      exists (select from badge where account_id = ${account.id} and not is_reported) as has_unreported
    from badge_change where ${pendingChanges(account, today)}`.execute(db);
  return rows[0]!;
}

/** A mark on or after `first` can't lengthen a streak that was broken before it, so older days are rarely needed. */
async function loadStreakHistories(
  db: Database,
  habits: StoredHabit[],
  first: CalendarDay,
  today: CalendarDay,
) {
  const recent = await loadHistories(db, habits, { first: first - RECENT_DAYS, last: today });
  const daysBefore = Array.from({ length: RECENT_DAYS }, (_, index) => first - 1 - index);
  const wasBroken = (habit: StoredHabit) =>
    daysBefore.some((day) => !recent(habit.id).has(day) && isOnDay(habit, day, undefined));
  return habits.every(wasBroken) ? recent : loadHistories(db, habits);
}

async function findPerfectDays(habits: StoredHabit[], historyOf: HistoryOf, last: CalendarDay) {
  const activeDays = new Set<CalendarDay>();
  const histories = await mapInSlices(habits, (habit) => {
    const history = historyOf(habit.id);
    for (const [day, state] of history) if (state === 'done' && day <= last) activeDays.add(day);
    return { habit, history };
  });
  const perfectDays = await mapInSlices([...activeDays], (day) =>
    histories.every(({ habit, history }) => history.has(day) || !isOnDay(habit, day, undefined)) ? day : [],
  );
  return perfectDays.flat();
}

async function evaluateHabits(
  db: Database,
  account: Account,
  today: CalendarDay,
  { needsEverything, first, last, habitIds }: Changes,
): Promise<Evaluation> {
  if (!needsEverything && !habitIds) return NO_HABIT_CHANGES;
  const habits = await loadHabits(db, account);
  const range = needsEverything ? { first: -(2 ** 31), last: today } : { first, last };
  const historyInRange = await loadHistories(db, habits, range);
  const changed = needsEverything ? habits : habits.filter(({ id }) => habitIds!.includes(id));
  const historyOf = needsEverything ? historyInRange : await loadStreakHistories(db, changed, first, today);
  const streakDays: CalendarDay[] = [];
  await mapInSlices(changed, (habit) =>
    streaksOf(habit, historyOf(habit.id), today).reachedOn.forEach((day, index) => {
      streakDays[index] = Math.min(day, streakDays[index] ?? day);
    }),
  );
  return { range, perfectDays: await findPerfectDays(habits, historyInRange, range.last), streakDays };
}

/**
 * Stores the perfect days and the badges in one statement. True when a badge is new. It bears the day that has earned it,
 * which may be long ago.
 */
async function storeBadges(
  db: Database,
  account: Account,
  today: CalendarDay,
  { range, perfectDays, streakDays }: Evaluation,
): Promise<boolean> {
  const ofAccount = sql`account_id = ${account.id}`;
  const inRange = sql`day between ${range.first} and ${range.last}`;
  // Noon of an earlier day stays on that day when the user travels.
  const noon = new Date(startOfDay(today, account.timeZone).getTime() + HALF_DAY_MS);
  const momentOn = (day: RawBuilder<unknown>) => sql`(
    select case when day < ${today} then ${noon}::timestamptz - (${today} - day) * interval '24 hours' else ${new Date()} end
    from (${day}) as earning (day) where day is not null
  )`;
  const earnedAt: Record<BadgeGroup, RawBuilder<unknown>> = {
    Habit: sql`(select created_at from habit where ${ofAccount} order by created_at offset target - 1 limit 1)`,
    Streak: momentOn(sql`select (${streakDays}::integer[])[target]`),
    // The statement does not see its own changes, so the days in the range come from the evaluation.
    PerfectDay: momentOn(sql`
      select day from perfect_day where ${ofAccount} and not (${inRange})
      union all select unnest(${perfectDays}::integer[]) order by day offset target - 1 limit 1`),
    Reflection: momentOn(sql`
      select day from reflection where ${ofAccount} and day <= ${today} and logs <> '[]'
      order by day offset target - 1 limit 1`),
  };
  const cases = Object.entries(earnedAt).map(([group, moment]) => sql`when ${sql.lit(group)} then ${moment}`);
  const { numAffectedRows } = await sql`
    with dropped as (
      delete from perfect_day where ${ofAccount} and ${inRange} and day not in (select unnest(${perfectDays}::integer[]))
    ), added as (
      insert into perfect_day select ${account.id}, unnest(${perfectDays}::integer[]) on conflict do nothing
    )
    insert into badge
    select ${account.id}, id, earned_at
    from json_to_recordset(${TARGETS_JSON}) as catalogue (id text, "group" text, target integer),
      lateral (select case "group" ${sql.join(cases, sql` `)} end as earned_at) as earned
    where earned_at is not null
    on conflict do nothing`.execute(db);
  return numAffectedRows !== 0n;
}

/** False when the account has changed since `latestId`, or another device has evaluated it first. */
async function takeChanges(db: Database, account: Account, today: CalendarDay, latestId: string) {
  // The commit need not wait for the disk: a crash that loses it brings the changes back, to be evaluated again.
  await sql`
    select set_config('synchronous_commit', 'off', true) from account where id = ${account.id}
    for no key update`.execute(db);
  const pending = pendingChanges(account, today);
  const { numAffectedRows } = await sql`
    delete from badge_change
    where ${pending} and (select max(id) from badge_change where ${pending}) = ${latestId}`.execute(db);
  return numAffectedRows !== 0n;
}

/**
 * Stores the badges that the changes since the last call have earned; without changes it costs one query. Years of
 * history are read outside the transaction, which would keep everybody waiting for the embedded database's one
 * connection.
 */
export async function awardBadges(db: Database, account: Account): Promise<{ hasUnreported: boolean }> {
  const today = dayOf(new Date(), account.timeZone);
  for (let attempt = 1; ; attempt++) {
    const changes = await loadChanges(db, account, today);
    const { latestId, hasUnreported } = changes;
    if (latestId === null || attempt > MAX_ATTEMPTS) return { hasUnreported };
    const evaluation = await evaluateHabits(db, account, today, changes);
    const stored = await db.transaction().execute(async (transaction) => {
      if (!(await takeChanges(transaction, account, today, latestId))) return undefined;
      return { hasUnreported: (await storeBadges(transaction, account, today, evaluation)) || hasUnreported };
    });
    if (stored) return stored;
  }
}
