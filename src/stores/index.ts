export { useAuthenticationStore } from '@orlenta/lumetra';

export { INITIAL_APP_STORE_STATE, useAppStore } from './appStore';
export { useCalendarDayStore } from './calendarDayStore';
export {
  type CalendarMonth,
  INITIAL_NUMBER_OF_NEXT_MONTHS,
  INITIAL_NUMBER_OF_PREV_MONTHS,
  initialCalendarMonths,
  MIN_DATE_TO_SHOW,
} from './calendarWindow';
export {
  INITIAL_HABIT_DATE_SELECTION_STORE,
  useDateSelectionFromWeeklyCalendarStore,
  WEEK_STRIP_DAYS,
} from './dateSelectionStore';
export {
  type HabitCalendarDayInfo,
  type HabitCalendarStoreState,
  INITIAL_HABIT_CALENDAR_STORE_STATE,
  useHabitCalendarStore,
} from './habitCalendarStore';
export { INITIAL_LOGGING_STATE, type ReflectionDraft, useLoggingStore } from './loggingStore';
export {
  INITIAL_MOTIVATION_STORE_STATE,
  type MotivationStoreState,
  useMotivationStore,
} from './motivationStore';
export { INITIAL_USER_STORE_STATE, useUserStore } from './userStore';
