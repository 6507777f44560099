import { type CalendarMonth, initialCalendarMonths } from './calendarWindow';
import { createStore } from './createStore';

export interface HabitCalendarDayInfo {
  date: Date;
  isCompleted: boolean;
  totalCount: number;
  doneCount: number;
}

export interface HabitCalendarStoreState {
  /** By day key: year, month counted from 0 and day, joined by underscores. */
  habitData: Record<string, HabitCalendarDayInfo>;
  /** Newest first. */
  scrollableCalendarData: CalendarMonth[];
  isInitialized: boolean;
  isFetching: boolean;
  /** Why days are missing, until all of them have loaded. Empty when the server gave no reason. */
  loadError?: string;
}

export const INITIAL_HABIT_CALENDAR_STORE_STATE: HabitCalendarStoreState = {
  habitData: {},
  scrollableCalendarData: initialCalendarMonths(new Date()),
  isInitialized: false,
  isFetching: false,
  loadError: undefined,
};

export const useHabitCalendarStore = createStore(INITIAL_HABIT_CALENDAR_STORE_STATE);
