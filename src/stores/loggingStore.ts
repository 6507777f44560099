import type { CalendarDay, LogEntry } from '@orlenta/contract';

import { createStore } from './createStore';

export interface LoggingStoreState {
  data?: LogEntry[];
  /** The day whose stored reflection is known. Until then, missing entries say nothing. */
  knownDay?: CalendarDay;
}

export const INITIAL_LOGGING_STATE: LoggingStoreState = { data: undefined };

/** The daily reflection that is being edited. */
export const useLoggingStore = createStore(INITIAL_LOGGING_STATE);
