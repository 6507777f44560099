import { useRef, useState } from 'react';

import { useService } from '../../container/LumetraDependencyContainer';
import { useLumetraToaster } from '../../toaster/ToasterProvider';
import type { AuthenticatorId, AuthResult, PasswordSignIn } from './types';

type LoadingAuthMethod = 'silent' | 'password' | AuthenticatorId;

/**
 * The ways in and out, for screens. Each answers whether it worked, and says why not in a toast.
 * While one runs, another press does nothing and answers false.
 *
 * @example
 * const { authWithPassword, loadingAuthMethod } = useAuthentication();
 * <LumetraButton isLoading={loadingAuthMethod === 'password'} disabled={loadingAuthMethod !== undefined} … />
 */
export function useAuthentication() {
  const service = useService('IAuthenticationService');
  const { showErrorMessage } = useLumetraToaster();
  const [running, setRunning] = useState<LoadingAuthMethod | 'logout'>();
  // Two presses can come before the screen has drawn its disabled buttons.
  const isBusy = useRef(false);

  async function run(
    method: LoadingAuthMethod | 'logout',
    work: () => Promise<AuthResult>,
  ): Promise<boolean> {
    if (isBusy.current) return false;
    isBusy.current = true;
    setRunning(method);
    const { isSuccessful, errorMessage } = await work().finally(() => {
      isBusy.current = false;
      setRunning(undefined);
    });
    if (!isSuccessful && errorMessage) showErrorMessage(errorMessage);
    return isSuccessful;
  }

  return {
    /** The way in that runs now: it names the button that shows it. */
    loadingAuthMethod: running === 'logout' ? undefined : running,
    isLoggingOut: running === 'logout',
    authWithSilentUser: () => run('silent', () => service.authWithSilentUser()),
    authWithPassword: (signIn: PasswordSignIn) => run('password', () => service.authWithPassword(signIn)),
    authWithThirdPartyAuthenticator: (authenticatorId: AuthenticatorId) =>
      run(authenticatorId, () => service.authWithThirdPartyAuthenticator({ authenticatorId })),
    logout: () => run('logout', () => service.logout()),
  };
}
