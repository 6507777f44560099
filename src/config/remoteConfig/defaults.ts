import { OnboardingTabId } from '#/constants/onboarding';
import { Screens } from '#/constants/screens';

import { AppConfig } from '../AppConfig';
import { DotEnv } from '../DotEnv';
import {
  AppIconName,
  DateType,
  EXTERNAL_AUTHENTICATORS,
  RateUsTriggerAction,
  type AchievementsConfig,
  type AppIconConfig,
  type BannerConfig,
  type BrazeConfig,
  type CalendarScreenInitialTabConfig,
  type ExternalAuthenticatorsConfig,
  type HabitStreaksConfig,
  type InsightsConfig,
  type LocalizationsConfig,
  type MotivationConfig,
  type MotivationTheme,
  type OnboardingConfig,
  type RateUsConfig,
  type RemoteConfigKey,
  type WalkthroughConfig,
} from './documents';
import { LocalNotificationConfigDefaults } from './localNotifications';

const IN_APP_DEFAULT = 'in-app-default';

/** Has an empty record for each language, so that callers can index it without a check. */
const LocalizationsConfigDefaults: LocalizationsConfig = Object.fromEntries(
  AppConfig.availableLanguages.map((language) => [language, {}]),
);

const BannerConfigDefaults: BannerConfig = { bannerConfigId: IN_APP_DEFAULT, plus: { enabled: false } };

export const InsightsConfigDefaults: InsightsConfig = {
  insightsConfigId: IN_APP_DEFAULT,
  isCloseButtonVisible: true,
  availableLanguages: ['en', 'tr'],
};

const OnboardingConfigDefaults: OnboardingConfig = {
  id: IN_APP_DEFAULT,
  tabs: [
    OnboardingTabId.JUSTIFICATION_SECRET,
    OnboardingTabId.JUSTIFICATION_EFFORTS,
    OnboardingTabId.JUSTIFICATION_SCIENCE,
    OnboardingTabId.VALUE_TODAY,
    OnboardingTabId.VALUE_DISCOVER,
    OnboardingTabId.VALUE_JOURNAL,
    OnboardingTabId.CHAR_INTRO,
    OnboardingTabId.AGE,
    OnboardingTabId.GENDER,
    OnboardingTabId.SLEEP_DURATION,
    OnboardingTabId.SLEEP_JUSTIFICATION,
    OnboardingTabId.GETTING_OUT_OF_BED,
    OnboardingTabId.ENERGY_LEVEL,
    OnboardingTabId.ACTIVITY_LEVEL,
    OnboardingTabId.STRESS_LEVEL,
    OnboardingTabId.LIFESTYLE_SATISFACTION,
    OnboardingTabId.WELLNESS_JUSTIFICATION,
    OnboardingTabId.DISTRACTION_LEVEL,
    OnboardingTabId.PROCRASTINATION_LEVEL,
    OnboardingTabId.FOCUS_JUSTIFICATION,
    OnboardingTabId.SUPPORT_SYSTEM,
    OnboardingTabId.HABIT_MOTIVATION,
    OnboardingTabId.STATEMENT_PROCRASTINATION,
    OnboardingTabId.STATEMENT_TIRED,
    OnboardingTabId.STATEMENT_BUSY,
    OnboardingTabId.PERSONAL_SUMMARY,
    OnboardingTabId.STATEMENT_ROUTINES,
    OnboardingTabId.STATEMENT_PRODUCTIVE,
    OnboardingTabId.STATEMENT_DEDICATION,
    OnboardingTabId.SIGN_CONTRACT,
    OnboardingTabId.FIRST_HABIT_INTRODUCTION,
    OnboardingTabId.FIRST_HABIT_START,
    OnboardingTabId.FIRST_HABIT_COMPLETED,
    OnboardingTabId.STREAKS,
    OnboardingTabId.GREETINGS,
  ].map((id) => ({ id })),
  createPlanTabId: OnboardingTabId.PERSONAL_SUMMARY,
  allowNotificationsFlowTabId: OnboardingTabId.STATEMENT_ROUTINES,
  rateUsFlowTabId: OnboardingTabId.AGE,
  firstHabitStartCloseButtonEnabled: true,
};

export const RateUsConfigDefaults: RateUsConfig = {
  rateUsConfigId: IN_APP_DEFAULT,
  isEnabled: true,
  triggerAction: [RateUsTriggerAction.AfterFirstHabitCreation],
  onboardingRateUsScreenButtonKey: 'rateUsModal_rateUsButton_text',
  rateUsModalCtaButtonKey: 'rateUsModal_rateUsButton_text',
};

export const ExternalAuthenticatorsConfigDefaults: ExternalAuthenticatorsConfig = {
  configId: IN_APP_DEFAULT,
  availableAuthenticators: [...EXTERNAL_AUTHENTICATORS],
};

export const WalkthroughConfigDefaults: WalkthroughConfig = {
  walkthroughConfigId: IN_APP_DEFAULT,
  enabled: true,
};

export const AchievementsConfigDefaults: AchievementsConfig = {
  achievementsConfigId: IN_APP_DEFAULT,
  enabled: true,
  badgeEarnedControlFrequency: 10_000,
};

function motivationTheme(id: string): MotivationTheme {
  const picture = `${DotEnv.VELORA_APP_API_HOST}/motivation/${id}`;
  return {
    id,
    tinyImage: `${picture}.jpg`,
    image: `${picture}+Background.jpg`,
    blurImage: `${picture}+blur.jpg`,
  };
}

export const MotivationConfigDefaults: MotivationConfig = {
  motivationConfigId: IN_APP_DEFAULT,
  enabled: true,
  plusUserSpaces: [Screens.TODAY, Screens.DISCOVER],
  howManyTextWillDisplayEachDay: 3,
  themeImageData: [
    'AffirmationsImage',
    'CityImage',
    'LeopheartImage',
    'SilkImage',
    'ConfidanceImage',
    'DreamyImage',
    'LoveFreeImage',
    'CalmImage',
    'Disco1Image',
    'DiscoImage',
    'NotepadImage',
    'SolitudeImage',
    'HorizonImage',
    'SoothingImage',
    'SparklingImage',
    'LovePlusImage',
    'PixelImage',
    'StairsImage',
    'CrescentImage',
    'IceImage',
    'XmasImage',
    'DecorationImage',
    'StarImage',
    'PinkPantherImage',
    'FallImage',
  ].map(motivationTheme),
};

const CalendarScreenInitialTabConfigDefaults: CalendarScreenInitialTabConfig = {
  calendarScreenInitialTabConfigId: IN_APP_DEFAULT,
  initialTab: 'JOURNAL',
};

const BrazeConfigDefaults: BrazeConfig = { enabled: true };

export const AppIconConfigDefaults: AppIconConfig = {
  appIconConfigId: IN_APP_DEFAULT,
  enabled: false,
  iconName: AppIconName.Xmas,
  dateType: DateType.local,
  startDate: '2024-12-01 00:00',
  endDate: '2025-01-01 23:59',
};

const HabitStreaksConfigDefaults: HabitStreaksConfig = {
  habitStreaksConfigId: IN_APP_DEFAULT,
  enabled: true,
};

/** The fallback for each key that the server does not send, serialized as the server would send it. */
export const RemoteConfigDefaults: Record<RemoteConfigKey, string> = {
  local_notification_config: JSON.stringify(LocalNotificationConfigDefaults),
  localizations_config: JSON.stringify(LocalizationsConfigDefaults),
  banner_config: JSON.stringify(BannerConfigDefaults),
  insights_config: JSON.stringify(InsightsConfigDefaults),
  onboarding_config: JSON.stringify(OnboardingConfigDefaults),
  rate_us_config: JSON.stringify(RateUsConfigDefaults),
  external_authenticators_config: JSON.stringify(ExternalAuthenticatorsConfigDefaults),
  walkthrough_config: JSON.stringify(WalkthroughConfigDefaults),
  achievements_config: JSON.stringify(AchievementsConfigDefaults),
  motivation_config: JSON.stringify(MotivationConfigDefaults),
  calendar_screen_initial_tab_config: JSON.stringify(CalendarScreenInitialTabConfigDefaults),
  braze_config: JSON.stringify(BrazeConfigDefaults),
  app_icon_config: JSON.stringify(AppIconConfigDefaults),
  min_app_version: '0.0.0',
  habit_streaks_config: JSON.stringify(HabitStreaksConfigDefaults),
};
