import {
  type ILocalNotification,
  LatestGuard,
  LoadRetry,
  type LocalizationKey,
  LumetraPubSub,
  LumetraPubSubToken,
  RepeatFrequency,
  type ScheduledLocalNotification,
} from '@orlenta/lumetra';
import { nextDailyTime } from '@orlenta/platform';

import type {
  LocalNotificationGroupTag,
  LocalNotificationIndividualTag,
} from '#/config/remoteConfig/localNotifications';
import { IS_ANDROID13_OR_HIGHER, PubSubToken } from '#/constants/AppConstantsIndex';
import type { NotificationPreferencesUpdatedPubSubData } from '#/messages';
import { useAuthenticationStore } from '#/stores';

import { resolveService } from '../../serviceLocator';
import { NotificationPermissionStatus } from '../INotificationPermissionController';

export interface NotificationTemplate {
  titleLocalizationKey: LocalizationKey;
  bodyLocalizationKey?: LocalizationKey;
}

/** The `data` of every notification that a family schedules. */
export interface LocalNotificationData extends NotificationTemplate {
  groupTag: LocalNotificationGroupTag;
  individualTag: LocalNotificationIndividualTag;
}

export interface PlannedNotification {
  id: string;
  date: Date;
  template: NotificationTemplate;
  repeatFrequency?: RepeatFrequency;
  /** Replaces the template's title. */
  title?: string;
}

/** After any of these, nothing stays pending. */
export const CANCEL_TOPICS = [
  LumetraPubSubToken.PERSON_CHANGED,
  PubSubToken.RESET_HABITS_DATA,
  PubSubToken.RESET_HABITS_AND_PERSONAL_DATA,
];

/** After any of these, every family schedules again. */
export const SCHEDULE_TOPICS = [
  LumetraPubSubToken.AUTH_LOGIN,
  PubSubToken.NOTIFICATION_PERMISSION_ACCEPTED,
  PubSubToken.ONBOARDING_COMPLETE,
];

const fingerprintOf = ({ notification, date, repeatFrequency }: ScheduledLocalNotification) =>
  JSON.stringify([notification.id, notification.title, notification.body, date, repeatFrequency]);

/**
 * A family of local notifications. A subclass lists what should be pending, and this class schedules it.
 *
 * On Android 13 and later the central controller tells all families when to schedule. Elsewhere each family
 * listens to the app's messages itself.
 */
export abstract class LocalNotificationBase implements ILocalNotification {
  abstract readonly groupTag: LocalNotificationGroupTag;
  abstract readonly individualTag: LocalNotificationIndividualTag;
  /** Whether the titles were typed by the user, and so stay the same in every language. */
  protected readonly keepsTitles: boolean = false;

  protected readonly crashReports = resolveService('ICrashlyticsService');
  private readonly notifications = resolveService('ILocalNotificationService');
  private readonly localization = resolveService('ILocalizationService');
  private readonly remoteConfig = resolveService('IRemoteConfigJsonGetter');
  private readonly permissions = resolveService('INotificationPermissionController');
  private readonly preferences = resolveService('INotificationPreferencesController');

  /** Counts passes and cancellations. A pass that is no longer the last request writes nothing. */
  private readonly requests = new LatestGuard();
  private readonly retry = new LoadRetry();
  private passes: Promise<void> = Promise.resolve();
  /** Separate from the passes, so that a cancellation never waits for the network. */
  private writes: Promise<void> = Promise.resolve();
  /** Android drops an app's alarms when it is force-stopped, but still lists them. So the first pass writes all. */
  private hasWrittenAll = false;

  /** What should be pending now. Undefined after a failed request: the pending notifications then stay. */
  abstract generateConfiguration(): PlannedNotification[] | Promise<PlannedNotification[] | undefined>;

  protected abstract isOwnId(id: string): boolean;

  init(): void {
    if (IS_ANDROID13_OR_HIGHER) {
      LumetraPubSub.subscribe(PubSubToken.SCHEDULE_NOTIFICATIONS, this.onScheduleTopic);
    } else {
      CANCEL_TOPICS.forEach((topic) => LumetraPubSub.subscribe(topic, this.onCancelTopic));
      SCHEDULE_TOPICS.forEach((topic) => LumetraPubSub.subscribe(topic, this.onScheduleTopic));
      LumetraPubSub.subscribe(PubSubToken.NOTIFICATION_PREFERENCES_UPDATED, this.onPreferencesUpdated);
    }
    LumetraPubSub.subscribe(PubSubToken.REMOTE_DATA_MAY_HAVE_CHANGED, this.onReturnTopic);

    // The families start after the first screen, so they have missed a sign-in or sign-out of the start.
    if (resolveService('IdentityApiService').getCredentials()) void this.configureNotification();
    else void this.cancelGroupNotifications();
  }

  async shouldSetNotification(): Promise<boolean> {
    const isPermitted =
      (await this.permissions.getPermissionStatus()) === NotificationPermissionStatus.ACCEPTED;
    return isPermitted && useAuthenticationStore.getState().isAuthenticated && this.isSwitchedOn();
  }

  async getIds(): Promise<string[]> {
    return (await this.getPending()).map(({ notification }) => notification.id);
  }

  /** Replaces the family's pending notifications with those that are due now. */
  configureNotification(generate = () => this.generateConfiguration()): Promise<void> {
    if (!this.isSwitchedOn()) return this.cancelGroupNotifications();
    this.retry.cancel();
    const isLatest = this.requests.start();

    this.passes = this.after(this.passes, async () => {
      if (!isLatest() || !(await this.shouldSetNotification())) return;
      const planned = await generate();
      if (planned) {
        this.retry.stop();
        await this.write(async () => {
          if (isLatest()) await this.replace(planned.map((entry) => this.toScheduled(entry)));
        });
      } else if (isLatest()) {
        this.retry.schedule(() => void this.configureNotification(generate));
      }
    });
    return this.passes;
  }

  cancelGroupNotifications(): Promise<void> {
    return this.cancelWhere(() => true);
  }

  /** Gives the pending notifications the texts of the current language. Their times stay. */
  relocalize(): Promise<void> {
    return this.write(async () => {
      const entries = (await this.getPending()).map(({ notification, date, repeatFrequency }) =>
        this.toScheduled({
          id: notification.id,
          title: this.keepsTitles ? notification.title : undefined,
          template: notification.data as unknown as LocalNotificationData,
          // The service would skip a repeating entry whose date has passed.
          date: repeatFrequency === RepeatFrequency.DAILY ? nextDailyTime(date, new Date()) : date,
          repeatFrequency,
        }),
      );
      await this.notifications.create(entries);
    });
  }

  /**
   * The user may have granted the permission in the system's settings, the schedule may have run out, and the time zone
   * may have changed.
   */
  protected onReturnToApp(): Promise<void> {
    return this.configureNotification();
  }

  protected async getPending(): Promise<ScheduledLocalNotification[]> {
    return (await this.notifications.getAll()).filter(({ notification }) => this.isOwnId(notification.id));
  }

  /** Also drops a pass that is under way: it may have loaded what is cancelled here. */
  protected cancelWhere(isCancelled: (id: string) => boolean): Promise<void> {
    this.requests.start();
    this.retry.stop();
    return this.write(async () => this.notifications.cancel((await this.getIds()).filter(isCancelled)));
  }

  protected readonly onScheduleTopic = () => void this.configureNotification();
  private readonly onCancelTopic = () => void this.cancelGroupNotifications();
  private readonly onReturnTopic = () => void this.onReturnToApp();
  private readonly onPreferencesUpdated = (_: string, { data }: NotificationPreferencesUpdatedPubSubData) => {
    if (data?.group === this.groupTag) void this.configureNotification();
  };

  /** A group that the remote document leaves out counts as enabled, as in the in-app default. */
  private isSwitchedOn(): boolean {
    const config = this.remoteConfig.get('local_notification_config');
    const group = config.groups[this.groupTag];
    const family = group?.children.find(({ id }) => id === this.individualTag);
    return (
      this.preferences.getIsEnabledForGroup(this.groupTag) &&
      [config, group, family].every((level) => level?.enabled ?? true)
    );
  }

  private async replace(entries: ScheduledLocalNotification[]): Promise<void> {
    const pending = await this.getPending();
    const wantedIds = new Set(entries.map(({ notification }) => notification.id));
    const unchanged = new Set(this.hasWrittenAll ? pending.map(fingerprintOf) : []);
    this.hasWrittenAll = true;
    // Cancel first: at its limit, the system would drop the new entries.
    await this.notifications.cancel(
      pending.map(({ notification }) => notification.id).filter((id) => !wantedIds.has(id)),
    );
    await this.notifications.create(entries.filter((entry) => !unchanged.has(fingerprintOf(entry))));
  }

  private toScheduled(planned: PlannedNotification): ScheduledLocalNotification {
    const { id, date, repeatFrequency, template } = planned;
    const { titleLocalizationKey, bodyLocalizationKey } = template;
    const title = planned.title ?? this.localization.localize(titleLocalizationKey);
    const body = bodyLocalizationKey && this.localization.localize(bodyLocalizationKey);
    const data = { groupTag: this.groupTag, individualTag: this.individualTag, ...template };
    return {
      notification: { id, title, body, data: data satisfies LocalNotificationData },
      date,
      repeatFrequency,
    };
  }

  private write(work: () => Promise<void>): Promise<void> {
    return (this.writes = this.after(this.writes, work));
  }

  private after(previous: Promise<void>, work: () => Promise<void>): Promise<void> {
    return previous
      .then(work)
      .catch((error: unknown) =>
        this.crashReports.recordError(error, `LocalNotificationBase.${this.groupTag}`),
      );
  }
}
