import { FirebasePushNotificationTokenService } from '@orlenta/lumetra';

import { registerSingleton } from '../registration';
import {
  BrazePushNotificationService,
  FirebaseCloudMessaging,
  type IPushNotificationService,
} from './pushHandlers';

declare module '@orlenta/lumetra' {
  interface Services {
    IPushNotificationService: IPushNotificationService;
  }
}

export function registerPushNotificationServices(): void {
  registerSingleton('IPushNotificationService', FirebaseCloudMessaging);
  registerSingleton('IPushNotificationTokenService', FirebasePushNotificationTokenService);
  registerSingleton('IPushNotificationService', BrazePushNotificationService);
}
