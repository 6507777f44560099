import { appsFlyer, type AttributionOptions } from '@orlenta/platform';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import {
  AppsflyerServiceInitializedPubSubData,
  AuthLoginPubSubData,
  PushTokenRefreshPubSubData,
} from '../../bus/messages';
import { resolveAllServices, resolveService } from '../../container/LumetraDependencyContainer';
import type { IAttributionService, InHouseAd } from './types';

/** What both attribution services share: the single start, the ids, and cross promotion. */
export abstract class AppsflyerServiceBase implements IAttributionService {
  protected readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly pushTokens = resolveService('IPushNotificationTokenService');
  private isStarted = false;
  private isInitialized = false;
  private finishInitialization?: () => void;
  private readonly initialization = new Promise<void>((resolve) => (this.finishInitialization = resolve));

  protected abstract readonly initCrashTag: string;

  /** Registers the callbacks and calls `startSdk`. */
  protected abstract start(): Promise<void>;

  abstract getIsWebUser(): boolean;

  async init(): Promise<void> {
    if (this.isStarted) return this.initialization;
    this.isStarted = true;
    LumetraPubSub.subscribe(AuthLoginPubSubData.token, onLogin);
    LumetraPubSub.subscribe(PushTokenRefreshPubSubData.token, onPushTokenRefresh);
    try {
      await this.start();
    } catch (failure) {
      this.crashlytics.recordError(failure, this.initCrashTag);
    }
    this.isInitialized = true;
    this.finishInitialization?.();
    LumetraPubSub.publish(new AppsflyerServiceInitializedPubSubData());
  }

  awaitInitialization(): Promise<void> {
    return this.initialization;
  }

  getIsInitialized(): boolean {
    return this.isInitialized;
  }

  getAppsFlyerUID(): Promise<string> {
    return appsFlyer.getAppsFlyerUID();
  }

  async onInHouseAdClick({ appId, campaign, params }: InHouseAd): Promise<void> {
    await this.initialization;
    await appsFlyer.logCrossPromotionAndOpenStore(appId, campaign, params);
  }

  async onInHouseAdImpression({ appId, campaign, params }: InHouseAd): Promise<void> {
    await this.initialization;
    appsFlyer.logCrossPromotionImpression(appId, campaign, params);
  }

  protected async startSdk(
    options: Pick<AttributionOptions, 'onDeepLinkListener' | 'timeToWaitForATTUserAuthorization'>,
  ): Promise<void> {
    const settings = resolveService('IAttributionSettings');
    await appsFlyer.initSdk({
      ...settings,
      isDebug: false,
      onInstallConversionDataListener: true,
      ...options,
    });
    const pushToken = await this.pushTokens.getPushToken();
    if (pushToken) appsFlyer.updateServerUninstallToken(pushToken);
    const userId = resolveService('IdentityApiService').getCredentials()?.userId;
    if (userId) appsFlyer.setCustomerUserId(userId);
  }

  /** Does nothing in an app without a deep-link service. */
  protected dispatchDeepLink(deepLink: string): void {
    const service = resolveAllServices('IDeepLinkService').at(-1);
    service?.dispatchDeepLink({ deepLink, deepLinkSource: 'attribution_link' });
  }
}

function onLogin(_topic: string, { data }: AuthLoginPubSubData): void {
  if (data) appsFlyer.setCustomerUserId(data.userId);
}

function onPushTokenRefresh(_topic: string, { data }: PushTokenRefreshPubSubData): void {
  if (data) appsFlyer.updateServerUninstallToken(data.token);
}
