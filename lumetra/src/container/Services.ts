import type { IStoryClosedEventProcessor } from '../components/stories/types';
import type * as Formatters from '../formatters';
import type { IClientConfigGetter, IHealthKitService } from '../health/IHealthKitService';
import type { ILoggingTabHandler } from '../logging/tabs/ILoggingTabHandler';
import type { LegalPages } from '../screens/legal/legalAddresses';
import type * as Lumetra from '../services/LumetraServicesIndex';

/**
 * The type behind every service token. Each area adds its own tokens:
 *
 * @example
 * declare module '@orlenta/lumetra' {
 *   interface Services {
 *     IMotivationService: IMotivationService;
 *   }
 * }
 */
export interface Services {
  IAdvertisementInfoService: Lumetra.IAdvertisementInfoService;
  IApiSettings: Lumetra.ApiSettings;
  IAsyncCommandHandler: Lumetra.IAsyncCommandHandler;
  IAsyncQueryExecutor: Lumetra.IAsyncQueryExecutor;
  IAttributionService: Lumetra.IAttributionService;
  IAttributionSettings: Lumetra.AttributionSettings;
  IAuthenticationService: Lumetra.IAuthenticationService;
  IAuthLoginProcessor: Lumetra.IAuthLoginProcessor;
  IAuthLogoutProcessor: Lumetra.IAuthLogoutProcessor;
  IAvailableLanguagesGetter: Lumetra.IAvailableLanguagesGetter;
  ICacheService: Lumetra.ICacheService;
  IClientConfigGetter: IClientConfigGetter;
  ICommandBus: Lumetra.ICommandBus;
  ICommandHandler: Lumetra.ICommandHandler;
  ICrashlyticsService: Lumetra.ICrashlyticsService;
  IDateFormatter: Formatters.IDateFormatter;
  IDateFormatterFactory: Formatters.IDateFormatterFactory;
  IDeepLinkService: Lumetra.IDeepLinkService;
  IdentityApiService: Lumetra.LumetraIdentityAPIService;
  IDeviceStorage: Lumetra.IDeviceStorage;
  IHealthKitService: IHealthKitService;
  II18NService: Lumetra.II18NService;
  IInsightApiService: Lumetra.InsightApiService;
  IKeychain: Lumetra.IKeychain;
  ILegalPages: LegalPages;
  ILocalizationService: Lumetra.ILocalizationService;
  ILocalizationSource: Lumetra.ILocalizationSource;
  ILocalNotification: Lumetra.ILocalNotification;
  ILocalNotificationService: Lumetra.ILocalNotificationService;
  ILocalNotificationSettings: Lumetra.LocalNotificationSettings;
  ILoggingTabHandler: ILoggingTabHandler;
  INumberFormatter: Formatters.INumberFormatter;
  INumberFormatterFactory: Formatters.INumberFormatterFactory;
  IObjectValidator: Lumetra.IObjectValidator;
  IPeriodApiService: Lumetra.PeriodApiService;
  IPopUpQueue: Lumetra.IPopUpQueue;
  IPushNotificationTokenService: Lumetra.IPushNotificationTokenService;
  IQueryExecutor: Lumetra.IQueryExecutor;
  IQueryProcessor: Lumetra.IQueryProcessor;
  IStoryClosedEventProcessor: IStoryClosedEventProcessor;
  IThirdPartyAuthenticator: Lumetra.IThirdPartyAuthenticator;
  IThirdPartyScreenRecorder: Lumetra.IThirdPartyScreenRecorder;
  ITimeFormatter: Formatters.ITimeFormatter;
  ITimeFormatterFactory: Formatters.ITimeFormatterFactory;
  IValidator: Lumetra.IValidator;
  IZendeskPayloadGetter: Lumetra.IZendeskPayloadGetter;
}

export type ServiceToken = keyof Services;
