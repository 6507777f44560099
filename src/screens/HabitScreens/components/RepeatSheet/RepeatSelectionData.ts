import type { Habit, HabitRepeatFrequency } from '@orlenta/contract';

export interface RepeatSelectionData extends Pick<Habit, 'isRepeated' | 'repeatInterval' | 'repeatDays'> {
  repeatFrequency: HabitRepeatFrequency;
  /** The only day of a one-time habit. */
  startDate: string;
  /** Null goes on for ever; absent for a habit that can't be given an end. */
  endDate?: string | null;
}
