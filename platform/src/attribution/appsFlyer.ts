import { Channel, type EventParameters } from '../events/Channel';
import { openLink } from '../links';
import { randomId } from '../randomId';
import { openTextStore } from '../storage';
import { systemName } from '../system';
import { readReferrer } from './referrer';
import type { AttributionOptions, ConversionResult, DeepLinkResult } from './types';

const INSTALL_ID_KEY = 'attribution_install_id';
const MAX_VALUE_LENGTH = 200;

const channel = new Channel('appsflyer');
let conversionListener: ((result: ConversionResult) => void) | undefined;
let deepLinkListener: ((result: DeepLinkResult) => void) | undefined;

function installId(): string {
  const id = openTextStore().getItem(INSTALL_ID_KEY) ?? randomId();
  openTextStore().setItem(INSTALL_ID_KEY, id);
  return id;
}

function notifyListeners(referrer: string, isFirstLaunch: boolean): void {
  const query = [...new URLSearchParams(referrer)];
  const starting = (prefix: string) =>
    Object.fromEntries(
      query
        .filter(([name]) => name.startsWith(prefix))
        .map(([name, value]) => [name, value.slice(0, MAX_VALUE_LENGTH)]),
    );

  const { utm_source, utm_medium, utm_campaign } = starting('utm_');
  if (utm_source) {
    conversionListener?.({
      data: {
        ...starting('af_'),
        af_status: utm_medium === 'organic' ? 'Organic' : 'Non-organic',
        media_source: utm_source,
        campaign: utm_campaign,
        is_first_launch: isFirstLaunch,
      },
    });
  }
  const link = starting('deep_link_');
  if (Object.keys(link).length > 0) deepLinkListener?.({ deepLinkStatus: 'FOUND', data: link });
}

/**
 * Derives the install attribution from the query of the referring link. The listeners are not called when that query
 * names no campaign.
 *
 * @example
 * ?utm_source=ads&utm_campaign=spring&deep_link_value=velora.habit://calendar
 */
export const appsFlyer = {
  onInstallConversionData(listener: (result: ConversionResult) => void): void {
    conversionListener = listener;
  },

  onDeepLink(listener: (result: DeepLinkResult) => void): void {
    deepLinkListener = listener;
  },

  /** Our back end needs none of the options. */
  async initSdk(_options: AttributionOptions): Promise<void> {
    const isFirstLaunch = !openTextStore().getItem(INSTALL_ID_KEY);
    installId();
    void readReferrer(isFirstLaunch).then((referrer) => notifyListeners(referrer, isFirstLaunch));
  },

  getAppsFlyerUID: async (): Promise<string> => installId(),

  logEvent: async (name: string, values: EventParameters) => channel.report(name, values),

  setCustomerUserId(userId: string | null): void {
    channel.userId = userId;
  },

  /** The token is a secret, so it is left out. Our back end receives it with the device record. */
  updateServerUninstallToken: (_token: string) => channel.report('set_uninstall_token'),

  logCrossPromotionImpression(appId: string, campaign: string, parameters?: EventParameters): void {
    channel.report('cross_promotion_impression', { ...parameters, appId, campaign });
  },

  logCrossPromotionAndOpenStore(appId: string, campaign: string, parameters?: EventParameters) {
    channel.report('cross_promotion_click', { ...parameters, appId, campaign });
    const store =
      systemName === 'ios'
        ? 'https://apps.apple.com/app/id'
        : 'https://play.google.com/store/apps/details?id=';
    return openLink(store + encodeURIComponent(appId));
  },
};
