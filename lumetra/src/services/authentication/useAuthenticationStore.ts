import { create } from 'zustand';

import type { IdentityUser } from '../identity/types';

export interface AuthenticationStore {
  isAuthenticated: boolean;
  userInfo: IdentityUser | undefined;
  /** The back end cannot serve the app: the maintenance screen stands in for it. */
  hadServiceShortage: boolean;
}

export const INITIAL_AUTH_STORE_STATE: AuthenticationStore = {
  isAuthenticated: false,
  userInfo: undefined,
  hadServiceShortage: false,
};

/** Who uses the app. Also readable outside components: `useAuthenticationStore.getState()`. */
export const useAuthenticationStore = create<AuthenticationStore>(() => INITIAL_AUTH_STORE_STATE);
