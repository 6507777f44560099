import { GOAL_UNITS, type Habit, HabitRepeatFrequency } from '@orlenta/contract';

import type { ScreenName } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { logEvent } from '#/services/events/logEvent';

import { TIME_TAB_KEY } from '../TimeSheet/TimeSelectionData';
import type { HabitDraft } from './habitDraft';

const REPEAT_NAMES: Record<HabitRepeatFrequency, string> = {
  [HabitRepeatFrequency.None]: 'RepeatOff',
  [HabitRepeatFrequency.Daily]: 'Daily',
  [HabitRepeatFrequency.Weekly]: 'Weekly',
  [HabitRepeatFrequency.Monthly]: 'Monthly',
};

interface SavedHabit {
  draft: HabitDraft;
  /** The record that the server accepted. */
  habit: Habit;
  /** What the editor was opened with. */
  habitData?: Habit;
  selectedDate: string;
  referrerScreen?: ScreenName;
}

/** Logs the analytics events of a successful save. */
export function logSavedHabit({ draft, habit, habitData, selectedDate, referrerScreen }: SavedHabit): void {
  const isNew = typeof habitData?.id !== 'string';
  const { goalUnit, goalAmount } = draft.goal;
  logEvent(isNew ? Events.ADD_HABIT_SAVE_CHANGES : Events.EDIT_HABIT_SAVE_CHANGES, {
    isCustom: habit.isCustom,
    name: habit.title,
    preset: habitData?.presetId,
    goal: goalUnit === null || goalAmount === null ? undefined : `${goalAmount} ${GOAL_UNITS[goalUnit]}`,
    repeat: REPEAT_NAMES[draft.repeat.repeatFrequency],
    repeatInterval: draft.repeat.repeatInterval,
    time: draft.time.timeBottomSheetType === TIME_TAB_KEY.TIME_PERIOD ? 'TIME_PERIOD' : undefined,
    reminder: habit.isReminderEnabled,
    date: draft.repeat.startDate ?? selectedDate,
    habitId: habitData?.id,
    endDate: draft.repeat.endDate ?? undefined,
    page: referrerScreen,
  });

  // The sub-task editor makes a new list with every change.
  if (habit.subhabits?.length && habit.subhabits !== habitData?.subhabits) {
    const names = habit.subhabits.flatMap(({ title }) => title ?? []);
    logEvent(isNew ? Events.ADDED_SUBHABITS : Events.UPDATED_SUBHABITS, { names });
  }
}
