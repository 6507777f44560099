import { dayOf } from '@orlenta/contract';

import {
  DailyForEveryoneNotificationId,
  LocalNotificationGroupTag,
  LocalNotificationIndividualTag,
} from '#/config/remoteConfig/localNotifications';

import {
  LocalNotificationBase,
  type NotificationTemplate,
  type PlannedNotification,
} from './LocalNotificationBase';
import { localTime, minutesOf } from './localTime';

const { DailyForEveryoneMorning, DailyForEveryoneEvening } = DailyForEveryoneNotificationId;

const DailyForEveryoneLocalNotificationTemplate = {
  [DailyForEveryoneMorning]: { titleLocalizationKey: 'morning_title1', bodyLocalizationKey: 'morning_body1' },
  [DailyForEveryoneEvening]: { titleLocalizationKey: 'evening_title1', bodyLocalizationKey: 'evening_body1' },
} satisfies Record<DailyForEveryoneNotificationId, NotificationTemplate>;

const TIMES = { [DailyForEveryoneMorning]: minutesOf(9, 15), [DailyForEveryoneEvening]: minutesOf(22, 15) };

/** A morning and an evening tip on three days, from the next morning on. */
export class DailyForEveryoneLocalNotification extends LocalNotificationBase {
  readonly groupTag = LocalNotificationGroupTag.DailyTipsAndMotivation;
  readonly individualTag = LocalNotificationIndividualTag.DailyForEveryone;

  generateConfiguration(): PlannedNotification[] {
    const now = new Date();
    const today = dayOf(now);
    const firstDay = localTime(today, TIMES[DailyForEveryoneMorning]) > now ? today : today + 1;
    return [0, 1, 2].flatMap((offset) =>
      [DailyForEveryoneMorning, DailyForEveryoneEvening].map((id) => ({
        id: `${id}_${offset}`,
        date: localTime(firstDay + offset, TIMES[id]),
        template: DailyForEveryoneLocalNotificationTemplate[id],
      })),
    );
  }

  protected isOwnId(id: string): boolean {
    return id.startsWith('DailyForEveryone');
  }
}
