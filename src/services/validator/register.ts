import { Validator, type IObjectValidator } from '@orlenta/lumetra';
import { container } from 'tsyringe';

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

const OBJECT_VALIDATORS = [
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
];

export function registerValidators(): void {
  container.register('IValidator', Validator);
  for (const validator of OBJECT_VALIDATORS)
    container.register<IObjectValidator>('IObjectValidator', validator);
}
