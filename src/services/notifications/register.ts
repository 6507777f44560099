import { LocalNotificationService } from '@orlenta/lumetra';

import { DotEnv } from '#/config/DotEnv';

import { registerFactory, registerSingleton, registerTransient } from '../registration';
import { LocalNotificationOpenAppEventProcessor } from './LocalNotificationOpenAppEventProcessor';
import { LocalNotificationStarter } from './LocalNotificationStarter';
import { NotificationPermissionController } from './NotificationPermissionController';
import {
  type INotificationPreferencesController,
  type NotificationPreferences,
  NotificationPreferencesController,
} from './NotificationPreferencesController';
import type { INotificationPermissionController } from './INotificationPermissionController';

declare module '@orlenta/lumetra' {
  interface Services {
    ILocalNotificationOpenAppEventProcessor: LocalNotificationOpenAppEventProcessor;
    ILocalNotificationStarter: LocalNotificationStarter;
    INotificationPermissionController: INotificationPermissionController;
    INotificationPreferencesController: INotificationPreferencesController;
  }
  interface StoredEntries {
    /** When the user last added a habit after the onboarding, ISO 8601. */
    HabitAddedEntry: { date: string };
    /** A missing group counts as switched off. */
    NotificationPreferences: Partial<NotificationPreferences>;
    /** Written by every grant of the permission. */
    PushNotification: {
      isPermissionAlertDisplayed: boolean;
      customNotificationPermissionResponse: 'accepted';
      customNotificationAlertDisplayCount: number;
    };
  }
}

export function registerLocalNotificationServices(): void {
  registerTransient('INotificationPreferencesController', NotificationPreferencesController);
  registerTransient('INotificationPermissionController', NotificationPermissionController);
  registerFactory('ILocalNotificationSettings', () => ({ sound: DotEnv.CUSTOM_NOTIFICATION_SOUND }));
  registerSingleton('ILocalNotificationService', LocalNotificationService);
  registerSingleton('ILocalNotificationOpenAppEventProcessor', LocalNotificationOpenAppEventProcessor);
  registerSingleton('ILocalNotificationStarter', LocalNotificationStarter);
}
