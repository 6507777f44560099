import { registerAchievementsApiServices, registerAchievementServices } from './achievements/register';
import { registerAdvertisementServices, registerDeviceInfoSenders } from './advertising/register';
import { registerThirdPartyIdSetters, registerUserPropertiesSetters } from './analyticsUser/register';
import { registerApiServices } from './api/register';
import { registerAppIconService } from './appIcon/register';
import { registerAuthenticationServices } from './authentication/register';
import { registerBannerQuery } from './banner/register';
import { registerCQRSServices } from './cqrs/register';
import { registerCrashlyticsServices } from './crashReports/register';
import { registerDeepLinkService } from './deepLink/register';
import { registerInsightsServices, registerStoryClosedEventProcessor } from './discover/register';
import { registerBrazeService } from './engagement/register';
import { registerEventLoggerFilters, registerEventLoggingServices } from './events/register';
import { registerHabitCalendarServices } from './habitCalendar/register';
import { registerHabitHandlers } from './habits/register';
import { registerJournalHandlers } from './journal/register';
import { registerFormatters, registerLocalizationServices } from './localization/register';
import { registerMotivationService } from './motivation/register';
import { registerLocalNotificationServices } from './notifications/register';
import { registerOnboardingServices } from './onboarding/register';
import { registerOpenAppLogService } from './openAppLog/register';
import { registerPopUpQueueServices } from './popUpQueue/register';
import { registerPushNotificationServices } from './push/register';
import { registerRemoteConfigServices } from './remoteConfig/register';
import { registerScreenRecorder } from './screenRecorder/register';
import { registerStorageServices } from './storage/register';
import { registerCustomerSupportServices } from './support/register';
import { registerUserHandlers } from './user/register';
import { registerValidators } from './validator/register';
import { registerSharedPreferences, registerWidgetServices } from './widget/register';
import { registerWalkthroughTutorialServices } from './walkthrough/register';

function registerCommonServices(): void {
  registerFormatters();
  registerScreenRecorder();
  registerHabitCalendarServices();
}

/** Each binds the tokens of its area. A later binding of a token wins, and lists keep this order. */
export const REGISTRATIONS = [
  registerLocalizationServices,
  registerStorageServices,
  registerCrashlyticsServices,
  registerRemoteConfigServices,
  registerPushNotificationServices,
  registerAuthenticationServices,
  registerBrazeService,
  registerEventLoggingServices,
  registerUserPropertiesSetters,
  registerThirdPartyIdSetters,
  registerAdvertisementServices,
  registerDeviceInfoSenders,
  registerValidators,
  registerApiServices,
  registerCQRSServices,
  registerUserHandlers,
  registerHabitHandlers,
  registerJournalHandlers,
  registerBannerQuery,
  registerCustomerSupportServices,
  registerCommonServices,
  registerPopUpQueueServices,
  registerEventLoggerFilters,
  registerLocalNotificationServices,
  registerInsightsServices,
  registerStoryClosedEventProcessor,
  registerOnboardingServices,
  registerWalkthroughTutorialServices,
  registerAchievementServices,
  registerAchievementsApiServices,
  registerOpenAppLogService,
  registerAppIconService,
  registerMotivationService,
  registerDeepLinkService,
  registerSharedPreferences,
  registerWidgetServices,
];
