import { dayOf } from '@orlenta/contract';
import { getTimeZone } from '@orlenta/platform';

import { createStore } from './createStore';

/** The device's calendar, checked every minute. */
export const useCalendarDayStore = createStore({
  /** The current local date. Components that read it render again at midnight. */
  today: dayOf(new Date()),
  timeZone: getTimeZone(),
});
