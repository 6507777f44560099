import { LumetraPubSub } from '@orlenta/lumetra';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import { ScheduleNotificationsPubSubData } from '#/messages';

import { resolveService } from '../../serviceLocator';
import { getFamilies } from './getFamilies';
import { HABIT_EDIT_TOPICS } from './HabitRemindersLocalNotification';
import { CANCEL_TOPICS, SCHEDULE_TOPICS } from './LocalNotificationBase';

const RESCHEDULE_TOPICS = [
  ...SCHEDULE_TOPICS,
  ...HABIT_EDIT_TOPICS,
  PubSubToken.HABIT_ITEM_DELETED,
  PubSubToken.NOTIFICATION_PREFERENCES_UPDATED,
];

/** Asks all families to schedule again after any change. */
export class Android13AndHigherLocalNotificationsController {
  private readonly notifications = resolveService('ILocalNotificationService');

  init(): void {
    CANCEL_TOPICS.forEach((topic) => LumetraPubSub.subscribe(topic, this.cancelAll));
    RESCHEDULE_TOPICS.forEach((topic) => LumetraPubSub.subscribe(topic, this.scheduleAll));
  }

  /** The families cancel too: that stops their passes, and removes what those are writing just now. */
  private readonly cancelAll = (): void => {
    void this.notifications.cancelAll();
    getFamilies().forEach((family) => void family.cancelGroupNotifications());
  };

  /**
   * Cancels nothing: each family replaces its notifications once it knows the new ones.
   * Delivered at once, so that it can't overtake a cancellation that was published later.
   */
  private readonly scheduleAll = (): void => LumetraPubSub.publishSync(new ScheduleNotificationsPubSubData());
}
