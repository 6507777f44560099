import { placeholderScreen } from '../PlaceholderScreen';

export const AccountInformationScreen = placeholderScreen('AccountInformationScreen');
export const DeveloperMenuScreen = placeholderScreen('DeveloperMenuScreen');
export const LanguageScreen = placeholderScreen('LanguageScreen');
export const ProfileEditScreen = placeholderScreen('ProfileEditScreen');
export const SettingsScreen = placeholderScreen('SettingsScreen');
