import { createStore } from './createStore';

export const INITIAL_HABIT_DATE_SELECTION_STORE = {
  /** ISO 8601 string */
  selectedDate: new Date().toISOString(),
  isToday: true,
};

/** The days that the week strip offers, counted from today. */
export const WEEK_STRIP_DAYS: readonly number[] = [-3, -2, -1, 0, 1, 2, 3];

/** The day that the week strip of the Today screen shows. */
export const useDateSelectionFromWeeklyCalendarStore = createStore(INITIAL_HABIT_DATE_SELECTION_STORE);
