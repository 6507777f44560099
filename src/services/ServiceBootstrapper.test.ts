import type { ICrashlyticsService } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { beforeEach, expect, it } from 'vitest';

import { ServiceBootstrapper } from './ServiceBootstrapper';
import { START_STEPS } from './startSteps';

const bootstrapper = ServiceBootstrapper.getInstance();
let order: string[];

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

beforeEach(() => {
  order = [];
  container.reset();
  container.registerInstance<ICrashlyticsService>('ICrashlyticsService', {
    recordError: (error, tag) => order.push(`${tag}: ${(error as Error).message}`),
    log: () => {},
  });
});

it('starts what is bound in the order of the steps, and waits where later steps rely on it', async () => {
  bind('IHabitCalendarDataManager');
  bind('IdentityApiService');
  bind('IPushNotificationService');
  bind('IPushNotificationService');
  bind('IKeychain', 'backupKeychainData');
  const expected = [
    ...['IKeychain', 'IKeychain is up', 'IdentityApiService', 'IdentityApiService is up'],
    ...['IPushNotificationService', 'IPushNotificationService', 'IHabitCalendarDataManager'],
  ];
  await bootstrapper.initServices();
  expect(order.slice(0, expected.length)).toEqual(expected);

  order = [];
  await bootstrapper.initServices();
  expect(order.filter((entry) => !entry.endsWith('up'))).toEqual(
    expected.filter((entry) => !entry.endsWith('up')),
  );
});

it('stops at an awaited failure, and only reports one that nobody waits for', async () => {
  bind('IAppSessionCounterService', 'init', new Error('no storage'));
  bind('IdentityApiService', 'init', new Error('no answer'));
  bind('IAuthenticationService');
  await expect(bootstrapper.initServices()).rejects.toThrow('no answer');
  expect(order).toEqual([
    'IAppSessionCounterService',
    'IdentityApiService',
    'ServiceBootstrapper.IAppSessionCounterService: no storage',
  ]);
});

it('binds every token of the app anew, so that a second set-up doubles no list', () => {
  const countSources = () => container.resolveAll('IObjectValidator').length;
  bootstrapper.setupServices();
  const count = countSources();
  bootstrapper.setupServices();
  expect(countSources()).toBe(count);
});

it('binds every start step', () => {
  bootstrapper.setupServices();
  const unbound = START_STEPS.map(({ token }) => token).filter((token) => !container.isRegistered(token));
  expect(unbound).toEqual([]);
});
