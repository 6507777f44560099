import { useAuthenticationStore } from '#/stores';

import { resolveService } from '../serviceLocator';

declare module '@orlenta/lumetra' {
  interface StoredEntries {
    Membership: { isRegistered: boolean };
  }
}

/** Keeps what the account's record says, for a start that can't load it. */
export function rememberMembership(): void {
  useAuthenticationStore.subscribe(({ userInfo }, previous) => {
    if (!userInfo || userInfo === previous.userInfo) return;
    resolveService('IDeviceStorage').setItem('Membership', { isRegistered: userInfo.isRegistered });
  });
}

/** Undefined while the account's record has never loaded on this device. */
export function useIsRegistered(): boolean | undefined {
  const userInfo = useAuthenticationStore((state) => state.userInfo);
  return (userInfo ?? resolveService('IDeviceStorage').getItem('Membership'))?.isRegistered;
}
