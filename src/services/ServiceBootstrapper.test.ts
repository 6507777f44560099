import type { ICrashlyticsService } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { beforeEach, expect, it, vi } from 'vitest';

import { ServiceBootstrapper } from './ServiceBootstrapper';

const bootstrapper = ServiceBootstrapper.getInstance();
let order: string[];

const register = vi.spyOn(container, 'register');
bootstrapper.setupServices();
/** Every token that the app binds. */
const tokens = register.mock.calls.map(([token]) => String(token));
register.mockRestore();

/** Binds a service whose start takes a moment. */
function bind(token: string, operation = 'init', failure?: Error) {
  container.register(token, {
    useValue: {
      [operation]: async () => {
        order.push(token);
        await Promise.resolve();
        if (failure) throw failure;
        order.push(`${token} is up`);
      },
    },
  });
}

/** Binds a service that does nothing to every token of the app that the test has not bound itself. */
function bindRemainingServices(...except: string[]) {
  for (const token of tokens) {
    if (container.isRegistered(token) || except.includes(token)) continue;
    container.register(token, { useValue: { init() {}, backupKeychainData() {} } });
  }
}

beforeEach(() => {
  order = [];
  container.reset();
  container.registerInstance<ICrashlyticsService>('ICrashlyticsService', {
    recordError: (error, tag) => order.push(`${tag}: ${(error as Error).message}`),
    log: () => {},
  });
});

it('starts the services in the order of the steps, and waits where later steps rely on it', async () => {
  bind('IPushNotificationTokenService');
  bind('IdentityApiService');
  bind('IPushNotificationService');
  bind('IPushNotificationService');
  bind('IKeychain', 'backupKeychainData');
  bindRemainingServices();
  const expected = [
    ...['IKeychain', 'IKeychain is up', 'IdentityApiService', 'IdentityApiService is up'],
    ...['IPushNotificationService', 'IPushNotificationService', 'IPushNotificationTokenService'],
  ];
  await bootstrapper.initServices();
  expect(order.slice(0, expected.length)).toEqual(expected);

  order = [];
  await bootstrapper.initServices();
  expect(order.filter((entry) => !entry.endsWith('up'))).toEqual(
    expected.filter((entry) => !entry.endsWith('up')),
  );
});

it('stops at an awaited failure, and only reports one that is not awaited', async () => {
  bind('IAppSessionCounterService', 'init', new Error('no storage'));
  bind('IdentityApiService', 'init', new Error('no answer'));
  bind('IAuthenticationService');
  bindRemainingServices();
  await expect(bootstrapper.initServices()).rejects.toThrow('no answer');
  expect(order).toEqual([
    'IAppSessionCounterService',
    'IdentityApiService',
    'ServiceBootstrapper.IAppSessionCounterService: no storage',
  ]);
});

it.each(['IMotivationService', 'IPushNotificationService'])('fails when %s is unbound', async (token) => {
  bind('IWalkthroughTutorialService');
  bindRemainingServices(token);
  await expect(bootstrapper.initServices()).rejects.toThrow(token);
  expect(order).toEqual([]);
});

it('starts without the widget services, which an iOS test build lacks', async () => {
  bind('IWalkthroughTutorialService');
  bindRemainingServices('IWidgetAppOpenedLogger', 'IWidgetUpdater');
  await bootstrapper.initServices();
  expect(order).toContain('IWalkthroughTutorialService');
});

it('binds every token of the app anew, so that a second set-up doubles no list', () => {
  const countSources = () => container.resolveAll('IObjectValidator').length;
  bootstrapper.setupServices();
  const count = countSources();
  bootstrapper.setupServices();
  expect(countSources()).toBe(count);
});
