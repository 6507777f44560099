import { systemName } from '../system';
import type { NotificationScheduler } from './types';

export { nextDailyTime } from './nextDailyTime';
export * from './types';

export const loadNotificationScheduler = async (): Promise<NotificationScheduler> =>
  (await import('./scheduler')).scheduler;

/**
 * iOS keeps 64 pending notifications, of which the library uses 60. It turns a daily repeat into single deliveries
 * that share the free places. Android allows an app 500 alarms, and other libraries need some of them.
 */
export const MAX_PENDING_NOTIFICATIONS = systemName === 'ios' ? 60 : 400;
