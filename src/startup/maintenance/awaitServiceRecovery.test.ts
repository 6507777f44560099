import { type Command, SyncIdentityUserInfoStoreCommand } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { useAuthenticationStore } from '#/stores';

import { awaitServiceRecovery } from './awaitServiceRecovery';

const device = vi.hoisted(() => ({ comeToFront: () => {} }));

vi.mock('@orlenta/platform', async (original) => ({
  ...(await original<object>()),
  onAppStateChange: (listener: (state: string) => void) => {
    device.comeToFront = () => listener('active');
    return () => {
      device.comeToFront = () => {};
    };
  },
}));

const seconds = (count: number) => vi.advanceTimersByTimeAsync(count * 1000);
const isInMaintenance = () => useAuthenticationStore.getState().hadServiceShortage;

let statusCode: number;
let asked: number;

beforeEach(() => {
  vi.useFakeTimers();
  [statusCode, asked] = [503, 0];
  useAuthenticationStore.setState({ hadServiceShortage: true, userInfo: undefined });
  container.registerInstance('ICommandBus', {
    sendAsync: async (command: Command) => {
      if (command instanceof SyncIdentityUserInfoStoreCommand) {
        return useAuthenticationStore.setState({ userInfo: { id: 'ann', isRegistered: true } });
      }
      asked++;
      Object.assign(command, { statusCode, result: statusCode === 200 });
    },
  });
});
afterEach(() => vi.useRealTimers());

it('polls with backoff, and ends the maintenance once the back end responds', async () => {
  const stop = awaitServiceRecovery();
  await seconds(5 + 10 + 20);
  expect(asked).toBe(3);
  await seconds(39);
  expect(asked).toBe(3);

  statusCode = 200;
  await seconds(1);
  expect(isInMaintenance()).toBe(false);
  expect(useAuthenticationStore.getState().userInfo?.isRegistered).toBe(true);
  await seconds(1000);
  expect(asked).toBe(4);
  stop();
});

it('polls at once when the app comes to the foreground; a refused sign-in ends the maintenance, too', async () => {
  const stop = awaitServiceRecovery();
  statusCode = 401;
  device.comeToFront();
  await seconds(0);
  expect(isInMaintenance()).toBe(false);
  stop();
});

it('stops polling once its screen has unmounted', async () => {
  awaitServiceRecovery()();
  device.comeToFront();
  await seconds(1000);
  expect(asked).toBe(0);
});
