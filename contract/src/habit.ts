import type { CalendarDay } from './calendarDay';

/** None stands for a one-time habit inside the app; on the wire that is null. */
export enum HabitRepeatFrequency {
  None = -1,
  Daily = 0,
  Weekly = 1,
  Monthly = 2,
}

export type RepeatingFrequency = Exclude<HabitRepeatFrequency, HabitRepeatFrequency.None>;
export type RepeatingName = Exclude<keyof typeof HabitRepeatFrequency, 'None'>;

/** The frequencies of a repeated habit, in the order in which the app shows them. */
export const REPEATING_FREQUENCIES = Object.values(HabitRepeatFrequency).filter(
  (value) => typeof value === 'number' && value !== HabitRepeatFrequency.None,
);

/** In the order of the stored numbers: a habit's `goalUnit` is a position in this list, and 0 is litres. */
export enum GoalUnits {
  Liter = 'Liter',
  Mile = 'Mile',
  Piece = 'Piece',
  Minute = 'Minute',
  Hour = 'Hour',
  Glass = 'Glass',
  Milliliter = 'Milliliter',
  Kilogram = 'Kilogram',
  Gram = 'Gram',
  Pound = 'Pound',
  Ounce = 'Ounce',
  Kilometer = 'Kilometer',
}

export const GOAL_UNITS = Object.values(GoalUnits);

export const MAX_TITLE_LENGTH = 40;
export const MAX_SUBHABITS = 30;

/** One sub-task of a habit. */
export interface Subhabit {
  /** Null until it is saved. */
  id: string | null;
  habitId: string | null;
  title: string;
  /** Whether it is done on the requested day. */
  isCompleted: boolean;
}

/** What a user planned. Dates are ISO 8601 in UTC and stand for their day in the user's time zone. */
export interface Habit {
  /** Null until it is saved. */
  id: string | null;
  presetId: string | null;
  routineId: string | null;
  isCustom: boolean;
  primaryColor: string;
  secondaryColor: string;
  title: string;
  /** A key of the emoji table. */
  symbol: string;
  /** The first day of a repeated habit, the only one of a one-time habit. */
  startDate: string;
  /** The last day, inclusive; null means no end. */
  endDate: string | null;
  /** Set by the back end. */
  createdDate?: string;
  isRepeated: boolean;
  repeatFrequency: HabitRepeatFrequency | null;
  /** Every n days, weeks or months. */
  repeatInterval: number | null;
  /** Weekly: 0 (Sunday) to 6; monthly: 1 to 31. */
  repeatDays: number[] | null;
  /** Position in `GOAL_UNITS`, 0 included; null is no goal. */
  goalUnit: number | null;
  goalAmount: number | null;
  /** Seconds after local midnight; null and 0 are any time. */
  startTimeSeconds: number | null;
  endTimeSeconds: number | null;
  isReminderEnabled: boolean;
  subhabits: Subhabit[] | null;
}

export interface SavedHabit extends Habit {
  id: string;
}

export interface SubhabitToSave extends Subhabit {
  /** The id to give to a new sub-task, chosen by the client as that of a new habit is. */
  newId?: string;
}

/** The parts of a habit that an edit changes. */
export interface HabitChanges {
  fields: (keyof Habit)[];
  /** The sub-tasks that were added, renamed or removed. */
  subhabitIds: string[];
}

export interface HabitToSave extends Habit {
  subhabits: SubhabitToSave[] | null;
  /**
   * The id to give to a new habit, a UUID in lower case. When the habit exists already, because only the response to
   * an earlier request was lost, it is replaced and not added again.
   */
  newId?: string;
  /** Everything else keeps its stored value, which another device may have changed. Without it, all is replaced. */
  changes?: HabitChanges;
}

/** A habit whose reminder is switched on. */
export interface HabitReminder extends SavedHabit {
  /** The days from yesterday on that are ticked or skipped already, and so need no reminder. */
  closedDays: CalendarDay[];
}

/** A habit on one of its days. */
export interface HabitItem extends SavedHabit {
  date: string;
  isCompleted: boolean;
  completionDate: string | null;
  sticker: string | null;
}

/** A habit to start from, in the language of the request; its `id` becomes the new habit's `presetId`. */
export interface HabitPreset extends Habit {
  category: string;
}

export interface HabitDaySummary {
  date: string;
  totalCount: number;
  doneCount: number;
}

export interface HabitCompletionRequest {
  habitId: string;
  completionDate: string;
  /** The wanted state, which makes the request idempotent. Without it the state is toggled. */
  isCompleted?: boolean;
}

export interface HabitSkipRequest {
  habitId: string;
  skipDate: string;
}

export interface HabitStickerRequest {
  habitId: string;
  /** Null removes the sticker. */
  sticker: string | null;
}

export interface SubhabitCompletion {
  subhabitId: string | null;
  completionDate: string | null;
  /** The wanted state, which makes the request idempotent. Without it the state is toggled. */
  isCompleted?: boolean;
}

export interface HabitStreakItem {
  id: string;
  title: string;
  symbol: string;
  primaryColor: string;
  secondaryColor: string;
  currentStreak: number;
}

export interface HabitStreakPage {
  data: HabitStreakItem[];
  hasNext: boolean;
}

/** The fields of a habit that decide on which days it is due. */
export type RepeatPlan = Pick<
  Habit,
  'startDate' | 'endDate' | 'isRepeated' | 'repeatFrequency' | 'repeatInterval' | 'repeatDays'
>;

export interface HabitStreakDetail extends Omit<HabitStreakItem, 'id'>, RepeatPlan {
  /** The plans that edits have replaced, newest first. Each held until the day before its `replacedDate`. */
  earlierPlans?: (RepeatPlan & { replacedDate: string })[];
  bestStreak: number;
  totalCompleted: number;
  completedDates: string[];
  skippedDates: string[];
}
