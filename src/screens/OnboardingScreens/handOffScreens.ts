import { lazyScreen } from '../lazyScreen';

// In a file of their own, because the pager of the questionnaire downloads them before it opens them.

export const OnboardingAllowNotificationsScreen = lazyScreen(
  () => import('./OnboardingAllowNotificationsScreen/OnboardingAllowNotificationsScreen'),
);
export const OnboardingCreatePlanScreen = lazyScreen(
  () => import('./OnboardingCreatePlanScreen/OnboardingCreatePlanScreen'),
);
export const OnboardingRateUsScreen = lazyScreen(
  () => import('./OnboardingRateUsScreen/OnboardingRateUsScreen'),
);
