import { AuthProvider } from '@orlenta/lumetra';

import type { OnboardingTabId } from '#/constants/onboarding';
import { Screens } from '#/constants/screens';

import type { LocalNotificationConfig } from './localNotifications';

/** Texts that replace the app's own: language tag, then localization key. Languages may be missing. */
export type LocalizationsConfig = Record<string, Record<string, string>>;

export interface BannerConfig {
  bannerConfigId: string;
  plus: {
    enabled: boolean;
    /** Picture address for each language tag. */
    image?: Record<string, string>;
    button?: { textKey?: string; color: string; tapColor: string; textColor: string };
    /** The deep link that a press on the banner opens. */
    deeplink?: string;
  };
}

export interface InsightsConfig {
  insightsConfigId: string;
  isCloseButtonVisible: boolean;
  availableLanguages: string[];
}

export interface OnboardingConfig {
  id: string;
  /** In the order in which the pager shows them. */
  tabs: { id: OnboardingTabId }[];
  /** The tabs at which a separate screen opens: plan creation, notification permission, store rating. */
  createPlanTabId?: OnboardingTabId;
  allowNotificationsFlowTabId?: OnboardingTabId;
  rateUsFlowTabId?: OnboardingTabId;
  firstHabitStartCloseButtonEnabled: boolean;
}

/** A moment at which the rating dialog may open by itself. */
export enum RateUsTriggerAction {
  AfterFirstHabitCreation = 'AfterFirstHabitCreation',
}

export interface RateUsConfig {
  rateUsConfigId: string;
  isEnabled: boolean;
  triggerAction: RateUsTriggerAction[];
  onboardingRateUsScreenButtonKey?: string;
  rateUsModalCtaButtonKey?: string;
}

export const EXTERNAL_AUTHENTICATORS = [
  AuthProvider.GOOGLE,
  AuthProvider.APPLE,
  AuthProvider.FACEBOOK,
] as const;

export type ExternalAuthenticator = (typeof EXTERNAL_AUTHENTICATORS)[number];

export interface ExternalAuthenticatorsConfig {
  configId: string;
  availableAuthenticators: ExternalAuthenticator[];
}

export interface WalkthroughConfig {
  walkthroughConfigId: string;
  enabled: boolean;
}

export interface AchievementsConfig {
  achievementsConfigId: string;
  enabled: boolean;
  /** The polling interval for newly earned badges, in milliseconds. */
  badgeEarnedControlFrequency: number;
}

/** The screens on which a motivation banner may be configured. */
export const AcceptableSpacesForMotivationBanner = [Screens.DISCOVER, Screens.TODAY] as const;

export interface MotivationTheme {
  id: string;
  /** Addresses of the small card picture, the full background and the blurred background. */
  tinyImage: string;
  image: string;
  blurImage: string;
}

export interface MotivationConfig {
  motivationConfigId: string;
  enabled: boolean;
  plusUserSpaces: (typeof AcceptableSpacesForMotivationBanner)[number][];
  howManyTextWillDisplayEachDay: number;
  /** The first one is selected until the user picks another. */
  themeImageData: MotivationTheme[];
}

export const CALENDAR_TABS = ['CALENDAR', 'JOURNAL'] as const;

export interface CalendarScreenInitialTabConfig {
  calendarScreenInitialTabConfigId: string;
  initialTab: (typeof CALENDAR_TABS)[number];
}

export interface BrazeConfig {
  enabled: boolean;
}

export enum AppIconName {
  Default = 'Default',
  Xmas = 'Xmas',
}

/** Whether the two times of a document are the device's local time or UTC. */
export enum DateType {
  local = 'local',
  global = 'global',
}

export interface AppIconConfig {
  appIconConfigId: string;
  enabled: boolean;
  /** A remote document may name an icon that this version of the app does not have. */
  iconName: string;
  dateType?: DateType;
  /** Both "YYYY-MM-DD HH:mm"; between them the launcher shows the named icon. */
  startDate: string;
  endDate: string;
}

export interface HabitStreaksConfig {
  habitStreaksConfigId: string;
  enabled: boolean;
}

/** The document type that the JSON getter returns for each key. */
export interface RemoteConfigDocuments {
  local_notification_config: LocalNotificationConfig;
  localizations_config: LocalizationsConfig;
  banner_config: BannerConfig;
  insights_config: InsightsConfig;
  onboarding_config: OnboardingConfig;
  rate_us_config: RateUsConfig;
  external_authenticators_config: ExternalAuthenticatorsConfig;
  walkthrough_config: WalkthroughConfig;
  achievements_config: AchievementsConfig;
  motivation_config: MotivationConfig;
  calendar_screen_initial_tab_config: CalendarScreenInitialTabConfig;
  braze_config: BrazeConfig;
  app_icon_config: AppIconConfig;
  habit_streaks_config: HabitStreaksConfig;
}

/** "min_app_version" is plain text and has no document. */
export type RemoteConfigKey = keyof RemoteConfigDocuments | 'min_app_version';
