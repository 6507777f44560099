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

/** Opens the store's rating page. Resolves to whether it opened. */
export async function openStorePage({ AppleAppID, GooglePackageName }: StoreReviewConfig): Promise<boolean> {
  const page =
    systemName === 'ios'
      ? `https://apps.apple.com/app/id${encodeURIComponent(AppleAppID)}?action=write-review`
      : `https://play.google.com/store/apps/details?id=${encodeURIComponent(GooglePackageName)}`;
  return openLink(page).then(
    () => true,
    () => false,
  );
}
