import { HabitRepeatFrequency, REPEATING_FREQUENCIES } from '@orlenta/contract';
import type { LocalizationKey } from '@orlenta/lumetra';

import type { RoutineHabitRow, RoutineSection } from '../queries/habitQueries';

const TITLE_KEYS: Record<HabitRepeatFrequency, LocalizationKey> = {
  [HabitRepeatFrequency.Daily]: 'editRoutineSheet_dailyTaskSection_title_text',
  [HabitRepeatFrequency.Weekly]: 'editRoutineSheet_weeklyTaskSection_title_text',
  [HabitRepeatFrequency.Monthly]: 'editRoutineSheet_monthlyTaskSection_title_text',
  [HabitRepeatFrequency.None]: 'editRoutineSheet_oneTimeTaskSection_title_text',
};

const frequencyOf = ({ item }: RoutineHabitRow) =>
  item.isRepeated ? item.repeatFrequency : HabitRepeatFrequency.None;

/** Groups the rows of a routine by how often they repeat; an empty section is left out. */
export const toRoutineSections = (
  rows: RoutineHabitRow[],
  localize: (key: LocalizationKey) => string,
): RoutineSection[] =>
  [...REPEATING_FREQUENCIES, HabitRepeatFrequency.None]
    .map((frequency) => ({
      frequency,
      sectionTitle: localize(TITLE_KEYS[frequency]),
      data: rows.filter((row) => frequencyOf(row) === frequency),
    }))
    .filter(({ data }) => data.length > 0);
