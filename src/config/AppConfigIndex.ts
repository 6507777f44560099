export { AppConfig, Environments } from './AppConfig';
export { DotEnv } from './DotEnv';
export {
  AchievementsConfigDefaults,
  AppIconConfigDefaults,
  ExternalAuthenticatorsConfigDefaults,
  InsightsConfigDefaults,
  MotivationConfigDefaults,
  RateUsConfigDefaults,
  RemoteConfigDefaults,
  WalkthroughConfigDefaults,
} from './remoteConfig/defaults';
export * from './remoteConfig/documents';
export * from './remoteConfig/localNotifications';
export * from './validators';
