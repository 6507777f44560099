import { requireOptionalNativeModule } from 'expo';

import { type Advertising, Att } from './types';

/** The library reports a restricted device as denied. */
const ATT_OF_STATUS = { undetermined: Att.NotDetermined, denied: Att.Denied, granted: Att.Authorized };

const DELETED_ID = '00000000-0000-0000-0000-000000000000';

/** In `modules/advertising-id`. The library's own call blocks the JavaScript thread until Play services answer. */
const androidId = requireOptionalNativeModule<{ getId(): Promise<string | null> }>('AdvertisingId');

/** In `modules/store-country`. */
const storeCountry = requireOptionalNativeModule<{ getCountryCode(): Promise<string | null> }>(
  'RNCountryCode',
);

async function askForTracking() {
  const tracking = await import('expo-tracking-transparency');
  const { status, granted } = await tracking.requestTrackingPermissionsAsync();
  return { id: tracking.getAdvertisingId(), att: ATT_OF_STATUS[status], isAdTrackingLimited: !granted };
}

let openRequest: ReturnType<typeof askForTracking> | undefined;

export const advertising: Advertising = {
  async getAdvertisingId() {
    const id = await androidId?.getId();
    return id && id !== DELETED_ID ? id : null;
  },

  // While its prompt is open, iOS immediately returns "not determined" for a second request.
  requestTracking: () => (openRequest ??= askForTracking().finally(() => (openRequest = undefined))),

  getStoreCountryCode: storeCountry ? () => storeCountry.getCountryCode() : undefined,
};
