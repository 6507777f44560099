import { type AuthLoginPayload, AuthProvider, type IAuthLoginProcessor } from '@orlenta/lumetra';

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

/** Until the record of somebody who has just signed in or up loads, it would still say what the guest was. */
export class MembershipAuthLoginProcessor implements IAuthLoginProcessor {
  private readonly storage = resolveService('IDeviceStorage');

  async process({ withAppOpen, userInfo, authProvider }: AuthLoginPayload): Promise<void> {
    if (withAppOpen || userInfo) return;
    this.storage.setItem('Membership', { isRegistered: authProvider !== AuthProvider.SILENT });
  }
}

/** Undefined while the account's record has never loaded on this device. */
export const useIsRegistered = (): boolean | undefined =>
  useAuthenticationStore(
    // Inside the selector, so that it is read again when a sign-in ends without a record.
    ({ userInfo }) => (userInfo ?? resolveService('IDeviceStorage').getItem('Membership'))?.isRegistered,
  );
