import { appsFlyer, type ConversionResult } from '@orlenta/platform';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { AttributionInfoPubSubData } from '../../bus/messages';
import { sleep } from '../../utilities/sleep';
import { AppsflyerServiceBase } from './AppsflyerServiceBase';
import { resultOfConversion } from './attributionInfo';
import { loggable } from './loggable';

const START_DELAY_MS = 15_000;
const CONVERSION_CRASH_TAG = 'AppsflyerService :: onInstallConversionData';

/** The simpler attribution service: it starts late, stores nothing, and follows only the link of the install. */
export class AppsflyerService extends AppsflyerServiceBase {
  protected readonly initCrashTag = 'AppsflyerService.init';
  private isWebUser = false;

  getIsWebUser(): boolean {
    return this.isWebUser;
  }

  protected async start(): Promise<void> {
    await sleep(START_DELAY_MS);
    appsFlyer.onInstallConversionData((result) => void this.onInstallConversionData(result));
    await this.startSdk({ onDeepLinkListener: true, timeToWaitForATTUserAuthorization: 105 });
  }

  private async onInstallConversionData({ data }: ConversionResult): Promise<void> {
    try {
      this.crashlytics.log('conversionData', { data: loggable(data) });
      this.crashlytics.recordError(new Error('Appsflyer conversionData installed.'), CONVERSION_CRASH_TAG);
      this.isWebUser = data.af_js_web === 'true';
      const answer = { ...resultOfConversion(data), afJsWeb: this.isWebUser };
      const attributionInfo = { ...answer, adId: await this.getAppsFlyerUID() };
      if (answer.isFirstLaunch && typeof data.af_dp === 'string') this.dispatchDeepLink(data.af_dp);
      LumetraPubSub.publish(new AttributionInfoPubSubData({ attributionInfo }));
    } catch (failure) {
      this.crashlytics.recordError(failure, CONVERSION_CRASH_TAG);
    }
  }
}
