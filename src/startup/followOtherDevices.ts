import { type ICommandBus, LumetraPubSub } from '@orlenta/lumetra';
import { onAppStateChange } from '@orlenta/platform';

import { HabitItemUpdatedPubSubData } from '#/messages';
import { SyncUserStoreCommand } from '#/services/cqrs/CommandsIndex';
import { resolveService } from '#/services/serviceLocator';
import { useAuthenticationStore } from '#/stores';

function catchUp(): void {
  if (!useAuthenticationStore.getState().isAuthenticated) return;
  void resolveService<ICommandBus>('ICommandBus').sendAsync(new SyncUserStoreCommand());
  LumetraPubSub.publish(new HabitItemUpdatedPubSubData([]));
}

let endFollowing: (() => void) | undefined;

/** A tick turns a habit over: a list that does not know what another tab or device has done would undo it. */
export function followOtherDevices(): void {
  endFollowing ??= onAppStateChange((state) => state === 'active' && catchUp());
}
