import { LumetraPubSub } from '@orlenta/lumetra';

import { LocalNotificationGroupTag } from '#/config/remoteConfig/localNotifications';
import { NotificationPreferencesUpdatedPubSubData } from '#/messages';

import { resolveService } from '../serviceLocator';

export type NotificationPreferences = Record<LocalNotificationGroupTag, { enabled: boolean }>;

const DEFAULTS: NotificationPreferences = {
  [LocalNotificationGroupTag.HabitReminders]: { enabled: true },
  [LocalNotificationGroupTag.DailyTipsAndMotivation]: { enabled: true },
  [LocalNotificationGroupTag.ActivationNotifications]: { enabled: true },
  [LocalNotificationGroupTag.FirstWeekNotifications]: { enabled: true },
};

export const SWITCHABLE_GROUPS: readonly LocalNotificationGroupTag[] = [
  LocalNotificationGroupTag.HabitReminders,
  LocalNotificationGroupTag.DailyTipsAndMotivation,
];

/** Groups without a switch of their own: they follow the switch for all notifications. */
export const NotificationPreferencesIndelibleGroups = Object.values(LocalNotificationGroupTag).filter(
  (group) => !SWITCHABLE_GROUPS.includes(group),
);

/** Token "INotificationPreferencesController": which groups of notifications the user wants. */
export interface INotificationPreferencesController {
  getIsEnabledForGroup(group: LocalNotificationGroupTag): boolean;
  enablePermissionsForGroup(group: LocalNotificationGroupTag): void;
  disablePermissionsForGroup(group: LocalNotificationGroupTag): void;
  enableUncontrollableNotifications(): void;
  disableUncontrollableNotifications(): void;
}

export class NotificationPreferencesController implements INotificationPreferencesController {
  private readonly storage = resolveService('IDeviceStorage');

  getIsEnabledForGroup(group: LocalNotificationGroupTag) {
    return (this.stored() ?? DEFAULTS)[group]?.enabled === true;
  }

  enablePermissionsForGroup(group: LocalNotificationGroupTag) {
    this.switch([group], true);
  }

  disablePermissionsForGroup(group: LocalNotificationGroupTag) {
    this.switch([group], false);
  }

  enableUncontrollableNotifications() {
    this.switch(NotificationPreferencesIndelibleGroups, true);
  }

  disableUncontrollableNotifications() {
    this.switch(NotificationPreferencesIndelibleGroups, false);
  }

  private stored() {
    return this.storage.getItem('NotificationPreferences');
  }

  private switch(groups: readonly LocalNotificationGroupTag[], enabled: boolean) {
    const changes = Object.fromEntries(groups.map((group) => [group, { enabled }]));
    this.storage.setItem('NotificationPreferences', { ...DEFAULTS, ...this.stored(), ...changes });
    groups.forEach((group) =>
      LumetraPubSub.publish(new NotificationPreferencesUpdatedPubSubData({ enabled, group })),
    );
  }
}
