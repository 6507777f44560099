import type { Habit, HabitRepeatFrequency } from '@orlenta/contract';

export interface RepeatSelectionData extends Pick<Habit, 'isRepeated' | 'repeatInterval' | 'repeatDays'> {
  repeatFrequency: HabitRepeatFrequency;
  /** The only day of a one-time habit. */
  startDate: string;
  /** Null means no end date; absent hides the end date section. */
  endDate?: string | null;
}
