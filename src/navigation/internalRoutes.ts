import type { LocalizationKey } from '@orlenta/lumetra';
import type { StackNavigationOptions } from '@react-navigation/stack';

import { IS_IOS, type ScreenName, Screens } from '#/constants/AppConstantsIndex';
import type { ScreenComponent } from '#/screens/lazyScreen';
import * as Registry from '#/screens/registry';

import { InternalTab } from './InternalTab';
import { CardTransitions } from './stacks/cardTransitions';
import { LoggingStack } from './stacks/LoggingStack';
import { SharedElementStack } from './stacks/SharedElementStack';

export interface StackRoute {
  name: ScreenName;
  component: ScreenComponent;
  /** The text in the header. */
  title?: LocalizationKey;
  options?: StackNavigationOptions;
}

const NO_HEADER: StackNavigationOptions = { headerShown: false };
const NO_HEADER_NO_GESTURE: StackNavigationOptions = { headerShown: false, gestureEnabled: false };

/** On iOS the tabs, the article and the category screen are nested in the shared-element stack. */
const HOME: StackRoute[] = IS_IOS
  ? [{ name: Screens.SHARED_ELEMENT_STACK, component: SharedElementStack, options: NO_HEADER }]
  : [
      { name: Screens.INTERNAL_TAB, component: InternalTab, options: NO_HEADER },
      {
        name: Screens.ARTICLE_DETAIL,
        component: Registry.ArticleDetailScreen,
        options: { ...NO_HEADER_NO_GESTURE, cardOverlayEnabled: true, ...CardTransitions.revealFromBottom },
      },
      {
        name: Screens.DISCOVER_CATEGORY_DETAIL_LIST_SCREEN,
        component: Registry.DiscoverCategoryDetailListScreen,
        options: NO_HEADER_NO_GESTURE,
      },
    ];

export const INTERNAL_CARDS: StackRoute[] = [
  ...HOME,
  { name: Screens.SIGN_IN_INTERNAL, component: Registry.SignInScreen },
  { name: Screens.FORGOT_PASSWORD, component: Registry.ForgotPasswordScreen },
  { name: Screens.CONFIRM_EMAIL, component: Registry.ConfirmEmailScreen, options: NO_HEADER },
  { name: Screens.SIGN_UP, component: Registry.SignUpScreen },
  { name: Screens.AUTH, component: Registry.AuthScreen, options: NO_HEADER },
  { name: Screens.TERMS_WEB_VIEW, component: Registry.TermsWebViewScreen },
  { name: Screens.PRIVACY_WEB_VIEW, component: Registry.PrivacyWebViewScreen },
  {
    name: Screens.PROFILE_EDIT,
    component: Registry.ProfileEditScreen,
    title: 'settingsScreen_accountSection_profile_text',
  },
  {
    name: Screens.LANGUAGE,
    component: Registry.LanguageScreen,
    title: 'settingsScreen_appSection_language_text',
  },
  {
    name: Screens.HABIT_STREAKS_LIST,
    component: Registry.HabitStreaksListScreen,
    title: 'habitStreakSheet_topBar_text',
  },
  {
    name: Screens.HABIT_ITEM_STREAK_DETAIL,
    component: Registry.HabitItemStreakDetailScreen,
    options: NO_HEADER_NO_GESTURE,
  },
  { name: Screens.SETTINGS, component: Registry.SettingsScreen, title: 'settingsScreen_title_text' },
  {
    name: Screens.NOTIFICATION,
    component: Registry.NotificationPreferencesScreen,
    title: 'settingsScreen_appSection_notifications_text',
  },
  {
    name: Screens.LOGGING_MAIN_SCREEN,
    component: Registry.LoggingMainScreen,
    options: { ...NO_HEADER_NO_GESTURE, cardOverlayEnabled: false, presentation: 'transparentModal' },
  },
  { name: Screens.ACHIEVEMENTS, component: Registry.AchievementsScreen, title: 'awardsScreen_topBar_text' },
  {
    name: Screens.BADGE_EARNED,
    component: Registry.BadgeEarnedScreen,
    options: { ...NO_HEADER, cardOverlayEnabled: true, ...CardTransitions.badge },
  },
  { name: Screens.QUIZ, component: Registry.QuizScreen, options: NO_HEADER_NO_GESTURE },
  {
    name: Screens.MOTIVATION_CAROUSEL_SCREEN,
    component: Registry.MotivationCarousel,
    options: { ...NO_HEADER_NO_GESTURE, ...CardTransitions.verticalSlide },
  },
  {
    name: Screens.MOTIVATION_SHARE_SCREEN,
    component: Registry.ShareMotivationScreen,
    options: { ...NO_HEADER_NO_GESTURE, ...CardTransitions.verticalSlide },
  },
  {
    name: Screens.ALL_HABIT_LIST_SCREEN,
    component: Registry.AllHabitListScreen,
    title: 'habitListScreen_title_text',
  },
  {
    name: Screens.MOTIVATION_PREFERENCES_SCREEN,
    component: Registry.MotivationPreferencesScreen,
    title: 'settingsScreen_appSection_motivations_text',
  },
];

/** Routes that are presented as modal sheets. */
export const INTERNAL_MODALS: StackRoute[] = [
  { name: Screens.ACCOUNT_INFORMATION, component: Registry.AccountInformationScreen },
  { name: Screens.CHANGE_PASSWORD_SCREEN, component: Registry.ChangePasswordScreen },
  { name: Screens.NOTE_SCREEN, component: Registry.NoteScreen },
  { name: Screens.LOGGING_STACK, component: LoggingStack },
  { name: Screens.EDIT_HABIT, component: Registry.EditHabitScreen },
  { name: Screens.EDIT_ROUTINE_HABIT, component: Registry.EditRoutineHabitScreen },
  { name: Screens.ROUTINE_SCREEN, component: Registry.RoutineScreen },
  { name: Screens.JOURNAL_TODAY_SCREEN, component: Registry.JournalTodayScreen },
  { name: Screens.ACHIEVEMENT_SHARE, component: Registry.AchievementShareScreen },
  { name: Screens.MOTIVATION_CHANGE_THEME_SCREEN, component: Registry.ChangeThemeScreen },
];
