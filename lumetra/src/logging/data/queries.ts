import { Query } from '../../services/queryProcessor';
import type { LumetraLoggingId } from './LumetraLoggingId';
import type { LogRecord, PeriodHistoryEntry } from './records';

export interface LoggingQueryFailure {
  isSuccessful: false;
  errorMessage?: string;
}

/** Returns undefined when the day has no entry. */
export class GetPeriodHistoryByDateQuery extends Query<PeriodHistoryEntry | LoggingQueryFailure | undefined> {
  readonly identifier = 'GetPeriodHistoryByDate';

  constructor(readonly date: Date) {
    super();
  }
}

/** The result has no `data` when a request has failed. */
export class GetLogQuery extends Query<{ data?: LogRecord[]; periodId?: string; errorMessage?: string }> {
  readonly identifier = 'SyncLoggingStoreCommand';

  constructor(
    readonly date: Date,
    readonly types: readonly LumetraLoggingId[],
  ) {
    super();
  }
}

/** The host registers the executor. Its result is passed unchanged to the host's `renderSummaryHeader`. */
export class GetSummaryHeaderDataQuery extends Query<unknown> {
  readonly identifier = 'GetSummaryHeaderDataQuery';

  constructor(readonly date: Date) {
    super();
  }
}
