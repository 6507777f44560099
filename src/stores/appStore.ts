import { createStore } from './createStore';

export const INITIAL_APP_STORE_STATE = {
  isSplashClosed: false,
  hasOnboardedCurrentSession: false,
  /** Where the welcome screen leads whoever has just signed in to an account that is not set up. */
  screenAfterSignIn: undefined as 'ONBOARDING' | 'CONFIRM_EMAIL' | undefined,
  /** While true, the signed-out stack stays: the onboarding's notification prompt is unanswered. */
  shouldShowOnboardingNotificationScreen: false,
  shouldShowCreatePlanScreen: false,
  shouldShowRateUsScreen: false,
};

export const useAppStore = createStore(INITIAL_APP_STORE_STATE);
