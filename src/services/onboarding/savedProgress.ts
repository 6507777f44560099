import type { IDeviceStorage } from '@orlenta/lumetra';

import type { OnboardingTabId } from '#/constants/onboarding';

import { emptyOnboardingState, type OnboardingState } from './OnboardingState';

const STORAGE_KEY = 'OnboardingLastSessionEntry';

/** The user's progress, for resuming an interrupted onboarding. */
export interface OnboardingProgress {
  tabId: OnboardingTabId;
  tabState: OnboardingState;
  hasNavigatedCreatePlan: boolean;
  hasNavigatedRateUsScreen: boolean;
}

export function readProgress(storage: IDeviceStorage): OnboardingProgress | undefined {
  const progress = storage.getItem<OnboardingProgress>(STORAGE_KEY);
  // The version that wrote it may not have known every tab.
  return progress
    ? { ...progress, tabState: { ...emptyOnboardingState(), ...progress.tabState } }
    : undefined;
}

export const writeProgress = (storage: IDeviceStorage, progress: OnboardingProgress): void =>
  storage.setItem(STORAGE_KEY, progress);

export const removeProgress = (storage: IDeviceStorage): void => storage.removeItem(STORAGE_KEY);
