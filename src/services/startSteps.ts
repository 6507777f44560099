import type { ServiceToken } from '@orlenta/lumetra';

import { DotEnv } from '#/config/DotEnv';

import { ACCOUNT_KEYS } from './storage/storedEntries';

/** One call on a service while the app starts. */
export interface StartStep {
  token: ServiceToken;
  /** Called on every service of the token, not on the last one alone. */
  isForEach?: boolean;
  /** "init" when absent. */
  operation?: 'init' | 'backupKeychainData';
  argument?: unknown;
  /** The next step begins when this one has ended. */
  isAwaited?: boolean;
  /** Skipped when the token is unbound, because some builds lack the service. */
  isOptional?: boolean;
}

/** In this order: later steps read what the awaited ones before them have set up. */
export const START_STEPS: readonly StartStep[] = [
  { token: 'IKeychain', operation: 'backupKeychainData', isAwaited: true },
  { token: 'IAppSessionCounterService' },
  { token: 'IRemoteConfigService', isAwaited: true },
  { token: 'IDeviceInfoSender' },
  { token: 'IThirdPartyDeviceIdSetter', isForEach: true },
  { token: 'IThirdPartyUserIdSetter', isForEach: true },
  { token: 'IAdvertisementInfoService' },
  { token: 'IAttributionService' },
  {
    token: 'IdentityApiService',
    argument: { keychainKey: DotEnv.VELORA_IDENTITY_KEYCHAIN_CREDENTIALS_KEY, accountKeys: ACCOUNT_KEYS },
    isAwaited: true,
  },
  { token: 'IBrazeService', isAwaited: true },
  { token: 'IPushNotificationService', isForEach: true },
  { token: 'IPushNotificationTokenService' },
  { token: 'IAuthenticationService', isAwaited: true },
  { token: 'IOpenAppLogService' },
  { token: 'IOnboardingRecoveryService' },
  { token: 'AchievementsApiService', isAwaited: true },
  { token: 'IHabitCalendarDataManager' },
  { token: 'IAppDateEntryManager' },
  { token: 'ILocalNotificationOpenAppEventProcessor' },
  { token: 'IInsightsService' },
  { token: 'ILocalNotificationStarter' },
  { token: 'IAchievementsService' },
  { token: 'IMotivationService' },
  { token: 'IAppIconService' },
  { token: 'IWidgetAppOpenedLogger', isOptional: true },
  { token: 'IWidgetUpdater', isOptional: true },
  { token: 'IWalkthroughTutorialService' },
];
