import { type CalendarDay, type DueRule, type Habit, isDueOn } from '@orlenta/contract';

import type { Database } from '../database/openDatabase';
import type { HabitPlan } from '../database/schema';
import { momentOn } from '../http/days';
import type { Account } from '../identity/sessions';

interface Version {
  fromDay: CalendarDay;
  rule: DueRule;
  plan: HabitPlan;
}

export interface StoredHabit {
  id: string;
  createdDate: string;
  sticker: string | null;
  /** The current plan first. */
  versions: [Version, ...Version[]];
}

export type DayState = 'done' | 'skipped';

/** All habits in the order in which they were made, or the one asked for. */
export async function loadHabits(db: Database, { id, timeZone }: Account, habitId?: string) {
  const rows = await db
    .selectFrom('habit')
    .innerJoin('habitVersion', 'habitVersion.habitId', 'habit.id')
    .select(['habit.id', 'createdAt', 'sticker', 'fromDay', 'startDay', 'endDay', 'plan'])
    .where('accountId', '=', id)
    .$if(habitId !== undefined, (query) => query.where('habit.id', '=', habitId!))
    .orderBy('position')
    .orderBy('fromDay', 'desc')
    .execute();

  const habits = new Map<string, StoredHabit>();
  for (const { id, createdAt, sticker, fromDay, startDay, endDay, plan } of rows) {
    const startDate = momentOn(startDay, plan.startDate, timeZone);
    const endDate = endDay === null ? null : momentOn(endDay, plan.endDate ?? '', timeZone);
    const version = { fromDay, rule: { ...plan, startDay, endDay }, plan: { ...plan, startDate, endDate } };
    const habit = habits.get(id);
    if (habit) habit.versions.push(version);
    else habits.set(id, { id, createdDate: createdAt.toISOString(), sticker, versions: [version] });
  }
  return [...habits.values()];
}

export const planOn = ({ versions }: StoredHabit, day: CalendarDay): Version =>
  versions.find(({ fromDay }) => fromDay <= day) ?? versions[0];

/** The one rule behind every list, count and streak: what was done stays, even if the plan says otherwise by now. */
export function isOnDay(habit: StoredHabit, day: CalendarDay, state: DayState | undefined): boolean {
  return state === 'done' || (state !== 'skipped' && isDueOn(planOn(habit, day).rule, day));
}

export function toHabit({ id, createdDate, versions: [{ plan }] }: StoredHabit): Habit {
  return { id, createdDate, ...plan };
}
