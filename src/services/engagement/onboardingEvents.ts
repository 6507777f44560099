import type { UserProfile } from '@orlenta/contract';
import { LumetraGender } from '@orlenta/lumetra';

import * as Answers from '#/constants/onboardingAnswers';

/** Event, field of the onboarding record, parameter, and the enumeration that names the answer. */
const ANSWER_EVENTS: [string, string, string, Record<number, string>][] = [
  ['onboarding_age', 'ageGroup', 'ageGroup', Answers.QelAge],
  ['onboarding_gender', 'gender', 'gender', LumetraGender],
  ['onboarding_sleep_duration', 'sleepDuration', 'sleepDuration', Answers.QelSleepDuration],
  ['onboarding_sleep_outofbed', 'sleepGettingOutOfBed', 'outOfBed', Answers.QelGettingOutOfBed],
  ['onboarding_energy_level', 'energyLevel', 'energyLevel', Answers.QelEnergized],
  ['onboarding_activity', 'activityLevel', 'activityLevel', Answers.QelActivity],
  ['onboarding_stress_level', 'stressLevel', 'stressLevel', Answers.QelStress],
  [
    'onboarding_lifestyle_satisfaction',
    'lifestyleSatisfaction',
    'lifestyleSatisfaction',
    Answers.QelLifestyleSatisfaction,
  ],
  ['onboarding_distraction_level', 'dailyActivityDistraction', 'distractionLevel', Answers.QelDistraction],
  [
    'onboarding_procrastination_level',
    'taskProcrastination',
    'procrastinationLevel',
    Answers.QelProcrastionation,
  ],
  ['onboarding_support_system', 'supportSystemStrength', 'supportSystem', Answers.QelSupportSystem],
  ['onboarding_habit_motivation', 'positiveDrivingFactor', 'habitMotivation', Answers.QelHabitMotivation],
];

/** The custom events with which a new engagement profile starts. */
export function onboardingEvents(
  record: UserProfile,
): { name: string; properties?: Record<string, string> }[] {
  const answers = ANSWER_EVENTS.flatMap(([name, field, parameter, names]) => {
    const answer = record[field];
    return typeof answer === 'number' ? { name, properties: { [parameter]: names[answer]! } } : [];
  });
  return [{ name: 'onboarding_complete' }, ...answers];
}
