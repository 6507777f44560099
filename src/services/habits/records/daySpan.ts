import { type CalendarDay, startOfDay } from '@orlenta/contract';

const SECOND_MS = 1000;

/** From the first moment of a day to its last second, or to that of a later day. */
export const daySpan = (firstDay: CalendarDay, lastDay = firstDay): [start: Date, end: Date] => [
  startOfDay(firstDay),
  new Date(startOfDay(lastDay + 1).getTime() - SECOND_MS),
];
