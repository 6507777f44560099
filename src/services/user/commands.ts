import type { ResetDataType, UserDetail } from '@orlenta/contract';
import { Command } from '@orlenta/lumetra';

/** Merges the given fields into the user's stored details. */
export class InsertOrUpdateUserOnboardingDataCommand extends Command {
  readonly identifier = 'InsertOrUpdateUserOnboardingData';

  constructor(readonly model: Partial<UserDetail>) {
    super();
  }
}

/** Brings the user store up to date. */
export class SyncUserStoreCommand extends Command {
  readonly identifier = 'SyncUserStoreCommand';
  /** -1 when there was no response. */
  statusCode?: number;
}

export const ResetUserDataType = {
  /** The habits and their history. */
  HABIT: 'habit',
  /** Reflections and personal data, too. */
  ALL: 'all',
} as const satisfies Record<string, ResetDataType>;

export class ResetUserDataCommand extends Command {
  readonly identifier = 'ResetUserDataCommand';

  constructor(readonly dataType: ResetDataType) {
    super();
  }
}

/** Counts the day of the date (ISO 8601) as one on which the app was opened. */
export class InsertOrUpdateOpenAppLogCommand extends Command {
  readonly identifier = 'InsertOrUpdateOpenAppLogCommand';

  constructor(readonly date: string) {
    super();
  }
}
