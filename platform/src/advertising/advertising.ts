import { requireOptionalNativeModule } from 'expo';

import { type Advertising, Att } from './types';

/** The library reports a restricted device as denied. */
const ATT_OF_STATUS = { undetermined: Att.NotDetermined, denied: Att.Denied, granted: Att.Authorized };

const loadTracking = () => import('expo-tracking-transparency');

/** Our own native module, in `modules/store-country`. */
const storeCountry = requireOptionalNativeModule<{ getCountryCode(): Promise<string | null> }>(
  'RNCountryCode',
);

let androidId: Promise<string | null> | undefined;

export const advertising: Advertising = {
  // The native call blocks the JavaScript thread while it asks Play services, so it is made once per run.
  getAdvertisingId: () => (androidId ??= loadTracking().then((tracking) => tracking.getAdvertisingId())),

  async requestTracking() {
    const tracking = await loadTracking();
    const { status, granted } = await tracking.requestTrackingPermissionsAsync();
    return { id: tracking.getAdvertisingId(), att: ATT_OF_STATUS[status], isAdTrackingLimited: !granted };
  },

  getStoreCountryCode: storeCountry ? () => storeCountry.getCountryCode() : undefined,
};
