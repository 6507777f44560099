import type { LogEntry } from '@orlenta/contract';

/** The kinds of entries of a day's reflection, as they are stored. */
export enum LoggingType {
  Mood = 'mood',
  Feeling = 'feeling',
  FeelingInfluencer = 'feeling_influencer',
  Note = 'note',
}

/** Stored by number. */
export enum MoodType {
  Great,
  Good,
  Okay,
  NotGreat,
  Bad,
}

/** Compare with undefined: the first mood is 0. */
export function getMood(logs: readonly LogEntry[] = []): MoodType | undefined {
  const mood = Number.parseInt(logs.find(({ type }) => type === LoggingType.Mood)?.data[0]?.data ?? '', 10);
  return mood in MoodType ? mood : undefined;
}
