export * from './goalUnits';
export { HABIT_TIME_TITLES, HabitTimeId } from './HabitTimeId';
export type { HabitGroup } from './groupHabits';
export * from './repeatFrequency';
export { sortHabits, sortWidgetHabits } from './sortHabits';
export * from './stickers';
export * from './todayCard';
