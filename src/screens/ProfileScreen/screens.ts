import type { ScreenName } from '#/constants/AppConstantsIndex';
import type { BadgeItem } from '#/services/achievements/BadgeItem';

import { lazyScreen } from '../lazyScreen';
import { withUnmountMessage } from './achievements/withUnmountMessage';

declare module '#/navigation/RouteParams' {
  interface RouteParams {
    HABIT_ITEM_STREAK_DETAIL: { habitId: string };
    ACHIEVEMENTS: { referrerScreen?: ScreenName; referrerBadgeType?: string };
    BADGE_EARNED: { badgeData: BadgeItem[]; referrerScreen?: ScreenName };
    ACHIEVEMENT_SHARE: { badgeData: BadgeItem };
  }
}

export const ProfileScreen = lazyScreen(() => import('./ProfileScreen'));
export const HabitStreaksListScreen = lazyScreen(() => import('./streaks/HabitStreaksListScreen'));
export const HabitItemStreakDetailScreen = lazyScreen(
  () => import('./HabitItemStreakDetailScreen/HabitItemStreakDetailScreen'),
);
export const AllHabitListScreen = lazyScreen(() => import('../AllHabitListScreen/AllHabitListScreen'));
export const AchievementsScreen = lazyScreen(() => import('./achievements/AchievementsScreen'));
export const BadgeEarnedScreen = withUnmountMessage(
  lazyScreen(() => import('./achievements/BadgeEarnedScreen')),
);
export const AchievementShareScreen = lazyScreen(() => import('./achievements/AchievementShareScreen'));
