import type { CalendarDay, HabitItem } from '@orlenta/contract';
import { jsonArrayFrom } from 'kysely/helpers/postgres';

import type { Database } from '../database/openDatabase';
import { type DateOfDay, momentOn, tooManyDays } from '../http/days';
import { RequestError } from '../http/RequestError';
import type { Account } from '../identity/sessions';
import { isOnDay, loadHabits, planOn, type StoredHabit } from './StoredHabit';

/** One answer must not fill the server's memory. */
const MOST_ITEMS = 50_000;

const onDay = (id: string, day: CalendarDay) => `${id} ${day}`;

/** Reads what happened on the days, and answers what tells the state of a habit and makes its item. */
async function readDays(db: Database, account: Account, days: DateOfDay[]) {
  const first = days[0]?.day ?? 0;
  const last = first + days.length - 1;
  const { marks, subhabitMarks } = await db
    .selectNoFrom((select) => [
      jsonArrayFrom(
        select
          .selectFrom('habitDay')
          .innerJoin('habit', 'habit.id', 'habitId')
          .select(['habit.id', 'day', 'state', 'at'])
          .where('accountId', '=', account.id)
          .where('day', '>=', first)
          .where('day', '<=', last),
      ).as('marks'),
      jsonArrayFrom(
        select
          .selectFrom('subhabitDay')
          .innerJoin('habit', 'habit.id', 'habitId')
          .select(['subhabitId as id', 'day'])
          .where('accountId', '=', account.id)
          .where('day', '>=', first)
          .where('day', '<=', last),
      ).as('subhabitMarks'),
    ])
    .executeTakeFirstOrThrow();
  const marked = new Map(marks.map((mark) => [onDay(mark.id, mark.day), mark]));
  const doneSubhabits = new Set(subhabitMarks.map((mark) => onDay(mark.id, mark.day)));

  const toItem = (habit: StoredHabit, { day, date }: DateOfDay): HabitItem => {
    const { plan } = planOn(habit, day);
    const mark = marked.get(onDay(habit.id, day));
    const isCompleted = mark?.state === 'done';
    // The plan stands last: it is then copied in one go, and a journal has thousands of items.
    const item: HabitItem = {
      id: habit.id,
      createdDate: habit.createdDate,
      date,
      isCompleted,
      completionDate: isCompleted ? momentOn(day, mark.at, account.timeZone) : null,
      sticker: habit.sticker,
      ...plan,
    };
    if (plan.subhabits) {
      item.subhabits = plan.subhabits.map((subhabit) => ({
        ...subhabit,
        isCompleted: doneSubhabits.has(onDay(subhabit.id!, day)),
      }));
    }
    return item;
  };
  return {
    stateOf: (habit: StoredHabit, day: CalendarDay) => marked.get(onDay(habit.id, day))?.state,
    toItem,
  };
}

/** What stands on the list of each day, day by day. */
export async function loadItems(db: Database, account: Account, days: DateOfDay[]): Promise<HabitItem[]> {
  const habits = await loadHabits(db, account);
  if (habits.length * days.length > MOST_ITEMS) throw tooManyDays();
  const { stateOf, toItem } = await readDays(db, account, days);
  return days.flatMap((date) =>
    habits
      .filter((habit) => isOnDay(habit, date.day, stateOf(habit, date.day)))
      .map((habit) => toItem(habit, date)),
  );
}

/** One habit as it is on a day; the editor opens it there even when that day is none of its own. */
export async function loadItem(db: Database, account: Account, habitId: string, date: DateOfDay) {
  const [habit] = await loadHabits(db, account, habitId);
  if (!habit) throw new RequestError('NOT_FOUND');
  const { toItem } = await readDays(db, account, [date]);
  return toItem(habit, date);
}
