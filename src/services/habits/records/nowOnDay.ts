import type { Instant } from '@orlenta/contract';

/** The present time of day on another day, as the server takes it: when a habit of that day was done or skipped. */
export function nowOnDay(day: Instant, now = new Date()): string {
  const date = new Date(day);
  date.setHours(now.getHours(), now.getMinutes(), now.getSeconds(), now.getMilliseconds());
  return date.toISOString();
}
