import { createStore } from './createStore';

export const INITIAL_APP_STORE_STATE = {
  isSplashClosed: false,
  hasOnboardedCurrentSession: false,
  /** Stays true for an account that is not set up: the welcome screen then leads to the questions. */
  hasJustSignedIn: false,
  /** While true, the signed-out stack stays: the onboarding's notification prompt is unanswered. */
  shouldShowOnboardingNotificationScreen: false,
  shouldShowCreatePlanScreen: false,
  shouldShowRateUsScreen: false,
};

export const useAppStore = createStore(INITIAL_APP_STORE_STATE);
