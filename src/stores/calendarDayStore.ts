import { dayOf } from '@orlenta/contract';

import { createStore } from './createStore';

/** Today by the device's calendar. Whoever shows today moves on with it. */
export const useCalendarDayStore = createStore({ today: dayOf(new Date()) });
