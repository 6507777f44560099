export { MotivationBanner } from './MotivationBanner';
export { MotivationThemeAndShareButtonContainer } from './MotivationThemeAndShareButtonContainer';
