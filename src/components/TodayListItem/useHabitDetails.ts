import { type Habit, HabitRepeatFrequency } from '@orlenta/contract';
import { formatTimeOfDay, useDateFormatter, useLocalization } from '@orlenta/lumetra';

import {
  getGoalText,
  REPEAT_FREQUENCY_KEYS,
  REPEAT_FREQUENCY_KEYS_WITH_UNTIL,
} from '#/services/habits/records';

/** The repeat, goal and time texts under a habit's title. Absent ones are left out. */
export function useHabitDetails(habit: Habit, { withEndDate = false } = {}): string[] {
  const localization = useLocalization();
  const { localize, languageTag } = localization;
  const { formatDate } = useDateFormatter();

  const getRepeatText = () => {
    const { isRepeated, repeatFrequency, endDate } = habit;
    if (!isRepeated || repeatFrequency === null || repeatFrequency === HabitRepeatFrequency.None) return;
    if (!withEndDate || !endDate) return localize(REPEAT_FREQUENCY_KEYS[repeatFrequency]);
    return localize(REPEAT_FREQUENCY_KEYS_WITH_UNTIL[repeatFrequency], [formatDate(endDate, 'dateFormat13')]);
  };
  const startTimeText = habit.startTimeSeconds
    ? formatTimeOfDay(habit.startTimeSeconds, languageTag)
    : localize('todayScreen_taskList_sorting_anytime_text');

  return [getRepeatText(), getGoalText(habit, localization), startTimeText].filter(
    (text) => text !== undefined,
  );
}
