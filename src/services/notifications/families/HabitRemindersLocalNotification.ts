import { type HabitReminder, HabitRepeatFrequency } from '@orlenta/contract';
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
import { LocalNotificationBase, type PlannedNotification } from './LocalNotificationBase';
import {
  HabitRemindersNotificationScheduleTimes as ScheduleTimes,
  MAX_REMINDERS,
  reminderTimes,
} from './reminderTimes';

const NOTIFICATION_ID_SUFFIX_FOR_HABIT_REMINDERS = 'HabitReminders';

/** Six daily tips, five activation nudges and seven first-week nudges. */
const RESERVED_FOR_OTHER_FAMILIES = 18;

const BODY_KEYS: Record<ScheduleTimes, LocalizationKey> = {
  [ScheduleTimes.SameDayAt10AM]: 'taskreminder_body2',
  [ScheduleTimes.PrevDayAt10AM]: 'taskreminder_body3',
  [ScheduleTimes.TenMinsBeforeStartTime]: 'taskreminder_body1',
  [ScheduleTimes.OneDayBeforeStartTime]: 'taskreminder_body3',
  [ScheduleTimes.OnStartTime]: 'taskreminder_body4',
};

const FREQUENCIES = [HabitRepeatFrequency.Daily, HabitRepeatFrequency.Weekly, HabitRepeatFrequency.Monthly];

/** After any of these, the habit's reminders may be wrong. */
export const HABIT_EDIT_TOPICS = [
  PubSubToken.HABIT_ITEM_ADDED,
  PubSubToken.HABIT_ITEM_UPDATED,
  PubSubToken.HABIT_ITEM_SKIPPED,
];

/** "42-OnStartTime-HabitReminders" for a habit's next reminder; those after it end in "_1", "_2" and so on. */
const generateIdForHabitReminder = (habitId: string, scheduleTime: ScheduleTimes, position: number) =>
  `${habitId}-${scheduleTime}-${NOTIFICATION_ID_SUFFIX_FOR_HABIT_REMINDERS}${position ? `_${position}` : ''}`;

const habitIdOf = (reminderId: string) => reminderId.split('-').slice(0, -2).join('-');

/**
 * At the system's limit, every habit keeps its next reminder before any habit gets a later one.
 * A daily repeat counts once for each of its deliveries, as it does on iOS.
 */
function fitIntoLimit(remindersOfHabits: PlannedNotification[][]): PlannedNotification[] {
  const deliveries = remindersOfHabits.flatMap((reminders) => {
    const repeat = reminders.find(({ repeatFrequency }) => repeatFrequency);
    return Array.from({ length: MAX_REMINDERS }, (_, rank) => ({ rank, entry: reminders[rank] ?? repeat }));
  });
  const kept = deliveries
    .flatMap(({ rank, entry }) => (entry ? { rank, entry } : []))
    .sort((a, b) => a.rank - b.rank || a.entry.date.getTime() - b.entry.date.getTime())
    .slice(0, MAX_PENDING_NOTIFICATIONS - RESERVED_FOR_OTHER_FAMILIES);
  return [...new Set(kept.map(({ entry }) => entry))];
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
    return fitIntoLimit(answer.data.map((habit) => this.generateNotificationContextForHabit(habit)));
  }

  protected isOwnId(id: string): boolean {
    return id.includes(NOTIFICATION_ID_SUFFIX_FOR_HABIT_REMINDERS);
  }

  /** Another device may have changed a habit, and the time zone may be another one. */
  protected override onReturnToApp(): Promise<void> {
    return this.configureNotification();
  }

  /** Cancels by id first, because the pass may fail. */
  private readonly onHabitDeleted = (_topic: string, { data: habitId }: HabitItemDeletedPubSubData) => {
    void this.cancelWhere((id) => habitIdOf(id) === habitId);
    void this.configureNotification();
  };

  private generateNotificationContextForHabit(habit: HabitReminder): PlannedNotification[] {
    const { id, title, isRepeated, repeatFrequency } = habit;
    if (!id) return [];
    if (isRepeated && !FREQUENCIES.includes(repeatFrequency!)) {
      this.crashReports.log('habit model', { id, repeatFrequency });
      this.crashReports.recordError(
        new Error('Unhandled condition for habit reminders.'),
        'HabitRemindersLocalNotification.generateNotificationContextForHabit',
      );
      return [];
    }
    return reminderTimes(habit, new Date()).map(({ date, scheduleTime, repeatsDaily }, position) => ({
      id: generateIdForHabitReminder(id, scheduleTime, position),
      title,
      date,
      repeatFrequency: repeatsDaily ? RepeatFrequency.DAILY : undefined,
      template: { titleLocalizationKey: 'taskreminder_title1', bodyLocalizationKey: BODY_KEYS[scheduleTime] },
    }));
  }
}
