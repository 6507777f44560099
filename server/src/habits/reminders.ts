import { dayOf, type HabitReminder } from '@orlenta/contract';

import type { Database } from '../database/openDatabase';
import type { Account } from '../identity/sessions';
import { loadHistories } from './history';
import { loadHabits, toHabit } from './StoredHabit';

const DAYS_AHEAD = 3660;

export async function loadReminders(db: Database, account: Account): Promise<HabitReminder[]> {
  const habits = (await loadHabits(db, account)).filter((habit) => toHabit(habit).isReminderEnabled);
  const today = dayOf(new Date(), account.timeZone);
  // Yesterday is included because a late reminder of that day may still be pending.
  const historyOf = await loadHistories(db, habits, { first: today - 1, last: today + DAYS_AHEAD });
  return habits.map((habit) => ({ ...toHabit(habit), closedDays: [...historyOf(habit.id).keys()] }));
}
