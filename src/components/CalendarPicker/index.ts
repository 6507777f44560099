export type { CalendarCell } from './CalendarDays';
export { CalendarPicker } from './CalendarPicker';
export { monthsFrom } from './monthGrid';
