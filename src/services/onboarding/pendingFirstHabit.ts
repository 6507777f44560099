import type { Habit } from '@orlenta/contract';

import { resolveService } from '../serviceLocator';

export const FIRST_HABIT_KEY = 'OnboardingFirstHabitEntry';

/** The last steps of the onboarding. They stay in the device storage until the server has confirmed them. */
export interface PendingFirstHabit {
  userId?: string;
  draft: Habit;
  /** When the habit was done, ISO 8601. */
  time: string;
  creationKey: string;
  completionKey: string;
  /** The server's copy, once the habit has been created. */
  saved?: Habit;
}

export const signedInUserId = () => resolveService('IdentityApiService').getCredentials()?.userId;
