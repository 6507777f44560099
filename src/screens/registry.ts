import { lazyScreen } from './lazyScreen';
import { placeholderScreen } from './PlaceholderScreen';

// Every screen of the navigators, under the name that they use. A finished screen takes one line here:
//   export const TodayScreen = lazyScreen(() => import('./Today/TodayScreen'));
// Screens that share parts of their own come from one module. The bundler puts what two modules share into a
// chunk that every start waits for.

const habitScreens = () => import('./HabitScreens');

export const AccountInformationScreen = placeholderScreen('AccountInformationScreen');
export const AchievementShareScreen = placeholderScreen('AchievementShareScreen');
export const AchievementsScreen = placeholderScreen('AchievementsScreen');
export const AddHabitScreen = lazyScreen(habitScreens, 'AddHabitScreen');
export const AllHabitListScreen = placeholderScreen('AllHabitListScreen');
export const ArticleDetailScreen = placeholderScreen('ArticleDetailScreen');
export const AuthScreen = placeholderScreen('AuthScreen');
export const BadgeEarnedScreen = placeholderScreen('BadgeEarnedScreen');
export const CalendarScreen = placeholderScreen('CalendarScreen');
export const ChangePasswordScreen = placeholderScreen('ChangePasswordScreen');
export const ChangeThemeScreen = placeholderScreen('ChangeThemeScreen');
export const ConfirmEmailScreen = placeholderScreen('ConfirmEmailScreen');
export const CustomHabitScreen = lazyScreen(habitScreens, 'CustomHabitScreen');
export const DeveloperMenuScreen = placeholderScreen('DeveloperMenuScreen');
export const DiscoverCategoryDetailListScreen = placeholderScreen('DiscoverCategoryDetailListScreen');
export const DiscoverScreen = placeholderScreen('DiscoverScreen');
export const EditHabitScreen = lazyScreen(habitScreens, 'EditHabitScreen');
export const EditRoutineHabitScreen = lazyScreen(habitScreens, 'EditRoutineHabitScreen');
export const FeelingSelectionScreen = placeholderScreen('FeelingSelectionScreen');
export const ForgotPasswordScreen = placeholderScreen('ForgotPasswordScreen');
export const HabitItemStreakDetailScreen = placeholderScreen('HabitItemStreakDetailScreen');
export const HabitSelectionScreen = lazyScreen(habitScreens, 'HabitSelectionScreen');
export const HabitStreaksListScreen = placeholderScreen('HabitStreaksListScreen');
export const JournalTodayScreen = placeholderScreen('JournalTodayScreen');
export const LanguageScreen = placeholderScreen('LanguageScreen');
export const LoggingMainScreen = lazyScreen(
  () => import('./LoggingScreens/LoggingMainScreen/LoggingMainScreen'),
);
export const MotivationCarousel = placeholderScreen('MotivationCarousel');
export const MotivationPreferencesScreen = placeholderScreen('MotivationPreferencesScreen');
export const NotePreviewScreen = placeholderScreen('NotePreviewScreen');
export const NoteScreen = placeholderScreen('NoteScreen');
export const NotificationPreferencesScreen = placeholderScreen('NotificationPreferencesScreen');
export const OnboardingAllowNotificationsScreen = placeholderScreen('OnboardingAllowNotificationsScreen');
export const OnboardingCreatePlanScreen = lazyScreen(
  () => import('./OnboardingScreens/OnboardingCreatePlanScreen/OnboardingCreatePlanScreen'),
);
export const OnboardingRateUsScreen = placeholderScreen('OnboardingRateUsScreen');
export const OnboardingScreen = lazyScreen(
  () => import('./OnboardingScreens/OnboardingScreen/OnboardingScreen'),
);
export const OnboardingWelcomeScreen = lazyScreen(
  () => import('./OnboardingScreens/OnboardingWelcomeScreen/OnboardingWelcomeScreen'),
);
export const PrivacyWebViewScreen = placeholderScreen('PrivacyWebViewScreen');
export const ProfileEditScreen = placeholderScreen('ProfileEditScreen');
export const ProfileScreen = placeholderScreen('ProfileScreen');
export const QuizScreen = placeholderScreen('QuizScreen');
export const RoutineScreen = placeholderScreen('RoutineScreen');
export const SettingsScreen = placeholderScreen('SettingsScreen');
export const ShareMotivationScreen = placeholderScreen('ShareMotivationScreen');
export const SignInScreen = placeholderScreen('SignInScreen');
export const SignUpScreen = placeholderScreen('SignUpScreen');
export const TermsWebViewScreen = placeholderScreen('TermsWebViewScreen');
export const TodayMoodScreen = placeholderScreen('TodayMoodScreen');
export const TodayScreen = lazyScreen(() => import('./TodayScreen/TodayScreen'));
