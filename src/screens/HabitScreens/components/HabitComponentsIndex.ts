/** Editor components and helpers that are available to screens but currently have no caller. */
export { parseItemToNumber } from './DetailSheet/parseItemToNumber';
export { NameBottomSheet } from './HabitCard/NameBottomSheet';
