import type { EventParameters, SubNumber } from '@orlenta/platform';

/** The custom parameters of an install or a link. */
export type SubParameters = Partial<Record<`afSub${SubNumber}`, string>>;

/** The attribution of an install. */
export interface AttributionInfo extends SubParameters {
  /** The attribution service's id of this installation. */
  adId: string;
  network?: string;
  campaign?: string;
  status: 'Organic' | 'Non-Organic';
  isFirstLaunch: boolean;
  /** The user came from a web page. */
  afJsWeb: boolean;
}

export interface AttributionDeepLinkData extends SubParameters {
  deepLinkValue?: string;
  campaign?: string;
  network?: string;
  authCode?: string;
  authState?: string;
}

/** An advertisement for another app of ours. */
export interface InHouseAd {
  appId: string;
  campaign: string;
  params?: EventParameters;
}

/** Token "IAttributionSettings": the app's account at the attribution service. */
export interface AttributionSettings {
  devKey: string;
  appId: string;
}

/** Token "IAttributionService". */
export interface IAttributionService {
  /** Starts once; never rejects. */
  init(): Promise<void>;
  /** Resolves when `init` has finished, also after a failed start. */
  awaitInitialization(): Promise<void>;
  getIsInitialized(): boolean;
  getIsWebUser(): boolean;
  getIsNonOrganic?(): boolean;
  /** The last attribution link of this run. */
  getDeepLinkData?(): AttributionDeepLinkData | undefined;
  getAppsFlyerUID(): Promise<string>;
  /** Also opens the store page of the promoted app. */
  onInHouseAdClick(ad: InHouseAd): Promise<void>;
  onInHouseAdImpression(ad: InHouseAd): Promise<void>;
}

declare module '../../container/Services' {
  interface Services {
    IAttributionService: IAttributionService;
    IAttributionSettings: AttributionSettings;
  }
}

declare module '../storage/IDeviceStorage' {
  interface StoredEntries {
    LatestAttributionInfoForDeviceApi: AttributionInfo;
  }
}
