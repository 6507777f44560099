import { systemName } from '../system';
import type { NotificationScheduler, SchedulerLimits } from './types';

export { nextDailyTime } from './nextDailyTime';
export * from './types';

export const loadNotificationScheduler = async (): Promise<NotificationScheduler> =>
  (await import('./scheduler')).scheduler;

/** Android allows an app 500 alarms, and libraries need some of them. */
export const schedulerLimits: SchedulerLimits =
  systemName === 'ios' ? { maxPending: 64, canDelayRepeat: false } : { maxPending: 400, canDelayRepeat: true };
