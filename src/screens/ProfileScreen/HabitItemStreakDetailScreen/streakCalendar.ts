import {
  type CalendarDay,
  dayOf,
  dueRuleOf,
  type HabitStreakDetail,
  isDueOn,
  partsOf,
  startOfDay,
} from '@orlenta/contract';

import { monthGrid } from '#/components/CalendarPicker/monthGrid';
import type { CalendarMonth } from '#/stores';

export interface HabitStreakCalendarDay {
  dayOfMonth: number;
  /** The local start of the day. */
  isoDateString: string;
  isScheduledHabitDay: boolean;
  isCompleted: boolean;
  isSkipped: boolean;
}

export enum HabitStreakDayIndicator {
  Completed = 'COMPLETED',
  NotCompleted = 'NOT_COMPLETED',
  Inactive = 'INACTIVE',
}

/** Each day is judged by the plan that held on it. */
function dueDaysOf(habit: HabitStreakDetail): (day: CalendarDay) => boolean {
  const current = dueRuleOf(habit);
  const earlier = (habit.earlierPlans ?? []).map((plan) => ({
    rule: dueRuleOf(plan),
    replacedDay: dayOf(plan.replacedDate),
  }));
  return (day) => isDueOn(earlier.findLast(({ replacedDay }) => day < replacedDay)?.rule ?? current, day);
}

/** The weeks of a month, seven cells each; a cell outside the month is null. */
export function streakWeeks(
  habit: HabitStreakDetail,
  month: CalendarMonth,
  firstDayOfWeek: number,
): (HabitStreakCalendarDay | null)[][] {
  const isDue = dueDaysOf(habit);
  const completed = new Set(habit.completedDates?.map((date) => dayOf(date)));
  const skipped = new Set(habit.skippedDates?.map((date) => dayOf(date)));
  return monthGrid(month, firstDayOfWeek).map((week) =>
    week.map((day) => {
      const { month: monthOfDay, dayOfMonth } = partsOf(day);
      if (monthOfDay !== month.month) return null;
      const isScheduledHabitDay = isDue(day);
      return {
        dayOfMonth,
        isoDateString: startOfDay(day).toISOString(),
        isScheduledHabitDay,
        isCompleted: isScheduledHabitDay && completed.has(day),
        isSkipped: isScheduledHabitDay && skipped.has(day),
      };
    }),
  );
}

export function indicatorOf({ isScheduledHabitDay, isCompleted, isSkipped }: HabitStreakCalendarDay) {
  if (isCompleted) return HabitStreakDayIndicator.Completed;
  return isScheduledHabitDay && !isSkipped
    ? HabitStreakDayIndicator.NotCompleted
    : HabitStreakDayIndicator.Inactive;
}

export function monthAfter({ year, month }: CalendarMonth, months: number): CalendarMonth {
  const first = new Date(year, month + months, 1);
  return { year: first.getFullYear(), month: first.getMonth() };
}
