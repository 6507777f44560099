export { AppIconConfigValidator } from './AppIconConfigValidator';
export { BannerConfigValidator } from './BannerConfigValidator';
export { LocalizationConfigValidator } from './LocalizationConfigValidator';
export { LocalNotificationConfigValidator } from './LocalNotificationConfigValidator';
export { MinAppVersionConfigValidator } from './MinAppVersionConfigValidator';
export { MotivationConfigValidator } from './MotivationConfigValidator';
export { OnboardingConfigValidator } from './OnboardingConfigValidator';
export { RateUsConfigValidator } from './RateUsConfigValidator';
export {
  AchievementsConfigValidator,
  BrazeConfigValidator,
  CalendarScreenInitialTabConfigValidator,
  ExternalAuthenticatorsConfigValidator,
  HabitStreaksConfigValidator,
  InsightsConfigValidator,
  WalkthroughConfigValidator,
} from './smallDocumentValidators';
