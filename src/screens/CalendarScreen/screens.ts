import type { CALENDAR_TAB_KEY } from '#/constants/calendarTabKey';

import { lazyScreen } from '../lazyScreen';

declare module '#/navigation/RouteParams' {
  interface RouteParams {
    CALENDAR: {
      tab?: CALENDAR_TAB_KEY;
      /** With the journal tab: the day to open on, ISO 8601. */
      selectedDate?: string;
    };
    JOURNAL_TODAY_SCREEN: { selectedDate?: string };
  }
}

export const CalendarScreen = lazyScreen(() => import('./CalendarScreen'));
export const JournalTodayScreen = lazyScreen(() => import('./JournalTodayScreen'));
