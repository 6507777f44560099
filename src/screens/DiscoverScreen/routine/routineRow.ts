import { dayOf, type Habit, repeatDaysFrom, startOfDay } from '@orlenta/contract';

import type { RoutineHabitRow } from '#/services/habits/queries/habitQueries';

/** A habit of a routine in its sheet. */
export interface RoutineRow extends RoutineHabitRow {
  /** The user has chosen on which days the habit is due. */
  hasOwnDays?: boolean;
}

const daysOf = ({ startDate, isRepeated, repeatFrequency, repeatInterval, repeatDays }: Habit) =>
  JSON.stringify([dayOf(startDate), isRepeated, repeatFrequency, repeatInterval, repeatDays]);

export const withEdit = ({ item, hasOwnDays }: RoutineRow, edited: Habit): Partial<RoutineRow> => ({
  item: edited,
  hasOwnDays: hasOwnDays || daysOf(edited) !== daysOf(item),
});

/** A routine begins on the day on which it is added, also when its sheet has stayed open past midnight. */
export function startingToday({ item, hasOwnDays }: RoutineRow): Habit {
  const today = dayOf(new Date());
  return {
    ...item,
    startDate: dayOf(item.startDate) < today ? startOfDay(today).toISOString() : item.startDate,
    repeatDays: hasOwnDays ? item.repeatDays : repeatDaysFrom(today, item),
  };
}
