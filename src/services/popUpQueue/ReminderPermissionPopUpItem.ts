import { LoadRetry, watchSignedInUser } from '@orlenta/lumetra';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import { useUserStore } from '#/stores';

import { GetHabitRemindersQuery } from '../habits/queries/habitQueries';
import { NotificationPermissionStatus } from '../notifications/INotificationPermissionController';
import { resolveService } from '../serviceLocator';
import { openOverTab } from './openOverTab';
import { TopicPopUpItem } from './TopicPopUpItem';

/** Asks for the notification permission when the account that has just signed in has a reminder. */
export class ReminderPermissionPopUpItem extends TopicPopUpItem {
  readonly priority = 1;
  /** Android closes the dialog with the app's window, without an answer. The next window publishes this. */
  protected readonly endTopic = PubSubToken.APP_STARTED;
  private readonly isSameUser = watchSignedInUser();
  private readonly permissions = resolveService('INotificationPermissionController');
  private isDue?: Promise<boolean>;
  private readonly retry = new LoadRetry();

  async show(): Promise<boolean> {
    // An item that had to wait is asked again, and need not load the reminders again.
    const isWanted = this.isSameUser() && (await (this.isDue ??= this.checkIfDue()));
    return isWanted && openOverTab(this, () => this.ask());
  }

  private async checkIfDue(): Promise<boolean> {
    // The onboarding asks by itself.
    if (!useUserStore.getState().userSummary?.onboardingCompleted) return false;
    const status = await this.permissions.getPermissionStatus();
    if (status !== NotificationPermissionStatus.NOT_DETERMINED) return false;
    const reminders = await resolveService('IQueryProcessor').processAsync(new GetHabitRemindersQuery());
    if (!reminders.isSuccessful) {
      this.isDue = undefined;
      this.retry.schedule(() => resolveService('IPopUpQueue').pushItem(this));
      return false;
    }
    return reminders.data.length > 0;
  }

  private ask(): boolean {
    const isAsked = this.isSameUser();
    if (isAsked) void this.permissions.requestPermissionCustom().then(() => this.listener?.());
    return isAsked;
  }
}
