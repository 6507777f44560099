export { LumetraJourneyItem } from './journey/LumetraJourneyItem';
export { LumetraJourneyItemSmall } from './journey/LumetraJourneyItemSmall';
export type { LumetraJourneyItemPosition, LumetraJourneyItemProps } from './journey/types';
export {
  LumetraListItemWithBorderAndImage,
  type LumetraListItemWithBorderAndImageProps,
} from './LumetraListItemWithBorderAndImage';
export { LumetraSearchInput, type LumetraSearchInputProps } from './LumetraSearchInput';
export { LumetraNpsBadge, type LumetraNpsBadgeProps } from './survey/LumetraNpsBadge';
export { LumetraNpsSurveyForm, type LumetraNpsSurveyFormProps } from './survey/LumetraNpsSurveyForm';
export {
  LumetraVersionDetailModal,
  type LumetraVersionDetailModalProps,
  type LumetraVersionDetailModalRef,
  type LumetraVersionDetails,
} from './versionDetail/LumetraVersionDetailModal';
