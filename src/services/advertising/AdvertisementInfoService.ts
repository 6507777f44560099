import { type AdvertisementInfo, type IAdvertisementInfoService, LumetraPubSub } from '@orlenta/lumetra';
import { advertising, Att } from '@orlenta/platform';

import { ErrorNames, IS_ANDROID } from '#/constants/AppConstantsIndex';
import { ATTAuthorizePubSubData } from '#/messages';

import { resolveService } from '../serviceLocator';

export class AdvertisementInfoService implements IAdvertisementInfoService {
  private readonly crashlytics = resolveService('ICrashlyticsService');

  async init(): Promise<void> {
    if (IS_ANDROID) await this.getAdvertisementInfo();
  }

  async getAdvertisementInfo(): Promise<AdvertisementInfo> {
    try {
      if (IS_ANDROID) return { id: await advertising.getAdvertisingId(), att: null };
      const { id, att, isAdTrackingLimited } = await advertising.requestTracking();
      if (att === Att.Authorized) LumetraPubSub.publish(new ATTAuthorizePubSubData());
      return { id: isAdTrackingLimited ? null : id, att };
    } catch (error) {
      this.crashlytics.recordError(error, ErrorNames.AdvertisementInfoGet);
      return { id: null, att: IS_ANDROID ? null : Att.NotDetermined };
    }
  }
}
