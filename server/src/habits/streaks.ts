import {
  type CalendarDay,
  dayOf,
  type HabitStreakDetail,
  type HabitStreakPage,
  startOfDay,
} from '@orlenta/contract';

import type { Database } from '../database/openDatabase';
import { momentOn } from '../http/days';
import type { Account } from '../identity/sessions';
import { mapInSlices } from '../limits/inSlices';
import { countStreaks } from './countStreaks';
import { type History, loadHistories, loadMarkedDays } from './history';
import { isOnDay, loadHabit, loadHabits, repeatPlanOf, type StoredHabit } from './StoredHabit';

/** Today still counts when it was done before the edit that ended the habit earlier. */
function hasEnded(habit: StoredHabit, history: History, today: CalendarDay): boolean {
  const { isRepeated, startDay, endDay } = habit.versions[0].rule;
  const lastDay = isRepeated ? endDay : startDay;
  return lastDay !== null && lastDay < today && history.get(today) !== 'done';
}

export function streaksOf(habit: StoredHabit, history: History, today: CalendarDay) {
  const doneDays = [...history].flatMap(([day, state]) => (state === 'done' ? day : []));
  const { current, best, reachedOn } = countStreaks({
    doneDays,
    today,
    breaks: (day) => isOnDay(habit, day, history.get(day)),
  });
  const isOver = hasEnded(habit, history, today);
  return { current: isOver ? 0 : current, best, reachedOn, isOver };
}

/** Best first, and of equal current streaks those of ended habits last. `page` counts from 1. */
export async function loadStreaks(
  db: Database,
  account: Account,
  { take, page }: { take: number; page: number },
): Promise<HabitStreakPage> {
  const today = dayOf(new Date(), account.timeZone);
  const habits = await loadHabits(db, account);
  const historyOf = await loadHistories(db, habits);
  const streaks = await mapInSlices(habits, (habit) => {
    const { title, symbol, primaryColor, secondaryColor } = habit.versions[0].plan;
    const { current, best, isOver } = streaksOf(habit, historyOf(habit.id), today);
    return {
      item: { id: habit.id, title, symbol, primaryColor, secondaryColor, currentStreak: current },
      best,
      isOver,
    };
  });
  streaks.sort(
    (a, b) =>
      b.item.currentStreak - a.item.currentStreak || Number(a.isOver) - Number(b.isOver) || b.best - a.best,
  );
  const end = take * page;
  return {
    data: streaks.slice(end - take, end).map(({ item }) => item),
    hasNext: streaks.length > end,
  };
}

export async function loadStreak(
  db: Database,
  account: Account,
  habitId: string,
): Promise<HabitStreakDetail> {
  const habit = await loadHabit(db, account, habitId);
  const rows = await loadMarkedDays(db, habit.id);
  const datesOf = (state: string) =>
    mapInSlices(
      rows.filter((row) => row.state === state),
      ({ day, at }) => momentOn(day, at, account.timeZone),
    );
  const completedDates = await datesOf('done');

  const history: History = new Map(rows.map(({ day, state }) => [day, state]));
  const { current, best } = streaksOf(habit, history, dayOf(new Date(), account.timeZone));
  const { plan } = habit.versions[0];
  return {
    title: plan.title,
    symbol: plan.symbol,
    primaryColor: plan.primaryColor,
    secondaryColor: plan.secondaryColor,
    currentStreak: current,
    bestStreak: best,
    totalCompleted: completedDates.length,
    completedDates,
    skippedDates: await datesOf('skipped'),
    ...repeatPlanOf(plan),
    earlierPlans: habit.versions.slice(1).map((version, newer) => ({
      ...repeatPlanOf(version.plan),
      replacedDate: startOfDay(habit.versions[newer]!.fromDay, account.timeZone).toISOString(),
    })),
  };
}
