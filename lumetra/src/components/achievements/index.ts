export { LumetraAchievements, type LumetraAchievementsProps } from './list/LumetraAchievements';
export {
  LumetraAchievementsRecentBadges,
  type LumetraAchievementsRecentBadgesProps,
} from './list/LumetraAchievementsRecentBadges';
export {
  LumetraAchievementsRecord,
  type LumetraAchievementsRecordProps,
} from './list/LumetraAchievementsRecord';
export {
  LumetraAchievementShareItem,
  type LumetraAchievementShareItemProps,
} from './LumetraAchievementShareItem';
export {
  LumetraAchievementsBadgeEarned,
  type LumetraAchievementsBadgeEarnedProps,
} from './page/LumetraAchievementsBadgeEarned';
export type { IAchievementItem, IAchievementSection } from './types';
