export { AddButtonActionTypeContainer } from './AddButtonActionTypeContainer';
export { CalendarPicker } from './CalendarPicker';
export { CheckboxItem } from './CheckboxItem';
export { ContractConfirmButton } from './ContractConfirmButton';
export { LoadingView } from './LoadingView';
export { MoodSummaryCard } from './MoodSummaryCard';
export { RateUsModal, rateUsModalRef } from './RateUsModal';
export { ScrollableCalendar } from './ScrollableCalendar';
