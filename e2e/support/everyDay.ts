import type { Habit } from '@orlenta/contract';

/** A plain habit for every day, as the app sends a new one. */
export const everyDay = (title: string): Omit<Habit, 'createdDate'> => ({
  id: null,
  presetId: null,
  routineId: null,
  isCustom: true,
  primaryColor: '#58CC02',
  secondaryColor: '#CCEFB3',
  title,
  symbol: 'sparkles',
  startDate: '2026-01-01T12:00:00.000Z',
  endDate: null,
  isRepeated: true,
  repeatFrequency: 0,
  repeatInterval: 1,
  repeatDays: null,
  goalUnit: null,
  goalAmount: null,
  startTimeSeconds: null,
  endTimeSeconds: null,
  isReminderEnabled: false,
  subhabits: null,
});
