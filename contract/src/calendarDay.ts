/**
 * A day of the calendar as a whole number: the days since 1 January 1970. Two days differ by plain subtraction,
 * whatever the clocks did in between.
 */
export type CalendarDay = number;

/** A point in time, as an ISO 8601 string or as a date. */
export type Instant = string | Date;

const DAY_MS = 24 * 60 * 60 * 1000;

/** Caches the results of a slow function. The cache is bounded because zones and days come from requests. */
function memoize<Key, Value>(maxEntries: number, compute: (key: Key) => Value): (key: Key) => Value {
  const cache = new Map<Key, Value>();
  return (key) => {
    let value = cache.get(key);
    if (value === undefined) {
      value = compute(key);
      if (cache.size >= maxEntries) cache.clear();
      cache.set(key, value);
    }
    return value;
  };
}

const clockOf = memoize(500, (timeZone: string) => {
  const twoDigits = '2-digit';
  return new Intl.DateTimeFormat('en-US', {
    timeZone,
    hourCycle: 'h23',
    year: 'numeric',
    month: twoDigits,
    day: twoDigits,
    hour: twoDigits,
    minute: twoDigits,
    second: twoDigits,
  });
});

/** The local time of a zone, expressed as if it were UTC. */
function readClock(time: number, timeZone: string): number {
  const [month, day, year, hour, minute, second] = (clockOf(timeZone).format(time).match(/\d+/g) ?? []).map(
    Number,
  );
  return Date.UTC(year!, month! - 1, day, hour, minute, second);
}

/** A zone's UTC offset at the start of a UTC day. */
const offsetsOf = memoize(500, (timeZone: string) =>
  memoize(5000, (utcDay: number) => {
    const start = utcDay * DAY_MS;
    return readClock(start, timeZone) - start;
  }),
);

function wallTime(time: number, timeZone: string): number {
  const utcDay = Math.floor(time / DAY_MS);
  const offsetAtStart = offsetsOf(timeZone);
  const offset = offsetAtStart(utcDay);
  return offset === offsetAtStart(utcDay + 1) ? time + offset : readClock(time, timeZone);
}

export function isTimeZone(name: string): boolean {
  try {
    return Boolean(clockOf(name));
  } catch {
    return false;
  }
}

/** `month` counts from 0, as in `Date`. */
export const calendarDay = (year: number, month: number, dayOfMonth: number): CalendarDay =>
  Date.UTC(year, month, dayOfMonth) / DAY_MS;

/** The day on which an instant falls; without a time zone, the day on this device. NaN for an invalid date. */
export function dayOf(instant: Instant, timeZone?: string): CalendarDay {
  const date = new Date(instant);
  if (Number.isNaN(date.getTime())) return NaN;
  if (!timeZone) return calendarDay(date.getFullYear(), date.getMonth(), date.getDate());
  return Math.floor(wallTime(date.getTime(), timeZone) / DAY_MS);
}

/** The first moment of a day, also where the clocks skip midnight. */
export function startOfDay(day: CalendarDay, timeZone?: string): Date {
  const midnight = day * DAY_MS;
  if (!timeZone) {
    const date = new Date(midnight);
    return new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate());
  }
  const startWithOffsetAt = (time: number) => new Date(midnight - (wallTime(time, timeZone) - time));
  const before = startWithOffsetAt(midnight - DAY_MS);
  const after = startWithOffsetAt(midnight + DAY_MS);
  const [earlier, later] = before <= after ? [before, after] : [after, before];
  return dayOf(earlier, timeZone) === day ? earlier : later;
}

/** 0 is Sunday. */
export const weekdayOf = (day: CalendarDay): number => (((day + 4) % 7) + 7) % 7;

export function partsOf(day: CalendarDay): { year: number; month: number; dayOfMonth: number } {
  const date = new Date(day * DAY_MS);
  return { year: date.getUTCFullYear(), month: date.getUTCMonth(), dayOfMonth: date.getUTCDate() };
}
