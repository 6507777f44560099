import { remotePushes } from '@orlenta/platform';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { PushTokenRefreshPubSubData } from '../../bus/messages';
import { resolveService } from '../../container/LumetraDependencyContainer';
import type { IPushNotificationTokenService } from './types';

const CRASH_TAG = 'FirebasePushNotificationTokenService.getPushToken';

export class FirebasePushNotificationTokenService implements IPushNotificationTokenService {
  private readonly crashlytics = resolveService('ICrashlyticsService');
  private isInitialized = false;

  init(): void {
    if (this.isInitialized) return;
    this.isInitialized = true;
    remotePushes.onTokenRefresh((token) => LumetraPubSub.publish(new PushTokenRefreshPubSubData({ token })));
  }

  async getPushToken(): Promise<string | undefined> {
    if (!remotePushes.isAvailable) return undefined;
    try {
      const token = await remotePushes.getToken();
      if (!token) this.crashlytics.recordError(new Error('Push token is undefined!'), CRASH_TAG);
      return token;
    } catch (failure) {
      this.crashlytics.recordError(failure, CRASH_TAG);
      return undefined;
    }
  }
}
