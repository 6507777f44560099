import { type Habit, HabitRepeatFrequency } from './habit';

/** The habit that the onboarding creates. Its title depends on the language. */
export const FIRST_HABIT = {
  presetId: null,
  routineId: null,
  isCustom: true,
  primaryColor: '#1CB0F6',
  secondaryColor: '#BAE7FC',
  symbol: 'objectAndSymbolsThoughtBalloon',
  endDate: null,
  isRepeated: true,
  repeatFrequency: HabitRepeatFrequency.Daily,
  repeatInterval: 1,
  repeatDays: null,
  goalUnit: null,
  goalAmount: null,
  startTimeSeconds: (12 * 60 + 45) * 60,
  endTimeSeconds: null,
  isReminderEnabled: true,
  subhabits: null,
} satisfies Partial<Habit>;
