/** These screens share one lazy chunk; otherwise their common code would move into the entry bundle. */
export { default as AddHabitScreen } from './AddHabitScreen';
export { default as CustomHabitScreen } from './CustomHabitScreen';
export { default as EditHabitScreen } from './EditHabitScreen';
export { default as EditRoutineHabitScreen } from './EditRoutineHabitScreen';
export { default as HabitSelectionScreen } from './HabitSelectionScreen/HabitSelectionScreen';
