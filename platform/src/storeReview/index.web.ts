import { openStorePage, type StoreReviewConfig } from './storePage';

export type { StoreReviewConfig } from './storePage';

/** A browser has only the store's page. */
export const requestStoreReview = async (config: StoreReviewConfig): Promise<boolean> =>
  (!config.preferInApp || config.openAppStoreIfInAppFails) && openStorePage(config);
