import {
  AuthLoginPubSubData,
  type HttpServiceResponse,
  isRefusal,
  LoadRetry,
  LumetraPubSub,
  PersonChangedPubSubData,
  RequestEndedPubSubData,
  SyncIdentityUserInfoStoreCommand,
} from '@orlenta/lumetra';
import { onAppStateChange } from '@orlenta/platform';

import { RemoteDataMayHaveChangedPubSubData } from '#/messages';
import { SyncUserStoreCommand } from '#/services/cqrs/CommandsIndex';
import { resolveService } from '#/services/serviceLocator';
import { useAuthenticationStore, useCalendarDayStore } from '#/stores';

const accountRetry = new LoadRetry();
const listsRetry = new LoadRetry();

function loadAccount(): void {
  accountRetry.cancel();
  if (!useAuthenticationStore.getState().isAuthenticated) return;
  void resolveService('ICommandBus').sendAsync(new SyncIdentityUserInfoStoreCommand());
}

/** The user's summary comes first: while it fails, the lists keep their data, and no error is shown. */
async function loadLists(): Promise<void> {
  listsRetry.cancel();
  const { isAuthenticated, hadServiceShortage } = useAuthenticationStore.getState();
  // The maintenance screen polls the summary itself, and all lists load when it closes.
  if (!isAuthenticated || hadServiceShortage) return;
  const sync = new SyncUserStoreCommand();
  await resolveService('ICommandBus').sendAsync(sync);
  if (sync.result) LumetraPubSub.publish(new RemoteDataMayHaveChangedPubSubData());
}

/** By the path of their request, because every change of the account loads one of them too. */
const SHARED_RECORDS = [
  { path: '/api/v1/user', retry: accountRetry, load: loadAccount },
  { path: '/api/v1/user/summary', retry: listsRetry, load: () => void loadLists() },
];

const loadEverything = () => SHARED_RECORDS.forEach(({ load }) => load());

/** Another device has deleted what the change is about, or moved it to other days. */
const isOutdated = ({ error }: HttpServiceResponse) =>
  error?.source === 'api' && ['NOT_FOUND', 'NOT_DUE'].includes(error.errorCode ?? '');

const onRequestEnded = (_topic: string, { data }: RequestEndedPubSubData) => {
  if (!data) return;
  const { isChange, path, response } = data;
  const record = isChange ? undefined : SHARED_RECORDS.find((one) => one.path === path);
  if (response.isSuccessful) {
    SHARED_RECORDS.forEach(({ retry }) => retry.loadNow());
    record?.retry.stop();
  } else if (record) {
    record.retry.schedule(record.load);
  } else if (isChange && (!isRefusal(response) || isOutdated(response))) {
    // After a failure that is not a refusal, the server may have made the change.
    loadEverything();
  }
};

/** A registered user whose account could not be loaded is shown as anonymous. */
const onSignedIn = () => {
  if (!useAuthenticationStore.getState().userInfo) loadAccount();
};

const stopRetries = () => SHARED_RECORDS.forEach(({ retry }) => retry.stop());

let isFollowing = false;

/**
 * Loads everything that is shown again when it may be out of date: on return to the foreground, because another device
 * may have changed it, after a change of time zone, and after a change whose outcome is unknown; also the account when a
 * start could not load it.
 * What fails to load is requested again after a delay, or as soon as the server responds to another request.
 */
export function followServerData(): void {
  LumetraPubSub.subscribe(RequestEndedPubSubData.token, onRequestEnded);
  LumetraPubSub.subscribe(AuthLoginPubSubData.token, onSignedIn);
  LumetraPubSub.subscribe(PersonChangedPubSubData.token, stopRetries);
  if (isFollowing) return;
  isFollowing = true;
  onAppStateChange((state) => state === 'active' && loadEverything());
  // A browser tab can stay in front during a whole journey.
  useCalendarDayStore.subscribe(({ timeZone }) => timeZone, loadEverything);
}
