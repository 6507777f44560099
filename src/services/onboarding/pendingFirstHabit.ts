import type { HabitToSave, SavedHabit } from '@orlenta/contract';

import { resolveService } from '../serviceLocator';

/** The last steps of the onboarding, in the device storage. */
export interface PendingFirstHabit {
  userId?: string;
  draft: HabitToSave;
  /** When the habit was done, ISO 8601. */
  time: string;
  creationKey: string;
  completionKey: string;
  /** The server's copy, once the habit has been created. */
  saved?: SavedHabit;
  /** The server has confirmed both steps. The entry stays, for an onboarding that is still open in another tab. */
  isDone?: boolean;
}

export const signedInUserId = () => resolveService('IdentityApiService').getCredentials()?.userId;
