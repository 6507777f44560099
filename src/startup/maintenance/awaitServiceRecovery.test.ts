import { type Command, SyncIdentityUserInfoStoreCommand } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { useAuthenticationStore } from '#/stores';

import { awaitServiceRecovery } from './awaitServiceRecovery';

const listeners = vi.hoisted(() => new Set<(state: string) => void>());
const comeToFront = () => [...listeners].forEach((listener) => listener('active'));

vi.mock('@orlenta/platform', async (original) => ({
  ...(await original<object>()),
  onAppStateChange: (listener: (state: string) => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
}));

const seconds = (count: number) => vi.advanceTimersByTimeAsync(count * 1000);
const isInMaintenance = () => useAuthenticationStore.getState().hadServiceShortage;

let statusCode: number;
let asked: number;

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(Math, 'random').mockReturnValue(0);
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

it('polls with backoff, and ends the maintenance within half a minute once the back end responds', async () => {
  const stop = awaitServiceRecovery();
  await seconds(4 + 8 + 16);
  expect(asked).toBe(3);
  await seconds(29);
  expect(asked).toBe(3);
  await seconds(3600);

  statusCode = 200;
  asked = 3;
  await seconds(30);
  expect(isInMaintenance()).toBe(false);
  expect(useAuthenticationStore.getState().userInfo?.isRegistered).toBe(true);
  await seconds(1000);
  expect(asked).toBe(4);
  stop();
});

it('polls at once when the app comes to the foreground; a refused sign-in ends the maintenance, too', async () => {
  const stop = awaitServiceRecovery();
  statusCode = 401;
  comeToFront();
  await seconds(0);
  expect(isInMaintenance()).toBe(false);
  stop();
});

it('stops polling once its screen has unmounted', async () => {
  awaitServiceRecovery()();
  comeToFront();
  await seconds(1000);
  expect(asked).toBe(0);
});
