import { createStore, get, update } from 'idb-keyval';

import { crashReports } from '../crashReports';
import { closeShownNotifications, onShownNotificationPress, showNotification } from './browserNotifications';
import { nextDailyTime } from './nextDailyTime';
import { type NotificationScheduler, type PendingNotification, RepeatFrequency } from './types';

/** A notification that is overdue by more than this was missed while no tab was open, and is not shown. */
const MAX_DELAY_MS = 15 * 60_000;
/** Poll, because another tab may change the schedule and timers pause while the computer sleeps. */
const POLL_INTERVAL_MS = 30_000;

const KEY = 'pending';

interface StoredNotification extends PendingNotification {
  /** The next delivery. `date` stays the first one, whose time of day a repeat keeps. */
  dueDate: Date;
}

// IndexedDB, not localStorage: its transactions let exactly one tab take a due notification.
const store = createStore('orlenta-notifications', 'schedule');
const read = async () => (await get<StoredNotification[]>(KEY, store)) ?? [];
const write = (change: (entries: StoredNotification[]) => StoredNotification[]) =>
  update<StoredNotification[]>(KEY, (entries = []) => change(entries), store);

async function showDueNotifications(): Promise<void> {
  const now = new Date();
  const due: StoredNotification[] = [];
  await write((entries) =>
    entries.flatMap((entry) => {
      if (entry.dueDate > now) return entry;
      if (now.getTime() - entry.dueDate.getTime() <= MAX_DELAY_MS) due.push(entry);
      const isDaily = entry.repeatFrequency === RepeatFrequency.DAILY;
      return isDaily ? { ...entry, dueDate: nextDailyTime(entry.date, now) } : [];
    }),
  );
  await Promise.all(due.map(({ notification }) => showNotification(notification)));
}

let timer: ReturnType<typeof setTimeout> | undefined;

/** Shows what is due, and sets the timer for the next check. */
async function check(): Promise<void> {
  let delay = POLL_INTERVAL_MS;
  try {
    const dueTimes = (await read()).map(({ dueDate }) => dueDate.getTime());
    delay = Math.min(delay, Math.min(...dueTimes) - Date.now());
    if (delay <= 0) await showDueNotifications();
  } catch (error) {
    delay = POLL_INTERVAL_MS;
    crashReports.recordError(error, 'NotificationScheduler.check');
  }
  clearTimeout(timer);
  timer = setTimeout(() => void check(), Math.max(delay, 0));
}

/** A browser has no scheduler, so the open tabs deliver the notifications. */
export const scheduler: NotificationScheduler = {
  createChannel: check,

  async schedule(entry) {
    await write((entries) => [
      ...entries.filter(({ notification }) => notification.id !== entry.notification.id),
      { ...entry, dueDate: entry.date },
    ]);
    if (entry.date.getTime() - Date.now() < POLL_INTERVAL_MS) await check();
  },

  getPending: async () => (await read()).map(({ dueDate, ...entry }) => ({ ...entry, date: dueDate })),

  cancel: (ids) => write((entries) => entries.filter(({ notification }) => !ids.includes(notification.id))),

  async cancelAll() {
    await write(() => []);
    await closeShownNotifications();
  },

  onPress: onShownNotificationPress,

  getLaunchNotification: async () => undefined,
};
