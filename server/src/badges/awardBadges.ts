import { type CalendarDay, dayOf } from '@orlenta/contract';
import { sql } from 'kysely';

import type { Database } from '../database/openDatabase';
import { loadHistories } from '../habits/history';
import { isOnDay, loadHabits, type StoredHabit } from '../habits/StoredHabit';
import { streaksOf } from '../habits/streaks';
import type { Account } from '../identity/sessions';
import { type BadgeGroup, BADGES } from './catalogue';

type HistoryOf = Awaited<ReturnType<typeof loadHistories>>;
type DayRange = { first: CalendarDay; last: CalendarDay };

/** A day that was ticked in advance counts once it has come. */
export const pendingChanges = (account: Account, today: CalendarDay) =>
  sql<boolean>`account_id = ${account.id} and (day is null or day <= ${today})`;

async function updatePerfectDays(
  db: Database,
  accountId: string,
  habits: StoredHabit[],
  historyOf: HistoryOf,
  { first, last }: DayRange,
) {
  const histories = habits.map((habit) => ({ habit, history: historyOf(habit.id) }));
  const activeDays = new Set<CalendarDay>();
  for (const { history } of histories) {
    for (const [day, state] of history) if (state === 'done' && day <= last) activeDays.add(day);
  }
  const perfectDays = [...activeDays].filter((day) =>
    histories.every(({ habit, history }) => history.has(day) || !isOnDay(habit, day, undefined)),
  );
  await db
    .deleteFrom('perfectDay')
    .where('accountId', '=', accountId)
    .where('day', '>=', first)
    .where('day', '<=', last)
    .execute();
  if (perfectDays.length === 0) return;
  await sql`insert into perfect_day select ${accountId}, unnest(${perfectDays}::integer[])`.execute(db);
}

/** Brings the perfect days up to date and answers the longest streak among the habits that changed. */
async function evaluateHabits(
  db: Database,
  account: Account,
  today: CalendarDay,
  ticks: { habitId: string; day: CalendarDay }[] | 'everything',
): Promise<number> {
  const habits = await loadHabits(db, account);
  const bestStreak = (candidates: StoredHabit[], historyOf: HistoryOf) =>
    candidates.reduce((best, habit) => Math.max(best, streaksOf(habit, historyOf(habit.id), today).best), 0);

  if (ticks === 'everything') {
    const historyOf = await loadHistories(db, account.id);
    await updatePerfectDays(db, account.id, habits, historyOf, { first: -(2 ** 31), last: today });
    return bestStreak(habits, historyOf);
  }
  const range = {
    first: ticks.reduce((first, { day }) => Math.min(first, day), Infinity),
    last: ticks.reduce((last, { day }) => Math.max(last, day), -Infinity),
  };
  await updatePerfectDays(db, account.id, habits, await loadHistories(db, account.id, range), range);
  const ticked = new Set(ticks.map(({ habitId }) => habitId));
  return bestStreak(
    habits.filter(({ id }) => ticked.has(id)),
    await loadHistories(db, account.id, undefined, [...ticked]),
  );
}

/** Stores the badges that the changes since the last call have earned. Call it inside a transaction. */
export async function awardBadges(db: Database, account: Account): Promise<void> {
  const now = new Date();
  const today = dayOf(now, account.timeZone);
  // Two devices evaluate one after the other. This lock does not hold off ticks.
  await db.selectFrom('account').select('id').where('id', '=', account.id).forNoKeyUpdate().execute();
  const changes = await db
    .deleteFrom('badgeChange')
    .where(pendingChanges(account, today))
    .returning(['habitId', 'day'])
    .execute();
  if (changes.length === 0) return;

  const needsEverything = changes.some(({ day }) => day === null);
  const ticks = changes.flatMap(({ habitId, day }) => (habitId && day !== null ? { habitId, day } : []));
  const Streak =
    needsEverything || ticks.length > 0
      ? await evaluateHabits(db, account, today, needsEverything ? 'everything' : ticks)
      : 0;
  const { rows } = await sql<{ habits: number; days: number; reflections: number }>`
    select
      (select count(*)::integer from habit where account_id = ${account.id}) as habits,
      (select count(*)::integer from perfect_day where account_id = ${account.id}) as days,
      (select count(*)::integer from reflection
        where account_id = ${account.id} and day <= ${today} and logs <> '[]') as reflections`.execute(db);
  const { habits, days, reflections } = rows[0]!;
  const reached: Record<BadgeGroup, number> = {
    Habit: habits,
    Streak,
    PerfectDay: days,
    Reflection: reflections,
  };

  const badgeIds = BADGES.filter(({ group, target }) => reached[group] >= target).map(({ id }) => id);
  await sql`
    insert into badge select ${account.id}, unnest(${badgeIds}::text[]), ${now}
    on conflict do nothing`.execute(db);
}
