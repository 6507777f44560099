import { getMood, LoggingType, type MoodType } from '#/services/journal/reflection';

import { useLoggingScreenData } from '../../useLoggingScreenData';

/** The mood of the reflection that is being written. */
export function useDraftMood(): MoodType | undefined {
  const { screenData } = useLoggingScreenData(LoggingType.Mood);
  return getMood(screenData && [screenData]);
}
