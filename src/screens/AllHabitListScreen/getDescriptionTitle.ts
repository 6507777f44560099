import { dayOf, type Habit, HabitRepeatFrequency } from '@orlenta/contract';
import type { IDateFormatter, ILocalizationContext, LumetraUnitLocalizer } from '@orlenta/lumetra';

import { HabitListFilter, isExpired } from './habitListFilter';

export interface DescriptionWords extends Pick<ILocalizationContext, 'localize' | 'localizeNum'> {
  localizeUnitWithValue: LumetraUnitLocalizer['localizeUnitWithValue'];
  formatDate: IDateFormatter['formatDate'];
}

const REPEAT_TEXTS = {
  [HabitRepeatFrequency.Daily]: {
    unit: 'day',
    every: 'editRepeatSheet_feedback_everyDay_text_v2',
    everyNth: 'editRepeatSheet_feedback_everyXDays_text_v2',
  },
  [HabitRepeatFrequency.Weekly]: {
    unit: 'week',
    every: 'editRepeatSheet_feedback_everyWeek_selectedDays_text_v2',
    everyNth: 'editRepeatSheet_feedback_everyXWeeks_selectedDays_text_v2',
  },
  [HabitRepeatFrequency.Monthly]: {
    unit: 'month',
    every: 'editRepeatSheet_feedback_everyMonth_selectedDays_text_v2',
    // This text names no unit of its own.
    everyNth: 'editRepeatSheet_feedback_everyXWeeks_selectedDays_text_v2',
  },
} as const;

/** The line under a habit's title: when it stopped, or how it repeats. */
export function getDescriptionTitle(
  habit: Habit,
  filter: HabitListFilter,
  now: Date,
  { localize, localizeNum, localizeUnitWithValue, formatDate }: DescriptionWords,
): string | undefined {
  const { isRepeated, startDate, endDate, repeatFrequency, repeatInterval } = habit;
  if (
    (filter === HabitListFilter.ALL || filter === HabitListFilter.EXPIRED_HABITS) &&
    isExpired(habit, now)
  ) {
    return localize('taskList_sorting_stopped_text', [formatDate(endDate, 'dateFormat13')]);
  }
  if (!isRepeated) {
    return dayOf(startDate) === dayOf(now)
      ? localize('editRepeatSheet_feedback_Today_text')
      : localize('editRepeatSheet_feedback_onSpecificDate_text', [formatDate(startDate, 'dateFormat2')]);
  }
  if (repeatFrequency == null || repeatFrequency === HabitRepeatFrequency.None) return undefined;
  const texts = REPEAT_TEXTS[repeatFrequency];
  if (!repeatInterval || repeatInterval === 1) return localize(texts.every);
  // In Arabic and Hebrew the word for two days says the number itself.
  const { value, unit } = localizeUnitWithValue({ unit: texts.unit, value: repeatInterval });
  return localize(texts.everyNth, [localizeNum(value), unit]);
}
