import type { UserSummary } from '@orlenta/contract';

import { createStore } from './createStore';

export interface UserStoreState {
  /** Absent until it was loaded, after a sign-out, and while the back end has none. */
  userSummary?: UserSummary;
}

export const INITIAL_USER_STORE_STATE: UserStoreState = { userSummary: undefined };

export const useUserStore = createStore(INITIAL_USER_STORE_STATE);
