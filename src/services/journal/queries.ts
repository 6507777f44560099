import type { CalendarDay, HabitItem, LogEntry } from '@orlenta/contract';
import { Query } from '@orlenta/lumetra';

import type { QueryAnswer } from '../cqrs/QueryAnswer';

export interface JournalHabitItem extends Pick<
  HabitItem,
  'id' | 'title' | 'symbol' | 'primaryColor' | 'completionDate'
> {
  /** The goal, for a habit that has one. */
  subtitle?: string;
}

export interface JournalDay {
  /** What a change of this day names: after a journey west, `date` falls on the day before until the journal reloads. */
  day: CalendarDay;
  /** The local start of the day, ISO 8601. */
  date: string;
  totalHabitCountForDay: number;
  completedItemCount: number;
  /** In rows of at most seven. */
  completedHabitItems: JournalHabitItem[][];
  /** In rows of at most seven. */
  loggingItems: LogEntry[][];
}

export interface JournalMonthSection {
  /** 0 to 11 */
  month: number;
  year: number;
  data: JournalDay[];
}

/**
 * The days on which something was done or written, earliest first. With `checkForCommittedHabits` an empty result
 * is an empty list for a user without habits, and null for one who did nothing in the range.
 */
export class GetJournalDetailsQuery extends Query<QueryAnswer<JournalMonthSection[] | null>> {
  readonly identifier = 'GetJournalDetails';

  constructor(
    readonly startDate: Date,
    readonly endDate: Date,
    readonly checkForCommittedHabits?: boolean,
  ) {
    super();
  }
}

/** The reflection entries of a date range. */
export class GetReflectionDataQuery extends Query<QueryAnswer<LogEntry[]>> {
  readonly identifier = 'GetReflectionData';

  constructor(
    readonly startDate: Date,
    readonly endDate: Date,
  ) {
    super();
  }
}
