import * as StoreReview from 'expo-store-review';

import { openStorePage, type StoreReviewConfig } from './storePage';

export type { StoreReviewConfig } from './storePage';

/**
 * Asks the person to rate the app. Answers whether there was a way to; what the person then did, no system tells.
 */
export async function requestStoreReview(config: StoreReviewConfig): Promise<boolean> {
  if (config.preferInApp) {
    try {
      if (await StoreReview.isAvailableAsync()) {
        await StoreReview.requestReview();
        return true;
      }
    } catch {
      // The store page is left.
    }
    if (!config.openAppStoreIfInAppFails) return false;
  }
  return openStorePage(config);
}
