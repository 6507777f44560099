import type { ConversionResult, DeepLinkResult, SubNumber } from '@orlenta/platform';

import type { AttributionDeepLinkData, AttributionInfo, SubParameters } from './types';

const ORGANIC = 'Organic';
const SUB_NUMBERS = [1, 2, 3, 4, 5] as const;

/** One result of the SDK, before the installation id is added. */
export type AttributionResult = Omit<AttributionInfo, 'adId'>;

/** `afSub1` to `afSub5`, as far as `read` gives a text for them. */
export function subParameters(read: (number: SubNumber) => unknown): SubParameters {
  const entries = SUB_NUMBERS.map((number) => [`afSub${number}`, read(number)]);
  return Object.fromEntries(entries.filter(([, value]) => typeof value === 'string'));
}

const withWebFlag = (subs: SubParameters) => ({ ...subs, afJsWeb: Object.values(subs).some(Boolean) });

export function resultOfConversion(data: ConversionResult['data']): AttributionResult {
  return {
    ...(data.af_status === ORGANIC
      ? { network: ORGANIC, campaign: ORGANIC, status: ORGANIC }
      : { network: data.media_source, campaign: data.campaign, status: 'Non-Organic' }),
    isFirstLaunch: String(data.is_first_launch) === 'true',
    ...withWebFlag(subParameters((number) => data[`af_sub${number}`])),
  };
}

export function resultOfLink(link: AttributionDeepLinkData): AttributionResult {
  return {
    network: link.network,
    campaign: link.campaign,
    status: 'Non-Organic',
    isFirstLaunch: false,
    ...withWebFlag(subParameters((number) => link[`afSub${number}`])),
  };
}

function decodeBase64(text: string): string | undefined {
  try {
    return atob(text);
  } catch {
    return undefined;
  }
}

export function readDeepLinkData(data: NonNullable<DeepLinkResult['data']>): AttributionDeepLinkData {
  return {
    deepLinkValue: data.deep_link_value,
    ...subParameters((number) => data[`deep_link_sub${number}`]),
    campaign: data.deep_link_sub7,
    network: data.deep_link_sub8,
    authCode: data.deep_link_sub9 ? decodeBase64(data.deep_link_sub9) : undefined,
    authState: data.deep_link_sub10,
  };
}

/** The first non-organic result wins, field by field. */
export function mergeAttribution(
  earlier: AttributionInfo | undefined,
  next: AttributionInfo,
): AttributionInfo {
  if (!earlier) return next;
  const firstPaid = <Field extends 'network' | 'campaign' | 'status'>(field: Field) =>
    earlier[field] && earlier[field] !== ORGANIC ? earlier[field] : next[field];
  return {
    adId: next.adId,
    network: firstPaid('network'),
    campaign: firstPaid('campaign'),
    status: firstPaid('status'),
    isFirstLaunch: next.isFirstLaunch || Boolean(earlier.isFirstLaunch),
    afJsWeb: next.afJsWeb || Boolean(earlier.afJsWeb),
    ...subParameters((number) => earlier[`afSub${number}`] || next[`afSub${number}`]),
  };
}
