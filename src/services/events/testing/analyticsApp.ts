import type { TelemetryBatch, TelemetryEvent } from '@orlenta/contract';
import { AuthLoginPubSubData, AuthLogoutPubSubData, LumetraPubSub } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { vi } from 'vitest';

import { ServiceBootstrapper } from '#/services/ServiceBootstrapper';

/** What survives a restart of the app. */
export const newDevice = () => ({ keychain: new Map<string, unknown>(), storage: new Map<string, object>() });

/**
 * The app's real services over a device in memory and an identity client that the test steers. Needs fake timers.
 * `sent` returns the events that have reached the back end since its last call.
 */
export function analyticsApp({ keychain, storage } = newDevice()) {
  LumetraPubSub.clearAllSubscriptions();
  ServiceBootstrapper.getInstance().setupServices();

  let userId: string | undefined;
  const identityApi = {
    getCredentials: () => (userId ? { userId } : undefined),
    get: vi.fn(async () => ({ isSuccessful: true, data: { exists: false } })),
    post: vi.fn(async () => ({ isSuccessful: true })),
  };
  container.registerInstance('IdentityApiService', identityApi);
  container.registerInstance('IKeychain', {
    getItem: async (key: string) => keychain.get(key),
    setItem: async (key: string, value: unknown) => void keychain.set(key, value),
  });
  container.registerInstance('IDeviceStorage', {
    getItem: (key: string) => storage.get(key) ?? null,
    setItem: (key: string, value: object) => void storage.set(key, value),
    removeItem: (key: string) => void storage.delete(key),
  });

  const received: TelemetryEvent[] = [];
  vi.stubGlobal('fetch', async (_url: string, { body }: { body: string }) => {
    received.push(...(JSON.parse(body) as TelemetryBatch).events);
    return { status: 204 };
  });

  async function settle() {
    await vi.advanceTimersByTimeAsync(1);
    await vi.dynamicImportSettled();
    await vi.advanceTimersByTimeAsync(20_000);
  }

  return {
    identityApi,
    settle,
    async sent() {
      await settle();
      return received.splice(0);
    },
    signIn(id: string) {
      userId = id;
      LumetraPubSub.publishSync(new AuthLoginPubSubData({ userId }));
    },
    signOut() {
      userId = undefined;
      LumetraPubSub.publishSync(new AuthLogoutPubSubData());
    },
  };
}
