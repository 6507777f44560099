import { OnboardingTabId } from '#/constants/onboarding';

import { OnboardingCharIntroTab } from './OnboardingCharIntroTab';
import { OnboardingADHDJustificationTab } from './OnboardingFigureTabs/OnboardingADHDJustificationTab';
import { OnboardingBalanceJustificationTab } from './OnboardingFigureTabs/OnboardingBalanceJustificationTab';
import { OnboardingBetterYouJustificationTab } from './OnboardingFigureTabs/OnboardingBetterYouJustificationTab';
import { OnboardingHabitLoopJustificationTab } from './OnboardingFigureTabs/OnboardingHabitLoopJustificationTab';
import { OnboardingFirstHabitStartTab } from './OnboardingFirstHabitTabs/OnboardingFirstHabitStartTab';
import {
  OnboardingFirstHabitCompletedTab,
  OnboardingFirstHabitIntroductionTab,
} from './OnboardingFirstHabitTabs/scheduleTabs';
import { OnboardingGreetingsTab } from './OnboardingGreetingsTab';
import * as sliding from './OnboardingJustificationTabs/slidingTabs';
import * as topics from './OnboardingJustificationTabs/topicTabs';
import { OnboardingPersonalSummaryTab } from './OnboardingPersonalSummaryTab/OnboardingPersonalSummaryTab';
import { OnboardingSignContractTab } from './OnboardingSignContractTab/OnboardingSignContractTab';
import { OnboardingStreaksTab } from './OnboardingStreaksTab';
import type { OnboardingTab } from './OnboardingTabProps';
import * as statements from './OnboardingStatementTabs/statementTabs';
import * as questions from './questionTabs';
import * as values from './valueTabs';

/** What draws each page. */
export const ONBOARDING_TAB_COMPONENT_MAPPING: Record<OnboardingTabId, OnboardingTab> = {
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
  [OnboardingTabId.JUSTIFICATION_SECRET]: sliding.OnboardingJustificationSecretTab,
  [OnboardingTabId.JUSTIFICATION_EFFORTS]: sliding.OnboardingJustificationEffortsTab,
  [OnboardingTabId.JUSTIFICATION_SCIENCE]: sliding.OnboardingJustificationScienceTab,
  [OnboardingTabId.VALUE_TODAY]: values.OnboardingValueTodayTab,
  [OnboardingTabId.VALUE_DISCOVER]: values.OnboardingValueDiscoverTab,
  [OnboardingTabId.VALUE_JOURNAL]: values.OnboardingValueJournalTab,
  [OnboardingTabId.SLEEP_JUSTIFICATION]: topics.OnboardingSleepJustificationTab,
  [OnboardingTabId.WELLNESS_JUSTIFICATION]: topics.OnboardingWellnessJustificationTab,
  [OnboardingTabId.FOCUS_JUSTIFICATION]: topics.OnboardingFocusJustificationTab,
  [OnboardingTabId.BALANCE_JUSTIFICATION]: OnboardingBalanceJustificationTab,
  [OnboardingTabId.ADHD_JUSTIFICATION]: OnboardingADHDJustificationTab,
  [OnboardingTabId.HABIT_LOOP_JUSTIFICATION]: OnboardingHabitLoopJustificationTab,
  [OnboardingTabId.BETTER_YOU_JUSTIFICATION]: OnboardingBetterYouJustificationTab,
  [OnboardingTabId.SIGN_CONTRACT]: OnboardingSignContractTab,
  [OnboardingTabId.FIRST_HABIT_INTRODUCTION]: OnboardingFirstHabitIntroductionTab,
  [OnboardingTabId.FIRST_HABIT_START]: OnboardingFirstHabitStartTab,
  [OnboardingTabId.FIRST_HABIT_COMPLETED]: OnboardingFirstHabitCompletedTab,
  [OnboardingTabId.STREAKS]: OnboardingStreaksTab,
  [OnboardingTabId.GREETINGS]: OnboardingGreetingsTab,
};
