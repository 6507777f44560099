export { HabitCheck } from './HabitCheck';
export { TODAY_LIST_ITEM_LAYOUT_HEIGHT, TodayListItem, type TodayListItemProps } from './TodayListItem';
export { useHabitDetails } from './useHabitDetails';
