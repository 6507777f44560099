import { sized } from './sized';

export const TODAY_REFLECTION_SKELETON = sized(
  343,
  71,
  () => import('./Today/today-reflection-skeleton.json'),
);
export const TODAY_LIST_SKELETON = sized(343, 348, () => import('./Today/today-list-skeleton.json'));
export const TODAY_ALL_TASKS_COMPLETED = sized(
  375,
  220,
  () => import('./Today/today-all-tasks-completed.json'),
);
export const TODAY_WEEKLY_CALENDAR_SKELETON = sized(
  375,
  67,
  () => import('./Today/today-weekly-calendar-skeleton.json'),
);
export const HABIT_SUBTASKS_SKELETON = sized(343, 208, () => import('./Today/habit-subtasks-skeleton.json'));
