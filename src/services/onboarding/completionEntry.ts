import { resolveService } from '../serviceLocator';
import { signedInUserId } from './pendingFirstHabit';

const KEY = 'OnboardingCompletedEntry';

interface OnboardingCompletedEntry {
  onboardingCompletedDate: string;
  /** Older versions did not store it. */
  userId?: string;
}

/** Records that the signed-in user has completed the onboarding on this device. */
export function storeOnboardingCompletion(onboardingCompletedDate: string): void {
  const entry: OnboardingCompletedEntry = { onboardingCompletedDate, userId: signedInUserId() };
  resolveService('IDeviceStorage').setItem(KEY, entry);
}

/** When the signed-in user completed the onboarding on this device. Undefined for everybody else. */
export function onboardingCompletionDate(): Date | undefined {
  const entry = resolveService('IDeviceStorage').getItem<OnboardingCompletedEntry>(KEY);
  if (!entry?.onboardingCompletedDate) return undefined;
  const isOwn = entry.userId === undefined || entry.userId === signedInUserId();
  return isOwn ? new Date(entry.onboardingCompletedDate) : undefined;
}
