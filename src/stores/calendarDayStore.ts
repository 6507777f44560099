import { dayOf } from '@orlenta/contract';

import { createStore } from './createStore';

/** The current local date. Components that read it render again at midnight. */
export const useCalendarDayStore = createStore({ today: dayOf(new Date()) });
