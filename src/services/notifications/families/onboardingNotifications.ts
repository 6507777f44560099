import { dayOf } from '@orlenta/contract';
import { LumetraPubSub } from '@orlenta/lumetra';

import {
  ActivationNotificationId,
  FirstWeekNotificationId,
  LocalNotificationGroupTag,
  LocalNotificationIndividualTag,
} from '#/config/remoteConfig/localNotifications';
import { PubSubToken } from '#/constants/AppConstantsIndex';
import { useUserStore } from '#/stores';

import { resolveService } from '../../serviceLocator';
import { LocalNotificationBase, type PlannedNotification } from './LocalNotificationBase';
import { localTime, minutesOf, minutesOfDate } from './localTime';

const HABIT_ADDED_KEY = 'HabitAddedEntry';
const HOUR_MS = 3_600_000;
const FIRST_WEEK_TIME = minutesOf(14, 45);

const ActivationNotificationsTemplate = [
  { id: ActivationNotificationId.ActivationNotificationFirst, text: 1, hours: 6, asksForFirstHabit: true },
  { id: ActivationNotificationId.ActivationNotificationSecond, text: 2, hours: 12, asksForFirstHabit: false },
  { id: ActivationNotificationId.ActivationNotificationThird, text: 3, hours: 24, asksForFirstHabit: false },
  { id: ActivationNotificationId.ActivationNotificationFourth, text: 4, hours: 36, asksForFirstHabit: true },
  { id: ActivationNotificationId.ActivationNotificationFifth, text: 5, hours: 48, asksForFirstHabit: true },
] as const;

const FirstWeekNotificationsTemplate = [
  { id: FirstWeekNotificationId.FirstWeekNotificationFirst, day: 1 },
  { id: FirstWeekNotificationId.FirstWeekNotificationSecond, day: 2 },
  { id: FirstWeekNotificationId.FirstWeekNotificationThird, day: 3 },
  { id: FirstWeekNotificationId.FirstWeekNotificationFourth, day: 4 },
  { id: FirstWeekNotificationId.FirstWeekNotificationFifth, day: 5 },
  { id: FirstWeekNotificationId.FirstWeekNotificationSixth, day: 6 },
  { id: FirstWeekNotificationId.FirstWeekNotificationSeventh, day: 7 },
] as const;

/** Nudges that are timed from the end of the onboarding. */
abstract class OnboardingNudges extends LocalNotificationBase {
  protected readonly storage = resolveService('IDeviceStorage');

  protected abstract nudgesAfter(completion: Date): PlannedNotification[];

  generateConfiguration(): PlannedNotification[] {
    const entry = this.storage.getItem<{ onboardingCompletedDate?: string }>('OnboardingCompletedEntry');
    if (!entry?.onboardingCompletedDate) return [];
    const now = new Date();
    return this.nudgesAfter(new Date(entry.onboardingCompletedDate)).filter(({ date }) => date > now);
  }
}

/** Five nudges in the first 48 hours. Those that ask for a first habit end when the user adds one. */
export class ActivationNotifications extends OnboardingNudges {
  readonly groupTag = LocalNotificationGroupTag.ActivationNotifications;
  readonly individualTag = LocalNotificationIndividualTag.Activations;

  override init(): void {
    super.init();
    LumetraPubSub.subscribe(PubSubToken.HABIT_ITEM_ADDED, this.onHabitAdded);
  }

  protected nudgesAfter(completion: Date): PlannedNotification[] {
    const addedDate = this.storage.getItem<{ date: string }>(HABIT_ADDED_KEY)?.date;
    const hasOwnHabit = addedDate !== undefined && new Date(addedDate) >= completion;
    const nudges = ActivationNotificationsTemplate.filter(
      (nudge) => !(hasOwnHabit && nudge.asksForFirstHabit),
    );
    return nudges.map(({ id, text, hours }) => ({
      id,
      date: new Date(completion.getTime() + hours * HOUR_MS),
      template: { titleLocalizationKey: `notif${text}_title`, bodyLocalizationKey: `notif${text}_body` },
    }));
  }

  protected isOwnId(id: string): boolean {
    return id.startsWith('ActivationNotification');
  }

  /** The habit that the onboarding adds does not count: it arrives before the user summary is reloaded. */
  private readonly onHabitAdded = () => {
    if (!useUserStore.getState().userSummary?.onboardingCompleted) return;
    this.storage.setItem(HABIT_ADDED_KEY, { date: new Date().toISOString() });
    void this.configureNotification();
  };
}

/** One nudge on each of the first seven days. */
export class FirstWeekNotifications extends OnboardingNudges {
  readonly groupTag = LocalNotificationGroupTag.FirstWeekNotifications;
  readonly individualTag = LocalNotificationIndividualTag.FirstWeek;

  protected nudgesAfter(completion: Date): PlannedNotification[] {
    const firstDay = dayOf(completion) + (minutesOfDate(completion) > FIRST_WEEK_TIME ? 1 : 0);
    return FirstWeekNotificationsTemplate.map(({ id, day }) => ({
      id,
      date: localTime(firstDay + day - 1, FIRST_WEEK_TIME),
      template: {
        titleLocalizationKey: `firstSevenDaysNotif_title${day}`,
        bodyLocalizationKey: `firstSevenDaysNotif_body${day}`,
      },
    }));
  }

  protected isOwnId(id: string): boolean {
    return id.startsWith('FirstWeek');
  }
}
