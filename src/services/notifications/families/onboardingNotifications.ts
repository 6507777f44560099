import { dayOf, FIRST_HABIT, type Habit } from '@orlenta/contract';
import { LumetraPubSub } from '@orlenta/lumetra';

import {
  ActivationNotificationId,
  FirstWeekNotificationId,
  LocalNotificationGroupTag,
  LocalNotificationIndividualTag,
} from '#/config/remoteConfig/localNotifications';
import { PubSubToken } from '#/constants/AppConstantsIndex';
import type { HabitDataChangedPubSubData } from '#/messages';
import { useUserStore } from '#/stores';

import { onboardingCompletionDate } from '../../onboarding/completionEntry';
import { resolveService } from '../../serviceLocator';
import { LocalNotificationBase, type PlannedNotification } from './LocalNotificationBase';
import { localTime, minutesOf, minutesOfDate } from './localTime';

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

/** The onboarding adds a habit itself. */
const isOwnHabit = (habit: Habit) =>
  Object.entries(FIRST_HABIT).some(([field, value]) => habit[field as keyof Habit] !== value);

/**
 * Nudges that are timed from the end of the onboarding, for the user who completed it on this device. Those that ask
 * for a first habit end when the user adds one, or has added one on another device.
 */
abstract class OnboardingNudges extends LocalNotificationBase {
  private readonly storage = resolveService('IDeviceStorage');
  /** Kept here, because without the permission no pass reads the entry, and every list would write it again. */
  private hasOwnHabit = false;

  protected abstract nudgesAfter(completion: Date, hasOwnHabit: boolean): PlannedNotification[];

  override init(): void {
    super.init();
    LumetraPubSub.subscribe(PubSubToken.HABIT_ITEM_ADDED, this.onHabitAdded);
    LumetraPubSub.subscribe(PubSubToken.HABIT_DATA_CHANGED, this.onHabitsLoaded);
  }

  generateConfiguration(): PlannedNotification[] {
    const completion = onboardingCompletionDate();
    if (!completion) return [];
    const addedDate = this.storage.getItem('HabitAddedEntry')?.date;
    this.hasOwnHabit = addedDate !== undefined && new Date(addedDate) >= completion;
    const now = new Date();
    return this.nudgesAfter(completion, this.hasOwnHabit).filter(({ date }) => date > now);
  }

  /** The habit that the onboarding adds does not count: it arrives before the user summary is reloaded. */
  private readonly onHabitAdded = () => {
    if (!useUserStore.getState().userSummary?.onboardingCompleted || !onboardingCompletionDate()) return;
    this.hasOwnHabit = true;
    this.storage.setItem('HabitAddedEntry', { date: new Date().toISOString() });
    void this.configureNotification();
  };

  private readonly onHabitsLoaded = (_topic: string, { data }: HabitDataChangedPubSubData) => {
    if (!this.hasOwnHabit && data?.habitData.some(isOwnHabit)) this.onHabitAdded();
  };
}

/** Five nudges in the first 48 hours. */
export class ActivationNotifications extends OnboardingNudges {
  readonly groupTag = LocalNotificationGroupTag.ActivationNotifications;
  readonly individualTag = LocalNotificationIndividualTag.Activations;

  protected nudgesAfter(completion: Date, hasOwnHabit: boolean): PlannedNotification[] {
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
}

/** One nudge on each of the first seven days, until the user adds a habit. */
export class FirstWeekNotifications extends OnboardingNudges {
  readonly groupTag = LocalNotificationGroupTag.FirstWeekNotifications;
  readonly individualTag = LocalNotificationIndividualTag.FirstWeek;

  protected nudgesAfter(completion: Date, hasOwnHabit: boolean): PlannedNotification[] {
    if (hasOwnHabit) return [];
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
