export {
  AttributionInfoPubSubData,
  DeviceIdUpdatePubSubData,
  PushTokenRefreshPubSubData,
} from '@orlenta/lumetra';

export * from './changeTopics';
export * from './habitMessages';
export * from './notificationMessages';
export * from './onboardingMessages';
export * from './startUpMessages';
