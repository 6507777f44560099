export { AppsflyerService } from './AppsflyerService';
export { AppsflyerServiceWithUnifiedDeepLink } from './AppsflyerServiceWithUnifiedDeepLink';
export type {
  AttributionDeepLinkData,
  AttributionInfo,
  AttributionSettings,
  IAttributionService,
  InHouseAd,
} from './types';
