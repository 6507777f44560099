import type { AppStateName, NetworkState } from '@orlenta/platform';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { LoadRetry } from './LoadRetry';

const device = vi.hoisted(() => ({
  state: 'active' as AppStateName,
  onState: new Set<(state: AppStateName) => void>(),
  onNetwork: new Set<(state: NetworkState) => void>(),
}));

vi.mock('@orlenta/platform', () => {
  const subscriptionTo =
    <Event>(listeners: Set<(event: Event) => void>) =>
    (listener: (event: Event) => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    };
  return {
    getAppState: () => device.state,
    onAppStateChange: subscriptionTo(device.onState),
    onNetworkStateChange: subscriptionTo(device.onNetwork),
  };
});

/** As React Native does, it also calls a listener that an earlier one removes. */
const goTo = (state: AppStateName) => {
  device.state = state;
  [...device.onState].forEach((listener) => listener(state));
};
const findNetwork = () =>
  [...device.onNetwork].forEach((listener) => listener({ isInternetReachable: true, type: 'WIFI' }));
const seconds = (count: number) => vi.advanceTimersByTimeAsync(count * 1000);

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('waits in the background, begins anew in front, and does not wait longer than for the network', async () => {
  const retry = new LoadRetry();
  const load = vi.fn(() => retry.schedule(load));
  load();
  await seconds(600);
  load.mockClear();

  goTo('background');
  await seconds(3600);
  findNetwork();
  expect(load).not.toHaveBeenCalled();
  goTo('active');
  await seconds(5);
  expect(load).toHaveBeenCalledTimes(1);
  findNetwork();
  expect(load).toHaveBeenCalledTimes(2);

  retry.stop();
  findNetwork();
  goTo('active');
  await seconds(3600);
  expect(load).toHaveBeenCalledTimes(2);
  expect([device.onState.size, device.onNetwork.size]).toEqual([0, 0]);
});

it('stays cancelled when the load begins while the app returns', async () => {
  const retry = new LoadRetry();
  const load = vi.fn();
  const loadAtReturn = () => retry.cancel();
  device.onState.add(loadAtReturn);
  retry.schedule(load);
  goTo('active');
  await seconds(3600);
  expect(load).not.toHaveBeenCalled();
  device.onState.delete(loadAtReturn);
});
