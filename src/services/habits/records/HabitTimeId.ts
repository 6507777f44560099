import type { LocalizationKey } from '@orlenta/lumetra';

/** The sections of a day's list, in their order on the screen. */
export enum HabitTimeId {
  TODAY_ONLY,
  MORNING,
  MID_DAY,
  LATE_DAY,
  ANYTIME,
}

export const HABIT_TIME_TITLES: Record<HabitTimeId, LocalizationKey> = {
  [HabitTimeId.TODAY_ONLY]: 'todayScreen_taskList_sorting_todayOnly_text',
  [HabitTimeId.MORNING]: 'todayScreen_taskList_sorting_morning_text',
  [HabitTimeId.MID_DAY]: 'todayScreen_taskList_sorting_midday_text',
  [HabitTimeId.LATE_DAY]: 'todayScreen_taskList_sorting_lateDay_text',
  [HabitTimeId.ANYTIME]: 'todayScreen_taskList_sorting_anytime_text',
};
