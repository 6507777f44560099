import { placeholderScreen } from '../PlaceholderScreen';

export const ChangeThemeScreen = placeholderScreen('ChangeThemeScreen');
export const MotivationCarousel = placeholderScreen('MotivationCarousel');
export const MotivationPreferencesScreen = placeholderScreen('MotivationPreferencesScreen');
export const ShareMotivationScreen = placeholderScreen('ShareMotivationScreen');
