import type { IDeviceStorage } from '@orlenta/lumetra';

import type { OnboardingTabId } from '#/constants/onboarding';

import type { OnboardingState } from './OnboardingState';

/** The user's progress, for resuming an interrupted onboarding. */
export interface OnboardingProgress {
  tabId: OnboardingTabId;
  tabState: OnboardingState;
  hasNavigatedCreatePlan: boolean;
  hasNavigatedRateUsScreen: boolean;
}

export const readProgress = (storage: IDeviceStorage): OnboardingProgress | undefined =>
  storage.getItem('OnboardingLastSessionEntry') ?? undefined;

/** `answers` are those given since the start. The others stay as stored: another tab may have changed them. */
export function writeProgress(
  storage: IDeviceStorage,
  progress: OnboardingProgress,
  answers: Partial<OnboardingState>,
): void {
  const stored = readProgress(storage);
  storage.setItem('OnboardingLastSessionEntry', {
    ...progress,
    tabState: { ...progress.tabState, ...stored?.tabState, ...answers },
    hasNavigatedCreatePlan: progress.hasNavigatedCreatePlan || stored?.hasNavigatedCreatePlan === true,
    hasNavigatedRateUsScreen: progress.hasNavigatedRateUsScreen || stored?.hasNavigatedRateUsScreen === true,
  });
}

export const removeProgress = (storage: IDeviceStorage): void =>
  storage.removeItem('OnboardingLastSessionEntry');
