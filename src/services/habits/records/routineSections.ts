import { HabitRepeatFrequency } from '@orlenta/contract';
import type { LocalizationKey } from '@orlenta/lumetra';

import type { RoutineHabitRow, RoutineSection } from '../queries/habitQueries';

const SECTIONS: { frequency: HabitRepeatFrequency; titleKey: LocalizationKey }[] = [
  { frequency: HabitRepeatFrequency.Daily, titleKey: 'editRoutineSheet_dailyTaskSection_title_text' },
  { frequency: HabitRepeatFrequency.Weekly, titleKey: 'editRoutineSheet_weeklyTaskSection_title_text' },
  { frequency: HabitRepeatFrequency.Monthly, titleKey: 'editRoutineSheet_monthlyTaskSection_title_text' },
  { frequency: HabitRepeatFrequency.None, titleKey: 'editRoutineSheet_oneTimeTaskSection_title_text' },
];

const frequencyOf = ({ item }: RoutineHabitRow) =>
  item.isRepeated ? item.repeatFrequency : HabitRepeatFrequency.None;

/** Groups the rows of a routine by how often they repeat; an empty section is left out. */
export const toRoutineSections = (
  rows: RoutineHabitRow[],
  localize: (key: LocalizationKey) => string,
): RoutineSection[] =>
  SECTIONS.map(({ frequency, titleKey }) => ({
    frequency,
    sectionTitle: localize(titleKey),
    data: rows.filter((row) => frequencyOf(row) === frequency),
  })).filter(({ data }) => data.length > 0);
