import type { LogEntry, LogRecord } from '@orlenta/contract';

import { createStore } from './createStore';

/** A day's reflection that is being edited. What the wizard shows and sends is computed from it. */
export interface ReflectionDraft {
  /** A time on the reflection's day. */
  date: string;
  /** The day's entries on the server. While they are unknown, missing entries say nothing. */
  stored?: LogEntry[];
  /** The user's changes, oldest first, each with what the user saw before. */
  picks: { type: string; values: readonly string[]; shown: readonly string[] }[];
  /** What requests have sent, oldest first. It may have arrived although the response was lost. */
  sent: LogRecord[][];
}

export interface LoggingStoreState {
  /** The first is the one in the wizard. The others have been sent, and are kept for the next edit of their day. */
  drafts: ReflectionDraft[];
}

export const INITIAL_LOGGING_STATE: LoggingStoreState = { drafts: [] };

export const useLoggingStore = createStore(INITIAL_LOGGING_STATE);
