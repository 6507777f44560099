import {
  AuthLoginPubSubData,
  type HttpServiceResponse,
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

/**
 * What may lack a change that the server has made, while the server could not be asked yet. Two flags, because loading
 * both again while only one fails would never end.
 */
let isAccountStale = false;
let areListsStale = false;

async function loadAccount(): Promise<void> {
  const sync = new SyncIdentityUserInfoStoreCommand();
  await resolveService('ICommandBus').sendAsync(sync);
  if (!sync.result) isAccountStale = true;
}

/** After a failure the lists keep their data, and no error is shown. */
async function loadLists(): Promise<void> {
  const sync = new SyncUserStoreCommand();
  await resolveService('ICommandBus').sendAsync(sync);
  if (sync.result) LumetraPubSub.publish(new RemoteDataMayHaveChangedPubSubData());
  else areListsStale = true;
}

function loadStale(): void {
  const { isAuthenticated } = useAuthenticationStore.getState();
  if (isAuthenticated && isAccountStale) void loadAccount();
  if (isAuthenticated && areListsStale) void loadLists();
  isAccountStale = false;
  areListsStale = false;
}

function loadEverything(): void {
  isAccountStale = true;
  areListsStale = true;
  loadStale();
}

/** Another device has deleted what the change is about, or moved it to other days. */
const isOutdated = ({ error }: HttpServiceResponse) =>
  error?.source === 'api' && ['NOT_FOUND', 'NOT_DUE'].includes(error.errorCode ?? '');

/** After a failure that is not a refusal, the server may have made the change. */
const onRequestEnded = (_topic: string, { data }: RequestEndedPubSubData) => {
  if (data?.response.isSuccessful) loadStale();
  else if (data?.isChange && (!isRefusal(data.response) || isOutdated(data.response))) loadEverything();
};

/** A registered user whose account could not be loaded is shown as anonymous. */
const onSignedIn = () => {
  if (!useAuthenticationStore.getState().userInfo) isAccountStale = true;
};

let isFollowing = false;

/**
 * Loads everything that is shown again when it may be out of date: on return to the foreground, because another device
 * may have changed it, and after a change whose outcome is unknown; also the account when a start could not load it.
 * While the server does not respond, this waits for the next successful request or for the network.
 */
export function followServerData(): void {
  LumetraPubSub.subscribe(RequestEndedPubSubData.token, onRequestEnded);
  LumetraPubSub.subscribe(AuthLoginPubSubData.token, onSignedIn);
  if (isFollowing) return;
  isFollowing = true;
  onAppStateChange((state) => state === 'active' && loadEverything());
  onNetworkStateChange(({ isInternetReachable }) => isInternetReachable && loadStale());
}
