import { LumetraPubSub } from '@orlenta/lumetra';
import type { NetworkState } from '@orlenta/platform';
import { container } from 'tsyringe';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

import { ServicesInitializedPubSubData } from '#/messages';
import { useAuthenticationStore } from '#/stores';

import { AppStart } from './AppStart';

const device = vi.hoisted(() => ({
  isServerAnswering: true,
  isReachable: true as boolean | null,
  onNetworkChange: undefined as ((state: NetworkState) => void) | undefined,
  records: [] as string[],
}));

vi.mock('@orlenta/platform', async (original) => ({
  ...(await original<object>()),
  canBeOutdated: true,
  installedVersion: '1.9.0',
  isServerReachable: async () => device.isServerAnswering,
  hideBootSplash: async () => {},
  loadFonts: async () => {},
  getNetworkState: async () => ({ isInternetReachable: device.isReachable, type: 'WIFI' }),
  onNetworkStateChange: (listener: (state: NetworkState) => void) => {
    device.onNetworkChange = listener;
    return () => {};
  },
  crashReports: {
    recordError: (error: Error, tag: string) => device.records.push(`${tag}: ${error.message}`),
  },
}));

/** The services of this app: each test decides how they start. */
const services = vi.hoisted(() => ({ init: async () => {}, minimumVersion: '0.0.0' as unknown }));

vi.mock('#/services/ServiceBootstrapper', () => ({
  ServiceBootstrapper: {
    getInstance: () => ({ setupServices: () => {}, initServices: () => services.init() }),
  },
}));

vi.mock('./firstScreen', () => ({ prefetchToday: () => {}, waitForFirstScreen: async () => {} }));

function loseNetwork() {
  device.isReachable = false;
  device.onNetworkChange?.({ isInternetReachable: false, type: 'NONE' });
}

const initialized = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  Object.assign(device, { isServerAnswering: true, isReachable: true, records: [] });
  Object.assign(services, { init: async () => {}, minimumVersion: '0.0.0' });
  container.reset();
  container.registerInstance('ILocalizationService', { init: async () => {}, getLanguage: () => 'en' });
  container.registerInstance('IDeepLinkService', {});
  container.registerInstance('IAdvertisementPermissionDialogService', {
    showDialog: () => new Promise(() => {}),
  });
  container.registerInstance('IRemoteConfigService', {
    getRemoteConfigEntry: () => ({ value: services.minimumVersion }),
  });
  initialized.mockClear();
  LumetraPubSub.subscribe(ServicesInitializedPubSubData.token, initialized);
});
afterEach(() => vi.useRealTimers());

describe('the start', () => {
  it('ends in a shown app and one record when a service fails', async () => {
    services.init = async () => Promise.reject(new Error('no storage'));
    const start = new AppStart();
    await start.initializeApp();

    expect(start.useFlags.getState()).toMatchObject({ isLoaded: true, reachable: true, forceUpdate: false });
    expect(device.records).toEqual(['AppBootstrapper.initializeServices: no storage']);
    expect(initialized).toHaveBeenCalledOnce();
  });

  it.each([
    ['1.10.0', true, []],
    ['1.9.1', true, []],
    ['2', true, []],
    ['1.9.0', false, []],
    ['1.9', false, []],
    ['1.8.99', false, []],
    ['soon', false, ['AppBootstrapper.fetchMinimumAppVersion: Not a version: soon']],
    [undefined, false, ['AppBootstrapper.fetchMinimumAppVersion: Not a version: undefined']],
  ])(
    'with version 1.9.0 and the minimum %s asks for an update: %s',
    async (minimum, forceUpdate, records) => {
      services.minimumVersion = minimum;
      const start = new AppStart();
      await start.initializeApp();
      expect(start.useFlags.getState().forceUpdate).toBe(forceUpdate);
      expect(device.records).toEqual(records);
    },
  );
});

describe('without a network', () => {
  it('at the start, a retry waits for the first initialisation and then runs it again', async () => {
    device.isReachable = false;
    const order: string[] = [];
    let run = 0;
    services.init = async () => {
      const name = `run ${++run}`;
      order.push(`${name} begins`);
      await new Promise((resolve) => setTimeout(resolve, 1000));
      useAuthenticationStore.setState({ hadServiceShortage: run === 1 });
      order.push(`${name} ends`);
    };
    const start = new AppStart();
    void start.initializeApp();
    await vi.advanceTimersByTimeAsync(100);
    expect(start.useFlags.getState()).toMatchObject({ startupOnline: false, reachable: false });
    expect(await start.recoverFromStartupInternetError()).toBe(false);

    device.isReachable = true;
    const recovery = start.recoverFromStartupInternetError();
    await vi.advanceTimersByTimeAsync(3000);
    expect(await recovery).toBe(true);
    expect(order).toEqual(['run 1 begins', 'run 1 ends', 'run 2 begins', 'run 2 ends']);
    expect(useAuthenticationStore.getState().hadServiceShortage).toBe(false);
    expect(start.useFlags.getState()).toMatchObject({ startupOnline: true, reachable: true, isLoaded: true });
  });

  it('or without responses, the start shows an error after a timeout, and continues when they arrive', async () => {
    services.init = () => new Promise((resolve) => setTimeout(resolve, 40_000));
    const start = new AppStart();
    void start.initializeApp();
    await vi.advanceTimersByTimeAsync(14_000);
    expect(start.useFlags.getState().startupOnline).toBe(true);
    await vi.advanceTimersByTimeAsync(2_000);
    expect(start.useFlags.getState()).toMatchObject({ startupOnline: false, reachable: false });

    const retry = start.recoverFromStartupInternetError();
    await vi.advanceTimersByTimeAsync(24_000);
    expect(await retry).toBe(true);
    expect(start.useFlags.getState()).toMatchObject({ startupOnline: true, reachable: true, isLoaded: true });
    expect(initialized).toHaveBeenCalledOnce();
  });

  it('or when every request times out, the offline screen stays until the server answers', async () => {
    device.isServerAnswering = false;
    services.init = () => new Promise((resolve) => setTimeout(resolve, 90_000));
    const start = new AppStart();
    void start.initializeApp();
    await vi.advanceTimersByTimeAsync(91_000);
    expect(start.useFlags.getState()).toMatchObject({ startupOnline: false, reachable: false });
    expect(await start.recoverFromStartupInternetError()).toBe(false);

    device.isServerAnswering = true;
    services.init = async () => {};
    expect(await start.recoverFromStartupInternetError()).toBe(true);
    expect(initialized).toHaveBeenCalledTimes(2);
  });

  it('later, a short drop shows nothing and a longer one waits for the retry', async () => {
    const start = new AppStart();
    await start.initializeApp();

    loseNetwork();
    await vi.advanceTimersByTimeAsync(1500);
    device.isReachable = true;
    await vi.advanceTimersByTimeAsync(1500);
    expect(start.useFlags.getState().reachable).toBe(true);

    loseNetwork();
    await vi.advanceTimersByTimeAsync(2100);
    expect(start.useFlags.getState()).toMatchObject({ startupOnline: true, reachable: false });
    expect(await start.recoverFromInternetError()).toBe(false);

    device.isReachable = true;
    expect(await start.recoverFromInternetError()).toBe(true);
    expect(start.useFlags.getState().reachable).toBe(true);
  });
});
