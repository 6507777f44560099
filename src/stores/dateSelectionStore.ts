import { createStore } from './createStore';

export const INITIAL_HABIT_DATE_SELECTION_STORE = {
  /** ISO 8601 string */
  selectedDate: new Date().toISOString(),
  isToday: true,
};

/** The day that the week strip of the Today screen shows. */
export const useDateSelectionFromWeeklyCalendarStore = createStore(INITIAL_HABIT_DATE_SELECTION_STORE);
