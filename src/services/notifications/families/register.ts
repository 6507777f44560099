import { container } from 'tsyringe';

import { IS_ANDROID13_OR_HIGHER } from '#/constants/AppConstantsIndex';

import { registerSingleton } from '../../registration';
import { resolveService } from '../../serviceLocator';
import { Android13AndHigherLocalNotificationsController } from './Android13AndHigherLocalNotificationsController';
import { DailyForEveryoneLocalNotification } from './DailyForEveryoneLocalNotification';
import { HabitRemindersLocalNotification } from './HabitRemindersLocalNotification';
import { LocalNotificationLocalizationUpdater } from './LocalNotificationLocalizationUpdater';
import { ActivationNotifications, FirstWeekNotifications } from './onboardingNotifications';

declare module '@orlenta/lumetra' {
  interface Services {
    ILocalNotificationLocalizationUpdater: LocalNotificationLocalizationUpdater;
    Android13AndHigherLocalNotificationsController: Android13AndHigherLocalNotificationsController;
  }
}

const CONTROLLER = 'Android13AndHigherLocalNotificationsController';

function registerFamilies(): void {
  registerSingleton('ILocalNotification', DailyForEveryoneLocalNotification);
  registerSingleton('ILocalNotification', HabitRemindersLocalNotification);
  registerSingleton('ILocalNotification', ActivationNotifications);
  registerSingleton('ILocalNotification', FirstWeekNotifications);
  registerSingleton('ILocalNotificationLocalizationUpdater', LocalNotificationLocalizationUpdater);
  if (IS_ANDROID13_OR_HIGHER) registerSingleton(CONTROLLER, Android13AndHigherLocalNotificationsController);
}

/** A second run of the start registers nothing twice. */
export async function registerAndInitLocalNotificationServices(): Promise<void> {
  if (!container.isRegistered('ILocalNotification')) registerFamilies();
  resolveService('ILocalNotificationLocalizationUpdater').init();
  if (IS_ANDROID13_OR_HIGHER) resolveService(CONTROLLER).init();
  await resolveService('ILocalNotificationService').init();
}
