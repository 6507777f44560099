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

type Points<Answer extends number> = Record<Answer, 0 | 1>;

export const QelEnergizedPoints: Points<QelEnergized> = {
  [QelEnergized.Pooped]: 0,
  [QelEnergized.Tired]: 0,
  [QelEnergized.Normal]: 1,
  [QelEnergized.Energetic]: 1,
};

export const QelActivityPoints: Points<QelActivity> = {
  [QelActivity.Sedentary]: 0,
  [QelActivity.ModeratelyActive]: 0,
  [QelActivity.VeryActive]: 1,
};

export const QelStressPoints: Points<QelStress> = {
  [QelStress.Thriving]: 1,
  [QelStress.Surviving]: 1,
  [QelStress.Struggling]: 0,
  [QelStress.InCrisis]: 0,
};

export const QelLifestyleSatisfactionPoints: Points<QelLifestyleSatisfaction> = {
  [QelLifestyleSatisfaction.NotAtAllSatisfied]: 0,
  [QelLifestyleSatisfaction.SlightlySatifsied]: 0,
  [QelLifestyleSatisfaction.CompletelySatisfied]: 1,
};

export const QelDistractionPoints: Points<QelDistraction> = {
  [QelDistraction.Often]: 0,
  [QelDistraction.Sometimes]: 0,
  [QelDistraction.NotAtAll]: 1,
};

export const QelProcrastionationPoints: Points<QelProcrastionation> = {
  [QelProcrastionation.NotOften]: 1,
  [QelProcrastionation.Sometimes]: 0,
  [QelProcrastionation.VeryOften]: 0,
};

export const QelSupportSystemPoints: Points<QelSupportSystem> = {
  [QelSupportSystem.VeryStrong]: 1,
  [QelSupportSystem.Medium]: 0,
  [QelSupportSystem.Weak]: 0,
};

/** An unanswered question scores no point. */
const pointsOf = <Answer extends number>(table: Points<Answer>, answer: Answer | undefined) =>
  answer === undefined ? 0 : table[answer];

/** The best level needs a point for every question of the category. */
const levelOf = (...points: number[]): SummaryLevel =>
  points.every((point) => point === 1) ? 'DoingGreat' : 'CouldBeBetter';

export const selectedAnswerToPointsMapper = (answers: OnboardingState): PersonalSummary => ({
  fitnessStatus: levelOf(
    pointsOf(QelEnergizedPoints, answers.ENERGY_LEVEL.energyLevel),
    pointsOf(QelActivityPoints, answers.ACTIVITY_LEVEL.activityLevel),
  ),
  wellnessStatus: levelOf(
    pointsOf(QelStressPoints, answers.STRESS_LEVEL.stressLevel),
    pointsOf(QelLifestyleSatisfactionPoints, answers.LIFESTYLE_SATISFACTION.lifestyleSatisfactionLevel),
  ),
  productivityStatus: levelOf(
    pointsOf(QelDistractionPoints, answers.DISTRACTION_LEVEL.distractionLevel),
    pointsOf(QelProcrastionationPoints, answers.PROCRASTINATION_LEVEL.procrastinationLevel),
    pointsOf(QelSupportSystemPoints, answers.SUPPORT_SYSTEM.supportSystem),
  ),
});
