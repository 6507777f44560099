import { type CalendarDay, dayOf, startOfDay } from '@orlenta/contract';
import Type from 'typebox';

import { Instant } from './fields';
import { RequestError } from './RequestError';

const HOUR_MS = 60 * 60 * 1000;
const YEAR_DAYS = 366;

/** The start and the end of the requested days. */
export const Window = Type.Object({ start: Instant, end: Instant });

export interface DateOfDay {
  day: CalendarDay;
  /** The timestamp that represents the day in the response. */
  date: string;
}

export const tooManyDays = () =>
  new RequestError('NOT_VALID', { explanation: 'These are too many days at once.' });

/** The days that a window touches. */
export function daysIn(
  { start, end }: { start: string; end: string },
  timeZone: string,
  maxDays = YEAR_DAYS,
): DateOfDay[] {
  const from = new Date(start);
  const length = new Date(end).getTime() - from.getTime();
  if (length < 0) throw new RequestError('NOT_VALID', { explanation: 'The end lies before the start.' });
  if (length <= 25 * HOUR_MS) {
    // One day as the device sees it, also when its clock and ours disagree about the offset of the time zone.
    const day = dayOf(new Date(from.getTime() + length / 2), timeZone);
    const midnight = startOfDay(day, timeZone);
    return [{ day, date: (midnight < from ? from : midnight).toISOString() }];
  }
  const first = dayOf(from, timeZone);
  const count = dayOf(end, timeZone) - first + 1;
  if (count > maxDays) throw tooManyDays();
  return Array.from({ length: count }, (_, index) => ({
    day: first + index,
    date: startOfDay(first + index, timeZone).toISOString(),
  }));
}

/** Keeps a record on its day after a time zone change, when its timestamp would fall on an adjacent day. */
export function momentOn(day: CalendarDay, moment: string | Date, timeZone: string): string {
  return (dayOf(moment, timeZone) === day ? new Date(moment) : startOfDay(day, timeZone)).toISOString();
}
