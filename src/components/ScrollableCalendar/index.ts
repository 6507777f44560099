export { keyExtractorForDate } from '#/services/habitCalendar/keyExtractorForDate';

export { HabitCalendarItem } from './HabitCalendarItem';
export { MonthHeader } from './MonthHeader';
export { MONTH_BACKGROUND_IMAGE } from './monthImages';
export { ScrollableCalendar, type ScrollableCalendarRef } from './ScrollableCalendar';
