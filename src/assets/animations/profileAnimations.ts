import { AppAnimations } from './AppAnimations';
import { sized } from './sized';

export const PROFILE_STREAKS_CONTAINER_SKELETON = sized(
  303,
  144,
  () => import('./Profile/profileScreenStreaksContainerSkeleton.json'),
);
export const PROFILE_STREAKS_LIST_SCREEN_SKELETON = sized(
  375,
  846,
  () => import('./Profile/profileStreaksListScreenSkeleton.json'),
);
export const HABIT_STREAK_DETAIL_SCREEN_SKELETON = sized(
  375,
  812,
  () => import('./Profile/habitStreakDetailScreenSkeleton.json'),
);
export const HABIT_LIST_SKELETON = sized(327, 616, () => import('./Profile/habitListSkeleton.json'));
export const BADGE_LIST_SKELETON = sized(327, 1172, AppAnimations.badgesSkeletonNewPacked);
