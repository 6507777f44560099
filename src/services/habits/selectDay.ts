import { type CalendarDay, dayOf, startOfDay } from '@orlenta/contract';

import { useDateSelectionFromWeeklyCalendarStore } from '#/stores';

import { nowOnDay } from './records/nowOnDay';

/** Shows a day on the Today screen. Ticks, reflections and new habits then belong to it. */
export function selectDay(day: CalendarDay, now = new Date()): void {
  useDateSelectionFromWeeklyCalendarStore.setState({
    selectedDate: nowOnDay(startOfDay(day), now),
    isToday: day === dayOf(now),
  });
}
