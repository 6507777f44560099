import {
  QelActivity,
  QelDistraction,
  QelEnergized,
  QelLifestyleSatisfaction,
  QelProcrastionation,
  QelStress,
  QelSupportSystem,
} from '#/constants/onboardingAnswers';
import type { OnboardingState } from '#/services/onboarding/OnboardingState';

export type SummaryLevel = 'DoingGreat' | 'CouldBeBetter';

export interface PersonalSummary {
  fitnessStatus: SummaryLevel;
  wellnessStatus: SummaryLevel;
  productivityStatus: SummaryLevel;
}

/** The best level takes a good answer to every question; a question that was left out has none. */
const levelOf = (...areGood: boolean[]): SummaryLevel =>
  areGood.every(Boolean) ? 'DoingGreat' : 'CouldBeBetter';

export function selectedAnswerToPointsMapper(answers: OnboardingState): PersonalSummary {
  const { energyLevel } = answers.ENERGY_LEVEL;
  const { stressLevel } = answers.STRESS_LEVEL;
  return {
    fitnessStatus: levelOf(
      energyLevel === QelEnergized.Normal || energyLevel === QelEnergized.Energetic,
      answers.ACTIVITY_LEVEL.activityLevel === QelActivity.VeryActive,
    ),
    wellnessStatus: levelOf(
      stressLevel === QelStress.Thriving || stressLevel === QelStress.Surviving,
      answers.LIFESTYLE_SATISFACTION.lifestyleSatisfactionLevel ===
        QelLifestyleSatisfaction.CompletelySatisfied,
    ),
    productivityStatus: levelOf(
      answers.DISTRACTION_LEVEL.distractionLevel === QelDistraction.NotAtAll,
      answers.PROCRASTINATION_LEVEL.procrastinationLevel === QelProcrastionation.NotOften,
      answers.SUPPORT_SYSTEM.supportSystem === QelSupportSystem.VeryStrong,
    ),
  };
}
