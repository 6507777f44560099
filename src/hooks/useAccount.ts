import { type IdentityUser, SyncIdentityUserInfoStoreCommand } from '@orlenta/lumetra';

import type { QueryAnswer } from '#/services/cqrs/QueryAnswer';
import { resolveService } from '#/services/serviceLocator';
import { useAuthenticationStore } from '#/stores';

import { type QueryResult, useQuery } from './useQuery';

async function load(): Promise<QueryAnswer<IdentityUser>> {
  const sync = new SyncIdentityUserInfoStoreCommand();
  await resolveService('ICommandBus').sendAsync(sync);
  const { userInfo } = useAuthenticationStore.getState();
  return userInfo
    ? { isSuccessful: true, data: userInfo }
    : { isSuccessful: false, errorMessage: sync.errorMessage };
}

/** The record of the signed-in user. It is loaded here when the start of the app could not. */
export function useAccount(): QueryResult<IdentityUser> {
  const userInfo = useAuthenticationStore((state) => state.userInfo);
  const query = useQuery(userInfo ? undefined : { key: 'account', load });
  return userInfo ? { status: 'loaded', data: userInfo, hasFailed: false, retry: query.retry } : query;
}
