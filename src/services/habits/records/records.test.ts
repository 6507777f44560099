import { GoalUnits, type HabitItem } from '@orlenta/contract';
import { describe, expect, it } from 'vitest';

import { getGoalNumberPickerData, getGoalText } from './goalUnits';
import { groupHabits } from './groupHabits';
import { sortHabits, sortWidgetHabits } from './sortHabits';

const HOUR = 3600;

const texts = {
  localize: (key: string, args: readonly unknown[] = []) => [key.split('_').at(-2), ...args].join(' '),
  localizeNum: (value: unknown) => `<${value}>`,
};

const now = new Date();
const startDate = new Date(now.getFullYear(), now.getMonth(), now.getDate());
const endDate = new Date(now.getFullYear(), now.getMonth(), now.getDate(), 23, 59, 59);

const anItem = (fields: Partial<HabitItem> = {}): HabitItem => ({
  id: fields.title ?? '1',
  presetId: null,
  routineId: null,
  isCustom: true,
  primaryColor: '#58CC02',
  secondaryColor: '#CCEFB3',
  title: 'Read',
  symbol: 'sparkles',
  startDate: startDate.toISOString(),
  endDate: null,
  isRepeated: true,
  repeatFrequency: 0,
  repeatInterval: 1,
  repeatDays: null,
  goalUnit: null,
  goalAmount: null,
  startTimeSeconds: null,
  endTimeSeconds: null,
  isReminderEnabled: false,
  subhabits: null,
  date: startDate.toISOString(),
  isCompleted: false,
  completionDate: null,
  sticker: null,
  ...fields,
});

const group = (items: HabitItem[], time = { startDate, endDate }) => groupHabits(items, time, texts);

describe('the sections of a day', () => {
  it.each([
    [0, 'anytime'],
    [null, 'anytime'],
    [1, 'lateDay'],
    [4 * HOUR - 1, 'lateDay'],
    [4 * HOUR, 'morning'],
    [12 * HOUR - 1, 'morning'],
    [12 * HOUR, 'midday'],
    [16 * HOUR - 1, 'midday'],
    [16 * HOUR, 'lateDay'],
    [24 * HOUR - 1, 'lateDay'],
  ])('second %s belongs to %s', (startTimeSeconds, header) => {
    expect(group([anItem({ startTimeSeconds })]).map((section) => section.header)).toEqual([header]);
  });

  it('come in their order, with what is done of each', () => {
    const items = [
      anItem(),
      anItem({ startTimeSeconds: 8 * HOUR }),
      anItem({ startTimeSeconds: 8 * HOUR, isCompleted: true }),
      anItem({ startTimeSeconds: 8 * HOUR, isRepeated: false, repeatFrequency: null }),
    ];
    expect(group(items).map(({ header, rateText }) => [header, rateText])).toEqual([
      ['todayOnly', 'completion <0> <1>'],
      ['morning', 'completion <1> <2>'],
      ['anytime', 'completion <0> <1>'],
    ]);
    expect(items[3]!.repeatFrequency).toBeNull();
    expect(group(items)[0]!.data[0]!.repeatFrequency).toBe(-1);
  });

  it('put a one-time habit of another day where its time is', () => {
    const tomorrow = {
      startDate: new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1),
      endDate: new Date(now.getFullYear(), now.getMonth(), now.getDate() + 2),
    };
    const date = tomorrow.startDate.toISOString();
    const items = [anItem({ date, isRepeated: false, startTimeSeconds: 13 * HOUR })];
    expect(group(items, tomorrow).map(({ header }) => header)).toEqual(['midday']);
  });

  it.each([
    [startDate, -10, 0],
    [startDate, -9, 1],
    [startDate, 0, 1],
    [endDate, -11, 1],
    [endDate, -10, 0],
  ])('of %s take in an item %i ms away: %i', (edge, distance, count) => {
    expect(group([anItem({ date: new Date(edge.getTime() + distance).toISOString() })])).toHaveLength(count);
  });
});

describe('the order of habits', () => {
  const done = (title: string, completionDate: string | null, startTimeSeconds = 0) =>
    anItem({ title, completionDate, startTimeSeconds, isCompleted: true });
  const items = [
    anItem({ title: 'élan' }),
    anItem({ title: 'Zebra' }),
    anItem({ title: 'apple', startTimeSeconds: 5 * HOUR }),
    done('second', '2026-01-01T09:00:00Z', HOUR),
    done('first', '2026-01-01T08:00:00Z', 2 * HOUR),
    done('just now', null),
    done('just now, too', null),
    anItem({ title: 'Zebra', id: 'another' }),
  ];

  it.each([
    [sortHabits, ['élan', 'Zebra', 'Zebra', 'apple', 'first', 'second', 'just now', 'just now, too']],
    [sortWidgetHabits, ['élan', 'Zebra', 'Zebra', 'apple', 'just now', 'just now, too', 'second', 'first']],
  ])('is the same whatever the order before', (compare, titles) => {
    const sorted = items.toSorted(compare);
    expect(sorted.map(({ title }) => title)).toEqual(titles);
    for (let shift = 1; shift < items.length; shift++) {
      const shifted = [...items.slice(shift), ...items.slice(0, shift)];
      expect(shifted.toSorted(compare)).toEqual(sorted);
      expect(shifted.toReversed().toSorted(compare)).toEqual(sorted);
    }
  });
});

describe('a goal', () => {
  it.each([
    [GoalUnits.Milliliter, [1, 100, 200], 10_000, 101],
    [GoalUnits.Gram, [1, 100, 200], 10_000, 101],
    [GoalUnits.Minute, [1, 2, 3], 59, 59],
  ])('in %s is chosen from %j … %i', (unit, first, last, count) => {
    const rows = getGoalNumberPickerData(unit, (value) => `<${value}>`);
    expect([rows.slice(0, 3).map(({ value }) => value), rows.at(-1)!.value, rows.length]).toEqual([
      first,
      last,
      count,
    ]);
    expect(rows[0]!.label).toBe('<1>');
  });

  it('reads as its amount, in litres for unit 0', () => {
    expect(getGoalText({ goalUnit: 0, goalAmount: 2 }, texts)).toBe('litre <2>');
    expect(getGoalText({ goalUnit: null, goalAmount: 2 }, texts)).toBeUndefined();
    expect(getGoalText({ goalUnit: 0, goalAmount: null }, texts)).toBeUndefined();
  });
});
