import { MOST_SUBHABITS, type Subhabit } from '@orlenta/contract';

export interface SubtaskEntry {
  /** Stays with the sub-task, so that its field keeps the cursor while others come and go. */
  key: number;
  subtask: Subhabit;
}

let lastKey = 0;
const entryOf = (subtask: Subhabit): SubtaskEntry => ({ key: ++lastKey, subtask });

export const entriesOf = (subtasks: readonly Subhabit[]) =>
  subtasks.filter(({ title }) => title).map(entryOf);

export const hasRoom = (entries: readonly SubtaskEntry[]) => entries.length < MOST_SUBHABITS;

/** The same list when it is full or the title says nothing. */
export function withSubtask(entries: SubtaskEntry[], title: string, habitId: string | null): SubtaskEntry[] {
  const trimmed = title.trim();
  if (!trimmed || !hasRoom(entries)) return entries;
  return [...entries, entryOf({ id: null, habitId, title: trimmed, isCompleted: false })];
}

export const withTitle = (entries: SubtaskEntry[], key: number, title: string): SubtaskEntry[] =>
  entries.map((entry) => (entry.key === key ? { key, subtask: { ...entry.subtask, title } } : entry));

export const withoutSubtask = (entries: SubtaskEntry[], key: number): SubtaskEntry[] =>
  entries.filter((entry) => entry.key !== key);

/** Emptying a title, or leaving only blanks, takes the sub-task away. The same list when there is no such title. */
export const withoutEmptyTitles = (entries: SubtaskEntry[]): SubtaskEntry[] =>
  entries.every(({ subtask }) => subtask.title.trim())
    ? entries
    : entries.filter(({ subtask }) => subtask.title.trim());
