import type { Habit } from '@orlenta/contract';

import type { Account } from './Account';

/** Ticks habits at an instant of their day. */
export async function tick(account: Account, habits: Habit[], completionDate: string): Promise<void> {
  for (const { id } of habits) await account.post('/api/v1/habit/complete', { habitId: id, completionDate });
}

/** Stores the reflection of a day: the values of each log type. */
export const reflect = (account: Account, date: string, logs: Record<string, string[]>) =>
  account.post('/api/v1/log', {
    logData: Object.entries(logs).map(([type, data]) => ({ type, data })),
    date,
    startDate: date,
    endDate: date,
  });
