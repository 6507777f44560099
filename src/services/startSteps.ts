import type { Services, ServiceToken } from '@orlenta/lumetra';
import { container } from 'tsyringe';

import { DotEnv } from '#/config/DotEnv';

import { resolveAllServices, resolveService } from './serviceLocator';
import type { KeychainWithBackupService } from './storage/KeychainWithBackupService';
import { ACCOUNT_KEYS } from './storage/storedEntries';

interface Startable {
  init(): unknown;
}

type StartableToken = {
  [Token in ServiceToken]: Services[Token] extends Startable ? Token : never;
}[ServiceToken];

/** Does not wait for the service. A later rejection is only reported. */
function start(token: StartableToken, services: Startable[] = [resolveService(token)]): void {
  Promise.all(services.map((service) => service.init())).catch((error: unknown) =>
    resolveService('ICrashlyticsService').recordError(error, `ServiceBootstrapper.${token}`),
  );
}

function startEach(token: StartableToken): void {
  if (!container.isRegistered(token)) throw new Error(`No service is bound to the start step ${token}`);
  start(token, resolveAllServices(token));
}

/** For services that some builds lack. */
function startIfBound(token: StartableToken): void {
  if (container.isRegistered(token)) start(token);
}

export const CREDENTIAL_SETTINGS = {
  keychainKey: DotEnv.VELORA_IDENTITY_KEYCHAIN_CREDENTIALS_KEY,
  accountKeys: ACCOUNT_KEYS,
};

/** Keep the order: later steps read what the awaited ones before them have set up. */
export async function runStartSteps(): Promise<void> {
  await (resolveService('IKeychain') as KeychainWithBackupService).backupKeychainData();
  start('IAppSessionCounterService');
  await resolveService('IRemoteConfigService').init();
  start('IDeviceInfoSender');
  startEach('IThirdPartyDeviceIdSetter');
  startEach('IThirdPartyUserIdSetter');
  start('IAdvertisementInfoService');
  start('IAttributionService');
  await resolveService('IdentityApiService').init(CREDENTIAL_SETTINGS);
  await resolveService('IBrazeService').init();
  startEach('IPushNotificationService');
  start('IPushNotificationTokenService');
  await resolveService('IAuthenticationService').init();
  start('IOpenAppLogService');
  start('IOnboardingRecoveryService');
  await resolveService('AchievementsApiService').init();
  start('IHabitCalendarDataManager');
  start('IAppDateEntryManager');
  start('ILocalNotificationOpenAppEventProcessor');
  start('IInsightsService');
  start('ILocalNotificationStarter');
  start('IAchievementsService');
  start('IMotivationService');
  start('IAppIconService');
  startIfBound('IWidgetAppOpenedLogger');
  startIfBound('IWidgetUpdater');
  start('IWalkthroughTutorialService');
}
