import { MAX_SUBHABITS, type Subhabit } from '@orlenta/contract';

export interface SubtaskEntry {
  /** A stable React key, so that a field keeps the focus when other rows are added or removed. */
  key: number;
  subtask: Subhabit;
}

let lastKey = 0;
const entryOf = (subtask: Subhabit): SubtaskEntry => ({ key: ++lastKey, subtask });

export const entriesOf = (subtasks: readonly Subhabit[]) =>
  subtasks.filter(({ title }) => title).map(entryOf);

export const canAddSubtask = (entries: readonly SubtaskEntry[]) => entries.length < MAX_SUBHABITS;

/** Returns the same array if the list is full or the title is blank. */
export function withSubtask(entries: SubtaskEntry[], title: string, habitId: string | null): SubtaskEntry[] {
  const trimmed = title.trim();
  if (!trimmed || !canAddSubtask(entries)) return entries;
  return [...entries, entryOf({ id: null, habitId, title: trimmed, isCompleted: false })];
}

export const withTitle = (entries: SubtaskEntry[], key: number, title: string): SubtaskEntry[] =>
  entries.map((entry) => (entry.key === key ? { key, subtask: { ...entry.subtask, title } } : entry));

export const withoutSubtask = (entries: SubtaskEntry[], key: number): SubtaskEntry[] =>
  entries.filter((entry) => entry.key !== key);

/** Removes sub-tasks with a blank title. Returns the same array if there are none. */
export const withoutEmptyTitles = (entries: SubtaskEntry[]): SubtaskEntry[] =>
  entries.every(({ subtask }) => subtask.title.trim())
    ? entries
    : entries.filter(({ subtask }) => subtask.title.trim());
