export type SubNumber = 1 | 2 | 3 | 4 | 5;

export interface ConversionResult {
  data: {
    af_status: string;
    media_source?: string;
    campaign?: string;
    is_first_launch?: boolean | string;
    af_js_web?: string;
    /** A link into the app. */
    af_dp?: string;
  } & Partial<Record<`af_sub${SubNumber}`, string | null>>;
}

export interface DeepLinkResult {
  deepLinkStatus: 'FOUND' | 'NOT_FOUND' | 'Error';
  data?: Partial<Record<'deep_link_value' | `deep_link_sub${SubNumber | 6 | 7 | 8 | 9 | 10}`, string>>;
}

export interface AttributionOptions {
  devKey: string;
  appId: string;
  isDebug: boolean;
  onInstallConversionDataListener: boolean;
  onDeepLinkListener: boolean;
  /** Seconds. */
  timeToWaitForATTUserAuthorization: number;
}
