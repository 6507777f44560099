import { appsFlyer, type ConversionResult, type DeepLinkResult } from '@orlenta/platform';
import { container } from 'tsyringe';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { bindFakes, newDevice } from '../testing/fakes';
import { AppsflyerService } from './AppsflyerService';
import { AppsflyerServiceWithUnifiedDeepLink } from './AppsflyerServiceWithUnifiedDeepLink';

const organic = { data: { af_status: 'Organic', media_source: 'ignored', af_sub2: 'late' } };
const paid = {
  data: {
    af_status: 'Non-organic',
    media_source: 'ads',
    campaign: 'spring',
    af_sub2: 'a',
    is_first_launch: 'true',
  },
};
const link: DeepLinkResult = {
  deepLinkStatus: 'FOUND',
  data: {
    deep_link_value: 'app://calendar?key=private',
    deep_link_sub7: 'winter',
    deep_link_sub8: 'mail',
    deep_link_sub9: btoa('sign-in code'),
  },
};

let answer: (result: ConversionResult | DeepLinkResult) => void;

function setUp(device = newDevice()) {
  const { reports } = bindFakes('', device);
  const dispatchDeepLink = vi.fn();
  container.registerInstance('IDeepLinkService', { dispatchDeepLink });
  container.registerInstance('IAttributionSettings', {});
  container.registerInstance('IPushNotificationTokenService', { getPushToken: async () => undefined });
  container.registerInstance('IdentityApiService', { getCredentials: () => undefined });
  return { reports, dispatchDeepLink, service: new AppsflyerServiceWithUnifiedDeepLink() };
}

beforeEach(() => {
  vi.useFakeTimers();
  const onConversion = vi.spyOn(appsFlyer, 'onInstallConversionData');
  const onDeepLink = vi.spyOn(appsFlyer, 'onDeepLink');
  answer = (result) =>
    'deepLinkStatus' in result
      ? onDeepLink.mock.lastCall![0](result)
      : onConversion.mock.lastCall![0](result);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it.each([
  [
    'organic',
    [organic],
    { status: 'Organic', network: 'Organic', campaign: 'Organic', isFirstLaunch: false },
  ],
  [
    'paid, organic',
    [paid, organic],
    { status: 'Non-Organic', network: 'ads', afSub2: 'a', isFirstLaunch: true },
  ],
  ['organic, link', [organic, link], { status: 'Non-Organic', network: 'mail', campaign: 'winter' }],
  ['paid, link', [paid, link], { network: 'ads', campaign: 'spring', afJsWeb: true }],
])('merges the answers %s, within one run and across runs', async (_, results, expected) => {
  for (const runs of [[results], results.map((result) => [result])]) {
    const device = newDevice();
    for (const run of runs) {
      void setUp(device).service.init();
      run.forEach(answer);
      await vi.advanceTimersByTimeAsync(0);
    }
    expect(device.storage.get('LatestAttributionInfoForDeviceApi')).toMatchObject(expected);
  }
});

it('opens a link, and keeps its code and its query out of the logs', async () => {
  const { service, dispatchDeepLink, reports } = setUp();
  void service.init();
  answer(link);
  await vi.advanceTimersByTimeAsync(0);
  expect(dispatchDeepLink.mock.calls).toEqual([
    [{ deepLink: 'app://calendar?key=private', deepLinkSource: 'attribution_link' }],
  ]);
  expect(service.getDeepLinkData()?.authCode).toBe('sign-in code');
  expect(JSON.stringify(reports)).not.toMatch(new RegExp(`private|${link.data!.deep_link_sub9}`));
});

it.each<[string, number, () => unknown]>([
  ['no answer', 6_000, () => {}],
  ['an answer before the start has ended', 0, () => answer(organic)],
  ['no link', 0, () => answer({ deepLinkStatus: 'NOT_FOUND' })],
  ['a malformed answer', 6_000, () => answer({} as ConversionResult)],
])('finishes three calls of init with one start of the SDK after %s', async (_, expectedMs, respond) => {
  const initSdk = vi.spyOn(appsFlyer, 'initSdk');
  const { service } = setUp();
  const begin = Date.now();
  const finished = Promise.all([
    service.awaitInitialization(),
    service.init(),
    service.init(),
    service.init(),
  ]);
  const end = finished.then(() => Date.now());
  respond();
  await vi.advanceTimersByTimeAsync(10_000);
  expect((await end) - begin).toBe(expectedMs);
  expect(initSdk).toHaveBeenCalledOnce();
});

it('resolves its waiters when the SDK does not start', async () => {
  vi.spyOn(appsFlyer, 'initSdk').mockRejectedValue(new Error('no key'));
  const { service, reports } = setUp();
  await Promise.all([service.awaitInitialization(), service.init()]);
  expect(reports.errors).toEqual([{ message: 'no key', tag: 'AppsflyerServiceWithUnifiedDeepLink.init' }]);
});

it('the simpler service starts late, and follows the link of the first launch only', async () => {
  const { dispatchDeepLink } = setUp();
  const service = new AppsflyerService();
  void service.init();
  await vi.advanceTimersByTimeAsync(14_999);
  expect(service.getIsInitialized()).toBe(false);
  await vi.advanceTimersByTimeAsync(1);
  answer({ data: { ...paid.data, af_dp: 'app://first' } });
  answer({ data: { ...paid.data, af_dp: 'app://later', is_first_launch: 'false' } });
  await vi.advanceTimersByTimeAsync(0);
  expect(dispatchDeepLink.mock.calls.map(([{ deepLink }]) => deepLink)).toEqual(['app://first']);
});
