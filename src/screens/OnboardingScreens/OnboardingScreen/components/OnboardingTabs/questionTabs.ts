/*
 * Describes the question pages of the onboarding as data; `createQuestionTab` turns each
 * description into a component. Titles, labels and footnotes are text keys, translated only when a
 * page is drawn, so these constants can be created once when the module loads. The chosen `value`
 * is stored under `field`, and code that reads the answer has to use the same field name and enum.
 * The position of an answer in its list affects only the display.
 */
import { LumetraGender } from '@orlenta/lumetra';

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

import { createQuestionTab } from './createQuestionTab';

/**
 * Runs from the youngest group to the oldest. Choosing the third answer calls `onChange` with `{
 * age: QelAge.FortyFortyNine }`, and when the user returns to the page that value marks the same
 * answer as selected.
 */
export const OnboardingAgeTab = createQuestionTab({
  title: 'onboardingScreen_age_title_text',
  field: 'age',
  answers: [
    {
      value: QelAge.EighteenTwentyNine,
      label: 'onboardingScreen_age_opt1_text',
      emoji: 'peopleAndActivityAgeYoung',
    },
    {
      value: QelAge.ThirtyThirtyNine,
      label: 'onboardingScreen_age_opt2_text',
      emoji: 'peopleAndActivityAgeAdult',
    },
    {
      value: QelAge.FortyFortyNine,
      label: 'onboardingScreen_age_opt3_text',
      emoji: 'peopleAndActivityAgeMid',
    },
    {
      value: QelAge.FiftyPlus,
      label: 'onboardingScreen_age_opt4_text',
      emoji: 'peopleAndActivityAgeOld',
    },
  ],
});

/**
 * The values come from `LumetraGender` of the UI library, not from the onboarding's own answer
 * enums. A further answer therefore needs a member in that enum, besides its text key and emoji.
 */
export const OnboardingGenderTab = createQuestionTab({
  title: 'onboardingScreen_gender_title_text',
  field: 'gender',
  answers: [
    {
      value: LumetraGender.Female,
      label: 'onboardingScreen_gender_female_text',
      emoji: 'peopleAndActivityWoman',
    },
    {
      value: LumetraGender.Male,
      label: 'onboardingScreen_gender_male_text',
      emoji: 'peopleAndActivityMan',
    },
    {
      value: LumetraGender.NonBinary,
      label: 'onboardingScreen_gender_nonBinary_text',
      emoji: 'peopleAndActivityPerson',
    },
    {
      value: LumetraGender.Other,
      label: 'onboardingScreen_gender_other_text',
      emoji: 'objectsAndSymbolsPositiveNone',
    },
  ],
});

/**
 * Runs from the shortest sleep to the longest, and the text keys are numbered in the same order.
 * The number in a key does not set the position: moving an entry moves its label with it, and
 * `value` still decides what is stored.
 */
export const OnboardingSleepDurationTab = createQuestionTab({
  title: 'onboardingScreen_sleep_title_text',
  field: 'sleepDuration',
  answers: [
    {
      value: QelSleepDuration.FiveHoursOrLess,
      label: 'onboardingScreen_sleep_opt1_text',
      emoji: 'smileysFaceWithSleepy',
    },
    {
      value: QelSleepDuration.AboutSixHours,
      label: 'onboardingScreen_sleep_opt2_text',
      emoji: 'smileysFaceWithSleeping',
    },
    {
      value: QelSleepDuration.AboutSevenHours,
      label: 'onboardingScreen_sleep_opt3_text',
      emoji: 'bed',
    },
    {
      value: QelSleepDuration.EightHoursOrMore,
      label: 'onboardingScreen_sleep_opt4_text',
      emoji: 'smileysMeltingFace',
    },
  ],
});

/**
 * The text keys are spelled `gettinOutOfBed`, the field `gettingOutOfBed`. The two are
 * independent: a key finds a text, while the field names the stored answer, so a change to one
 * spelling does not carry over to the other.
 */
export const OnboardingGettingOutOfBedTab = createQuestionTab({
  title: 'onboardingScreen_gettinOutOfBed_title_text',
  field: 'gettingOutOfBed',
  answers: [
    {
      value: QelGettingOutOfBed.YesICanNeverLeaveMyBed,
      label: 'onboardingScreen_gettinOutOfBed_opt_yes_text',
      emoji: 'faceWithHeadBandage',
    },
    {
      value: QelGettingOutOfBed.MoreOftenThanNot,
      label: 'onboardingScreen_gettinOutOfBed_opt_often_text',
      emoji: 'tiredFace',
    },
    {
      value: QelGettingOutOfBed.Rarely,
      label: 'onboardingScreen_gettinOutOfBed_opt_rarely_text',
      emoji: 'neutral',
    },
    {
      value: QelGettingOutOfBed.NoImAlwaysGoodToGo,
      label: 'onboardingScreen_gettinOutOfBed_opt_no_text',
      emoji: 'grinning',
    },
  ],
});

/**
 * Runs from the least energy to the most. The enum and the text keys say `energized`, but the
 * answer is stored as `energyLevel`. Some emojis appear in other questions too, which is harmless
 * because an item is identified by its `value`.
 */
export const OnboardingEnergyLevelTab = createQuestionTab({
  title: 'onboardingScreen_energized_title_text',
  field: 'energyLevel',
  answers: [
    {
      value: QelEnergized.Pooped,
      label: 'onboardingScreen_energized_opt_pooped_text',
      emoji: 'anxiousFaceWithSweat',
    },
    {
      value: QelEnergized.Tired,
      label: 'onboardingScreen_energized_opt_tired_text',
      emoji: 'tiredFace',
    },
    {
      value: QelEnergized.Normal,
      label: 'onboardingScreen_energized_opt_normal_text',
      emoji: 'neutral',
    },
    {
      value: QelEnergized.Energetic,
      label: 'onboardingScreen_energized_opt_energetic_text',
      emoji: 'grinning',
    },
  ],
});

/**
 * Each answer has a footnote here. Its key is the label's key with `_description` before the final
 * `_text`, so a new answer in this style needs both texts.
 */
export const OnboardingActivityLevelTab = createQuestionTab({
  title: 'onboardingScreen_activityLevel_title_text',
  field: 'activityLevel',
  answers: [
    {
      value: QelActivity.Sedentary,
      label: 'onboardingScreen_activityLevel_opt_sedentary_text',
      emoji: 'peopleAndActivityShruggingPerson',
      footnote: 'onboardingScreen_activityLevel_opt_sedentary_description_text',
    },
    {
      value: QelActivity.ModeratelyActive,
      label: 'onboardingScreen_activityLevel_opt_moderate_text',
      emoji: 'personRunning',
      footnote: 'onboardingScreen_activityLevel_opt_moderate_description_text',
    },
    {
      value: QelActivity.VeryActive,
      label: 'onboardingScreen_activityLevel_opt_veryActive_text',
      emoji: 'rocket',
      footnote: 'onboardingScreen_activityLevel_opt_veryActive_description_text',
    },
  ],
});

/**
 * Runs from the most strained answer to the least. Code that ranks or compares the answers has to
 * rely on the values of `QelStress`, since the place in this list is not stored.
 */
export const OnboardingStressLevelTab = createQuestionTab({
  title: 'onboardingScreen_stressLevel_title_text',
  field: 'stressLevel',
  answers: [
    {
      value: QelStress.InCrisis,
      label: 'onboardingScreen_stressLevel_opt_crisis_text',
      emoji: 'faceWithHeadBandage',
    },
    {
      value: QelStress.Struggling,
      label: 'onboardingScreen_stressLevel_opt_struggle_text',
      emoji: 'tiredFace',
    },
    {
      value: QelStress.Surviving,
      label: 'onboardingScreen_stressLevel_opt_survive_text',
      emoji: 'neutral',
    },
    {
      value: QelStress.Thriving,
      label: 'onboardingScreen_stressLevel_opt_thrive_text',
      emoji: 'grinning',
    },
  ],
});

/**
 * The stored field is `lifestyleSatisfactionLevel`, longer than the `lifestyleSatisfaction` of the
 * text keys. The middle answer is stored as `QelLifestyleSatisfaction.SlightlySatifsied`, with the
 * member spelled as the enum declares it.
 */
export const OnboardingLifestyleSatisfactionTab = createQuestionTab({
  title: 'onboardingScreen_lifestyleSatisfaction_title_text',
  field: 'lifestyleSatisfactionLevel',
  answers: [
    {
      value: QelLifestyleSatisfaction.NotAtAllSatisfied,
      label: 'onboardingScreen_lifestyleSatisfaction_opt_notAtAll_text',
      emoji: 'slightlySad',
      footnote: 'onboardingScreen_lifestyleSatisfaction_opt_notAtAll_description_text',
    },
    {
      value: QelLifestyleSatisfaction.SlightlySatifsied,
      label: 'onboardingScreen_lifestyleSatisfaction_opt_slightly_text',
      emoji: 'relievedFace',
      footnote: 'onboardingScreen_lifestyleSatisfaction_opt_slightly_description_text',
    },
    {
      value: QelLifestyleSatisfaction.CompletelySatisfied,
      label: 'onboardingScreen_lifestyleSatisfaction_opt_completely_text',
      emoji: 'smileysPartying',
      footnote: 'onboardingScreen_lifestyleSatisfaction_opt_completely_description_text',
    },
  ],
});

/**
 * Runs from the most distraction to none. `NotAtAll` is a real answer and differs from a question
 * not yet answered, which has `undefined` in `distractionLevel`; the page compares with `!==`, so
 * even a value of 0 would be stored and shown as selected.
 */
export const OnboardingDistractionLevelTab = createQuestionTab({
  title: 'onboardingScreen_distraction_title_text',
  field: 'distractionLevel',
  answers: [
    {
      value: QelDistraction.Often,
      label: 'onboardingScreen_distraction_opt_often_text',
      emoji: 'rollingEyes',
    },
    {
      value: QelDistraction.Sometimes,
      label: 'onboardingScreen_distraction_opt_sometimes_text',
      emoji: 'thinkingFace',
    },
    {
      value: QelDistraction.NotAtAll,
      label: 'onboardingScreen_distraction_opt_notAtAll_text',
      emoji: 'peopleAndActivityBiceps',
    },
  ],
});

/**
 * The first answer pairs `VeryOften` with a text key that says only `often`, so match enum members
 * and texts by entry and not by name. The enum is spelled `QelProcrastionation`, the stored field
 * `procrastinationLevel`.
 */
export const OnboardingProcrastinationLevelTab = createQuestionTab({
  title: 'onboardingScreen_procrastination_title_text',
  field: 'procrastinationLevel',
  answers: [
    {
      value: QelProcrastionation.VeryOften,
      label: 'onboardingScreen_procrastination_opt_often_text',
      emoji: 'crossedFingers',
      footnote: 'onboardingScreen_procrastination_opt_often_description_text',
    },
    {
      value: QelProcrastionation.Sometimes,
      label: 'onboardingScreen_procrastination_opt_sometimes_text',
      emoji: 'calendar',
      footnote: 'onboardingScreen_procrastination_opt_sometimes_description_text',
    },
    {
      value: QelProcrastionation.NotOften,
      label: 'onboardingScreen_procrastination_opt_notOften_text',
      emoji: 'peopleAndActivityLotusPosition',
      footnote: 'onboardingScreen_procrastination_opt_notOften_description_text',
    },
  ],
});

/**
 * Runs from the weakest support to the strongest. The text keys say `supportLevel`, while the
 * answer is stored as `supportSystem`; `VeryStrong` goes with the keys that say `strong`.
 */
export const OnboardingSupportSystemTab = createQuestionTab({
  title: 'onboardingScreen_supportLevel_title_text',
  field: 'supportSystem',
  answers: [
    {
      value: QelSupportSystem.Weak,
      label: 'onboardingScreen_supportLevel_opt_weak_text',
      emoji: 'smileysPensive',
      footnote: 'onboardingScreen_supportLevel_opt_weak_description_text',
    },
    {
      value: QelSupportSystem.Medium,
      label: 'onboardingScreen_supportLevel_opt_medium_text',
      emoji: 'smileysFaceWithMonocle',
      footnote: 'onboardingScreen_supportLevel_opt_medium_description_text',
    },
    {
      value: QelSupportSystem.VeryStrong,
      label: 'onboardingScreen_supportLevel_opt_strong_text',
      emoji: 'peopleAndActivityOkHand',
      footnote: 'onboardingScreen_supportLevel_opt_strong_description_text',
    },
  ],
});

/**
 * These answers are reasons and not steps of a scale, yet only one can be kept: each choice passes
 * a new object with the single field `habitMotivation`, which replaces the earlier one.
 */
export const OnboardingHabitMotivationTab = createQuestionTab({
  title: 'onboardingScreen_motivation_title_text',
  field: 'habitMotivation',
  answers: [
    {
      value: QelHabitMotivation.AchieveMyGoal,
      label: 'onboardingScreen_motivation_opt_achieveGoal_text',
      emoji: 'objectsAndSymbolsDirectHit',
    },
    {
      value: QelHabitMotivation.FeelBetter,
      label: 'onboardingScreen_motivation_opt_feelBetter_text',
      emoji: 'smileysFaceWithMonocle',
    },
    {
      value: QelHabitMotivation.ImproveHealth,
      label: 'onboardingScreen_motivation_opt_improveHealth_text',
      emoji: 'peopleAndActivityBiceps',
    },
    {
      value: QelHabitMotivation.BecomeAPersonIWant,
      label: 'onboardingScreen_motivation_opt_person_text',
      emoji: 'smileysStarEyes',
    },
  ],
});
