import { HttpStatusCode, SyncIdentityUserInfoStoreCommand } from '@orlenta/lumetra';
import { onAppStateChange } from '@orlenta/platform';

import { resolveService } from '#/services/serviceLocator';
import { SyncUserStoreCommand } from '#/services/user/commands';
import { useAuthenticationStore } from '#/stores';

const INITIAL_RETRY_DELAY_MS = 5_000;
const MAX_RETRY_DELAY_MS = 5 * 60_000;

/**
 * Polls the user's summary with exponential backoff, and on every return to the foreground, until the back end
 * serves it. Returns a function that stops the polling.
 */
export function awaitServiceRecovery(): () => void {
  const commandBus = resolveService('ICommandBus');
  let delayMs = INITIAL_RETRY_DELAY_MS;
  let isPolling = false;
  let isStopped = false;

  const poll = async () => {
    if (isPolling) return;
    isPolling = true;
    clearTimeout(timer);
    const sync = new SyncUserStoreCommand();
    await commandBus.sendAsync(sync);
    // The start could not load the account either, and without it a registered user is shown as anonymous.
    if (sync.result) await commandBus.sendAsync(new SyncIdentityUserInfoStoreCommand());
    isPolling = false;
    if (isStopped) return;

    if (sync.result || sync.statusCode === HttpStatusCode.UNAUTHORIZED) {
      useAuthenticationStore.setState({ hadServiceShortage: false });
    } else {
      delayMs = Math.min(delayMs * 2, MAX_RETRY_DELAY_MS);
      timer = setTimeout(poll, delayMs);
    }
  };

  let timer = setTimeout(poll, delayMs);
  const endSubscription = onAppStateChange((state) => state === 'active' && void poll());
  return () => {
    isStopped = true;
    clearTimeout(timer);
    endSubscription();
  };
}
