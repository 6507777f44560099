/*
 * Maps every option number of a choice question to the localization key of its text. The enums
 * supply the numbers, and the choice tabs pass the matching map on together with the question. The
 * maps hold keys, not translated text, so they can be built at import time, whatever the language
 * is. A text is found by option number alone, which works only with the map of the right question,
 * because each enum starts again at 0.
 */
import type { LocalizationKey } from '../../../localization';
import {
  QelEmotion,
  QelMenstruationType,
  QelOvulationTest,
  QelPills,
  QelPregnancyPerks,
  QelSex,
  QelSupplements,
  QelSymptoms,
  QelVaginalDischarge,
} from './options';

/**
 * `Record` over an enum demands an entry for each member, so a new option without a label fails to
 * compile. Without a type argument the key is any number, and the type then no longer shows which
 * options have a label.
 */
export type OptionLabels<Option extends number = number> = Readonly<Record<Option, LocalizationKey>>;

/**
 * The `opt` suffix counts from 1 and the enum from 0, so Light (1) has `opt2`. The keys are
 * written out rather than computed because other maps here break that pattern.
 */
export const MENSTRUATION_TYPE_LABELS: OptionLabels<QelMenstruationType> = {
  [QelMenstruationType.NoFlow]: 'calendarScreen_loggingModal_tab_1_opt1_text',
  [QelMenstruationType.Light]: 'calendarScreen_loggingModal_tab_1_opt2_text',
  [QelMenstruationType.Medium]: 'calendarScreen_loggingModal_tab_1_opt3_text',
  [QelMenstruationType.Heavy]: 'calendarScreen_loggingModal_tab_1_opt4_text',
};

export const VAGINAL_DISCHARGE_LABELS: OptionLabels<QelVaginalDischarge> = {
  [QelVaginalDischarge.Spotting]: 'calendarScreen_loggingModal_tab_2_opt1_text',
  [QelVaginalDischarge.Sticky]: 'calendarScreen_loggingModal_tab_2_opt2_text',
  [QelVaginalDischarge.Creamy]: 'calendarScreen_loggingModal_tab_2_opt3_text',
  [QelVaginalDischarge.Watery]: 'calendarScreen_loggingModal_tab_2_opt4_text',
  [QelVaginalDischarge.EggWhite]: 'calendarScreen_loggingModal_tab_2_opt5_text',
  [QelVaginalDischarge.Unusual]: 'calendarScreen_loggingModal_tab_2_opt6_text',
};

/**
 * The keys come from two families. Numbers 0 to 9 use `tab_3_opt1` to `opt10`, while 10 to 13 use
 * `loggingModal_emotion_opt9` to `opt12`. Both families have an `opt9`: one belongs to Intolerant
 * (8), the other to Excited (10), so the prefix matters.
 */
export const EMOTION_LABELS: OptionLabels<QelEmotion> = {
  [QelEmotion.Happy]: 'calendarScreen_loggingModal_tab_3_opt1_text',
  [QelEmotion.Sad]: 'calendarScreen_loggingModal_tab_3_opt2_text',
  [QelEmotion.Depressed]: 'calendarScreen_loggingModal_tab_3_opt3_text',
  [QelEmotion.Tired]: 'calendarScreen_loggingModal_tab_3_opt4_text',
  [QelEmotion.MoodSwings]: 'calendarScreen_loggingModal_tab_3_opt5_text',
  [QelEmotion.Stressed]: 'calendarScreen_loggingModal_tab_3_opt6_text',
  [QelEmotion.Horny]: 'calendarScreen_loggingModal_tab_3_opt7_text',
  [QelEmotion.Energetic]: 'calendarScreen_loggingModal_tab_3_opt8_text',
  [QelEmotion.Intolerant]: 'calendarScreen_loggingModal_tab_3_opt9_text',
  [QelEmotion.Angry]: 'calendarScreen_loggingModal_tab_3_opt10_text',
  [QelEmotion.Excited]: 'loggingModal_emotion_opt9_text',
  [QelEmotion.Calm]: 'loggingModal_emotion_opt10_text',
  [QelEmotion.MixedFeelings]: 'loggingModal_emotion_opt11_text',
  [QelEmotion.Nervous]: 'loggingModal_emotion_opt12_text',
};

/**
 * From MorningSickness (10) on, the suffix has no fixed distance to the number: 10 has `opt1`, 11
 * has `opt6` and 14 has `opt5`. A key for a new symptom therefore can't be worked out from its
 * number.
 */
export const SYMPTOMS_LABELS: OptionLabels<QelSymptoms> = {
  [QelSymptoms.Cramps]: 'calendarScreen_loggingModal_tab_4_opt1_text',
  [QelSymptoms.BreastTenderness]: 'calendarScreen_loggingModal_tab_4_opt2_text',
  [QelSymptoms.BackPain]: 'calendarScreen_loggingModal_tab_4_opt3_text',
  [QelSymptoms.BadSkin]: 'calendarScreen_loggingModal_tab_4_opt4_text',
  [QelSymptoms.Constipation]: 'calendarScreen_loggingModal_tab_4_opt5_text',
  [QelSymptoms.Bloating]: 'calendarScreen_loggingModal_tab_4_opt6_text',
  [QelSymptoms.Nausea]: 'calendarScreen_loggingModal_tab_4_opt7_text',
  [QelSymptoms.Diarrhea]: 'calendarScreen_loggingModal_tab_4_opt8_text',
  [QelSymptoms.Headache]: 'calendarScreen_loggingModal_tab_4_opt9_text',
  [QelSymptoms.Cravings]: 'calendarScreen_loggingModal_tab_4_opt10_text',
  [QelSymptoms.MorningSickness]: 'loggingModal_symptoms_opt1_text',
  [QelSymptoms.Fatigue]: 'loggingModal_symptoms_opt6_text',
  [QelSymptoms.Hearthburn]: 'loggingModal_symptoms_opt7_text',
  [QelSymptoms.Swelling]: 'loggingModal_symptoms_opt10_text',
  [QelSymptoms.IncreasedUrination]: 'loggingModal_symptoms_opt5_text',
};

/**
 * The texts play no part in which answers exclude each other. The middleware compares the enum
 * numbers, so a key can change without touching that rule.
 */
export const SEX_LABELS: OptionLabels<QelSex> = {
  [QelSex.Protected]: 'calendarScreen_loggingModal_tab_7_opt1_text',
  [QelSex.Unprotected]: 'calendarScreen_loggingModal_tab_7_opt2_text',
  [QelSex.Masturbation]: 'calendarScreen_loggingModal_tab_7_opt3_text',
  [QelSex.NoSex]: 'calendarScreen_loggingModal_tab_7_opt4_text',
};

export const OVULATION_TEST_LABELS: OptionLabels<QelOvulationTest> = {
  [QelOvulationTest.TestPositive]: 'calendarScreen_loggingModal_tab_6_opt1_text',
  [QelOvulationTest.TestNegative]: 'calendarScreen_loggingModal_tab_6_opt2_text',
  [QelOvulationTest.OvulatingMyMethod]: 'calendarScreen_loggingModal_tab_6_opt3_text',
  [QelOvulationTest.DidNotTakeTest]: 'calendarScreen_loggingModal_tab_6_opt4_text',
};

/**
 * JavaScript lists integer keys in ascending order, so going through this or another map here
 * gives the options by number, not by their place in the source. Moving a line does not move an
 * option.
 */
export const PILLS_LABELS: OptionLabels<QelPills> = {
  [QelPills.Taken]: 'calendarScreen_loggingModal_tab_10_opt1_text',
  [QelPills.Missed]: 'calendarScreen_loggingModal_tab_10_opt2_text',
  [QelPills.Late]: 'calendarScreen_loggingModal_tab_10_opt3_text',
  [QelPills.DoubleDose]: 'calendarScreen_loggingModal_tab_10_opt4_text',
  [QelPills.NoPillDay]: 'calendarScreen_loggingModal_tab_10_opt5_text',
  [QelPills.EmergencyContraceptives]: 'calendarScreen_loggingModal_tab_10_opt6_text',
};

export const PREGNANCY_PERKS_LABELS: OptionLabels<QelPregnancyPerks> = {
  [QelPregnancyPerks.PregnancyGlow]: 'loggingModal_perks_opt1_text',
  [QelPregnancyPerks.BabyKicks]: 'loggingModal_perks_opt2_text',
  [QelPregnancyPerks.Bonding]: 'loggingModal_perks_opt3_text',
  [QelPregnancyPerks.Contractions]: 'loggingModal_perks_opt4_text',
  [QelPregnancyPerks.MothersInstinct]: 'loggingModal_perks_opt5_text',
  [QelPregnancyPerks.Nesting]: 'loggingModal_perks_opt6_text',
  [QelPregnancyPerks.VividDreams]: 'loggingModal_perks_opt7_text',
};

/**
 * These options have a label but no icon map, so the text is all that this folder's maps offer for
 * them.
 */
export const SUPPLEMENTS_LABELS: OptionLabels<QelSupplements> = {
  [QelSupplements.Multivitamin]: 'loggingModal_supplements_opt1_text',
  [QelSupplements.FolicAcid]: 'loggingModal_supplements_opt2_text',
  [QelSupplements.Zinc]: 'loggingModal_supplements_opt3_text',
  [QelSupplements.Iron]: 'loggingModal_supplements_opt4_text',
  [QelSupplements.Calcium]: 'loggingModal_supplements_opt5_text',
  [QelSupplements.VitaminD]: 'loggingModal_supplements_opt6_text',
  [QelSupplements.PrenatalVitamins]: 'loggingModal_supplements_opt7_text',
  [QelSupplements.Omega3]: 'loggingModal_supplements_opt8_text',
};
