import { placeholderScreen } from '../PlaceholderScreen';

export const CalendarScreen = placeholderScreen('CalendarScreen');
export const JournalTodayScreen = placeholderScreen('JournalTodayScreen');
