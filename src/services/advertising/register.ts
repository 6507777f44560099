import { AppsflyerServiceWithUnifiedDeepLink, DeviceInfoSender } from '@orlenta/lumetra';

import { DotEnv } from '#/config/DotEnv';

import { registerFactory, registerSingleton, registerTransient } from '../registration';
import { AdvertisementInfoService } from './AdvertisementInfoService';
import { AdvertisementPermissionDialogService } from './AdvertisementPermissionDialogService';
import { AppStoreCountryCodeGetter } from './AppStoreCountryCodeGetter';

declare module '@orlenta/lumetra' {
  interface Services {
    IAdvertisementPermissionDialogService: AdvertisementPermissionDialogService;
    IAppStoreCountryCodeGetter: AppStoreCountryCodeGetter;
    IDeviceInfoSender: DeviceInfoSender;
  }
  interface StoredEntries {
    AdvertisementPermissionEventEntry: { hasSent?: boolean };
  }
}

export function registerAdvertisementServices(): void {
  registerFactory('IAttributionSettings', () => ({
    devKey: DotEnv.APPSFLYER_DEV_KEY,
    appId: DotEnv.APPSFLYER_APP_ID,
  }));
  registerSingleton('IAttributionService', AppsflyerServiceWithUnifiedDeepLink);
  registerTransient('IAdvertisementInfoService', AdvertisementInfoService);
  registerTransient('IAppStoreCountryCodeGetter', AppStoreCountryCodeGetter);
  registerTransient('IAdvertisementPermissionDialogService', AdvertisementPermissionDialogService);
}

export function registerDeviceInfoSenders(): void {
  registerSingleton('IDeviceInfoSender', DeviceInfoSender);
}
