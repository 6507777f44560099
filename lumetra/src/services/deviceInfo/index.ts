export { Att } from '@orlenta/platform';
export { DeviceInfoSender } from './DeviceInfoSender';
export { FirebasePushNotificationTokenService } from './FirebasePushNotificationTokenService';
export { getStoredDeviceId } from './storedDeviceId';
export type {
  AdvertisementInfo,
  IAdvertisementInfoService,
  IPushNotificationTokenService,
  UserDeviceModel,
} from './types';
