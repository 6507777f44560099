import { type HabitReminder, REPEATING_FREQUENCIES } from '@orlenta/contract';
import { type LocalizationKey, LumetraPubSub, RepeatFrequency } from '@orlenta/lumetra';
import { MAX_PENDING_NOTIFICATIONS } from '@orlenta/platform';

import {
  LocalNotificationGroupTag,
  LocalNotificationIndividualTag,
} from '#/config/remoteConfig/localNotifications';
import { IS_ANDROID13_OR_HIGHER, PubSubToken } from '#/constants/AppConstantsIndex';

import type { HabitItemDeletedPubSubData } from '../../habits/commands/messages';
import { GetHabitRemindersQuery } from '../../habits/queries/habitQueries';
import { resolveService } from '../../serviceLocator';
import { fitIntoLimit } from './fitIntoLimit';
import { LocalNotificationBase, type PlannedNotification } from './LocalNotificationBase';
import {
  HabitRemindersNotificationScheduleTimes as ScheduleTimes,
  type ReminderTime,
  reminderTimes,
} from './reminderTimes';

const NOTIFICATION_ID_SUFFIX_FOR_HABIT_REMINDERS = 'HabitReminders';

/** Six daily tips, five activation nudges and seven first-week nudges. */
const RESERVED_FOR_OTHER_FAMILIES = 18;

/** Android may hold an inexact alarm back for up to an hour. */
const MAX_LATENESS_MS = 3_600_000;
/** The delay for an overdue reminder that is scheduled again. The system accepts no past date. */
const CATCH_UP_DELAY_MS = 10_000;

const BODY_KEYS: Record<ScheduleTimes, LocalizationKey> = {
  [ScheduleTimes.SameDayAt10AM]: 'taskreminder_body2',
  [ScheduleTimes.PrevDayAt10AM]: 'taskreminder_body3',
  [ScheduleTimes.TenMinsBeforeStartTime]: 'taskreminder_body1',
  [ScheduleTimes.OneDayBeforeStartTime]: 'taskreminder_body3',
  [ScheduleTimes.OnStartTime]: 'taskreminder_body4',
};

/** After any of these, the habit's reminders may be wrong. */
export const HABIT_EDIT_TOPICS = [
  PubSubToken.HABIT_ITEM_ADDED,
  PubSubToken.HABIT_ITEM_UPDATED,
  PubSubToken.HABIT_ITEM_SKIPPED,
];

/** "42-OnStartTime-HabitReminders" for a habit's next reminder; those after it end in "_1", "_2" and so on. */
const generateIdForHabitReminder = (
  habitId: string,
  scheduleTime: ScheduleTimes,
  position: number | 'late',
) =>
  `${habitId}-${scheduleTime}-${NOTIFICATION_ID_SUFFIX_FOR_HABIT_REMINDERS}${position ? `_${position}` : ''}`;

const habitIdOf = (reminderId: string) => reminderId.split('-').slice(0, -2).join('-');

function toPlanned(habit: HabitReminder, time: ReminderTime, position: number | 'late'): PlannedNotification {
  const { date, scheduleTime, repeatsDaily } = time;
  return {
    id: generateIdForHabitReminder(habit.id, scheduleTime, position),
    title: habit.title,
    date,
    repeatFrequency: repeatsDaily ? RepeatFrequency.DAILY : undefined,
    template: { titleLocalizationKey: 'taskreminder_title1', bodyLocalizationKey: BODY_KEYS[scheduleTime] },
  };
}

/** A pass replaces a reminder that the system has not delivered yet, so it schedules that one again. */
function lateReminderOf(habit: HabitReminder, now: Date): PlannedNotification[] {
  const [missed] = reminderTimes(habit, new Date(now.getTime() - MAX_LATENESS_MS));
  if (!missed || missed.date > now) return [];
  const date = new Date(now.getTime() + CATCH_UP_DELAY_MS);
  return [toPlanned(habit, { ...missed, date, repeatsDaily: false }, 'late')];
}

/** Reminds of the habits whose reminder is switched on, on the days on which they are due and still open. */
export class HabitRemindersLocalNotification extends LocalNotificationBase {
  readonly groupTag = LocalNotificationGroupTag.HabitReminders;
  readonly individualTag = LocalNotificationIndividualTag.HabitReminders;
  protected override readonly keepsTitles = true;
  private readonly queryProcessor = resolveService('IQueryProcessor');

  override init(): void {
    super.init();
    LumetraPubSub.subscribe(PubSubToken.HABIT_ITEM_DELETED, this.onHabitDeleted);
    if (IS_ANDROID13_OR_HIGHER) return;
    HABIT_EDIT_TOPICS.forEach((topic) => LumetraPubSub.subscribe(topic, this.onScheduleTopic));
  }

  async generateConfiguration(): Promise<PlannedNotification[] | undefined> {
    const answer = await this.queryProcessor.processAsync(new GetHabitRemindersQuery());
    if (!answer.isSuccessful) {
      this.crashReports.log(
        'HabitRemindersLocalNotification :: reschedule - GetHabitRemindersQuery failed !',
        answer,
      );
      return undefined;
    }
    const pending = await this.getPending();
    const now = new Date();
    const overdueHabitIds = pending
      .filter(({ date }) => date.getTime() <= now.getTime() + CATCH_UP_DELAY_MS)
      .map(({ notification }) => habitIdOf(notification.id));
    return fitIntoLimit(
      answer.data.map((habit) => [
        ...(overdueHabitIds.includes(habit.id) ? lateReminderOf(habit, now) : []),
        ...this.generateNotificationContextForHabit(habit, now),
      ]),
      MAX_PENDING_NOTIFICATIONS - RESERVED_FOR_OTHER_FAMILIES,
    );
  }

  protected isOwnId(id: string): boolean {
    return id.includes(NOTIFICATION_ID_SUFFIX_FOR_HABIT_REMINDERS);
  }

  /** Cancels by id first, because the pass may fail. */
  private readonly onHabitDeleted = (_topic: string, { data: habitId }: HabitItemDeletedPubSubData) => {
    void this.cancelWhere((id) => habitIdOf(id) === habitId);
    void this.configureNotification();
  };

  private generateNotificationContextForHabit(habit: HabitReminder, now: Date): PlannedNotification[] {
    const { id, isRepeated, repeatFrequency } = habit;
    if (!id) return [];
    if (isRepeated && !REPEATING_FREQUENCIES.some((known) => known === repeatFrequency)) {
      this.crashReports.log('habit model', { id, repeatFrequency });
      this.crashReports.recordError(
        new Error('Unhandled condition for habit reminders.'),
        'HabitRemindersLocalNotification.generateNotificationContextForHabit',
      );
      return [];
    }
    return reminderTimes(habit, now).map((time, position) => toPlanned(habit, time, position));
  }
}
