import { openLink } from '../links';
import type { StoreReviewConfig } from './storePage';

export { storePageOf, type StoreReviewConfig } from './storePage';

/** A browser has only the store's page, and only when the build names its address. */
export async function requestStoreReview(config: StoreReviewConfig): Promise<boolean> {
  if (!config.storeUrl || (config.preferInApp && !config.openAppStoreIfInAppFails)) return false;
  return openLink(config.storeUrl).then(
    () => true,
    () => false,
  );
}
