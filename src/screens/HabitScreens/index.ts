/** One chunk for all of them: what they share would otherwise be part of every start. */
export { default as AddHabitScreen } from './AddHabitScreen';
export { default as CustomHabitScreen } from './CustomHabitScreen';
export { default as EditHabitScreen } from './EditHabitScreen';
export { default as EditRoutineHabitScreen } from './EditRoutineHabitScreen';
export { default as HabitSelectionScreen } from './HabitSelectionScreen/HabitSelectionScreen';
