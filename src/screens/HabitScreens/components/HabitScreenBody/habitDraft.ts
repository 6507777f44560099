import {
  type CalendarDay,
  dayOf,
  type Habit,
  HabitRepeatFrequency,
  type HabitToSave,
  repeatDaysFrom,
  type SubhabitToSave,
} from '@orlenta/contract';

import { nowOnDay } from '#/services/habits/records/nowOnDay';

import type { GoalSelectionData } from '../GoalSheet/GoalSelectionData';
import { getSecondaryColor } from '../HabitCard/habitColors';
import type { RepeatSelectionData } from '../RepeatSheet/RepeatSelectionData';
import type { TimeSelectionData } from '../TimeSheet/TimeSelectionData';

/** Only the name and the icon of a custom habit can be changed. */
export type HabitType = 'custom' | 'preset' | 'routine';
export type EditorVariant = 'add' | 'custom' | 'edit';

/** What the editor was opened with. */
export interface EditorSource {
  /** Absent for a new custom habit. */
  habitData?: Habit;
  habitType: HabitType;
  headerVariant: EditorVariant;
}

/** What the editor shows, and the user changes, until the habit is saved. */
export interface HabitDraft {
  primaryColor: string;
  title: string;
  symbol: string;
  goal: GoalSelectionData;
  /** Without a `startDate` until the repeat sheet is applied, so that it follows the selected day. */
  repeat: Omit<RepeatSelectionData, 'startDate'> & { startDate?: string };
  time: TimeSelectionData;
}

export const DEFAULT_SYMBOL = 'sparkles';

/** Absent hides the end date in the repeat sheet, null offers it. */
function endDateOf({ habitData, habitType }: EditorSource): string | null | undefined {
  // The repeat sheet offers a routine's habit an end once it has been applied, and keeps the one that was chosen then.
  if (habitType === 'routine') return habitData?.endDate ?? undefined;
  return habitData ? habitData.endDate : null;
}

/** The day of a one-time habit that is saved, or that the user has moved to a coming day in a routine. */
function ownDateOf({ habitData: habit, headerVariant }: EditorSource): string | undefined {
  if (headerVariant !== 'edit' || !habit || habit.isRepeated) return undefined;
  return habit.id !== null || dayOf(habit.startDate) > dayOf(new Date()) ? habit.startDate : undefined;
}

export function draftOf(source: EditorSource, primaryColor: string): HabitDraft {
  const { habitData: habit } = source;
  return {
    primaryColor,
    title: habit?.title ?? '',
    symbol: habit?.symbol || DEFAULT_SYMBOL,
    goal: { goalUnit: habit?.goalUnit ?? null, goalAmount: habit?.goalAmount ?? null },
    repeat: {
      isRepeated: habit?.isRepeated ?? false,
      repeatFrequency: habit?.repeatFrequency ?? HabitRepeatFrequency.None,
      repeatInterval: habit?.repeatInterval ?? null,
      repeatDays: habit?.repeatDays ?? null,
      startDate: ownDateOf(source),
      endDate: endDateOf(source),
    },
    time: {
      startTimeSeconds: habit?.startTimeSeconds ?? null,
      endTimeSeconds: habit?.endTimeSeconds ?? null,
    },
  };
}

/** The parts that the user has changed since the editor opened. */
export const changedParts = (draft: HabitDraft, opened: HabitDraft): Partial<HabitDraft> =>
  Object.fromEntries(
    Object.entries(draft).filter(
      ([part, value]) => JSON.stringify(value) !== JSON.stringify(opened[part as keyof HabitDraft]),
    ),
  );

/** The repetition that the editor shows and saves. A new habit's follows the selected day until the sheet is applied. */
export function repeatOf(
  { repeat }: HabitDraft,
  { headerVariant }: EditorSource,
  selectedDate: string,
): RepeatSelectionData {
  const { startDate = selectedDate, repeatDays } = repeat;
  const isOfTemplate = headerVariant !== 'edit' && !repeat.startDate;
  return {
    ...repeat,
    startDate,
    repeatDays: isOfTemplate ? repeatDaysFrom(dayOf(selectedDate), repeat) : repeatDays,
  };
}

/** A repeated habit that exists keeps its first day; everything else begins on the day that the user chose. */
export function startDateOf(
  { repeat }: HabitDraft,
  { habitData, headerVariant }: EditorSource,
  { selectedDate, now }: Pick<SaveContext, 'selectedDate' | 'now'>,
): string {
  if (repeat.isRepeated && headerVariant === 'edit' && habitData?.startDate) return habitData.startDate;
  const pickedDate = repeat.isRepeated ? undefined : repeat.startDate;
  // The repeat sheet offers no past day, so an earlier one was still today when the sheet was opened.
  const isOutdated = headerVariant !== 'edit' && pickedDate && dayOf(pickedDate) < dayOf(now);
  const start = new Date(nowOnDay((!isOutdated && pickedDate) || selectedDate, now));
  start.setMilliseconds(0);
  return start.toISOString();
}

/** The day from which the habit repeats, if it does. An edit changes no past day. */
export function firstRepeatedDayOf(
  { habitData, headerVariant }: EditorSource,
  selectedDate: string,
  today: CalendarDay,
): CalendarDay {
  const isEdit = headerVariant === 'edit' && habitData?.startDate;
  return isEdit ? Math.max(dayOf(habitData.startDate), today) : dayOf(selectedDate);
}

interface SaveContext {
  selectedDate: string;
  /** The habit starts at this time of day. */
  now: Date;
  isReminderEnabled: boolean;
  subhabits: SubhabitToSave[] | null;
}

/** The record that goes to the server. */
export function habitOf(draft: HabitDraft, source: EditorSource, context: SaveContext): HabitToSave {
  const { habitData: habit, habitType } = source;
  const { isRepeated, repeatFrequency, repeatInterval, repeatDays, endDate } = repeatOf(
    draft,
    source,
    context.selectedDate,
  );
  return {
    id: habit?.id ?? null,
    presetId: habit?.presetId ?? null,
    routineId: habit?.routineId ?? null,
    isCustom: habitType === 'custom',
    primaryColor: draft.primaryColor,
    secondaryColor: getSecondaryColor(draft.primaryColor),
    title: draft.title,
    symbol: draft.symbol,
    startDate: startDateOf(draft, source, context),
    endDate: endDate ?? null,
    ...(habit?.createdDate && { createdDate: habit.createdDate }),
    isRepeated,
    repeatFrequency,
    repeatInterval,
    repeatDays,
    ...draft.goal,
    startTimeSeconds: draft.time.startTimeSeconds,
    endTimeSeconds: draft.time.endTimeSeconds,
    isReminderEnabled: context.isReminderEnabled,
    subhabits: context.subhabits,
  };
}
