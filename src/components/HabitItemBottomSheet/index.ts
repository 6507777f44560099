export { HabitItemBottomSheet, type HabitItemBottomSheetRef } from './HabitItemBottomSheet';
