import { registerTransient } from '../registration';
import { NotificationPermissionController } from './NotificationPermissionController';
import {
  type INotificationPreferencesController,
  NotificationPreferencesController,
} from './NotificationPreferencesController';
import type { INotificationPermissionController } from './INotificationPermissionController';

declare module '@orlenta/lumetra' {
  interface Services {
    INotificationPermissionController: INotificationPermissionController;
    INotificationPreferencesController: INotificationPreferencesController;
  }
}

export function registerLocalNotificationServices(): void {
  registerTransient('INotificationPreferencesController', NotificationPreferencesController);
  registerTransient('INotificationPermissionController', NotificationPermissionController);
}
