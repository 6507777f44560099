/*
 * Describes the writes and the load of the logging sheet as plain data objects. A caller passes
 * one to `sendCommand`, which sends it over the command bus and afterwards reads `result` and
 * `errorMessage` from the same object, so the outcome travels back on the command itself.
 */
import { Command } from '../../services/commandBus';
import type { LumetraLoggingId } from './LumetraLoggingId';
import type { LogUploadEntry, PeriodHistoryEntry } from './records';

export class InsertOrUpdatePeriodHistoryCommand extends Command {
  readonly identifier = 'InsertOrUpdatePeriodHistory';

  constructor(readonly model: PeriodHistoryEntry) {
    super();
  }
}

export class DeletePeriodHistoryCommand extends Command {
  readonly identifier = 'DeletePeriodHistory';

  constructor(readonly periodId: string) {
    super();
  }
}

export class InsertLogCommand extends Command {
  readonly identifier = 'InsertLogCommand';

  constructor(readonly model: LogUploadEntry & { date: Date }) {
    super();
  }
}

/** A bus keeps one handler for each identifier: a host with a "DeleteLogCommand" of its own cannot have both. */
export class DeleteLogCommand extends Command {
  readonly identifier = 'DeleteLogCommand';

  constructor(
    readonly date: Date,
    readonly type: LumetraLoggingId,
  ) {
    super();
  }
}

/** Loads a day into the sheet's store. */
export class SyncLoggingStoreCommand extends Command {
  readonly identifier = 'SyncLoggingStoreCommand';

  constructor(
    readonly date: Date,
    readonly types: readonly LumetraLoggingId[],
  ) {
    super();
  }
}

export class InsertMultipleLogCommand extends Command {
  readonly identifier = 'InsertMultipleLogCommand';

  /**
   * One `date` serves all entries of `data`. `insertMultipleLog` takes it from `saveInstant`: the
   * present time for today, otherwise the last second of the day.
   */
  constructor(readonly model: { data: LogUploadEntry[]; date: Date }) {
    super();
  }
}
