import { MAX_SUBHABITS, type Subhabit } from '@orlenta/contract';
import { expect, it } from 'vitest';

import { entriesOf, subtasksOf, withoutEmptyTitles, withSubtask, withTitle } from './subtaskRows';

const subtasks = (count: number): Subhabit[] =>
  Array.from({ length: count }, (_, index) => ({
    id: `${index}`,
    habitId: '1',
    title: `Step ${index}`,
    isCompleted: true,
  }));

it('adds a trimmed title, as long as there is room', () => {
  const entries = entriesOf(subtasks(MAX_SUBHABITS - 1));
  expect(withSubtask(entries, '  ', '1')).toBe(entries);
  const full = withSubtask(entries, ' Towel ', '1');
  expect(full.at(-1)!.subtask).toEqual({ id: null, habitId: '1', title: 'Towel', isCompleted: false });
  expect(withSubtask(full, 'One more', '1')).toBe(full);
});

it.each(['', '  '])('drops a sub-task whose title is %j, and changes nothing otherwise', (title) => {
  const entries = entriesOf(subtasks(3));
  expect(withoutEmptyTitles(entries)).toBe(entries);
  const left = withoutEmptyTitles(withTitle(entries, entries[1]!.key, title));
  expect(subtasksOf(left).map(({ id }) => id)).toEqual(['0', '2']);
});
