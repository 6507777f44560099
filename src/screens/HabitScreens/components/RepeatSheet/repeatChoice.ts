import {
  type CalendarDay,
  dayOf,
  HabitRepeatFrequency,
  type RepeatingFrequency,
  startOfDay,
} from '@orlenta/contract';

import type { RepeatSelectionData } from './RepeatSelectionData';

export const MAX_INTERVAL: Record<RepeatingFrequency, number> = {
  [HabitRepeatFrequency.Daily]: 6,
  [HabitRepeatFrequency.Weekly]: 4,
  [HabitRepeatFrequency.Monthly]: 12,
};

/** The state of the repeat sheet. Each tab keeps its own interval and days. */
export interface RepeatChoice {
  isRepeated: boolean;
  /** "None" selects no tab. */
  tab: HabitRepeatFrequency;
  intervals: Record<RepeatingFrequency, number>;
  /** In the order in which they were chosen. */
  weekdays: number[];
  monthDays: number[];
  /** Month in which the days were chosen, 0 to 11. */
  month: number;
  /** The day of a one-time habit. */
  startDay: CalendarDay;
  hasEnd: boolean;
  endDay: CalendarDay;
}

export function choiceOf(data: RepeatSelectionData, now = new Date()): RepeatChoice {
  const { isRepeated, repeatFrequency, repeatInterval, repeatDays, startDate, endDate } = data;
  const intervalOf = (frequency: RepeatingFrequency) =>
    (frequency === repeatFrequency && repeatInterval) || 1;
  const daysOf = (frequency: RepeatingFrequency) => (frequency === repeatFrequency && repeatDays) || [];
  return {
    isRepeated,
    tab: repeatFrequency,
    intervals: {
      [HabitRepeatFrequency.Daily]: intervalOf(HabitRepeatFrequency.Daily),
      [HabitRepeatFrequency.Weekly]: intervalOf(HabitRepeatFrequency.Weekly),
      [HabitRepeatFrequency.Monthly]: intervalOf(HabitRepeatFrequency.Monthly),
    },
    weekdays: daysOf(HabitRepeatFrequency.Weekly),
    monthDays: daysOf(HabitRepeatFrequency.Monthly),
    month: now.getMonth(),
    startDay: dayOf(startDate),
    hasEnd: isRepeated && !!endDate,
    endDay: dayOf(endDate ?? startDate),
  };
}

/** Days of the selected tab; nothing on the daily tab. */
export const chosenDays = ({ tab, weekdays, monthDays }: RepeatChoice): number[] | null =>
  ({
    [HabitRepeatFrequency.None]: monthDays,
    [HabitRepeatFrequency.Daily]: null,
    [HabitRepeatFrequency.Weekly]: weekdays,
    [HabitRepeatFrequency.Monthly]: monthDays,
  })[tab];

export const intervalOf = ({ tab, intervals }: RepeatChoice): number =>
  intervals[tab === HabitRepeatFrequency.None ? HabitRepeatFrequency.Monthly : tab];

/** A weekly or monthly habit needs a day. */
export const canBeApplied = (choice: RepeatChoice): boolean =>
  choice.tab === HabitRepeatFrequency.None || chosenDays(choice)?.length !== 0;

export function dataOf(choice: RepeatChoice, now = new Date()): RepeatSelectionData {
  const { isRepeated, tab, startDay, hasEnd, endDay } = choice;
  return {
    isRepeated,
    repeatFrequency: tab,
    repeatInterval: intervalOf(choice),
    repeatDays: chosenDays(choice),
    startDate: (isRepeated ? now : startOfDay(startDay)).toISOString(),
    endDate: isRepeated && hasEnd ? startOfDay(endDay).toISOString() : null,
  };
}

/** A habit that no longer repeats is done today at the earliest, whatever day the editor was opened from. */
export const withRepeat = (choice: RepeatChoice, isRepeated: boolean, today: CalendarDay): RepeatChoice => ({
  ...choice,
  isRepeated,
  tab: isRepeated ? HabitRepeatFrequency.Daily : HabitRepeatFrequency.None,
  startDay: isRepeated ? choice.startDay : Math.max(choice.startDay, today),
});

/** `firstDay` is the first one of the repeated habit. */
export const withEnd = (choice: RepeatChoice, hasEnd: boolean, firstDay: CalendarDay): RepeatChoice => ({
  ...choice,
  hasEnd,
  endDay: Math.max(choice.endDay, firstDay),
});

const toggleDay = (days: number[], day: number) =>
  days.includes(day) ? days.filter((other) => other !== day) : [...days, day];

export const withWeekday = (choice: RepeatChoice, weekday: number): RepeatChoice => ({
  ...choice,
  weekdays: toggleDay(choice.weekdays, weekday),
});

/** Discards days that were chosen in another month. */
export const withMonthDay = (choice: RepeatChoice, day: number, month: number): RepeatChoice => ({
  ...choice,
  month,
  monthDays: month === choice.month ? toggleDay(choice.monthDays, day) : [day],
});
