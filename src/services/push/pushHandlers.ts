import { braze, remotePushes } from '@orlenta/platform';

import { IS_IOS } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';

import { resolveService } from '../serviceLocator';

/** Token "IPushNotificationService": reports the pushes that open the app. A handler listens from its construction. */
export interface IPushNotificationService {
  init(): void;
}

export class FirebaseCloudMessaging implements IPushNotificationService {
  private readonly eventLogging = resolveService('IEventLogging');

  constructor() {
    remotePushes.onOpened('remote', () => this.onOpened());
    void remotePushes.getLaunchingPush('remote').then((push) => push && this.onOpened());
  }

  init(): void {}

  private onOpened(): void {
    this.eventLogging.logEvent({ name: Events.PUSH_OPEN_APP, params: { source: 'remote' } });
  }
}

export class BrazePushNotificationService implements IPushNotificationService {
  private readonly eventLogging = resolveService('IEventLogging');
  private readonly deepLinks = resolveService('IDeepLinkService');

  constructor() {
    if (!resolveService('IBrazeService').getIsEnabled()) return;
    braze.onPushNotificationEvent(({ payload_type, url }) => {
      if (payload_type === 'push_opened') this.onOpened(url);
    });
    if (IS_IOS) void braze.getInitialPushPayload().then((push) => push && this.onOpened(push.url));
  }

  init(): void {}

  private onOpened(deepLink?: string): void {
    this.eventLogging.logEvent({ name: Events.PUSH_OPEN_APP, params: { source: 'braze' } });
    if (deepLink) this.deepLinks.dispatchDeepLink({ deepLink, deepLinkSource: 'remote_notification' });
  }
}
