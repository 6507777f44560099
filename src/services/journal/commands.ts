import type { DeleteLogRequest, SaveLogRequest } from '@orlenta/contract';
import { Command } from '@orlenta/lumetra';

/** Saves the reflection of the date's day. Without entries it fails with no error message. */
export class InsertOrUpdateLoggingCommand extends Command {
  readonly identifier = 'InsertOrUpdateLogging';

  constructor(
    readonly model: Pick<SaveLogRequest, 'knownVersions'> & { data: SaveLogRequest['logData']; date: Date },
  ) {
    super();
  }
}

export class DeleteLogCommand extends Command {
  readonly identifier = 'DeleteLogCommand';

  constructor(readonly data: DeleteLogRequest) {
    super();
  }
}
