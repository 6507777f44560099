import type { HabitDaySummary } from '@orlenta/contract';

import type { Database } from '../database/openDatabase';
import type { DateOfDay } from '../http/days';
import type { Account } from '../identity/sessions';
import { mapInSlices } from '../limits/inSlices';
import { loadHistories } from './history';
import { isOnDay, loadHabits } from './StoredHabit';

/** A row for each day that has habits. */
export async function loadSummary(
  db: Database,
  account: Account,
  days: DateOfDay[],
): Promise<HabitDaySummary[]> {
  const first = days[0]?.day ?? 0;
  const habits = await loadHabits(db, account);
  const historyOf = await loadHistories(db, habits, { first, last: first + days.length - 1 });
  const rows = days.map(({ date }) => ({ date, totalCount: 0, doneCount: 0 }));
  await mapInSlices(habits, (habit) => {
    const history = historyOf(habit.id);
    rows.forEach((row, index) => {
      const state = history.get(first + index);
      if (isOnDay(habit, first + index, state)) row.totalCount++;
      if (state === 'done') row.doneCount++;
    });
  });
  return rows.filter(({ totalCount }) => totalCount > 0);
}
