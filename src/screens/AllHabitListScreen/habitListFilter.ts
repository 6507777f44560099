import { dayOf, type Habit, HabitRepeatFrequency, type RepeatingName, startOfDay } from '@orlenta/contract';

export enum HabitListFilter {
  ALL = 'ALL',
  NO_REPEAT = 'NO_REPEAT',
  DAILY = 'DAILY',
  WEEKLY = 'WEEKLY',
  MONTHLY = 'MONTHLY',
  EXPIRED_HABITS = 'EXPIRED_HABITS',
}

/** A repeated habit ends at its time of day on its last day, or with that day when it has no time. */
export function isExpired({ isRepeated, endDate, startTimeSeconds }: Habit, now: Date): boolean {
  if (!isRepeated || !endDate) return false;
  if (!startTimeSeconds) return dayOf(now) > dayOf(endDate);
  const end = startOfDay(dayOf(endDate));
  // The setter counts wall-clock time, so the hour is right on a day when the clocks change.
  end.setHours(0, 0, startTimeSeconds);
  return now.getTime() - end.getTime() >= 1000;
}

/** Each repeat frequency has a filter of its name. */
type FrequencyFilter = (typeof HabitListFilter)[Uppercase<RepeatingName>];

export const HABIT_FILTERS: Record<HabitListFilter | FrequencyFilter, (habit: Habit, now: Date) => boolean> =
  {
    ALL: () => true,
    NO_REPEAT: ({ isRepeated }) => !isRepeated,
    DAILY: (habit, now) => habit.repeatFrequency === HabitRepeatFrequency.Daily && !isExpired(habit, now),
    WEEKLY: ({ repeatFrequency }) => repeatFrequency === HabitRepeatFrequency.Weekly,
    MONTHLY: ({ repeatFrequency }) => repeatFrequency === HabitRepeatFrequency.Monthly,
    EXPIRED_HABITS: isExpired,
  };
