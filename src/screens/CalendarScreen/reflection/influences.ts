import type { LocalizationKey } from '@orlenta/lumetra';

import { type ReflectionTag, tagsOf } from './ReflectionTag';

/** Stored by number: never reorder. */
export enum InfluencedFeeling {
  Releationship,
  Family,
  Partner,
  Friends,
  Work,
  School,
  Pet,
  Health,
  Hobbies,
  Sleep,
  Food,
  Exercise,
  Finances,
  News,
  SelfTalk,
  Other,
}

export const influencedFeelingTextKey: Record<InfluencedFeeling, LocalizationKey> = {
  [InfluencedFeeling.Releationship]: 'influenceChip_relationship_text',
  [InfluencedFeeling.Family]: 'influenceChip_family_text',
  [InfluencedFeeling.Partner]: 'influenceChip_partner_text',
  [InfluencedFeeling.Friends]: 'influenceChip_friends_text',
  [InfluencedFeeling.Work]: 'influenceChip_work_text',
  [InfluencedFeeling.School]: 'influenceChip_school_text',
  [InfluencedFeeling.Pet]: 'influenceChip_pet_text',
  [InfluencedFeeling.Health]: 'influenceChip_health_text',
  [InfluencedFeeling.Hobbies]: 'influenceChip_hobby_text',
  [InfluencedFeeling.Sleep]: 'influenceChip_sleep_text',
  [InfluencedFeeling.Food]: 'influenceChip_food_text',
  [InfluencedFeeling.Exercise]: 'influenceChip_exercise_text',
  [InfluencedFeeling.Finances]: 'influenceChip_finance_text',
  [InfluencedFeeling.News]: 'influenceChip_news_text',
  [InfluencedFeeling.SelfTalk]: 'influenceChip_selfTalk_text',
  [InfluencedFeeling.Other]: 'influenceChip_other_text',
};

export const influencedFeelingToEmojiMap: Record<InfluencedFeeling, string> = {
  [InfluencedFeeling.Releationship]: 'objectAndSymbolsPinkHeart',
  [InfluencedFeeling.Family]: 'peopleAndActivityFamily',
  [InfluencedFeeling.Partner]: 'peopleAndActivityPeopleHoldingHands',
  [InfluencedFeeling.Friends]: 'peopleAndActivityPeoplePeopleHugging',
  [InfluencedFeeling.Work]: 'objectAndSymbolsBriefcase',
  [InfluencedFeeling.School]: 'objectAndSymbolsGraduationCap',
  [InfluencedFeeling.Pet]: 'animalsAndNatureCat',
  [InfluencedFeeling.Health]: 'objectsAndSymbolsHospital',
  [InfluencedFeeling.Hobbies]: 'peopleAndActivityArtistPalette',
  [InfluencedFeeling.Sleep]: 'bed',
  [InfluencedFeeling.Food]: 'avocado',
  [InfluencedFeeling.Exercise]: 'peopleAndActivityLiftingWeightsPerson',
  [InfluencedFeeling.Finances]: 'objectAndSymbolsDollar',
  [InfluencedFeeling.News]: 'objectAndSymbolsRolledupNewspaper',
  [InfluencedFeeling.SelfTalk]: 'peopleAndActivityLotusPosition',
  [InfluencedFeeling.Other]: 'questionMark',
};

export const toInfluenceTags = (values: readonly string[]): ReflectionTag[] =>
  tagsOf(values, influencedFeelingTextKey, influencedFeelingToEmojiMap);

export const influencedFeelingsData: readonly ReflectionTag[] = toInfluenceTags(
  Object.keys(influencedFeelingTextKey),
);
