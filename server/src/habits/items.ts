import type { CalendarDay, HabitItem } from '@orlenta/contract';
import { sql } from 'kysely';
import { jsonArrayFrom } from 'kysely/helpers/postgres';

import type { Database } from '../database/openDatabase';
import { type DateOfDay, momentOn, tooManyDays } from '../http/days';
import type { Account } from '../identity/sessions';
import { inBatches, mapInSlices } from '../limits/inSlices';
import { type DayState, isOnDay, loadHabit, loadHabits, planOn, type StoredHabit } from './StoredHabit';

/** One response must not fill the server's memory. This holds a year of 65 daily habits, or three months of 260. */
const MAX_RESPONSE_BYTES = 16_000_000;
/** The size of an item without its plan. */
const ITEM_BYTES = 200;
const ROWS_PER_QUERY = 4000;

/** What happened to one habit in a range of days. */
interface Marks {
  days: Map<CalendarDay, { state: DayState; at: string }>;
  subhabitDays: Map<string, Set<CalendarDay>>;
}

function readMarks(db: Database, habits: StoredHabit[], first: CalendarDay, last: CalendarDay) {
  const ids = habits.map(({ id }) => id);
  const isAskedFor = sql<boolean>`habit_id = any(${ids}::uuid[]) and day between ${first} and ${last}`;
  const ofHabits = db
    .selectFrom('habitDay')
    .select(['habitId as habit', 'day', 'state', 'at'])
    .where(isAskedFor);
  const ofSubhabits = db
    .selectFrom('subhabitDay')
    .select(['habitId as habit', 'subhabitId as id', sql<CalendarDay[]>`array_agg(day)`.as('days')])
    .where(isAskedFor)
    .groupBy(['habitId', 'subhabitId']);
  return db
    .selectNoFrom([jsonArrayFrom(ofHabits).as('days'), jsonArrayFrom(ofSubhabits).as('subhabits')])
    .executeTakeFirstOrThrow();
}

async function loadMarks(db: Database, habits: StoredHabit[], days: DateOfDay[]) {
  const first = days[0]?.day ?? 0;
  const marks = new Map<string, Marks>(
    habits.map(({ id }) => [id, { days: new Map(), subhabitDays: new Map() }]),
  );
  const expectedRows = ({ markCount, versions: [{ plan }] }: StoredHabit) =>
    Math.min(markCount, days.length * (1 + (plan.subhabits?.length ?? 0)));
  for (const batch of inBatches(habits, expectedRows, ROWS_PER_QUERY)) {
    const rows = await readMarks(db, batch, first, first + days.length - 1);
    for (const row of rows.days) marks.get(row.habit)!.days.set(row.day, row);
    for (const { habit, id, days } of rows.subhabits) marks.get(habit)!.subhabitDays.set(id, new Set(days));
  }
  return (habit: StoredHabit) => marks.get(habit.id)!;
}

function toItem(habit: StoredHabit, marks: Marks, { day, date }: DateOfDay, timeZone: string): HabitItem {
  const { plan } = planOn(habit, day);
  const mark = marks.days.get(day);
  const isCompleted = mark?.state === 'done';
  // The plan is spread last, which copies it fastest; a journal has thousands of items.
  const item: HabitItem = {
    id: habit.id,
    createdDate: habit.createdDate,
    date,
    isCompleted,
    completionDate: isCompleted ? momentOn(day, mark.at, timeZone) : null,
    sticker: habit.sticker,
    ...plan,
  };
  if (plan.subhabits) {
    item.subhabits = plan.subhabits.map((subhabit) => ({
      ...subhabit,
      isCompleted: marks.subhabitDays.get(subhabit.id!)?.has(day) ?? false,
    }));
  }
  return item;
}

/** The habit items of each day, in day order. */
export async function loadItems(db: Database, account: Account, days: DateOfDay[]): Promise<HabitItem[]> {
  const habits = await loadHabits(db, account);
  const marksOf = await loadMarks(db, habits, days);
  let bytes = 0;
  const lists = await mapInSlices(days, (date) => {
    const listed = habits.filter((habit) =>
      isOnDay(habit, date.day, marksOf(habit).days.get(date.day)?.state),
    );
    for (const habit of listed) bytes += ITEM_BYTES + planOn(habit, date.day).bytes;
    if (bytes > MAX_RESPONSE_BYTES) throw tooManyDays();
    return listed.map((habit) => toItem(habit, marksOf(habit), date, account.timeZone));
  });
  return lists.flat();
}

/** One habit's item for a day. The editor requests it even for a day on which the habit is not due. */
export async function loadItem(db: Database, account: Account, habitId: string, date: DateOfDay) {
  const habit = await loadHabit(db, account, habitId);
  const marksOf = await loadMarks(db, [habit], [date]);
  return toItem(habit, marksOf(habit), date, account.timeZone);
}
