import { LumetraGender } from '@orlenta/lumetra';

import { type EventName, Events } from '#/constants/events';
import { OnboardingTabId as Tab } from '#/constants/onboarding';
import {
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

import { logEvent } from '../events/logEvent';
import { resolveService } from '../serviceLocator';
import type { OnboardingState, TabAnswer } from './OnboardingState';

/** Token "IOnboardingTabLogger": logs the analytics event of a tab when the user moves forward from it. */
export interface IOnboardingTabLogger {
  readonly id: Tab;
  log(tabState: TabAnswer, onboardingState: OnboardingState): void;
}

interface TabEvent {
  id: Tab;
  event: EventName;
  /** The field of the tab's state that is sent with the event. Information tabs have none. */
  answer?: string;
  /** The name of the event parameter, if it differs from the field's. */
  parameter?: string;
  /** The enum of a numeric answer, whose member name is sent. */
  names?: Record<number, string>;
  /** The name in the crash tag, if it differs from the class name. */
  crashName?: string;
}

/** By the name of the logger's class. */
const TAB_EVENTS: Record<string, TabEvent> = {
  OnboardingActivityTabLogger: {
    id: Tab.ACTIVITY_LEVEL,
    event: Events.ONBOARDING_ACTIVITY,
    answer: 'activityLevel',
    names: QelActivity,
    crashName: 'OnboardingACTIVITYTabLogger',
  },
  OnboardingJustificationEffortsTabLogger: {
    id: Tab.JUSTIFICATION_EFFORTS,
    event: Events.JUSTIFICATION_EFFORTS,
  },
  OnboardingJustificationScienceTabLogger: {
    id: Tab.JUSTIFICATION_SCIENCE,
    event: Events.JUSTIFICATION_SCIENCE,
  },
  OnboardingJustificationSecretTabLogger: {
    id: Tab.JUSTIFICATION_SECRET,
    event: Events.JUSTIFICATION_SECRET,
  },
  OnboardingValueDiscover: { id: Tab.VALUE_DISCOVER, event: Events.VALUE_DISCOVER },
  OnboardingValueJournal: { id: Tab.VALUE_JOURNAL, event: Events.VALUE_JOURNAL },
  OnboardingValueToday: { id: Tab.VALUE_TODAY, event: Events.VALUE_TODAY },
  OnboardingCharIntroTabLogger: { id: Tab.CHAR_INTRO, event: Events.ONBOARDING_CHAR_INTRO },
  OnboardingEnergyLevelTabLogger: {
    id: Tab.ENERGY_LEVEL,
    event: Events.ONBOARDING_ENERGY_LEVEL,
    answer: 'energyLevel',
    names: QelEnergized,
  },
  OnboardingSleepDurationTabLogger: {
    id: Tab.SLEEP_DURATION,
    event: Events.ONBOARDING_SLEEP_DURATION,
    answer: 'sleepDuration',
    names: QelSleepDuration,
  },
  OnboardingSleepJustificationTabLogger: {
    id: Tab.SLEEP_JUSTIFICATION,
    event: Events.ONBOARDING_SLEEP_JUSTIFICATION,
  },
  OnboardingSleepOutOfBedTabLogger: {
    id: Tab.GETTING_OUT_OF_BED,
    event: Events.ONBOARDING_SLEEP_OUT_OF_BED,
    answer: 'gettingOutOfBed',
    parameter: 'outofBed',
    names: QelGettingOutOfBed,
  },
  OnboardingStressLevelTabLogger: {
    id: Tab.STRESS_LEVEL,
    event: Events.ONBOARDING_STRESS_LEVEL,
    answer: 'stressLevel',
    names: QelStress,
  },
  OnboardingWellnessJustificationTabLogger: {
    id: Tab.WELLNESS_JUSTIFICATION,
    event: Events.ONBOARDING_WELLNESS_JUSTIFICATION,
  },
  OnboardingLifestyleSatisfactionTabLogger: {
    id: Tab.LIFESTYLE_SATISFACTION,
    event: Events.ONBOARDING_LIFESTYLE_SATISFACTION,
    answer: 'lifestyleSatisfactionLevel',
    parameter: 'lifestyleSatisfaction',
    names: QelLifestyleSatisfaction,
  },
  OnboardingDistractionLevelTabLogger: {
    id: Tab.DISTRACTION_LEVEL,
    event: Events.ONBOARDING_DISTRACTION_LEVEL,
    answer: 'distractionLevel',
    names: QelDistraction,
  },
  OnboardingProcrastinationLevelTabLogger: {
    id: Tab.PROCRASTINATION_LEVEL,
    event: Events.ONBOARDING_PROCRASTINATION_LEVEL,
    answer: 'procrastinationLevel',
    names: QelProcrastionation,
  },
  OnboardingFocusJustificationTabLogger: {
    id: Tab.FOCUS_JUSTIFICATION,
    event: Events.ONBOARDING_FOCUS_JUSTIFICATION,
  },
  OnboardingSupportSystemTabLogger: {
    id: Tab.SUPPORT_SYSTEM,
    event: Events.ONBOARDING_SUPPORT_SYSTEM,
    answer: 'supportSystem',
    names: QelSupportSystem,
  },
  OnboardingHabitMotivationTabLogger: {
    id: Tab.HABIT_MOTIVATION,
    event: Events.ONBOARDING_HABIT_MOTIVATION,
    answer: 'habitMotivation',
    names: QelHabitMotivation,
  },
  OnboardingStatementTiredTabLogger: {
    id: Tab.STATEMENT_TIRED,
    event: Events.ONBOARDING_STATEMENT_TIRED,
    answer: 'statementUnmotivated',
    parameter: 'statementTired',
  },
  OnboardingStatementProcrastinationTabLogger: {
    id: Tab.STATEMENT_PROCRASTINATION,
    event: Events.ONBOARDING_STATEMENT_PROCRASTINATION,
    answer: 'statementProcrastinating',
  },
  OnboardingStatementBusyTabLogger: {
    id: Tab.STATEMENT_BUSY,
    event: Events.ONBOARDING_STATEMENT_BUSY,
    answer: 'statementBusy',
  },
  OnboardingPersonalSummaryTabLogger: { id: Tab.PERSONAL_SUMMARY, event: Events.ONBOARDING_PERSONAL_SUMMARY },
  OnboardingStatementRoutinesTabLogger: {
    id: Tab.STATEMENT_ROUTINES,
    event: Events.ONBOARDING_STATEMENT_ROUTINES,
    answer: 'statementBuildRoutines',
    parameter: 'statementRoutines',
  },
  OnboardingStatementProductiveTabLogger: {
    id: Tab.STATEMENT_PRODUCTIVE,
    event: Events.ONBOARDING_STATEMENT_PRODUCTIVE,
    answer: 'statementBeProductive',
    parameter: 'statementProductive',
  },
  OnboardingStatementDedicationTabLogger: {
    id: Tab.STATEMENT_DEDICATION,
    event: Events.ONBOARDING_STATEMENT_DEDICATION,
    answer: 'statementHabitDedication',
    parameter: 'statementDedication',
  },
  OnboardingFirstHabitCompletedTabLogger: {
    id: Tab.FIRST_HABIT_COMPLETED,
    event: Events.ONBOARDING_FIRST_HABIT_COMPLETED,
  },
  OnboardingFirstHabitIntroductionTabLogger: {
    id: Tab.FIRST_HABIT_INTRODUCTION,
    event: Events.ONBOARDING_FIRST_HABIT_INTRODUCTION,
  },
  OnboardingStreaksTabLogger: { id: Tab.STREAKS, event: Events.ONBOARDING_STREAKS },
  OnboardingGreetingsTabLogger: { id: Tab.GREETINGS, event: Events.ONBOARDING_GREETINGS },
  OnboardingAgeTabLogger: { id: Tab.AGE, event: Events.ONBOARDING_AGE, answer: 'age', names: QelAge },
  OnboardingGenderTabLogger: {
    id: Tab.GENDER,
    event: Events.ONBOARDING_GENDER,
    answer: 'gender',
    names: LumetraGender,
  },
  OnboardingSignContractTabLogger: {
    id: Tab.SIGN_CONTRACT,
    event: Events.ONBOARDING_SIGN_CONTRACT_CONFIRMED,
  },
  OnboardingBalanceJustificationTabLogger: {
    id: Tab.BALANCE_JUSTIFICATION,
    event: Events.ONBOARDING_BALANCE_JUSTIFICATION,
  },
  OnboardingADHDJustificationTabLogger: {
    id: Tab.ADHD_JUSTIFICATION,
    event: Events.ONBOARDING_ADHD_JUSTIFICATION,
  },
  OnboardingHabitLoopJustificationTabLogger: {
    id: Tab.HABIT_LOOP_JUSTIFICATION,
    event: Events.ONBOARDING_HABIT_LOOP_JUSTIFICATION,
  },
  OnboardingBetterYouJustificationTabLogger: {
    id: Tab.BETTER_YOU_JUSTIFICATION,
    event: Events.ONBOARDING_BETTER_YOU_JUSTIFICATION,
  },
};

function loggerClass(name: string, { id, event, answer, parameter, names, crashName }: TabEvent) {
  return class implements IOnboardingTabLogger {
    readonly id = id;
    private readonly crashlytics = resolveService('ICrashlyticsService');

    log(tabState: TabAnswer): void {
      if (!answer) return logEvent(event);
      const value = (tabState as Record<string, number | boolean | undefined>)[answer];
      if (value === undefined) {
        this.crashlytics.recordError(new Error(`${id} is undefined`), `${crashName ?? name}.log`);
        return;
      }
      logEvent(event, { [parameter ?? answer]: names && typeof value === 'number' ? names[value] : value });
    }
  };
}

export const onboardingTabLoggers = Object.fromEntries(
  Object.entries(TAB_EVENTS).map(([name, tabEvent]) => [name, loggerClass(name, tabEvent)]),
);
