import { expect, it } from 'vitest';

import { calendarDay, dayOf, partsOf } from './calendarDay';
import { dueRuleOf, isDueOn, repeatDaysFrom } from './dueDays';
import { HabitRepeatFrequency } from './habit';

const { None, Daily, Weekly, Monthly } = HabitRepeatFrequency;

/** Where to find an instant of a local day whose date in UTC is another one. */
const ZONES = {
  'Pacific/Tongatapu': { utcHour: 20, shift: -1 },
  'America/Los_Angeles': { utcHour: 4, shift: 1 },
  'Europe/Berlin': { utcHour: 23, shift: -1 },
};

interface Case {
  name: string;
  repeat: [HabitRepeatFrequency | null, number | null, number[] | null];
  /** Days as month-day of 2025. */
  start: string;
  end?: string;
  until: string;
  due: string[];
}

const cases: Case[] = [
  { name: 'once', repeat: [null, null, null], start: '3-30', end: '4-02', until: '4-05', due: ['3-30'] },
  {
    name: 'every day, the last one included, across a clock change',
    repeat: [Daily, 1, null],
    start: '3-28',
    end: '3-31',
    until: '4-05',
    due: ['3-28', '3-29', '3-30', '3-31'],
  },
  {
    name: 'daily without interval',
    repeat: [Daily, null, null],
    start: '1-01',
    until: '1-03',
    due: ['1-01', '1-02', '1-03'],
  },
  {
    name: 'every 3 days across the end of a month',
    repeat: [Daily, 3, null],
    start: '1-30',
    until: '2-10',
    due: ['1-30', '2-02', '2-05', '2-08'],
  },
  {
    name: 'every 2 weeks, in blocks from a Wednesday',
    repeat: [Weekly, 2, [1, 3]],
    start: '1-01',
    until: '1-30',
    due: ['1-01', '1-06', '1-15', '1-20', '1-29'],
  },
  { name: 'weekly without days', repeat: [Weekly, 1, []], start: '1-01', until: '2-28', due: [] },
  { name: 'weekly with interval 0', repeat: [Weekly, 0, [1, 2, 3]], start: '1-01', until: '2-28', due: [] },
  {
    name: 'every 2 months, months counted from the 15th',
    repeat: [Monthly, 2, [1, 20]],
    start: '1-15',
    until: '4-15',
    due: ['1-20', '2-01', '3-20', '4-01'],
  },
  {
    name: 'every 2 months from the 31st, short months full on their last day',
    repeat: [Monthly, 2, [28]],
    start: '1-31',
    until: '7-31',
    due: ['4-28', '6-28'],
  },
  {
    name: 'on the 31st',
    repeat: [Monthly, 1, [31]],
    start: '1-01',
    until: '6-30',
    due: ['1-31', '3-31', '5-31'],
  },
  { name: 'repeated, but never', repeat: [None, 1, [1]], start: '1-01', until: '1-31', due: [] },
];

const day = (text: string) => {
  const [month, dayOfMonth] = text.split('-').map(Number);
  return calendarDay(2025, month! - 1, dayOfMonth!);
};
const text = (value: number) => {
  const { month, dayOfMonth } = partsOf(value);
  return `${month + 1}-${String(dayOfMonth).padStart(2, '0')}`;
};

it.each(Object.keys(ZONES).flatMap((zone) => cases.map((entry) => ({ ...entry, zone }))))(
  '$name ($zone)',
  ({ zone, repeat: [repeatFrequency, repeatInterval, repeatDays], start, end, until, due }) => {
    const { utcHour, shift } = ZONES[zone as keyof typeof ZONES];
    const instant = (local: string) =>
      new Date((day(local) + shift) * 86_400_000 + utcHour * 3_600_000).toISOString();
    const rule = dueRuleOf(
      {
        startDate: instant(start),
        endDate: end ? instant(end) : null,
        isRepeated: repeatFrequency !== null,
        repeatFrequency,
        repeatInterval,
        repeatDays,
      },
      zone,
    );
    const first = day(start) - 40;
    const days = Array.from({ length: day(until) - first + 1 }, (_, index) => first + index);
    expect(days.filter((value) => isDueOn(rule, value)).map(text)).toEqual(due);
  },
);

it.each<[string, HabitRepeatFrequency | null, number[] | null, number[] | null]>([
  ['5-08', Daily, null, null],
  ['5-08', null, null, null],
  ['5-08', Weekly, [4], [4]],
  ['5-10', Weekly, [4], [6]],
  ['5-11', Weekly, [4], [0]],
  ['5-12', Weekly, [3, 1], [3, 1]],
  ['5-10', Monthly, [8], [10]],
  ['5-31', Monthly, [28], [31]],
  ['5-31', Monthly, null, [31]],
])('a template that begins on %s with frequency %s and the days %j repeats on %j', (start, ...rule) => {
  const [repeatFrequency, repeatDays, expected] = rule;
  const days = repeatDaysFrom(day(start), { repeatFrequency, repeatDays });
  expect(days).toEqual(expected);
  const isRepeated = repeatFrequency !== null;
  const plan = { isRepeated, repeatFrequency, repeatInterval: 3, repeatDays: days };
  expect(isDueOn({ ...plan, startDay: day(start), endDay: null }, day(start))).toBe(true);
});

it('is never due without a first day', () => {
  const rule = dueRuleOf({ isRepeated: true, repeatFrequency: Daily, repeatInterval: 1, repeatDays: null });
  expect(isDueOn(rule, dayOf(new Date()))).toBe(false);
});
