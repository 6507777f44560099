import { type CalendarDay, dayOf } from '@orlenta/contract';
import { sql } from 'kysely';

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
export const pendingChanges = (account: Account, today: CalendarDay) =>
  sql<boolean>`account_id = ${account.id} and (day is null or day <= ${today})`;

/** After this many evaluations that a new change has overtaken, the next poll goes on. */
const MAX_ATTEMPTS = 3;
/** How many habits without a mark are looked at before all are loaded. */
const UNMARKED_SAMPLE = 4;

/** The pending changes, summed up. The days and habits are those of the ticks among them. */
interface Changes {
  latestId: string | null;
  needsEverything: boolean;
  first: CalendarDay;
  last: CalendarDay;
  habitIds: string[] | null;
}

interface Evaluation {
  range: DayRange;
  perfectDays: CalendarDay[];
  /** The longest streak among the habits that changed. */
  bestStreak: number;
}

async function loadChanges(db: Database, account: Account, today: CalendarDay): Promise<Changes> {
  const ofTicks = sql`filter (where habit_id is not null)`;
  const { rows } = await sql<Changes>`
    select max(id) as latest_id, bool_or(day is null) as needs_everything,
      min(day) ${ofTicks} as first, max(day) ${ofTicks} as last, array_agg(distinct habit_id) ${ofTicks} as habit_ids
    from badge_change where ${pendingChanges(account, today)}`.execute(db);
  return rows[0]!;
}

async function bestStreakOf(habits: StoredHabit[], historyOf: HistoryOf, today: CalendarDay) {
  return Math.max(
    0,
    ...(await mapInSlices(habits, (habit) => streaksOf(habit, historyOf(habit.id), today).best)),
  );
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

/** Most ticks leave another habit open on their day. Finding one spares loading all habits; nothing when none is found. */
async function evaluateUnfinishedDay(
  db: Database,
  account: Account,
  today: CalendarDay,
  day: CalendarDay,
  tickedIds: string[],
): Promise<Evaluation | undefined> {
  const { rows } = await sql<{ id: string }>`
    select id from habit
    where account_id = ${account.id} and not exists (select from habit_day where habit_id = habit.id and day = ${day})
    order by position desc limit ${UNMARKED_SAMPLE}`.execute(db);
  const unmarkedIds = rows.map(({ id }) => id);
  const habits = await loadHabits(db, account, [...tickedIds, ...unmarkedIds]);
  if (!habits.some((habit) => unmarkedIds.includes(habit.id) && isOnDay(habit, day, undefined)))
    return undefined;
  const ticked = habits.filter(({ id }) => tickedIds.includes(id));
  const bestStreak = await bestStreakOf(ticked, await loadHistories(db, ticked), today);
  return { range: { first: day, last: day }, perfectDays: [], bestStreak };
}

/** Nothing when only reflections have changed. */
async function evaluateHabits(
  db: Database,
  account: Account,
  today: CalendarDay,
  { needsEverything, first, last, habitIds }: Changes,
): Promise<Evaluation | undefined> {
  if (!needsEverything && !habitIds) return undefined;
  if (!needsEverything && first === last) {
    const evaluation = await evaluateUnfinishedDay(db, account, today, first, habitIds!);
    if (evaluation) return evaluation;
  }
  const habits = await loadHabits(db, account);
  const range = needsEverything ? { first: -(2 ** 31), last: today } : { first, last };
  const historyInRange = await loadHistories(db, habits, range);
  const changed = needsEverything ? habits : habits.filter(({ id }) => habitIds!.includes(id));
  const historyOf = needsEverything ? historyInRange : await loadHistories(db, changed);
  return {
    range,
    perfectDays: await findPerfectDays(habits, historyInRange, range.last),
    bestStreak: await bestStreakOf(changed, historyOf, today),
  };
}

async function storeBadges(db: Database, account: Account, today: CalendarDay, evaluation?: Evaluation) {
  if (evaluation) {
    const { range, perfectDays } = evaluation;
    await sql`
      with dropped as (
        delete from perfect_day
        where account_id = ${account.id} and day between ${range.first} and ${range.last}
          and day not in (select unnest(${perfectDays}::integer[]))
      )
      insert into perfect_day select ${account.id}, unnest(${perfectDays}::integer[])
      on conflict do nothing`.execute(db);
  }
  const { rows } = await sql<{ habits: number; days: number; reflections: number }>`
    select
      (select count(*)::integer from habit where account_id = ${account.id}) as habits,
      (select count(*)::integer from perfect_day where account_id = ${account.id}) as days,
      (select count(*)::integer from reflection
        where account_id = ${account.id} and day <= ${today} and logs <> '[]') as reflections`.execute(db);
  const { habits, days, reflections } = rows[0]!;
  const reached: Record<BadgeGroup, number> = {
    Habit: habits,
    Streak: evaluation?.bestStreak ?? 0,
    PerfectDay: days,
    Reflection: reflections,
  };

  const badgeIds = BADGES.filter(({ group, target }) => reached[group] >= target).map(({ id }) => id);
  await sql`
    insert into badge select ${account.id}, unnest(${badgeIds}::text[]), ${new Date()}
    on conflict do nothing`.execute(db);
}

/** False when the account has changed since `latestId`, or another device has evaluated it first. */
async function takeChanges(db: Database, account: Account, today: CalendarDay, latestId: string) {
  await db.selectFrom('account').select('id').where('id', '=', account.id).forNoKeyUpdate().execute();
  const pending = pendingChanges(account, today);
  const { numAffectedRows } = await sql`
    delete from badge_change
    where ${pending} and (select max(id) from badge_change where ${pending}) = ${latestId}`.execute(db);
  return numAffectedRows !== 0n;
}

/**
 * Stores the badges that the changes since the last call have earned. Years of history are read outside the
 * transaction, which would keep everybody waiting for the embedded database's one connection.
 */
export async function awardBadges(db: Database, account: Account): Promise<void> {
  const today = dayOf(new Date(), account.timeZone);
  for (let attempt = 0; attempt < MAX_ATTEMPTS; attempt++) {
    const changes = await loadChanges(db, account, today);
    const { latestId } = changes;
    if (latestId === null) return;
    const evaluation = await evaluateHabits(db, account, today, changes);
    const isStored = await db.transaction().execute(async (transaction) => {
      if (!(await takeChanges(transaction, account, today, latestId))) return false;
      await storeBadges(transaction, account, today, evaluation);
      return true;
    });
    if (isStored) return;
  }
}
