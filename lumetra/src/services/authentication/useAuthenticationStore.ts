import { create } from 'zustand';

import type { IdentityUser } from '../identity/types';

export interface AuthenticationStore {
  isAuthenticated: boolean;
  userInfo: IdentityUser | undefined;
  /** The back end is out of service, and the maintenance screen is shown. */
  hadServiceShortage: boolean;
}

export const INITIAL_AUTH_STORE_STATE: AuthenticationStore = {
  isAuthenticated: false,
  userInfo: undefined,
  hadServiceShortage: false,
};

/** The signed-in user. Also readable outside components: `useAuthenticationStore.getState()`. */
export const useAuthenticationStore = create<AuthenticationStore>(() => INITIAL_AUTH_STORE_STATE);
