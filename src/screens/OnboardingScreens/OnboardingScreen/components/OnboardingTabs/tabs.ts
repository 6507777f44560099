import { OnboardingTabId } from '#/constants/onboarding';

import { OnboardingCharIntroTab } from './OnboardingCharIntroTab';
import { OnboardingPersonalSummaryTab } from './OnboardingPersonalSummaryTab/OnboardingPersonalSummaryTab';
import type { OnboardingTab } from './OnboardingTabProps';
import * as statements from './OnboardingStatementTabs/statementTabs';
import * as questions from './questionTabs';

/** What draws each page. Pages that the app does not have yet are left out of the pager. */
export const ONBOARDING_TAB_COMPONENT_MAPPING: Partial<Record<OnboardingTabId, OnboardingTab>> = {
  [OnboardingTabId.CHAR_INTRO]: OnboardingCharIntroTab,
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
  [OnboardingTabId.STATEMENT_PROCRASTINATION]: statements.OnboardingProcrastinationStatementTab,
  [OnboardingTabId.STATEMENT_TIRED]: statements.OnboardingTiredStatementTab,
  [OnboardingTabId.STATEMENT_BUSY]: statements.OnboardingBusyStatementTab,
  [OnboardingTabId.STATEMENT_ROUTINES]: statements.OnboardingRoutinesStatementTab,
  [OnboardingTabId.STATEMENT_PRODUCTIVE]: statements.OnboardingProductiveStatementTab,
  [OnboardingTabId.STATEMENT_DEDICATION]: statements.OnboardingDedicationStatementTab,
  [OnboardingTabId.PERSONAL_SUMMARY]: OnboardingPersonalSummaryTab,
};
