import { lazyScreen } from '../lazyScreen';
import { placeholderScreen } from '../PlaceholderScreen';

export const OnboardingAllowNotificationsScreen = placeholderScreen('OnboardingAllowNotificationsScreen');
export const OnboardingCreatePlanScreen = lazyScreen(
  () => import('./OnboardingCreatePlanScreen/OnboardingCreatePlanScreen'),
);
export const OnboardingRateUsScreen = placeholderScreen('OnboardingRateUsScreen');
export const OnboardingScreen = lazyScreen(() => import('./OnboardingScreen/OnboardingScreen'));
export const OnboardingWelcomeScreen = lazyScreen(
  () => import('./OnboardingWelcomeScreen/OnboardingWelcomeScreen'),
);
