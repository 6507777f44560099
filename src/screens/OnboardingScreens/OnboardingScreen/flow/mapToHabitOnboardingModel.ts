import type { UserProfile } from '@orlenta/contract';

import type { OnboardingState } from '#/services/onboarding/OnboardingState';

/** The answers as the user's record keeps them. What was not asked stays out of the record. */
export const mapToHabitOnboardingModel = (answers: OnboardingState) =>
  ({
    gender: answers.GENDER.gender,
    ageGroup: answers.AGE.age,
    sleepDuration: answers.SLEEP_DURATION.sleepDuration,
    sleepGettingOutOfBed: answers.GETTING_OUT_OF_BED.gettingOutOfBed,
    energyLevel: answers.ENERGY_LEVEL.energyLevel,
    activityLevel: answers.ACTIVITY_LEVEL.activityLevel,
    stressLevel: answers.STRESS_LEVEL.stressLevel,
    lifestyleSatisfaction: answers.LIFESTYLE_SATISFACTION.lifestyleSatisfactionLevel,
    dailyActivityDistraction: answers.DISTRACTION_LEVEL.distractionLevel,
    taskProcrastination: answers.PROCRASTINATION_LEVEL.procrastinationLevel,
    supportSystemStrength: answers.SUPPORT_SYSTEM.supportSystem,
    positiveDrivingFactor: answers.HABIT_MOTIVATION.habitMotivation,
    statementProcrastinating: answers.STATEMENT_PROCRASTINATION.statementProcrastinating,
    statementUnmotivated: answers.STATEMENT_TIRED.statementUnmotivated,
    statementBusy: answers.STATEMENT_BUSY.statementBusy,
    statementBuildRoutines: answers.STATEMENT_ROUTINES.statementBuildRoutines,
    statementBeProductive: answers.STATEMENT_PRODUCTIVE.statementBeProductive,
    statementHabitDedication: answers.STATEMENT_DEDICATION.statementHabitDedication,
  }) satisfies UserProfile;

/** @public */
export type HabitOnboardingModel = ReturnType<typeof mapToHabitOnboardingModel>;
