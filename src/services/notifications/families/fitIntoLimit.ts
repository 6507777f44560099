import type { PlannedNotification } from './LocalNotificationBase';
import { MAX_REMINDERS } from './reminderTimes';

type Reminder = Pick<PlannedNotification, 'date' | 'repeatFrequency'>;

const DAY_MS = 86_400_000;
/** An announcement on the day before, and the reminder on the day itself. */
const PREFERRED_PER_HABIT = 2;

/** A daily repeat takes one place for each of its deliveries, as it does on iOS. */
const deliveriesOf = <Entry extends Reminder>(entry: Entry) =>
  Array.from({ length: entry.repeatFrequency ? MAX_REMINDERS : 1 }, (_, days) => ({
    entry,
    time: entry.date.getTime() + days * DAY_MS,
  }));

/** Every habit keeps its next reminders. The remaining places go to the earliest of the later ones. */
export function fitIntoLimit<Entry extends Reminder>(remindersOfHabits: Entry[][], limit: number): Entry[] {
  const kept = remindersOfHabits
    .flatMap((reminders) =>
      reminders
        .flatMap(deliveriesOf)
        .map((delivery, index) => ({ ...delivery, rank: Math.min(index, PREFERRED_PER_HABIT) })),
    )
    .sort((a, b) => a.rank - b.rank || a.time - b.time)
    .slice(0, limit);
  return [...new Set(kept.map(({ entry }) => entry))];
}
