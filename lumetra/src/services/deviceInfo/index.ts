export { Att } from '@orlenta/platform';
export { DeviceInfoSender } from './DeviceInfoSender';
export { FirebasePushNotificationTokenService } from './FirebasePushNotificationTokenService';
export type {
  AdvertisementInfo,
  IAdvertisementInfoService,
  IPushNotificationTokenService,
  UserDeviceModel,
} from './types';
