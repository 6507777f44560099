import { type PopUpQueueItem, watchSignedInUser } from '@orlenta/lumetra';

import { useUserStore } from '#/stores';

import { GetHabitRemindersQuery } from '../habits/queries/habitQueries';
import { NotificationPermissionStatus } from '../notifications/INotificationPermissionController';
import { resolveService } from '../serviceLocator';

/** Asks for the notification permission when the account that has just signed in has a reminder. */
export class ReminderPermissionPopUpItem implements PopUpQueueItem {
  readonly priority = 1;
  private readonly isSameUser = watchSignedInUser();
  private listener?: () => void;

  setFlowCompleteListener(listener: () => void): void {
    this.listener = listener;
  }

  removeFlowCompleteListener(): void {
    this.listener = undefined;
  }

  async show(): Promise<boolean> {
    // The onboarding asks by itself.
    if (!useUserStore.getState().userSummary?.onboardingCompleted) return false;
    const permissions = resolveService('INotificationPermissionController');
    if ((await permissions.getPermissionStatus()) !== NotificationPermissionStatus.NOT_DETERMINED)
      return false;
    const reminders = await resolveService('IQueryProcessor').processAsync(new GetHabitRemindersQuery());
    if (!reminders.isSuccessful || reminders.data.length === 0 || !this.isSameUser()) return false;
    void permissions.requestPermissionCustom().then(() => this.listener?.());
    return true;
  }
}
