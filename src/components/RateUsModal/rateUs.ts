import type { StoreReviewConfig } from '@orlenta/platform';
import { createRef } from 'react';
import { Platform } from 'react-native';

import { AppConfig } from '#/config/AppConfig';

/** Where and how the app is rated. */
export const config: StoreReviewConfig = {
  AppleAppID: AppConfig.appleAppId,
  GooglePackageName: AppConfig.androidPackageIdentifier,
  storeUrl: AppConfig.appStoreUrl,
  preferInApp: true,
  openAppStoreIfInAppFails: true,
};

/** A browser can only open the store's page, and only in a build that names its address. */
export const CAN_RATE = Platform.OS !== 'web' || Boolean(config.storeUrl);

/** Opens and closes the rating dialog. Empty unless the signed-in tabs are mounted. */
export const rateUsModalRef = createRef<{ show(): void; hide(): void }>();

declare module '@orlenta/lumetra' {
  interface StoredEntries {
    RateUsEntry: { hasSeenNativeRatingModal: boolean; hasSeenAfterFirstHabitCreation: boolean };
  }
}
