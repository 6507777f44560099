import { type CalendarDay, dayOf } from '@orlenta/contract';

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

/** The tips of three days, without those whose time has passed. */
const tipsFrom = (firstDay: CalendarDay): PlannedNotification[] =>
  [0, 1, 2]
    .flatMap((offset) =>
      [DailyForEveryoneMorning, DailyForEveryoneEvening].map((id) => ({
        id: `${id}_${offset}`,
        date: localTime(firstDay + offset, TIMES[id]),
        template: DailyForEveryoneLocalNotificationTemplate[id],
      })),
    )
    .filter(({ date }) => date > new Date());

/** A morning and an evening tip on three days, from the next morning on. */
export class DailyForEveryoneLocalNotification extends LocalNotificationBase {
  readonly groupTag = LocalNotificationGroupTag.DailyTipsAndMotivation;
  readonly individualTag = LocalNotificationIndividualTag.DailyForEveryone;

  generateConfiguration(): PlannedNotification[] {
    const now = new Date();
    const today = dayOf(now);
    return tipsFrom(localTime(today, TIMES[DailyForEveryoneMorning]) > now ? today : today + 1);
  }

  protected isOwnId(id: string): boolean {
    return id.startsWith('DailyForEveryone');
  }

  /** Renews the tips before they run out. Somebody who opens the app every noon still gets the one of the evening. */
  protected override async onReturnToApp(): Promise<void> {
    const today = dayOf(new Date());
    const isTipLeftToday = (await this.getPending()).some(({ date }) => dayOf(date) === today);
    await this.configureNotification(() => (isTipLeftToday ? tipsFrom(today) : this.generateConfiguration()));
  }
}
