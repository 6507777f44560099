import { openLink } from '../links';
import { systemName } from '../system';

export interface StoreReviewConfig {
  AppleAppID: string;
  GooglePackageName: string;
  /** The page that a browser opens. Without it a browser has no way to rate the app. */
  storeUrl?: string;
  /** Prefers the in-app review where the system supports it. */
  preferInApp: boolean;
  /** Opens the app's store page where the in-app review is unavailable. */
  openAppStoreIfInAppFails: boolean;
}

/** The address of the app's page in the store of this system. */
export const storePageOf = ({
  AppleAppID,
  GooglePackageName,
}: Pick<StoreReviewConfig, 'AppleAppID' | 'GooglePackageName'>): string =>
  systemName === 'ios'
    ? `https://apps.apple.com/app/id${encodeURIComponent(AppleAppID)}`
    : `https://play.google.com/store/apps/details?id=${encodeURIComponent(GooglePackageName)}`;

/** Opens the store's rating page. Resolves to whether it opened. */
export async function openStorePage(config: StoreReviewConfig): Promise<boolean> {
  const page = storePageOf(config);
  return openLink(systemName === 'ios' ? `${page}?action=write-review` : page).then(
    () => true,
    () => false,
  );
}
