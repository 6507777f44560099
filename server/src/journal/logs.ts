import { isDeepStrictEqual } from 'node:util';

import type { LogRecord } from '@orlenta/contract';

/** One kind of entry of a day's reflection. */
export interface StoredLog extends LogRecord {
  /** When two accounts are joined, the mood that was saved later counts. */
  savedAt?: string;
}

const NOTE_SEPARATOR = '\n\n';

const isMood = ({ type }: LogRecord) => type === 'mood';

const ofType = <Log extends LogRecord>(logs: readonly Log[], type: string) =>
  logs.filter((log) => log.type === type);

/** Both texts, the first one first. A text that is a part of the other is not repeated. */
function joinNotes(texts: string[]): string {
  const includes = (whole: string, part: string) =>
    (NOTE_SEPARATOR + whole + NOTE_SEPARATOR).includes(NOTE_SEPARATOR + part + NOTE_SEPARATOR);
  return texts.reduce((joined, text) => {
    if (!text || includes(joined, text)) return joined;
    return !joined || includes(text, joined) ? text : joined + NOTE_SEPARATOR + text;
  }, '');
}

/**
 * Joins what was written about one day in two places, kind by kind: the newer mood, all feelings and influences, and
 * both notes. A joined note may be longer than one that the app lets users type; nothing is cut off.
 */
export function mergeLogs(first: readonly StoredLog[], second: readonly StoredLog[]): StoredLog[] {
  const types = new Set([...first, ...second].map(({ type }) => type));
  return [...types].flatMap((type) => {
    const [own, other] = [ofType(first, type), ofType(second, type)];
    if (!own[0] || !other[0]) return [...own, ...other];
    if (isMood(own[0])) return (other[0].savedAt ?? '') > (own[0].savedAt ?? '') ? other : own;
    const values = [...own, ...other].flatMap(({ data }) => data);
    return { ...own[0], data: type === 'note' ? [joinNotes(values)] : [...new Set(values)] };
  });
}

/**
 * A day after an edit. `versions` are the states of the day that the editing device has loaded or sent. A kind of entry
 * that is `sent` as it was in all of them was not changed there, and stays as it is stored. A changed kind also keeps the
 * feelings, influences and notes that the device has never known.
 */
export function editLogs(
  stored: readonly StoredLog[],
  sent: readonly StoredLog[],
  versions: readonly LogRecord[][],
): StoredLog[] {
  const valuesOf = (logs: readonly LogRecord[], type: string) => ofType(logs, type).map(({ data }) => data);
  const isChanged = ({ type }: LogRecord) =>
    versions.some((version) => !isDeepStrictEqual(valuesOf(version, type), valuesOf(sent, type)));
  const kept = stored.flatMap((log) => {
    if (!isChanged(log)) return log;
    if (isMood(log)) return [];
    const known = new Set(versions.flatMap((version) => valuesOf(version, log.type).flat()));
    const data = log.data.filter((value) => !known.has(value));
    return data.length > 0 ? { ...log, data } : [];
  });
  return mergeLogs(sent.filter(isChanged), kept);
}

/** The app shows nothing of a reflection that has no mood, so a missing one is taken from `source`. */
export const withMood = (logs: StoredLog[], source: readonly StoredLog[]): StoredLog[] =>
  logs.some(isMood) ? logs : [...source.filter(isMood), ...logs];
