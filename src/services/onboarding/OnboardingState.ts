import type { LumetraGender } from '@orlenta/lumetra';

import { OnboardingTabId } from '#/constants/onboarding';
import type {
  QelActivity,
  QelAge,
  QelDistraction,
  QelEnergized,
  QelGettingOutOfBed,
  QelHabitMotivation,
  QelLifestyleSatisfaction,
  QelProcrastionation,
  QelSleepDuration,
  QelStress,
  QelSupportSystem,
} from '#/constants/onboardingAnswers';

interface AnswersOfTabs {
  /** Index of the line that the mascot says. */
  [OnboardingTabId.CHAR_INTRO]: { line: number };
  [OnboardingTabId.AGE]: { age: QelAge };
  [OnboardingTabId.GENDER]: { gender: LumetraGender };
  [OnboardingTabId.SLEEP_DURATION]: { sleepDuration: QelSleepDuration };
  [OnboardingTabId.GETTING_OUT_OF_BED]: { gettingOutOfBed: QelGettingOutOfBed };
  [OnboardingTabId.ENERGY_LEVEL]: { energyLevel: QelEnergized };
  [OnboardingTabId.ACTIVITY_LEVEL]: { activityLevel: QelActivity };
  [OnboardingTabId.STRESS_LEVEL]: { stressLevel: QelStress };
  [OnboardingTabId.LIFESTYLE_SATISFACTION]: { lifestyleSatisfactionLevel: QelLifestyleSatisfaction };
  [OnboardingTabId.DISTRACTION_LEVEL]: { distractionLevel: QelDistraction };
  [OnboardingTabId.PROCRASTINATION_LEVEL]: { procrastinationLevel: QelProcrastionation };
  [OnboardingTabId.SUPPORT_SYSTEM]: { supportSystem: QelSupportSystem };
  [OnboardingTabId.HABIT_MOTIVATION]: { habitMotivation: QelHabitMotivation };
  [OnboardingTabId.STATEMENT_PROCRASTINATION]: { statementProcrastinating: boolean };
  [OnboardingTabId.STATEMENT_TIRED]: { statementUnmotivated: boolean };
  [OnboardingTabId.STATEMENT_BUSY]: { statementBusy: boolean };
  [OnboardingTabId.STATEMENT_ROUTINES]: { statementBuildRoutines: boolean };
  [OnboardingTabId.STATEMENT_PRODUCTIVE]: { statementBeProductive: boolean };
  [OnboardingTabId.STATEMENT_DEDICATION]: { statementHabitDedication: boolean };
  [OnboardingTabId.SIGN_CONTRACT]: { signIn: boolean };
}

/** What a tab has stored: nothing until it is answered. */
export type TabAnswer<Id extends OnboardingTabId = OnboardingTabId> = Id extends keyof AnswersOfTabs
  ? Partial<AnswersOfTabs[Id]>
  : object;

/** The answers of all tabs, whether the pager shows them or not. */
export type OnboardingState = { [Id in OnboardingTabId]: TabAnswer<Id> };

export const emptyOnboardingState = (): OnboardingState =>
  Object.fromEntries(Object.values(OnboardingTabId).map((id) => [id, {}])) as OnboardingState;
