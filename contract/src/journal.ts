import type { HabitItem } from './habit';

export interface LogValue {
  data: string;
  dataType: string | null;
}

/** One kind of entry of a day's reflection: the mood, the feelings, what influenced them, or the note. */
export interface LogEntry {
  type: string;
  date: string;
  data: LogValue[];
}

/** A journal request covers months of days, so an item has only the fields that the journal shows. */
export type JournalItem = Pick<
  HabitItem,
  | 'id'
  | 'title'
  | 'symbol'
  | 'primaryColor'
  | 'goalAmount'
  | 'goalUnit'
  | 'date'
  | 'isCompleted'
  | 'completionDate'
>;

export interface Journal {
  habits: JournalItem[];
  logs: LogEntry[];
}

/** A `LogEntry` as it is sent and stored. */
export interface LogRecord {
  type: string;
  data: string[];
}

export interface SaveLogRequest {
  logData: LogRecord[];
  date: string;
  startDate: string;
  endDate: string;
  /**
   * The states of the day that this device has loaded or sent. The back end keeps what other devices have changed
   * since. Without them, `logData` replaces the reflection as a whole.
   */
  knownVersions?: LogRecord[][];
}

export interface DeleteLogRequest {
  startDate: string;
  endDate: string;
  types: string[];
  /** The reflection as this device showed it. What is not in it is kept. */
  logData?: LogRecord[];
}
