import { type CalendarDay, dayOf, startOfDay } from '@orlenta/contract';
import Type from 'typebox';

import { Instant } from './fields';
import { RequestError } from './RequestError';

const HOUR = 60 * 60 * 1000;
const YEAR = 366;

/** The first and the last moment of the days asked for. */
export const Window = Type.Object({ start: Instant, end: Instant });

export interface DateOfDay {
  day: CalendarDay;
  /** The moment that stands for the day in the answer. */
  date: string;
}

export const tooManyDays = () =>
  new RequestError('NOT_VALID', { explanation: 'These are too many days at once.' });

/** The days that a window touches. */
export function daysIn(
  { start, end }: { start: string; end: string },
  timeZone: string,
  mostDays = YEAR,
): DateOfDay[] {
  const from = new Date(start);
  const length = new Date(end).getTime() - from.getTime();
  if (length < 0) throw new RequestError('NOT_VALID', { explanation: 'The end lies before the start.' });
  if (length <= 25 * HOUR) {
    // One day as the device sees it, also when its clock and ours disagree about the offset of the time zone.
    const day = dayOf(new Date(from.getTime() + length / 2), timeZone);
    const midnight = startOfDay(day, timeZone);
    return [{ day, date: (midnight < from ? from : midnight).toISOString() }];
  }
  const first = dayOf(from, timeZone);
  const count = dayOf(end, timeZone) - first + 1;
  if (count > mostDays) throw tooManyDays();
  return Array.from({ length: count }, (_, index) => ({
    day: first + index,
    date: startOfDay(first + index, timeZone).toISOString(),
  }));
}

/** What happened on a day keeps it after a move to another time zone, where its moment belongs to a neighbour. */
export function momentOn(day: CalendarDay, moment: string | Date, timeZone: string): string {
  return (dayOf(moment, timeZone) === day ? new Date(moment) : startOfDay(day, timeZone)).toISOString();
}
