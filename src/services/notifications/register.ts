import { LocalNotificationService } from '@orlenta/lumetra';

import { DotEnv } from '#/config/DotEnv';

import { registerFactory, registerSingleton, registerTransient } from '../registration';
import { LocalNotificationOpenAppEventProcessor } from './LocalNotificationOpenAppEventProcessor';
import { LocalNotificationStarter } from './LocalNotificationStarter';
import { NotificationPermissionController } from './NotificationPermissionController';
import {
  type INotificationPreferencesController,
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
}

export function registerLocalNotificationServices(): void {
  registerTransient('INotificationPreferencesController', NotificationPreferencesController);
  registerTransient('INotificationPermissionController', NotificationPermissionController);
  registerFactory('ILocalNotificationSettings', () => ({ sound: DotEnv.CUSTOM_NOTIFICATION_SOUND }));
  registerSingleton('ILocalNotificationService', LocalNotificationService);
  registerSingleton('ILocalNotificationOpenAppEventProcessor', LocalNotificationOpenAppEventProcessor);
  registerSingleton('ILocalNotificationStarter', LocalNotificationStarter);
}
