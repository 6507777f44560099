import type { TimeSelectionData } from './TimeSelectionData';

const SECONDS_PER_MINUTE = 60;
const SECONDS_PER_HOUR = 60 * SECONDS_PER_MINUTE;
const HOURS = Array.from({ length: 24 }, (_, hour) => hour);
const MINUTES = Array.from({ length: 60 }, (_, minute) => minute);

export const hourOf = (seconds: number) => Math.floor(seconds / SECONDS_PER_HOUR);
export const minuteOf = (seconds: number) => Math.floor((seconds % SECONDS_PER_HOUR) / SECONDS_PER_MINUTE);
export const isAfternoon = (hour: number) => hour >= 12;

/** Seconds after midnight, raised to `earliest` if the time is before it. */
export const timeAt = (hour: number, minute: number, earliest = 0) =>
  Math.max(hour * SECONDS_PER_HOUR + minute * SECONDS_PER_MINUTE, earliest);

export const secondsOfDay = (date: Date) => timeAt(date.getHours(), date.getMinutes());

/** The time on a fixed day, because today's date would shift it when the clocks change. */
export const dateAt = (seconds: number | null) =>
  seconds === null ? undefined : new Date(2000, 0, 1, 0, 0, seconds);

export const hoursFrom = (earliest: number) => HOURS.filter((hour) => hour >= hourOf(earliest));

/** The minutes of the hour that are not before `earliest`. */
export const minutesFrom = (earliest: number, hour: number) =>
  MINUTES.filter((minute) => hour > hourOf(earliest) || minute >= minuteOf(earliest));

/** "08:30 - 09:30", "08:30", or nothing for a habit at any time: midnight is stored for that, too. */
export function getTimeText(
  { startTimeSeconds, endTimeSeconds }: TimeSelectionData,
  format: (seconds: number) => string,
): string | undefined {
  if (!startTimeSeconds) return undefined;
  return [startTimeSeconds, endTimeSeconds]
    .filter((seconds) => seconds !== null && seconds !== 0)
    .map((seconds) => format(seconds as number))
    .join(' - ');
}
