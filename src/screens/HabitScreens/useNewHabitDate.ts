import { dayOf, startOfDay } from '@orlenta/contract';
import { useState } from 'react';

import { Screens } from '#/constants/AppConstantsIndex';
import { useQelRoute } from '#/hooks';
import { dateParam } from '#/navigation/linkParams';
import { useCalendarDayStore, useDateSelectionFromWeeklyCalendarStore } from '#/stores';

/**
 * The day that a new habit is for: the one that the screen was opened with, else the one selected in the week strip. A
 * routine begins today. If the day was today when the screen opened, it moves to the new day at midnight.
 */
export function useNewHabitDate(): string {
  const { name, params } = useQelRoute<'HABIT_SELECTION' | 'ADD_HABIT' | 'CUSTOM_HABIT'>();
  const weekStripDate = useDateSelectionFromWeeklyCalendarStore((state) => state.selectedDate);
  const today = useCalendarDayStore((state) => state.today);
  const date = dateParam(params?.selectedDate)?.toISOString() ?? weekStripDate;
  const [isForToday] = useState(name === Screens.EDIT_ROUTINE_HABIT || dayOf(date) === today);
  return isForToday ? startOfDay(today).toISOString() : date;
}
