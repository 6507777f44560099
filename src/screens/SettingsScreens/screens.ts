import { lazyScreen } from '../lazyScreen';

export const AccountInformationScreen = lazyScreen(
  () => import('./AccountInformationScreen/AccountInformationScreen'),
);
export const DeveloperMenuScreen = lazyScreen(() => import('./DeveloperMenuScreen/DeveloperMenuScreen'));
export const LanguageScreen = lazyScreen(() => import('./LanguageScreen'));
export const ProfileEditScreen = lazyScreen(() => import('./ProfileEditScreen/ProfileEditScreen'));
export const SettingsScreen = lazyScreen(() => import('./SettingsScreen'));
