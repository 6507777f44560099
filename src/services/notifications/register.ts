import { container } from 'tsyringe';

import { NotificationPermissionController } from './NotificationPermissionController';
import { NotificationPreferencesController } from './NotificationPreferencesController';

export function registerLocalNotificationServices(): void {
  container.register('INotificationPreferencesController', NotificationPreferencesController);
  container.register('INotificationPermissionController', NotificationPermissionController);
}
