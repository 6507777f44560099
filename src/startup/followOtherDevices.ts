import { LumetraPubSub, SyncIdentityUserInfoStoreCommand } from '@orlenta/lumetra';
import { onAppStateChange } from '@orlenta/platform';

import { RemoteDataMayHaveChangedPubSubData } from '#/messages';
import { SyncUserStoreCommand } from '#/services/cqrs/CommandsIndex';
import { resolveService } from '#/services/serviceLocator';
import { useAuthenticationStore } from '#/stores';

async function syncWithServer(): Promise<void> {
  if (!useAuthenticationStore.getState().isAuthenticated) return;
  const commandBus = resolveService('ICommandBus');
  // The account form saves both names together, so a stale one would overwrite another device's change.
  void commandBus.sendAsync(new SyncIdentityUserInfoStoreCommand());
  const sync = new SyncUserStoreCommand();
  await commandBus.sendAsync(sync);
  // After a failed sync the lists keep their data, and no error is shown.
  if (sync.result) LumetraPubSub.publish(new RemoteDataMayHaveChangedPubSubData());
}

let unsubscribe: (() => void) | undefined;

/** Reloads on return to the foreground, so that the lists show what other devices have changed. */
export function followOtherDevices(): void {
  unsubscribe ??= onAppStateChange((state) => state === 'active' && void syncWithServer());
}
