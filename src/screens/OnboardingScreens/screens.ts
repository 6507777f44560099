import { lazyScreen } from '../lazyScreen';

export const OnboardingAllowNotificationsScreen = lazyScreen(
  () => import('./OnboardingAllowNotificationsScreen/OnboardingAllowNotificationsScreen'),
);
export const OnboardingCreatePlanScreen = lazyScreen(
  () => import('./OnboardingCreatePlanScreen/OnboardingCreatePlanScreen'),
);
export const OnboardingRateUsScreen = lazyScreen(
  () => import('./OnboardingRateUsScreen/OnboardingRateUsScreen'),
);
export const OnboardingScreen = lazyScreen(() => import('./OnboardingScreen/OnboardingScreen'));
export const OnboardingWelcomeScreen = lazyScreen(
  () => import('./OnboardingWelcomeScreen/OnboardingWelcomeScreen'),
);
