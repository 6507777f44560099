import type { LocalizationKey } from '@orlenta/lumetra';

import { MoodType } from '#/services/journal/reflection';

import { type ReflectionTag, tagsOf } from './ReflectionTag';

/** Stored by number: never reorder. */
export enum Feeling {
  Happy,
  Excited,
  Joyful,
  Proud,
  Confident,
  Enthusiastic,
  Loved,
  Creative,
  Satisfied,
  Pleasant,
  Decent,
  Comfortable,
  Neutral,
  Detached,
  Balanced,
  Stressed,
  Bored,
  Sad,
  Ashamed,
  Unlucky,
  Worried,
  Disappointed,
  Lonely,
  Depressed,
  Angry,
  Uncomfortable,
}

export const feelingToTextKeyMap: Record<Feeling, LocalizationKey> = {
  [Feeling.Happy]: 'moodChip_happy_text',
  [Feeling.Excited]: 'moodChip_excited_text',
  [Feeling.Joyful]: 'moodChip_joyful_text',
  [Feeling.Proud]: 'moodChip_proud_text',
  [Feeling.Confident]: 'moodChip_confident_text',
  [Feeling.Enthusiastic]: 'moodChip_enthusiastic_text',
  [Feeling.Loved]: 'moodChip_loved_text',
  [Feeling.Creative]: 'moodChip_creative_text',
  [Feeling.Satisfied]: 'moodChip_satisfied_text',
  [Feeling.Pleasant]: 'moodChip_pleasant_text',
  [Feeling.Decent]: 'moodChip_decent_text',
  [Feeling.Comfortable]: 'moodChip_comfortable_text',
  [Feeling.Neutral]: 'moodChip_neutral_text',
  [Feeling.Detached]: 'moodChip_detached_text',
  [Feeling.Balanced]: 'moodChip_balanced_text',
  [Feeling.Stressed]: 'moodChip_stressed_text',
  [Feeling.Bored]: 'moodChip_bored_text',
  [Feeling.Sad]: 'moodChip_sad_text',
  [Feeling.Ashamed]: 'moodChip_ashamed_text',
  [Feeling.Unlucky]: 'moodChip_unlucky_text',
  [Feeling.Worried]: 'moodChip_worried_text',
  [Feeling.Disappointed]: 'moodChip_disappointed_text',
  [Feeling.Lonely]: 'moodChip_lonely_text',
  [Feeling.Depressed]: 'moodChip_depressed_text',
  [Feeling.Angry]: 'moodChip_angry_text',
  [Feeling.Uncomfortable]: 'moodChip_uncomfortable_text',
};

export const feelingToEmojiMap: Record<Feeling, string> = {
  [Feeling.Happy]: 'grinning',
  [Feeling.Excited]: 'smileysPeekingEye',
  [Feeling.Joyful]: 'smileysPartying',
  [Feeling.Proud]: 'muscle',
  [Feeling.Confident]: 'sunglasses',
  [Feeling.Enthusiastic]: 'smileysStarEyes',
  [Feeling.Loved]: 'objectAndSymbolsPinkHeart',
  [Feeling.Creative]: 'peopleAndActivityArtistPalette',
  [Feeling.Satisfied]: 'peopleAndActivityFoldedHands',
  [Feeling.Pleasant]: 'slightlySmiling',
  [Feeling.Decent]: 'raisingHands',
  [Feeling.Comfortable]: 'thumbsUp',
  [Feeling.Neutral]: 'neutral',
  [Feeling.Detached]: 'questionMark',
  [Feeling.Balanced]: 'objectsAndSymbolsBalanceScale',
  [Feeling.Stressed]: 'smileysFlushedFace',
  [Feeling.Bored]: 'smileysUnamused',
  [Feeling.Sad]: 'smileysSadButRelievedFace',
  [Feeling.Ashamed]: 'smileysPeekingEye',
  [Feeling.Unlucky]: 'animalsAndNatureCloudWithLightningAndRain',
  [Feeling.Worried]: 'smileysWorriedFace',
  [Feeling.Disappointed]: 'smileysConfused',
  [Feeling.Lonely]: 'objectsAndSymbolsBrokenHeart',
  [Feeling.Depressed]: 'cloudWithRain',
  [Feeling.Angry]: 'smileysAngry',
  [Feeling.Uncomfortable]: 'smileysGrimacingFace',
};

const FEELINGS_OF_MOOD: Record<number, (keyof typeof Feeling)[]> = {
  [MoodType.Great]: ['Happy', 'Excited', 'Joyful', 'Proud', 'Confident', 'Enthusiastic', 'Loved', 'Creative', 'Satisfied'],
  [MoodType.Good]: ['Happy', 'Pleasant', 'Decent', 'Proud', 'Confident', 'Comfortable', 'Loved', 'Creative', 'Satisfied'],
  [MoodType.Okay]: ['Neutral', 'Detached', 'Decent', 'Satisfied', 'Confident', 'Comfortable', 'Balanced', 'Stressed', 'Bored'],
  [MoodType.NotGreat]: ['Neutral', 'Sad', 'Ashamed', 'Unlucky', 'Worried', 'Disappointed', 'Lonely', 'Uncomfortable', 'Bored'],
  [MoodType.Bad]: ['Neutral', 'Sad', 'Depressed', 'Angry', 'Worried', 'Disappointed', 'Lonely', 'Stressed', 'Bored'],
};

export const toFeelingTags = (values: readonly (string | number)[]): ReflectionTag[] =>
  tagsOf(values, feelingToTextKeyMap, feelingToEmojiMap);

/** The nine feelings that are offered for a mood; none for a number that is no mood. */
export const getFeelingsWithEmojisForMood = (mood: number): ReflectionTag[] =>
  toFeelingTags((FEELINGS_OF_MOOD[mood] ?? []).map((name) => Feeling[name]));
