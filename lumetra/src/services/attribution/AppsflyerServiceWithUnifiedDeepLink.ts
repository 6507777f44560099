import { appsFlyer, type ConversionResult, type DeepLinkResult } from '@orlenta/platform';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { AttributionInfoPubSubData } from '../../bus/messages';
import { resolveService } from '../../container/LumetraDependencyContainer';
import { sleep } from '../../utilities/sleep';
import { LumetraMutex } from '../identity/LumetraMutex';
import { AppsflyerServiceBase } from './AppsflyerServiceBase';
import {
  resultOfConversion,
  resultOfLink,
  type AttributionResult,
  mergeAttribution,
  readDeepLinkData,
} from './attributionInfo';
import { loggable } from './loggable';
import type { AttributionDeepLinkData, AttributionInfo } from './types';

const FIRST_RESULT_TIMEOUT_MS = 6_000;
const CONVERSION_CRASH_TAG = 'AppsflyerServiceWithUnifiedDeepLink.onInstallConversionData';
const DEEP_LINK_CRASH_TAG = 'AppsflyerServiceWithUnifiedDeepLink.onDeepLink';

/** Stores the install attribution and opens attribution links. The SDK may call back early, twice or never. */
export class AppsflyerServiceWithUnifiedDeepLink extends AppsflyerServiceBase {
  protected readonly initCrashTag = 'AppsflyerServiceWithUnifiedDeepLink.init';
  private readonly storage = resolveService('IDeviceStorage');
  private readonly mergeLock = new LumetraMutex();
  private latestAttributionInfo?: AttributionInfo;
  private deepLinkData?: AttributionDeepLinkData;
  private resolveFirstResult?: () => void;

  getIsNonOrganic(): boolean {
    return this.latestAttributionInfo?.status === 'Non-Organic';
  }

  getIsWebUser(): boolean {
    return this.latestAttributionInfo?.afJsWeb === true;
  }

  getDeepLinkData(): AttributionDeepLinkData | undefined {
    return this.deepLinkData;
  }

  protected async start(): Promise<void> {
    this.latestAttributionInfo = this.storage.getItem('LatestAttributionInfoForDeviceApi') ?? undefined;
    const firstResult = new Promise<void>((resolve) => (this.resolveFirstResult = resolve));
    appsFlyer.onInstallConversionData((result) => this.onInstallConversionData(result));
    appsFlyer.onDeepLink((result) => this.onDeepLink(result));
    await this.startSdk({ onDeepLinkListener: true, timeToWaitForATTUserAuthorization: 120 });
    await Promise.race([firstResult, sleep(FIRST_RESULT_TIMEOUT_MS)]);
  }

  private onInstallConversionData({ data }: ConversionResult): void {
    void this.runExclusive(CONVERSION_CRASH_TAG, async () => {
      this.crashlytics.log('conversionData', { data: loggable(data) });
      this.crashlytics.recordError(new Error('Appsflyer conversionData installed.'), CONVERSION_CRASH_TAG);
      await this.mergeAndPublish(resultOfConversion(data));
      this.resolveFirstResult?.();
    });
  }

  private onDeepLink({ deepLinkStatus, data }: DeepLinkResult): void {
    const logged = { deepLinkStatus, data: loggable(data ?? {}) };
    this.crashlytics.log('deepLinkData', logged);
    this.crashlytics.recordError(new Error('Appsflyer onDeepLink installed.'), DEEP_LINK_CRASH_TAG);
    if (deepLinkStatus === 'Error') {
      this.crashlytics.log('UnifiedDeepLinkData', logged);
      this.crashlytics.recordError(new Error('Appsflyer deepLinkStatus Error'), DEEP_LINK_CRASH_TAG);
    }
    if (deepLinkStatus === 'Error' || deepLinkStatus === 'NOT_FOUND') return this.resolveFirstResult?.();

    void this.runExclusive(DEEP_LINK_CRASH_TAG, async () => {
      if (!data) throw new Error('The attribution link has no data.');
      const link = (this.deepLinkData = readDeepLinkData(data));
      this.resolveFirstResult?.();
      await this.mergeAndPublish(resultOfLink(link));
      if (link.deepLinkValue) this.dispatchDeepLink(link.deepLinkValue);
    });
  }

  private async runExclusive(crashTag: string, handle: () => Promise<void>): Promise<void> {
    const release = await this.mergeLock.lock();
    try {
      await handle();
    } catch (failure) {
      this.crashlytics.recordError(failure, crashTag);
    } finally {
      release();
    }
  }

  private async mergeAndPublish(result: AttributionResult): Promise<void> {
    const adId = await this.getAppsFlyerUID();
    const attributionInfo = mergeAttribution(this.latestAttributionInfo, { adId, ...result });
    this.latestAttributionInfo = attributionInfo;
    this.storage.setItem('LatestAttributionInfoForDeviceApi', attributionInfo);
    LumetraPubSub.publish(new AttributionInfoPubSubData({ attributionInfo }));
  }
}
