import { resolveService } from '../serviceLocator';
import { signedInUserId } from './pendingFirstHabit';

/** Records that the signed-in user has completed the onboarding on this device. */
export function storeOnboardingCompletion(onboardingCompletedDate: string): void {
  const entry = { onboardingCompletedDate, userId: signedInUserId() };
  resolveService('IDeviceStorage').setItem('OnboardingCompletedEntry', entry);
}

/** When the signed-in user completed the onboarding on this device. Undefined for everybody else. */
export function onboardingCompletionDate(): Date | undefined {
  const entry = resolveService('IDeviceStorage').getItem('OnboardingCompletedEntry');
  if (!entry?.onboardingCompletedDate) return undefined;
  const isOwn = entry.userId === undefined || entry.userId === signedInUserId();
  return isOwn ? new Date(entry.onboardingCompletedDate) : undefined;
}
