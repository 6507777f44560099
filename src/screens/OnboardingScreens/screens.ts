import { lazyScreen } from '../lazyScreen';

export * from './handOffScreens';
export const OnboardingScreen = lazyScreen(() => import('./OnboardingScreen/OnboardingScreen'));
export const OnboardingWelcomeScreen = lazyScreen(
  () => import('./OnboardingWelcomeScreen/OnboardingWelcomeScreen'),
);
