import { dayOf, type Habit, HabitRepeatFrequency } from '@orlenta/contract';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { draftOf, type EditorSource, firstRepeatedDayOf, habitOf } from './habitDraft';

beforeEach(() => void vi.useFakeTimers({ now: new Date(2027, 2, 9, 10, 20, 30, 400) }));
afterEach(() => void vi.useRealTimers());

const onDay = (dayOfMonth: number) => new Date(2027, 2, dayOfMonth, 10, 20, 30).toISOString();
const SELECTED = new Date(2027, 2, 11, 7).toISOString();
const STORED = new Date(2027, 0, 4, 18).toISOString();

const habit = {
  id: '1',
  isCustom: true,
  title: 'Read',
  symbol: 'a symbol of a later version',
  startDate: STORED,
  endDate: null,
  isRepeated: true,
  repeatFrequency: HabitRepeatFrequency.Daily,
  goalUnit: 0,
  goalAmount: 2,
} as Habit;
const once = { ...habit, isRepeated: false, repeatFrequency: null };
const edit = { habitType: 'custom', headerVariant: 'edit' } as const;

const saved = (source: EditorSource, changes: object = {}, selectedDate = SELECTED) =>
  habitOf({ ...draftOf(source, '#1CB0F6'), ...changes }, source, {
    selectedDate,
    now: new Date(),
    isReminderEnabled: false,
    subhabits: [],
  });

const picked = (isRepeated: boolean) => ({
  repeat: { ...draftOf({ ...edit, habitData: habit }, '').repeat, isRepeated, startDate: onDay(20) },
});

it.each<[string, EditorSource, object, string]>([
  ['a new habit starts on the selected day', { habitType: 'custom', headerVariant: 'custom' }, {}, onDay(11)],
  [
    'a preset that repeats too, whatever day it brings',
    { habitType: 'preset', headerVariant: 'add', habitData: { ...habit, id: null } },
    {},
    onDay(11),
  ],
  [
    'a new habit starts today when midnight has passed since its day was picked',
    { habitType: 'custom', headerVariant: 'custom' },
    { repeat: { isRepeated: false, startDate: onDay(8) } },
    onDay(11),
  ],
  ['a repeated habit keeps its first day', { ...edit, habitData: habit }, picked(true), STORED],
  [
    'a one-time habit keeps its own day',
    { ...edit, habitData: once },
    {},
    new Date(2027, 0, 4, 10, 20, 30).toISOString(),
  ],
  [
    'a one-time habit moves to the day that was picked',
    { ...edit, habitData: once },
    picked(false),
    onDay(20),
  ],
])('%s', (_, source, changes, startDate) => {
  expect(saved(source, changes).startDate).toBe(startDate);
});

it('repeats a weekly preset on the selected day until other days are applied', () => {
  const weekly = { ...habit, id: null, repeatFrequency: HabitRepeatFrequency.Weekly, repeatDays: [2] };
  const source = { habitType: 'preset', headerVariant: 'add', habitData: weekly } as const;
  const applied = { ...draftOf(source, '').repeat, startDate: new Date().toISOString() };
  expect(saved(source).repeatDays).toEqual([4]);
  expect(saved(source, { repeat: applied }).repeatDays).toEqual([2]);
  expect(saved({ ...edit, habitData: { ...weekly, id: '1' } }).repeatDays).toEqual([2]);
});

it('sends back what it does not know or was not asked to change', () => {
  const source = { ...edit, habitData: habit };
  expect(saved(source)).toMatchObject({
    symbol: habit.symbol,
    goalUnit: 0,
    goalAmount: 2,
    endDate: null,
    primaryColor: '#1CB0F6',
    secondaryColor: '#BAE7FC',
  });
});

it.each([
  ['the day of a one-time habit', { ...once, startDate: onDay(20) }],
  ['the last day of a repeated one', { ...habit, endDate: onDay(20) }],
])('keeps %s that was picked in an earlier edit of a routine', (_, edited) => {
  const habitData = { ...edited, id: null };
  const { startDate, endDate } = saved({ habitType: 'routine', headerVariant: 'edit', habitData });
  expect([startDate, endDate]).toEqual([habitData.startDate, habitData.endDate]);
});

it('offers an end to every habit but those of a routine', () => {
  const ends = (['custom', 'preset', 'routine'] as const).map(
    (habitType) => draftOf({ habitType, headerVariant: 'edit', habitData: habit }, '').repeat.endDate,
  );
  expect(ends).toEqual([null, null, undefined]);
});

it.each<[string, EditorSource, number]>([
  ['a saved habit that has begun', { ...edit, habitData: habit }, 9],
  ['a saved habit of a coming day', { ...edit, habitData: { ...habit, startDate: onDay(20) } }, 20],
  ['a new habit', { habitType: 'preset', headerVariant: 'add', habitData: { ...habit, id: null } }, 11],
])('if it repeats, %s does so from its first day that is not past', (_, source, dayOfMonth) => {
  expect(firstRepeatedDayOf(source, SELECTED, dayOf(new Date()))).toBe(dayOf(onDay(dayOfMonth)));
});
