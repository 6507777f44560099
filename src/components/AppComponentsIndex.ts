export { AddButtonActionTypeContainer } from './AddButtonActionTypeContainer';
export { CalendarPicker } from './CalendarPicker';
export { CheckboxItem } from './CheckboxItem';
export { ContractConfirmButton } from './ContractConfirmButton';
export { LoadingView } from './LoadingView';
export { MoodSummaryCard } from './MoodSummaryCard';
export { MotivationBanner, MotivationThemeAndShareButtonContainer } from './MotivationBanner';
export { RateUsModal, rateUsModalRef } from './RateUsModal';
export { ScrollableCalendar } from './ScrollableCalendar';
