import { createStore } from './createStore';

export const INITIAL_APP_STORE_STATE = {
  isSplashClosed: false,
  hasOnboardedCurrentSession: false,
  /** While true, the signed-out stack stays: the notification question of the onboarding is still open. */
  shouldShowOnboardingNotificationScreen: false,
  shouldShowCreatePlanScreen: false,
  shouldShowRateUsScreen: false,
};

export const useAppStore = createStore(INITIAL_APP_STORE_STATE);
