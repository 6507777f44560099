import type { LottieSource } from '@orlenta/platform';

/** The app's animations. Each document is fetched when its animation first shows. */
export const AppAnimations = {
  loadingAnimation: () => import('./Loading/loadingAnimation.json'),
  habitSelectionSkeleton: () => import('./HabitSelection/habitSelection.json'),
  editHabitSkeleton: () => import('./HabitScreenBody/editHabitSkeleton.json'),
  dateDetailSheetListSkeleton: () => import('./Calendar/DateDetailSheetListSkeleton.json'),
  dateDetailSheetFireSuccess: () => import('./Calendar/DateDetailSheetFireSuccess.json'),
  journalScreenSkeleton: () => import('./Calendar/JournalScreenSkeleton.json'),
  onboardingHeaderAnimationOne: () => import('./Onboarding/onboardingHeaderAnimationOne.json'),
  onboardingHeaderAnimationTwo: () => import('./Onboarding/onboardingHeaderAnimationTwo.json'),
  onboardingHeaderAnimationThree: () => import('./Onboarding/onboardingHeaderAnimationThree.json'),
  comeOn: () => import('./Onboarding/comeOn.json'),
  badgesSkeletonNewPacked: () => import('./Achievement/badgeListSkeletonNewPacked.json'),
  hiThere: () => import('./Onboarding/hiThere.json'),
} satisfies Record<string, LottieSource>;

/** Of the plan-creation screen alone. */
export const creatingPlan: LottieSource = () => import('./CreatingPlan/creatingPlan.json');
