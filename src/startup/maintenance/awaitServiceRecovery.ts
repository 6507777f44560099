import { HttpStatusCode, LoadRetry, SyncIdentityUserInfoStoreCommand } from '@orlenta/lumetra';
import { onAppStateChange } from '@orlenta/platform';

import { resolveService } from '#/services/serviceLocator';
import { SyncUserStoreCommand } from '#/services/user/commands';
import { useAuthenticationStore } from '#/stores';

/** Short, because nobody can use the app meanwhile. */
const MAX_DELAY_MS = 30_000;

/**
 * Polls the user's summary with exponential backoff, and on every return to the foreground, until the back end
 * serves it. Returns a function that stops the polling.
 */
export function awaitServiceRecovery(): () => void {
  const commandBus = resolveService('ICommandBus');
  const retry = new LoadRetry(MAX_DELAY_MS);
  let isStopped = false;

  const poll = async () => {
    const sync = new SyncUserStoreCommand();
    await commandBus.sendAsync(sync);
    // The start could not load the account either, and without it a registered user is shown as anonymous.
    if (sync.result) await commandBus.sendAsync(new SyncIdentityUserInfoStoreCommand());
    if (isStopped) return;

    if (sync.result || sync.statusCode === HttpStatusCode.UNAUTHORIZED) {
      useAuthenticationStore.setState({ hadServiceShortage: false });
    } else {
      retry.schedule(poll);
    }
  };

  retry.schedule(poll);
  const endSubscription = onAppStateChange((state) => state === 'active' && retry.loadNow());
  return () => {
    isStopped = true;
    retry.stop();
    endSubscription();
  };
}
