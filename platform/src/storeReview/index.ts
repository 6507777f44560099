import * as StoreReview from 'expo-store-review';

import { openStorePage, type StoreReviewConfig } from './storePage';

export { storePageOf, type StoreReviewConfig } from './storePage';

/**
 * Asks the user to rate the app. Resolves to whether the prompt or the store page could be opened; no system reports
 * what the user did.
 */
export async function requestStoreReview(config: StoreReviewConfig): Promise<boolean> {
  if (config.preferInApp) {
    try {
      if (await StoreReview.isAvailableAsync()) {
        await StoreReview.requestReview();
        return true;
      }
    } catch {
      // Fall back to the store page.
    }
    if (!config.openAppStoreIfInAppFails) return false;
  }
  return openStorePage(config);
}
