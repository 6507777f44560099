import { openLink } from '../links';
import { systemName } from '../system';

export interface StoreReviewConfig {
  AppleAppID: string;
  GooglePackageName: string;
  /** The page that a browser opens. Without it a browser has no way to rate the app. */
  storeUrl?: string;
  /** Asks inside the app where the system can. */
  preferInApp: boolean;
  /** Opens the app's page in the store where the system cannot ask inside the app. */
  openAppStoreIfInAppFails: boolean;
}

/** Opens the page on which the app is rated. Answers whether it opened. */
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
