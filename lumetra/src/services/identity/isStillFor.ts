import type { AxiosRequestConfig } from 'axios';

import type { IdentityCredentials } from './types';

type Signed = Pick<AxiosRequestConfig, 'userId' | 'followsGuest'>;

/** Whether a request that was made earlier may be sent, and its response used, for the user who is signed in now. */
export const isStillFor = (
  current: Pick<IdentityCredentials, 'userId' | 'guestId'> | undefined,
  { userId, followsGuest }: Signed,
): boolean =>
  current?.userId === userId ||
  (followsGuest === true && userId !== undefined && current?.guestId === userId);
