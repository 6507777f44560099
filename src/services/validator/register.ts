import { Validator } from '@orlenta/lumetra';

import {
  AchievementsConfigValidator,
  AppIconConfigValidator,
  BannerConfigValidator,
  BrazeConfigValidator,
  CalendarScreenInitialTabConfigValidator,
  ExternalAuthenticatorsConfigValidator,
  HabitStreaksConfigValidator,
  InsightsConfigValidator,
  LocalizationConfigValidator,
  LocalNotificationConfigValidator,
  MinAppVersionConfigValidator,
  MotivationConfigValidator,
  OnboardingConfigValidator,
  RateUsConfigValidator,
  WalkthroughConfigValidator,
} from '#/config/AppConfigIndex';

import { registerList, registerTransient } from '../registration';

const OBJECT_VALIDATORS = {
  OnboardingConfigValidator,
  LocalNotificationConfigValidator,
  LocalizationConfigValidator,
  BannerConfigValidator,
  InsightsConfigValidator,
  RateUsConfigValidator,
  ExternalAuthenticatorsConfigValidator,
  WalkthroughConfigValidator,
  AchievementsConfigValidator,
  CalendarScreenInitialTabConfigValidator,
  MotivationConfigValidator,
  MinAppVersionConfigValidator,
  AppIconConfigValidator,
  BrazeConfigValidator,
  HabitStreaksConfigValidator,
};

export function registerValidators(): void {
  registerTransient('IValidator', Validator);
  registerList('IObjectValidator', OBJECT_VALIDATORS);
}
