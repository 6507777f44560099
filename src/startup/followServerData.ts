import {
  isRefusal,
  LumetraPubSub,
  RequestEndedPubSubData,
  SyncIdentityUserInfoStoreCommand,
} from '@orlenta/lumetra';
import { onAppStateChange, onNetworkStateChange } from '@orlenta/platform';

import { RemoteDataMayHaveChangedPubSubData } from '#/messages';
import { SyncUserStoreCommand } from '#/services/cqrs/CommandsIndex';
import { resolveService } from '#/services/serviceLocator';
import { useAuthenticationStore } from '#/stores';

/** The screens may lack a change that the server has made, and the server could not be asked yet. */
let isStale = false;

async function syncWithServer(): Promise<void> {
  isStale = false;
  if (!useAuthenticationStore.getState().isAuthenticated) return;
  const commandBus = resolveService('ICommandBus');
  // The account form saves both names together, so a stale one would overwrite another device's change.
  const accountSync = new SyncIdentityUserInfoStoreCommand();
  const userSync = new SyncUserStoreCommand();
  const accountSynced = commandBus.sendAsync(accountSync);
  await commandBus.sendAsync(userSync);
  // After a failed sync the lists keep their data, and no error is shown.
  if (userSync.result) LumetraPubSub.publish(new RemoteDataMayHaveChangedPubSubData());
  await accountSynced;
  if (!userSync.result || !accountSync.result) isStale = true;
}

const syncIf = (isDue: boolean) => void (isDue && syncWithServer());

/** After a failure that is not a refusal, the server may have made the change. */
const onRequestEnded = (_topic: string, { data }: RequestEndedPubSubData) => {
  if (!data) return;
  const { isChange, response } = data;
  syncIf(response.isSuccessful ? isStale : isChange && !isRefusal(response));
};

let isFollowing = false;

/**
 * Loads everything that is shown again when it may be out of date: on return to the foreground, because another device
 * may have changed it, and after a change whose outcome is unknown. While the server does not respond, this waits for
 * the next successful request or for the network.
 */
export function followServerData(): void {
  LumetraPubSub.subscribe(RequestEndedPubSubData.token, onRequestEnded);
  if (isFollowing) return;
  isFollowing = true;
  onAppStateChange((state) => syncIf(state === 'active'));
  onNetworkStateChange(({ isInternetReachable }) => syncIf(isStale && isInternetReachable === true));
}
