import type { HabitItem } from '@orlenta/contract';

type Comparator = (a: HabitItem, b: HabitItem) => number;

const openFirst: Comparator = (a, b) => Number(a.isCompleted) - Number(b.isCompleted);

/** A habit without a time comes before those with one. */
const byStartTime: Comparator = (a, b) => (a.startTimeSeconds ?? 0) - (b.startTimeSeconds ?? 0);

const byTitle: Comparator = (a, b) => a.title.localeCompare(b.title);

/** Habits with the same title keep their places from one load to the next. */
const byId: Comparator = (a, b) => a.id.localeCompare(b.id);

/** A habit that was ticked a moment ago has no time of the server yet: it is the last one done. */
const completionTime = ({ completionDate }: HabitItem) =>
  completionDate ? Date.parse(completionDate) : Number.MAX_SAFE_INTEGER;

const firstDoneFirst: Comparator = (a, b) =>
  a.isCompleted && b.isCompleted ? completionTime(a) - completionTime(b) : 0;

const inOrderOf =
  (...comparators: Comparator[]): Comparator =>
  (a, b) => {
    for (const compare of comparators) {
      const order = compare(a, b);
      if (order !== 0) return order;
    }
    return 0;
  };

/** Within a section of a day's list. */
export const sortHabits = inOrderOf(openFirst, firstDoneFirst, byStartTime, byTitle, byId);

/** On the home-screen widget. */
export const sortWidgetHabits = inOrderOf(openFirst, byStartTime, byTitle, byId);
