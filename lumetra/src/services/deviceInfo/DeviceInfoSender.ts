import { getNetworkState, getVendorId, installedVersion, systemName, systemVersion } from '@orlenta/platform';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import {
  AttributionInfoPubSubData,
  AuthLoginPubSubData,
  AuthLogoutPubSubData,
  DeviceIdUpdatePubSubData,
  PushTokenRefreshPubSubData,
} from '../../bus/messages';
import { resolveService } from '../../container/LumetraDependencyContainer';
import { subParameters } from '../attribution/attributionInfo';
import type { AttributionInfo } from '../attribution/types';
import { isFault } from '../http/HttpServiceResponse';
import { maskSecrets } from '../http/maskSecrets';
import { LumetraMutex } from '../identity/LumetraMutex';
import { getStoredDeviceId } from './storedDeviceId';
import type { UserDeviceModel } from './types';

/** Token "IDeviceInfoSender": registers this installation with the identity service while a user is signed in. */
export class DeviceInfoSender {
  private readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly pushTokens = resolveService('IPushNotificationTokenService');
  private readonly keychain = resolveService('IKeychain');
  private readonly identityApi = resolveService('IdentityApiService');
  private readonly advertisement = resolveService('IAdvertisementInfoService');
  private readonly storage = resolveService('IDeviceStorage');
  private readonly mutex = new LumetraMutex();
  private isAuthenticated = false;
  private attributionInfo?: AttributionInfo;
  private pushToken?: string;

  init(): void {
    LumetraPubSub.subscribe(AttributionInfoPubSubData.token, this.onAttributionInfo);
    LumetraPubSub.subscribe(AuthLoginPubSubData.token, this.onLogin);
    LumetraPubSub.subscribe(AuthLogoutPubSubData.token, this.onLogout);
    LumetraPubSub.subscribe(PushTokenRefreshPubSubData.token, this.onPushTokenRefresh);
  }

  /** Sends run one after the other, so that the second carries the id that the first received. Never rejects. */
  async sendDeviceInfo(): Promise<void> {
    const release = await this.mutex.lock();
    try {
      const model = await this.buildModel();
      // The user may have signed out while this send waited for the lock or for the tracking prompt.
      if (!this.identityApi.getCredentials()) return;
      const response = await this.identityApi.sendDeviceInfo(model);
      // The user may also have signed out during the request.
      if (!response.isSuccessful && !isFault(response)) return;
      if (!response.isSuccessful || !response.data?.id) {
        this.crashlytics.log('Device Request Response', maskSecrets(response));
        this.crashlytics.log('UserDeviceModel', maskSecrets(model));
        throw new Error('Device Info Api failed');
      }
      const deviceId = response.data.id;
      if (deviceId === model.id) return;
      await this.keychain.setItem('DeviceId', { deviceId });
      LumetraPubSub.publish(new DeviceIdUpdatePubSubData({ deviceId }));
    } catch (failure) {
      this.crashlytics.recordError(failure, 'DeviceInfoSender.sendDeviceInfo');
    } finally {
      release();
    }
  }

  private async buildModel(): Promise<UserDeviceModel> {
    const attribution = this.attributionInfo ?? this.storage.getItem('LatestAttributionInfoForDeviceApi');
    const { id: advertisingId, att } = await this.advertisement.getAdvertisementInfo();
    return {
      adjustAdId: attribution?.adId,
      adjustNetwork: attribution?.network,
      adjustTrackerName: attribution?.campaign,
      advertisingId,
      appVersion: installedVersion,
      att,
      attributionSource: 'appsflyer',
      idfv: await getVendorId(),
      platform: systemName,
      platformVersion: systemVersion,
      pushNotificationToken: this.pushToken,
      afJsWeb: attribution?.afJsWeb ?? false,
      ...subParameters((number) => attribution?.[`afSub${number}`]),
      id: await getStoredDeviceId(),
    };
  }

  private async sendWithCurrentToken(): Promise<void> {
    this.pushToken = await this.pushTokens.getPushToken();
    if (this.isAuthenticated) await this.sendDeviceInfo();
  }

  private readonly onAttributionInfo = async (_topic: string, { data }: AttributionInfoPubSubData) => {
    this.attributionInfo = data?.attributionInfo;
    const network = await getNetworkState().catch(() => undefined);
    if (this.isAuthenticated && this.attributionInfo && network?.isInternetReachable) {
      await this.sendWithCurrentToken();
    }
  };

  private readonly onLogin = () => {
    this.isAuthenticated = true;
    void this.sendWithCurrentToken();
  };

  private readonly onLogout = () => {
    this.isAuthenticated = false;
  };

  private readonly onPushTokenRefresh = (_topic: string, { data }: PushTokenRefreshPubSubData) => {
    this.pushToken = data?.token;
    if (this.isAuthenticated) void this.sendDeviceInfo();
  };
}
