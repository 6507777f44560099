import type { LogEntry, LogRecord } from '@orlenta/contract';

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

/** The texts of the first entry of a type, or undefined without such an entry. */
export const getLogValues = (logs: readonly LogEntry[], type: string): string[] | undefined =>
  logs.find((log) => log.type === type)?.data.map(({ data }) => data);

/** Compare with undefined: the first mood is 0. */
export function getMood(logs: readonly LogEntry[] = []): MoodType | undefined {
  const mood = Number(getLogValues(logs, LoggingType.Mood)?.[0]);
  return mood in MoodType ? mood : undefined;
}

export const toLogRecords = (logs: readonly LogEntry[]): LogRecord[] =>
  logs.map(({ type, data }) => ({ data: data.map((value) => value.data), type }));
