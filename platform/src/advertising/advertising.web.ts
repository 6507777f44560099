import { type Advertising, Att } from './types';

/** A browser has no advertising id, tracking prompt or store. */
export const advertising: Advertising = {
  getAdvertisingId: async () => null,
  requestTracking: async () => ({ id: null, att: Att.NotDetermined, isAdTrackingLimited: true }),
};
