import { dayOf, HabitRepeatFrequency } from '@orlenta/contract';
import { describe, expect, it } from 'vitest';

import english from '#/localization/tables/en';

import { getRepeatText } from './getRepeatText';
import {
  canBeApplied,
  choiceOf,
  dataOf,
  type RepeatChoice,
  withEnd,
  withMonthDay,
  withRepeat,
  withWeekday,
} from './repeatChoice';
import type { RepeatSelectionData } from './RepeatSelectionData';

const { None, Daily, Weekly, Monthly } = HabitRepeatFrequency;
const now = new Date(2027, 2, 9, 10);
const midnight = (dayOfMonth: number) => new Date(2027, 2, dayOfMonth).toISOString();

const never: RepeatSelectionData = {
  isRepeated: false,
  repeatFrequency: None,
  repeatInterval: null,
  repeatDays: null,
  startDate: now.toISOString(),
  endDate: null,
};
const every = (
  repeatFrequency: HabitRepeatFrequency,
  repeatInterval: number,
  repeatDays: number[] | null = null,
  endDate: string | null = null,
) => choiceOf({ ...never, isRepeated: true, repeatFrequency, repeatInterval, repeatDays, endDate }, now);

const words = (languageTag: string) => ({
  languageTag,
  localize: (key: string, args: readonly unknown[] = []) =>
    english[key as keyof typeof english].replace(/\{(\d)\}/g, (_, position) => String(args[position])),
  localizeNum: String,
  localizeUnit: ({ unit, value }: { unit: string; value: number }) => (value === 1 ? unit : `${unit}s`),
  formatDate: () => "Mar 5, '27",
  weekdays: ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'].map((shortName) => ({ shortName })),
});

it.each<[RepeatChoice, string | undefined]>([
  [choiceOf(never, now), 'Repeat is off'],
  [every(Daily, 1), 'Repeats every day'],
  [every(Daily, 2, null, midnight(20)), "Repeats every 2 days until Mar 5, '27"],
  [every(Weekly, 1, []), undefined],
  [every(Weekly, 1, [0]), 'Repeats every week on Sun'],
  [every(Weekly, 3, [1, 3]), 'Repeats every 3 weeks on selected days.'],
  [every(Weekly, 3, [1], midnight(20)), "Repeats every 3 weeks on Mon until Mar 5, '27"],
  [every(Monthly, 1, [31]), 'Repeats every month on day 31'],
  [every(Monthly, 1, [1, 2]), 'Repeats every month on selected days.'],
  [every(Monthly, 12, [5]), 'Repeats every 12 months on day 5'],
])('says how a habit repeats: %#', (choice, text) => {
  expect(getRepeatText(choice, words('en'))).toBe(text);
});

it('leaves out the two where the word says it', () => {
  expect(getRepeatText(every(Daily, 2), words('ar'))).toBe('Repeats every  days');
  expect(getRepeatText(every(Daily, 3), words('ar'))).toBe('Repeats every 3 days');
});

describe('the repeat sheet', () => {
  it('keeps what each tab was set to, and applies the visible one', () => {
    let choice = every(Weekly, 3, [1, 3]);
    choice = withMonthDay({ ...choice, tab: Monthly }, 15, now.getMonth());
    expect(dataOf(choice, now)).toMatchObject({
      repeatFrequency: Monthly,
      repeatInterval: 1,
      repeatDays: [15],
    });
    expect(dataOf({ ...choice, tab: Weekly }, now)).toMatchObject({ repeatInterval: 3, repeatDays: [1, 3] });
  });

  it('lists days in the order in which they were chosen, and needs one', () => {
    let choice = every(Weekly, 1, [5, 1]);
    choice = withWeekday(withWeekday(choice, 5), 5);
    expect(dataOf(choice, now).repeatDays).toEqual([1, 5]);
    choice = withWeekday(withWeekday(choice, 5), 1);
    expect(canBeApplied(choice)).toBe(false);
    expect(canBeApplied(every(Daily, 1))).toBe(true);
  });

  it('forgets days of another month', () => {
    const choice = withMonthDay(every(Monthly, 1, [30, 31]), 2, now.getMonth() + 1);
    expect(choice.monthDays).toEqual([2]);
  });

  it('gives a one-time habit the day that was picked', () => {
    const choice = { ...withRepeat(every(Daily, 2), false, dayOf(now)), startDay: dayOf(midnight(20)) };
    expect(dataOf(choice, now)).toMatchObject({
      isRepeated: false,
      repeatFrequency: None,
      startDate: midnight(20),
      endDate: null,
    });
  });

  it('moves a habit that no longer repeats from a past day to today, and drops its end', () => {
    const opened = choiceOf(
      { ...never, isRepeated: true, repeatFrequency: Daily, startDate: midnight(3), endDate: midnight(20) },
      now,
    );
    expect(dataOf(withRepeat(opened, false, dayOf(now)), now)).toMatchObject({
      startDate: midnight(9),
      endDate: null,
    });
  });

  it('ends a habit on its first day at the earliest', () => {
    const choice = withEnd(every(Daily, 1), true, dayOf(midnight(15)));
    expect(dataOf(choice, now).endDate).toBe(midnight(15));
  });
});
