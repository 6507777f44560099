import { useRef, useState } from 'react';

import { useService } from '../../container/LumetraDependencyContainer';
import { useLumetraToaster } from '../../toaster/ToasterProvider';
import type { AuthenticatorId, AuthResult, GuestSignIn, PasswordSignIn } from './types';

type LoadingAuthMethod = 'silent' | 'password' | AuthenticatorId;

/**
 * Sign-in and sign-out for screens. Each call resolves to whether it succeeded and shows a failure in a toast. While
 * one runs, further calls do nothing and resolve to false.
 *
 * @param guest needed by screens on which a guest can sign in to an existing account
 * @example
 * const { authWithPassword, loadingAuthMethod } = useAuthentication();
 * <LumetraButton loading={loadingAuthMethod === 'password'} disabled={loadingAuthMethod !== undefined} … />
 */
export function useAuthentication(guest?: GuestSignIn) {
  const service = useService('IAuthenticationService');
  const { showErrorMessage, hideErrorMessage } = useLumetraToaster();
  const [running, setRunning] = useState<LoadingAuthMethod | 'logout'>();
  // A second press can arrive before the buttons have re-rendered as disabled.
  const isBusy = useRef(false);

  async function run(
    method: LoadingAuthMethod | 'logout',
    work: () => Promise<AuthResult>,
  ): Promise<boolean> {
    if (isBusy.current) return false;
    isBusy.current = true;
    setRunning(method);
    hideErrorMessage();
    const { isSuccessful, errorMessage } = await work().finally(() => {
      isBusy.current = false;
      setRunning(undefined);
    });
    if (!isSuccessful && errorMessage) showErrorMessage(errorMessage);
    return isSuccessful;
  }

  return {
    /** The sign-in method in progress, so that its button can show a spinner. */
    loadingAuthMethod: running === 'logout' ? undefined : running,
    isLoggingOut: running === 'logout',
    authWithSilentUser: () => run('silent', () => service.authWithSilentUser()),
    authWithPassword: (signIn: PasswordSignIn) =>
      run('password', () => service.authWithPassword({ ...guest, ...signIn })),
    authWithThirdPartyAuthenticator: (authenticatorId: AuthenticatorId) =>
      run(authenticatorId, () => service.authWithThirdPartyAuthenticator({ ...guest, authenticatorId })),
    logout: () => run('logout', () => service.logout()),
  };
}
