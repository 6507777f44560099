import { placeholderScreen } from '../PlaceholderScreen';

export const AchievementShareScreen = placeholderScreen('AchievementShareScreen');
export const AchievementsScreen = placeholderScreen('AchievementsScreen');
export const AllHabitListScreen = placeholderScreen('AllHabitListScreen');
export const BadgeEarnedScreen = placeholderScreen('BadgeEarnedScreen');
export const HabitItemStreakDetailScreen = placeholderScreen('HabitItemStreakDetailScreen');
export const HabitStreaksListScreen = placeholderScreen('HabitStreaksListScreen');
export const ProfileScreen = placeholderScreen('ProfileScreen');
