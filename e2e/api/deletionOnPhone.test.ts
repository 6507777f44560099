import { expect, it, vi } from 'vitest';

import { resolveService } from '#/services/serviceLocator';
import { useAuthenticationStore } from '#/stores';

import { everyDay } from '../support/everyDay';
import { startApp } from './startApp';
import { runUnreliableNetwork } from './unreliableNetwork';

const restartApp = vi.hoisted(() => vi.fn());
vi.mock('@orlenta/platform', async (original) => ({
  ...(await original<object>()),
  ...(await vi.importActual<object>('../../platform/src/tabs/index.ts')),
  restartApp,
}));

const network = runUnreliableNetwork();

it('does not restart a phone when another request is refused during the deletion of the account', async () => {
  const { authentication, appApi } = await startApp(network.url);
  await authentication.authWithSilentUser();
  // The account is gone before the response arrives.
  let save: Promise<unknown> | undefined;
  const beforeResponse = async () => void (save = appApi.post('/api/v1/habit', [everyDay('Swim')]));
  network.addFault({ method: 'DELETE', path: '/api/v1/user', times: 1, beforeResponse });
  const keychain = resolveService('IKeychain');
  const { resetItem } = keychain;
  vi.spyOn(keychain, 'resetItem').mockImplementation(async (key) => {
    await new Promise((resolve) => setTimeout(resolve, 200));
    await resetItem(key);
  });
  expect(await authentication.deleteUser()).toEqual({ isSuccessful: true });
  await save;
  expect(restartApp).not.toHaveBeenCalled();
  expect(useAuthenticationStore.getState().isAuthenticated).toBe(false);
});
