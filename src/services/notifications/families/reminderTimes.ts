import {
  type CalendarDay,
  dayOf,
  dueRuleOf,
  type HabitReminder,
  HabitRepeatFrequency,
  isDueOn,
} from '@orlenta/contract';

import { localTime, minutesOf, minutesOfDate } from './localTime';

export enum HabitRemindersNotificationScheduleTimes {
  SameDayAt10AM = 'SameDayAt10AM',
  PrevDayAt10AM = 'PrevDayAt10AM',
  TenMinsBeforeStartTime = '10MinsBeforeStartTime',
  OneDayBeforeStartTime = '24HoursBeforeStartTime',
  OnStartTime = 'OnStartTime',
}

const { SameDayAt10AM, PrevDayAt10AM, OneDayBeforeStartTime, OnStartTime } =
  HabitRemindersNotificationScheduleTimes;

const DEFAULT_TIME = minutesOf(10);
/** The app can't schedule while it is closed, so it schedules several reminders ahead. */
export const MAX_REMINDERS = 10;
/** Ends the search for rules that are never due, such as every twelfth February on the 30th. */
const MAX_DAYS_AHEAD = 10 * 366;

/** Whether a habit is also announced on the day before. */
const IS_ANNOUNCED: Record<HabitRepeatFrequency, boolean> = {
  [HabitRepeatFrequency.None]: true,
  [HabitRepeatFrequency.Daily]: false,
  [HabitRepeatFrequency.Weekly]: false,
  [HabitRepeatFrequency.Monthly]: true,
};

export interface ReminderTime {
  date: Date;
  scheduleTime: HabitRemindersNotificationScheduleTimes;
  /** Applies to all later days too. */
  repeatsDaily: boolean;
}

/** The days from `first` on that are on the habit's list and neither ticked nor skipped. */
function* openDays(habit: HabitReminder, first: CalendarDay): Generator<CalendarDay> {
  const rule = dueRuleOf(habit);
  const start = Math.max(first, rule.startDay);
  const end = habit.isRepeated ? Math.min(rule.endDay ?? Infinity, start + MAX_DAYS_AHEAD) : rule.startDay;
  for (let day = start; day <= end; day++) {
    if (isDueOn(rule, day) && !habit.closedDays.includes(day)) yield day;
  }
}

/** A habit's next reminders, earliest first. */
export function reminderTimes(habit: HabitReminder, now: Date): ReminderTime[] {
  if (!habit.isReminderEnabled) return [];
  const { isRepeated, repeatFrequency, repeatInterval, endDate, startTimeSeconds } = habit;
  const time = startTimeSeconds ? Math.floor(startTimeSeconds / 60) : DEFAULT_TIME;
  const [dayBefore, sameDay] = startTimeSeconds
    ? [OneDayBeforeStartTime, OnStartTime]
    : [PrevDayAt10AM, SameDayAt10AM];
  const frequency = isRepeated ? repeatFrequency! : HabitRepeatFrequency.None;
  const isEveryDay = frequency === HabitRepeatFrequency.Daily && (repeatInterval ?? 1) <= 1 && !endDate;

  const canRepeatFrom = (day: CalendarDay) =>
    isEveryDay &&
    habit.closedDays.every((closedDay) => closedDay < day) &&
    // When the clocks skip the time on that day, the repeat would keep the shifted time.
    minutesOfDate(localTime(day, time)) === time;

  const reminders: ReminderTime[] = [];
  let previousDay: CalendarDay | undefined;
  for (const day of openDays(habit, dayOf(now))) {
    // On two due days in a row, the announcement would come together with the first day's reminder.
    const announcement = localTime(day - 1, time);
    if (IS_ANNOUNCED[frequency] && previousDay !== day - 1 && announcement > now) {
      reminders.push({ date: announcement, scheduleTime: dayBefore, repeatsDaily: false });
    }
    previousDay = day;

    const date = localTime(day, time);
    if (date <= now) continue;
    const repeatsDaily = canRepeatFrom(day);
    reminders.push({ date, scheduleTime: sameDay, repeatsDaily });
    if (repeatsDaily || reminders.length >= MAX_REMINDERS) break;
  }
  return reminders;
}
