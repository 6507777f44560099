import type { LocalizationKey, LumetraColorKey } from '@orlenta/lumetra';
import type { ComponentType } from 'react';
import type { SvgProps } from 'react-native-svg';

import BadMood from '#/assets/illustrations/BadMood';
import GoodMood from '#/assets/illustrations/GoodMood';
import GreatMood from '#/assets/illustrations/GreatMood';
import NotGreatMood from '#/assets/illustrations/NotGreatMood';
import OkayMood from '#/assets/illustrations/OkayMood';
import { MoodType } from '#/services/journal/reflection';

const { Great, Good, Okay, NotGreat, Bad } = MoodType;

export const moodNameTextKey: Record<MoodType, LocalizationKey> = {
  [Great]: 'todayReflectionSheet_mood_great_text',
  [Good]: 'todayReflectionSheet_mood_good_text',
  [Okay]: 'todayReflectionSheet_mood_okay_text',
  [NotGreat]: 'todayReflectionSheet_mood_notGreat_text',
  [Bad]: 'todayReflectionSheet_mood_bad_text',
};

export const moodDescriptionTextKey: Record<MoodType, LocalizationKey> = {
  [Great]: 'dailyReflectionSummarySheet_moodSection_great_description_text',
  [Good]: 'dailyReflectionSummarySheet_moodSection_good_description_text',
  [Okay]: 'dailyReflectionSummarySheet_moodSection_okay_description_text',
  [NotGreat]: 'dailyReflectionSummarySheet_moodSection_notGreat_description_text',
  [Bad]: 'dailyReflectionSummarySheet_moodSection_bad_description_text',
};

export const moodLightColor: Record<MoodType, LumetraColorKey> = {
  [Great]: 'habitGreen10',
  [Good]: 'habitYellow10',
  [Okay]: 'habitBlue10',
  [NotGreat]: 'habitPurple10',
  [Bad]: 'habitRed10',
};

export const moodColor: Record<MoodType, LumetraColorKey> = {
  [Great]: 'habitGreen100',
  [Good]: 'habitYellow100',
  [Okay]: 'habitBlue100',
  [NotGreat]: 'habitPurple100',
  [Bad]: 'habitRed100',
};

export const moodBorderColor: Record<MoodType, LumetraColorKey> = {
  [Great]: 'habitGreen30',
  [Good]: 'habitYellow30',
  [Okay]: 'habitBlue30',
  [NotGreat]: 'habitPurple30',
  [Bad]: 'habitRed30',
};

/** The face of each mood. */
export const MoodImage: Record<MoodType, ComponentType<SvgProps>> = {
  [Great]: GreatMood,
  [Good]: GoodMood,
  [Okay]: OkayMood,
  [NotGreat]: NotGreatMood,
  [Bad]: BadMood,
};
