import type { LogEntry } from '@orlenta/contract';

import { getLogValues, getMood, LoggingType, type MoodType } from '#/services/journal/reflection';

import { toFeelingTags } from './feelings';
import { toInfluenceTags } from './influences';
import type { ReflectionTag } from './ReflectionTag';

/** The summary of a day's reflection. A part is undefined when the day has no entry of its type. */
export interface MoodLogData {
  mood: MoodType;
  feelings?: ReflectionTag[];
  influencedFeelings?: ReflectionTag[];
  note?: string;
}

/** Reads the first entry of each type. The mood is undefined when it is missing or unknown. */
export function readReflection(logs: readonly LogEntry[]): Partial<MoodLogData> {
  const feelings = getLogValues(logs, LoggingType.Feeling);
  const influences = getLogValues(logs, LoggingType.FeelingInfluencer);
  return {
    mood: getMood(logs),
    feelings: feelings && toFeelingTags(feelings),
    influencedFeelings: influences && toInfluenceTags(influences),
    note: getLogValues(logs, LoggingType.Note)?.[0],
  };
}

/** There is no summary without a valid mood. */
export function getMoodLogDataFromApiLogData(groups: readonly LogEntry[][]): MoodLogData | undefined {
  const { mood, ...parts } = readReflection(groups.flat());
  return mood === undefined ? undefined : { mood, ...parts };
}
