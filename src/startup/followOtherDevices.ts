import { LumetraPubSub } from '@orlenta/lumetra';
import { onAppStateChange } from '@orlenta/platform';

import { RemoteDataMayHaveChangedPubSubData } from '#/messages';
import { SyncUserStoreCommand } from '#/services/cqrs/CommandsIndex';
import { resolveService } from '#/services/serviceLocator';
import { useAuthenticationStore } from '#/stores';

async function catchUp(): Promise<void> {
  if (!useAuthenticationStore.getState().isAuthenticated) return;
  const sync = new SyncUserStoreCommand();
  await resolveService('ICommandBus').sendAsync(sync);
  // Without an answer the lists stay as they are, and nobody needs to hear of it.
  if (sync.result) LumetraPubSub.publish(new RemoteDataMayHaveChangedPubSubData());
}

let endFollowing: (() => void) | undefined;

/** A tick turns a habit over: a list that does not know what another tab or device has done would undo it. */
export function followOtherDevices(): void {
  endFollowing ??= onAppStateChange((state) => state === 'active' && void catchUp());
}
