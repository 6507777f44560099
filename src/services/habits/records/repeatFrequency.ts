import { HabitRepeatFrequency, type RepeatingFrequency } from '@orlenta/contract';
import type { LocalizationKey } from '@orlenta/lumetra';

export const REPEAT_FREQUENCY_KEYS: Record<RepeatingFrequency, LocalizationKey> = {
  [HabitRepeatFrequency.Daily]: 'editRepeatSheet_frequency_daily_toggle_text',
  [HabitRepeatFrequency.Weekly]: 'editRepeatSheet_frequency_weekly_toggle_text',
  [HabitRepeatFrequency.Monthly]: 'editRepeatSheet_frequency_monthly_toggle_text',
};

/** For a habit that ends: "{0}" is its last day. */
export const REPEAT_FREQUENCY_KEYS_WITH_UNTIL: Record<RepeatingFrequency, LocalizationKey> = {
  [HabitRepeatFrequency.Daily]: 'repeatBottomSheet_dailyUntil_text',
  [HabitRepeatFrequency.Weekly]: 'repeatBottomSheet_weeklyUntil_text',
  [HabitRepeatFrequency.Monthly]: 'repeatBottomSheet_monthlyUntil_text',
};
