import type { LumetraLoggingId } from './LumetraLoggingId';

export interface LogDatum {
  /** The number of an option, a weight or a note. */
  data: string;
  /** From the server, the unit system of a weight. Null means metric. */
  dataType: string | null;
}

/** The logs of one type on one day. */
export interface LogRecord {
  type: LumetraLoggingId;
  date: Date;
  data: LogDatum[];
}

/** A record as it is sent for saving. Weights are in kilograms. */
export interface LogUploadEntry {
  type: LumetraLoggingId;
  data: string[];
}

/** The flow of one day, which the API keeps apart from the logs. */
export interface PeriodHistoryEntry {
  /** Absent for a new entry. */
  id?: string;
  periodDate: Date;
  periodType: number;
}
