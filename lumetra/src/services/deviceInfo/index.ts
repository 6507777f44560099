export { Att } from '@orlenta/platform';
export { DeviceInfoSender } from './DeviceInfoSender';
export { FirebasePushNotificationTokenService } from './FirebasePushNotificationTokenService';
export { DEVICE_ID_KEYCHAIN_KEY, getStoredDeviceId } from './storedDeviceId';
export type {
  AdvertisementInfo,
  IAdvertisementInfoService,
  IPushNotificationTokenService,
  UserDeviceModel,
} from './types';
