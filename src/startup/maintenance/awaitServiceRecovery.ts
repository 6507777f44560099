import { HttpStatusCode } from '@orlenta/lumetra';
import { onAppStateChange } from '@orlenta/platform';

import { resolveService } from '#/services/serviceLocator';
import { SyncUserStoreCommand } from '#/services/user/commands';
import { useAuthenticationStore } from '#/stores';

const FIRST_WAIT = 5_000;
const LONGEST_WAIT = 5 * 60_000;

/**
 * Asks for the user's summary again and again, ever more seldom, and whenever the app comes to the front, until the
 * back end serves it. Returns the function that stops asking.
 */
export function awaitServiceRecovery(): () => void {
  const commandBus = resolveService('ICommandBus');
  let wait = FIRST_WAIT;
  let isAsking = false;
  let isStopped = false;

  const ask = async () => {
    if (isAsking) return;
    isAsking = true;
    clearTimeout(timer);
    const sync = new SyncUserStoreCommand();
    await commandBus.sendAsync(sync);
    isAsking = false;
    if (isStopped) return;

    if (sync.result || sync.statusCode === HttpStatusCode.UNAUTHORIZED) {
      useAuthenticationStore.setState({ hadServiceShortage: false });
    } else {
      wait = Math.min(wait * 2, LONGEST_WAIT);
      timer = setTimeout(ask, wait);
    }
  };

  let timer = setTimeout(ask, wait);
  const endSubscription = onAppStateChange((state) => state === 'active' && void ask());
  return () => {
    isStopped = true;
    clearTimeout(timer);
    endSubscription();
  };
}
