import type { Att } from '@orlenta/platform';

import type { SubParameters } from '../attribution/types';

export interface AdvertisementInfo {
  /** Null when the user limits tracking. */
  id: string | null;
  /** Null on Android. */
  att: Att | null;
}

/** Token "IAdvertisementInfoService". */
export interface IAdvertisementInfoService {
  init(): Promise<void>;
  /** Never rejects. On iOS the first call of an installation shows the tracking prompt and waits for the user. */
  getAdvertisementInfo(): Promise<AdvertisementInfo>;
}

/** Token "IPushNotificationTokenService". */
export interface IPushNotificationTokenService {
  init(): void;
  /** Never rejects. */
  getPushToken(): Promise<string | undefined>;
}

/** The body of POST /api/v1/device. */
export interface UserDeviceModel extends SubParameters {
  adjustAdId?: string;
  adjustNetwork?: string;
  adjustTrackerName?: string;
  advertisingId: string | null;
  appVersion: string;
  att: Att | null;
  attributionSource: 'appsflyer';
  idfv: string | null;
  platform: 'android' | 'ios';
  platformVersion: string;
  pushNotificationToken?: string;
  afJsWeb: boolean;
  /** Absent until the server has given one. */
  id?: string;
}

declare module '../../container/Services' {
  interface Services {
    IAdvertisementInfoService: IAdvertisementInfoService;
    IPushNotificationTokenService: IPushNotificationTokenService;
  }
}
