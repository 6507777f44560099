// Every screen of the navigators. Each family declares its own, with their route parameters.
export * from './AuthScreens/screens';
export * from './CalendarScreen/screens';
export * from './DiscoverScreen/screens';
export * from './HabitScreens/screens';
export * from './LoggingScreens/screens';
export * from './MotivationScreens/screens';
export * from './NotificationPreferencesScreen/screens';
export * from './OnboardingScreens/screens';
export * from './ProfileScreen/screens';
export * from './SettingsScreens/screens';
export * from './TodayScreen/screens';

// Shown by the start-up component, outside the navigators.
export { ForceUpdateScreen } from '#/startup/ForceUpdateScreen';
export { InternetConnectionErrorScreen } from '#/startup/InternetConnectionErrorScreen';
