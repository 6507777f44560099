import { dayOf, type HabitItem, HabitRepeatFrequency } from '@orlenta/contract';
import type { ILocalizationService } from '@orlenta/lumetra';

import { groupBy } from './groupBy';
import { HABIT_TIME_TITLES, HabitTimeId } from './HabitTimeId';
import { sortHabits } from './sortHabits';

/** A section of a day's list. */
export interface HabitGroup {
  header: string;
  /** "2/5 completed" */
  rateText: string;
  data: HabitItem[];
}

const SECONDS_IN_HOUR = 60 * 60;
const ROUNDING_MS = 10;

/** `startTimeSeconds` is wall-clock time, also on a day on which the clocks change. */
function getHabitTimeId(habit: HabitItem, now: Date): HabitTimeId {
  if (!habit.isRepeated && dayOf(habit.date) === dayOf(now)) return HabitTimeId.TODAY_ONLY;
  if (!habit.startTimeSeconds) return HabitTimeId.ANYTIME;
  const hour = Math.floor(habit.startTimeSeconds / SECONDS_IN_HOUR);
  if (hour >= 4 && hour < 12) return HabitTimeId.MORNING;
  return hour >= 12 && hour < 16 ? HabitTimeId.MID_DAY : HabitTimeId.LATE_DAY;
}

/** The non-empty sections of a date range. */
export function groupHabits(
  habits: readonly HabitItem[],
  { startDate, endDate }: { startDate: Date; endDate: Date },
  localization: Pick<ILocalizationService, 'localize' | 'localizeNum'>,
): HabitGroup[] {
  const now = new Date();
  const isInRange = ({ date }: HabitItem) => {
    const time = Date.parse(date) + ROUNDING_MS;
    return time > startDate.getTime() && time < endDate.getTime();
  };
  const items = habits
    .filter(isInRange)
    .map((habit) => (habit.isRepeated ? habit : { ...habit, repeatFrequency: HabitRepeatFrequency.None }));

  return [...groupBy(items, (item) => getHabitTimeId(item, now))]
    .sort(([id], [otherId]) => id - otherId)
    .map(([id, data]) => {
      const counts = [data.filter(({ isCompleted }) => isCompleted).length, data.length];
      return {
        header: localization.localize(HABIT_TIME_TITLES[id]),
        rateText: localization.localize(
          'todayScreen_taskList_completion_text',
          counts.map((count) => localization.localizeNum(count)),
        ),
        data: data.sort(sortHabits),
      };
    });
}
