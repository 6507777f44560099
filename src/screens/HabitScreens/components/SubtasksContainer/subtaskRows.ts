import { MAX_SUBHABITS, type Subhabit, type SubhabitToSave } from '@orlenta/contract';
import { randomId } from '@orlenta/platform';

export interface SubtaskEntry {
  /** A stable React key, so that a field keeps the focus when other rows are added or removed. */
  key: string;
  subtask: Subhabit;
  /** Its row stays, because the ones below would otherwise move up under the next press. */
  isRemoved?: boolean;
}

const entryOf = (subtask: SubhabitToSave): SubtaskEntry => ({ key: subtask.newId ?? randomId(), subtask });

export const entriesOf = (subtasks: readonly SubhabitToSave[]) =>
  subtasks.filter(({ title }) => title).map(entryOf);

const withoutRemoved = (entries: readonly SubtaskEntry[]) => entries.filter(({ isRemoved }) => !isRemoved);

export const canAddSubtask = (entries: readonly SubtaskEntry[]) =>
  withoutRemoved(entries).length < MAX_SUBHABITS;

/** Returns the same array if the list is full or the title is blank. Otherwise the removed rows go. */
export function withSubtask(entries: SubtaskEntry[], title: string, habitId: string | null): SubtaskEntry[] {
  const trimmed = title.trim();
  if (!trimmed || !canAddSubtask(entries)) return entries;
  return [...withoutRemoved(entries), entryOf({ id: null, habitId, title: trimmed, isCompleted: false })];
}

export const withTitle = (entries: SubtaskEntry[], key: string, title: string): SubtaskEntry[] =>
  entries.map((entry) => (entry.key === key ? { key, subtask: { ...entry.subtask, title } } : entry));

export const withoutSubtask = (entries: SubtaskEntry[], key: string): SubtaskEntry[] =>
  entries.map((entry) => (entry.key === key ? { ...entry, isRemoved: true } : entry));

/** Removes sub-tasks with a blank title. Returns the same array if there are none. */
export const withoutEmptyTitles = (entries: SubtaskEntry[]): SubtaskEntry[] =>
  entries.every(({ subtask }) => subtask.title.trim())
    ? entries
    : entries.map((entry) => (entry.subtask.title.trim() ? entry : { ...entry, isRemoved: true }));

/** The sub-tasks to save. A new one has the same id at every press, so that a repeated save adds it once. */
export const subtasksOf = (entries: SubtaskEntry[]): SubhabitToSave[] =>
  withoutRemoved(withoutEmptyTitles(entries)).map(({ key, subtask }) =>
    subtask.id ? subtask : { ...subtask, newId: key },
  );
