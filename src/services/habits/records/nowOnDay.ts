import type { Instant } from '@orlenta/contract';

/** The present time of day on another day, as the server takes it: when a habit of that day was done or skipped. */
export function nowOnDay(day: Instant): string {
  const date = new Date(day);
  const now = new Date();
  date.setHours(now.getHours(), now.getMinutes(), now.getSeconds(), now.getMilliseconds());
  return date.toISOString();
}
