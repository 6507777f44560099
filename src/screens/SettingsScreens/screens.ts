import { lazyScreen } from '../lazyScreen';
import { placeholderScreen } from '../PlaceholderScreen';

export const AccountInformationScreen = lazyScreen(
  () => import('./AccountInformationScreen/AccountInformationScreen'),
);
export const DeveloperMenuScreen = placeholderScreen('DeveloperMenuScreen');
export const LanguageScreen = lazyScreen(() => import('./LanguageScreen'));
export const ProfileEditScreen = lazyScreen(() => import('./ProfileEditScreen/ProfileEditScreen'));
export const SettingsScreen = lazyScreen(() => import('./SettingsScreen'));
