import { resolveAllServices } from '../../serviceLocator';
import { LocalNotificationBase } from './LocalNotificationBase';

export const getFamilies = (): LocalNotificationBase[] =>
  resolveAllServices('ILocalNotification').filter((family) => family instanceof LocalNotificationBase);
