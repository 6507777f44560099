/** The states of App Tracking Transparency on iOS. */
export enum Att {
  NotDetermined = 0,
  Restricted = 1,
  Denied = 2,
  Authorized = 3,
}

export interface Advertising {
  /** Android's advertising id; null when the user has deleted it. */
  getAdvertisingId(): Promise<string | null>;
  /** iOS: shows the tracking prompt if the user has never answered it, and resolves afterwards. */
  requestTracking(): Promise<{ id: string | null; att: Att; isAdTrackingLimited: boolean }>;
  /** The country of the user's App Store account. Absent where there is no App Store. */
  getStoreCountryCode?(): Promise<string | null>;
}
