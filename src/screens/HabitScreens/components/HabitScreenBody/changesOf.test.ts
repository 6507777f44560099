import { HabitRepeatFrequency, type HabitToSave } from '@orlenta/contract';
import { expect, it } from 'vitest';

import { changesOf } from './changesOf';
import { draftOf, habitOf } from './habitDraft';

const subhabit = (id: string, title: string) => ({ id, habitId: '1', title, isCompleted: false });
const loaded = {
  id: '1',
  isCustom: true,
  title: 'Read',
  symbol: 'sparkles',
  primaryColor: '#1CB0F6',
  secondaryColor: '#BAE7FC',
  startDate: new Date(2027, 0, 4, 18).toISOString(),
  endDate: null,
  isRepeated: false,
  repeatFrequency: null,
  isReminderEnabled: true,
  subhabits: [subhabit('a', 'One'), subhabit('b', 'Two')],
} as HabitToSave;
const source = { habitData: loaded, habitType: 'custom', headerVariant: 'edit' } as const;
/** What the editor sends when nothing was changed. */
const unchanged = habitOf(draftOf(source, '#1CB0F6'), source, {
  selectedDate: new Date(2027, 2, 11).toISOString(),
  now: new Date(2027, 2, 11, 7),
  isReminderEnabled: true,
  subhabits: loaded.subhabits,
});

it.each<[string, Partial<HabitToSave>, fields: string[], subhabitIds: string[]]>([
  ['nothing', {}, [], []],
  ['a name', { title: 'Swim' }, ['title'], []],
  [
    'a rule, which goes as a whole',
    { isRepeated: true, repeatFrequency: HabitRepeatFrequency.Daily },
    ['isRepeated', 'repeatFrequency', 'repeatInterval', 'repeatDays', 'startDate', 'endDate'],
    [],
  ],
  [
    'sub-tasks removed, renamed and added',
    { subhabits: [subhabit('b', '2'), { ...subhabit('', 'Three'), id: null, newId: 'c' }] },
    [],
    ['a', 'b', 'c'],
  ],
])('names %s', (_, changes, fields, subhabitIds) => {
  const first = changesOf(loaded, { ...unchanged, ...changes });
  expect(first).toEqual({ fields, subhabitIds });
  // The server may have saved them, so taking them back is a change too.
  expect(changesOf(loaded, unchanged, first)).toEqual(first);
});
