import type { CalendarDay, HabitItem } from '@orlenta/contract';
import type { Generated, GeneratedAlways } from 'kysely';

import type { Json } from '../database/schema';

/** A habit as planned, without what belongs to the habit as a whole or to one of its days. */
export type HabitPlan = Omit<
  HabitItem,
  'id' | 'createdDate' | 'date' | 'isCompleted' | 'completionDate' | 'sticker'
>;

declare module '../database/schema' {
  interface Schema {
    habit: {
      id: string;
      position: GeneratedAlways<number>;
      accountId: string;
      sticker: string | null;
      /** Its rows in `habitDay` and `subhabitDay`. */
      markCount: Generated<number>;
      /** The ids of guests' habits that were joined with this one. */
      joinedIds: string[] | null;
      createdAt: Generated<Date>;
    };
    habitVersion: {
      habitId: string;
      fromDay: CalendarDay;
      startDay: CalendarDay;
      endDay: CalendarDay | null;
      plan: Json<HabitPlan>;
    };
    habitDay: { habitId: string; day: CalendarDay; state: 'done' | 'skipped'; at: Date };
    subhabitDay: { habitId: string; subhabitId: string; day: CalendarDay };
  }
}
