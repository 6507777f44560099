import { type CalendarDay, partsOf } from '@orlenta/contract';

export const minutesOf = (hour: number, minute = 0): number => hour * 60 + minute;

export const minutesOfDate = (date: Date): number => minutesOf(date.getHours(), date.getMinutes());

/** The moment at which the device's clock shows this time. A time that the clocks skip moves on with them. */
export function localTime(day: CalendarDay, minutes: number): Date {
  const { year, month, dayOfMonth } = partsOf(day);
  return new Date(year, month, dayOfMonth, Math.floor(minutes / 60), minutes % 60);
}
