import type {
  Habit,
  HabitDaySummary,
  HabitItem,
  HabitPreset,
  HabitReminder,
  HabitRepeatFrequency,
  HabitStreakDetail,
  HabitStreakPage,
  SavedHabit,
} from '@orlenta/contract';
import { Query } from '@orlenta/lumetra';

import type { QueryAnswer } from '../../cqrs/QueryAnswer';
import type { HabitGroup } from '../records/groupHabits';

/**
 * A day's list in its sections, from the local start of the day to its last second. Every answer also goes out as
 * "HABIT_DATA_CHANGED".
 */
export class GetHabitDataQuery extends Query<QueryAnswer<HabitGroup[]>> {
  readonly identifier = 'GetHabitData';

  constructor(
    readonly startDate: Date,
    readonly endDate: Date,
  ) {
    super();
  }
}

/** The items of a date range as the server returns them. */
export class GetHabitDetailsQuery extends Query<QueryAnswer<HabitItem[]>> {
  readonly identifier = 'GetHabitDetails';

  constructor(
    readonly startDate: Date,
    readonly endDate: Date,
  ) {
    super();
  }
}

/** One habit, with a date as it is on that day. */
export class GetHabitItemDetailQuery extends Query<QueryAnswer<SavedHabit>> {
  readonly identifier = 'GetHabitItemDetail';

  constructor(
    readonly habitId: string,
    readonly date?: Date,
  ) {
    super();
  }
}

/** All habits of the user. */
export class GetHabitListQuery extends Query<QueryAnswer<SavedHabit[]>> {
  readonly identifier = 'GetHabitList';
}

/** The presets, grouped by category name. */
export class GetHabitPresetsQuery extends Query<QueryAnswer<Record<string, HabitPreset[]>>> {
  readonly identifier = 'GetHabitPresetsQuery';
}

/** How much of each day is done. */
export class GetHabitSummariesQuery extends Query<QueryAnswer<HabitDaySummary[]>> {
  readonly identifier = 'GetHabitSummariesQuery';

  constructor(
    readonly startDate: Date,
    readonly endDate: Date,
  ) {
    super();
  }
}

/** The habits whose reminder is switched on. */
export class GetHabitRemindersQuery extends Query<QueryAnswer<HabitReminder[]>> {
  readonly identifier = 'GetHabitRemindersQuery';
}

export interface RoutineHabitRow {
  /** New: made from a habit of the routine, and not saved yet. */
  item: Habit;
  isSelected: boolean;
}

export interface RoutineSection {
  frequency: HabitRepeatFrequency;
  sectionTitle: string;
  data: RoutineHabitRow[];
}

export class GetRoutineQuery extends Query<QueryAnswer<RoutineSection[]>> {
  readonly identifier = 'GetRoutineQuery';

  constructor(readonly routineId: string) {
    super();
  }
}

/** `page` counts from 1. */
export class GetHabitStreaksListQuery extends Query<QueryAnswer<HabitStreakPage>> {
  readonly identifier = 'GetHabitStreaksListQuery';

  constructor(
    readonly take: number,
    readonly page: number,
  ) {
    super();
  }
}

export class GetHabitStreakDetailQuery extends Query<QueryAnswer<HabitStreakDetail>> {
  readonly identifier = 'GetHabitStreakDetailQuery';

  constructor(readonly habitId: string) {
    super();
  }
}
