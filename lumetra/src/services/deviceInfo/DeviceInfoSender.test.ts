import { container } from 'tsyringe';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import {
  AttributionInfoPubSubData,
  AuthLoginPubSubData,
  AuthLogoutPubSubData,
  DeviceIdUpdatePubSubData,
  PushTokenRefreshPubSubData,
} from '../../bus/messages';
import { sleep } from '../../utilities/sleep';
import { bindFakes, newDevice } from '../testing/fakes';
import { DeviceInfoSender } from './DeviceInfoSender';
import type { UserDeviceModel } from './types';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function start(device = newDevice(), { isRefused = false } = {}) {
  LumetraPubSub.clearAllSubscriptions();
  const { reports } = bindFakes('', device);
  const sent: UserDeviceModel[] = [];
  let credentials: object | undefined;
  container.registerInstance('IPushNotificationTokenService', { getPushToken: async () => 'push-1' });
  container.registerInstance('IAdvertisementInfoService', {
    getAdvertisementInfo: async () => ({ id: 'ad-1', att: null }),
  });
  container.registerInstance('IdentityApiService', {
    getCredentials: () => credentials,
    async sendDeviceInfo(model: UserDeviceModel) {
      sent.push(model);
      await sleep(100);
      return isRefused
        ? { isSuccessful: false }
        : { isSuccessful: true, data: { id: model.id ?? 'device-1' } };
    },
  });
  const onDeviceId = vi.fn();
  LumetraPubSub.subscribe(DeviceIdUpdatePubSubData.token, onDeviceId);
  const sender = new DeviceInfoSender();
  sender.init();
  sender.init();

  async function signIn() {
    credentials = {};
    LumetraPubSub.publishSync(new AuthLoginPubSubData({ userId: 'ann' }));
    await vi.advanceTimersByTimeAsync(10);
  }
  function signOut() {
    credentials = undefined;
    LumetraPubSub.publishSync(new AuthLogoutPubSubData());
  }
  return { sent, reports, onDeviceId, signIn, signOut };
}

const rotateToken = () => LumetraPubSub.publishSync(new PushTokenRefreshPubSubData({ token: 'push-2' }));

it('registers the device once, though a second send is due before the first is answered', async () => {
  const device = newDevice();
  const first = start(device);
  await first.signIn();
  rotateToken();
  await vi.runAllTimersAsync();
  expect(first.sent).toMatchObject([
    { id: undefined, pushNotificationToken: 'push-1' },
    { id: 'device-1', pushNotificationToken: 'push-2' },
  ]);
  expect(first.onDeviceId).toHaveBeenCalledOnce();

  const later = start(device);
  await later.signIn();
  await vi.runAllTimersAsync();
  expect(later.sent).toMatchObject([{ id: 'device-1' }]);
  expect(later.onDeviceId).not.toHaveBeenCalled();
});

it('holds the attribution until the sign-in, and drops a send that waited past the sign-out', async () => {
  const { sent, signIn, signOut } = start();
  const attributionInfo = { adId: 'i', network: 'ads', afSub3: 'c', isFirstLaunch: true, afJsWeb: true };
  LumetraPubSub.publishSync(
    new AttributionInfoPubSubData({ attributionInfo: { ...attributionInfo, status: 'Non-Organic' } }),
  );
  await vi.runAllTimersAsync();
  await signIn();
  rotateToken();
  signOut();
  await vi.runAllTimersAsync();
  expect(sent).toMatchObject([{ adjustAdId: 'i', adjustNetwork: 'ads', afSub3: 'c', afJsWeb: true }]);
});

it('reports a refused send without the push token and the advertising id', async () => {
  const { reports, signIn } = start(newDevice(), { isRefused: true });
  await signIn();
  await vi.runAllTimersAsync();
  expect(reports.errors).toEqual([
    { message: 'Device Info Api failed', tag: 'DeviceInfoSender.sendDeviceInfo' },
  ]);
  expect(reports.logs.at(-1)?.data).toMatchObject({ advertisingId: '***', pushNotificationToken: '***' });
});
