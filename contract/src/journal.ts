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

/** Replaces the reflection of a day as a whole. */
export interface SaveLogRequest {
  logData: { type: string; data: string[] }[];
  date: string;
  startDate: string;
  endDate: string;
}

export interface DeleteLogRequest {
  startDate: string;
  endDate: string;
  types: string[];
}
