import { OnboardingTabId } from '#/constants/onboarding';

import type { OnboardingTab } from './OnboardingTabProps';
import * as questions from './questionTabs';

/** What draws each page. Pages that the app does not have yet are left out of the pager. */
export const ONBOARDING_TAB_COMPONENT_MAPPING: Partial<Record<OnboardingTabId, OnboardingTab>> = {
  [OnboardingTabId.AGE]: questions.OnboardingAgeTab,
  [OnboardingTabId.GENDER]: questions.OnboardingGenderTab,
  [OnboardingTabId.SLEEP_DURATION]: questions.OnboardingSleepDurationTab,
  [OnboardingTabId.GETTING_OUT_OF_BED]: questions.OnboardingGettingOutOfBedTab,
  [OnboardingTabId.ENERGY_LEVEL]: questions.OnboardingEnergyLevelTab,
  [OnboardingTabId.ACTIVITY_LEVEL]: questions.OnboardingActivityLevelTab,
  [OnboardingTabId.STRESS_LEVEL]: questions.OnboardingStressLevelTab,
  [OnboardingTabId.LIFESTYLE_SATISFACTION]: questions.OnboardingLifestyleSatisfactionTab,
  [OnboardingTabId.DISTRACTION_LEVEL]: questions.OnboardingDistractionLevelTab,
  [OnboardingTabId.PROCRASTINATION_LEVEL]: questions.OnboardingProcrastinationLevelTab,
  [OnboardingTabId.SUPPORT_SYSTEM]: questions.OnboardingSupportSystemTab,
  [OnboardingTabId.HABIT_MOTIVATION]: questions.OnboardingHabitMotivationTab,
};
