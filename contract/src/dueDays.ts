import { type CalendarDay, calendarDay, dayOf, partsOf, weekdayOf } from './calendarDay';
import { type Habit, HabitRepeatFrequency } from './habit';

type Repetition = Pick<Habit, 'isRepeated' | 'repeatFrequency' | 'repeatInterval' | 'repeatDays'>;

/** On which days a habit is due, with its dates already turned into days. */
export interface DueRule extends Repetition {
  startDay: CalendarDay;
  endDay: CalendarDay | null;
}

/** Without a time zone the dates are read in the device's time zone. */
export function dueRuleOf(
  habit: Repetition & Partial<Pick<Habit, 'startDate' | 'endDate'>>,
  timeZone?: string,
): DueRule {
  const { isRepeated, repeatFrequency, repeatInterval, repeatDays, startDate, endDate } = habit;
  return {
    startDay: startDate ? dayOf(startDate, timeZone) : NaN,
    endDay: endDate ? dayOf(endDate, timeZone) : null,
    isRepeated,
    repeatFrequency,
    repeatInterval,
    repeatDays,
  };
}

/** Whole months between two days; a month without the start's day of the month is full on its last day. */
function monthsBetween(start: CalendarDay, day: CalendarDay): number {
  const from = partsOf(start);
  const to = partsOf(day);
  const months = (to.year - from.year) * 12 + to.month - from.month;
  const lastOfMonth = partsOf(calendarDay(to.year, to.month + 1, 0)).dayOfMonth;
  return to.dayOfMonth < Math.min(from.dayOfMonth, lastOfMonth) ? months - 1 : months;
}

/** The number that stands for a day in `repeatDays`. Null for a frequency without such days. */
const REPEAT_DAY_OF: Record<HabitRepeatFrequency, ((day: CalendarDay) => number) | null> = {
  [HabitRepeatFrequency.None]: null,
  [HabitRepeatFrequency.Daily]: null,
  [HabitRepeatFrequency.Weekly]: weekdayOf,
  [HabitRepeatFrequency.Monthly]: (day) => partsOf(day).dayOfMonth,
};

export const hasRepeatDays = (frequency: HabitRepeatFrequency): boolean => REPEAT_DAY_OF[frequency] !== null;

/**
 * The days on which a habit from a template repeats when it begins on `day`. That day is one of them, because a habit
 * that is added for a day has to be in its list, also on the 31st, which some months lack.
 */
export function repeatDaysFrom(
  day: CalendarDay,
  { repeatFrequency, repeatDays }: Pick<Habit, 'repeatFrequency' | 'repeatDays'>,
): number[] | null {
  const first = REPEAT_DAY_OF[repeatFrequency ?? HabitRepeatFrequency.None]?.(day);
  if (first === undefined) return repeatDays;
  return repeatDays?.includes(first) ? repeatDays : [first];
}

/** Weeks are blocks of seven days from the habit's first day, whatever weekday that was. */
export function isDueOn(rule: DueRule, day: CalendarDay): boolean {
  const { startDay, endDay, isRepeated, repeatFrequency, repeatInterval, repeatDays } = rule;
  if (!isRepeated) return day === startDay;
  if (!(day >= startDay) || (endDay !== null && day > endDay)) return false;
  switch (repeatFrequency) {
    case HabitRepeatFrequency.Daily:
      return !repeatInterval || (day - startDay) % repeatInterval === 0;
    case HabitRepeatFrequency.Weekly:
      return (
        !!repeatInterval &&
        !!repeatDays?.includes(weekdayOf(day)) &&
        Math.floor((day - startDay) / 7) % repeatInterval === 0
      );
    case HabitRepeatFrequency.Monthly:
      return (
        !!repeatInterval &&
        !!repeatDays?.includes(partsOf(day).dayOfMonth) &&
        monthsBetween(startDay, day) % repeatInterval === 0
      );
    case HabitRepeatFrequency.None:
    case null:
      return false;
    default:
      repeatFrequency satisfies never;
      return false;
  }
}
