import { expect, it } from 'vitest';

import {
  QelActivity,
  QelDistraction,
  QelEnergized,
  QelLifestyleSatisfaction,
  QelProcrastionation,
  QelStress,
  QelSupportSystem,
} from '#/constants/onboardingAnswers';
import { emptyOnboardingState, type OnboardingState } from '#/services/onboarding/OnboardingState';

import { selectedAnswerToPointsMapper } from './selectedAnswerToPointsMapper';

const BEST: OnboardingState = {
  ...emptyOnboardingState(),
  ENERGY_LEVEL: { energyLevel: QelEnergized.Normal },
  ACTIVITY_LEVEL: { activityLevel: QelActivity.VeryActive },
  STRESS_LEVEL: { stressLevel: QelStress.Surviving },
  LIFESTYLE_SATISFACTION: { lifestyleSatisfactionLevel: QelLifestyleSatisfaction.CompletelySatisfied },
  DISTRACTION_LEVEL: { distractionLevel: QelDistraction.NotAtAll },
  PROCRASTINATION_LEVEL: { procrastinationLevel: QelProcrastionation.NotOften },
  SUPPORT_SYSTEM: { supportSystem: QelSupportSystem.VeryStrong },
};

it.each<[name: string, changes: Partial<OnboardingState>, greatAt: string]>([
  ['only good answers', {}, 'fitness wellness productivity'],
  [
    'a moderate activity',
    { ACTIVITY_LEVEL: { activityLevel: QelActivity.ModeratelyActive } },
    'wellness productivity',
  ],
  ['a crisis', { STRESS_LEVEL: { stressLevel: QelStress.InCrisis } }, 'fitness productivity'],
  ['little support', { SUPPORT_SYSTEM: { supportSystem: QelSupportSystem.Medium } }, 'fitness wellness'],
  ['a question that was not asked', { ACTIVITY_LEVEL: {} }, 'wellness productivity'],
  ['no answers', emptyOnboardingState(), ''],
])('sums up %s', (_name, changes, greatAt) => {
  const summary = selectedAnswerToPointsMapper({ ...BEST, ...changes });
  const great = Object.entries(summary).filter(([, level]) => level === 'DoingGreat');
  expect(great.map(([status]) => status.replace('Status', '')).join(' ')).toBe(greatAt);
});
