import { appleSignIn, systemName } from '@orlenta/platform';

import { LumetraErrorNames } from '../../../constants/LumetraErrorNames';
import { resolveService } from '../../../container/LumetraDependencyContainer';
import { Authenticator, CANCELLED, UNAVAILABLE } from './Authenticator';

interface Names {
  name?: string;
  surname?: string;
}

declare module '../../storage/IKeychain' {
  interface KeychainEntries {
    AppleAuthenticationCredentials: Names & { user?: string };
  }
}

export class AppleAuthenticator extends Authenticator {
  readonly id = 'apple';
  protected readonly crashTag = LumetraErrorNames.AppleAuthenticatorAuth;
  private readonly keychain = resolveService('IKeychain');

  protected async signIn() {
    if (systemName !== 'ios' || !(await appleSignIn.isAvailable())) return UNAVAILABLE;
    const answer = await appleSignIn.signIn();
    if (!answer || !(await appleSignIn.isAuthorized(answer.user))) return CANCELLED;
    if (!answer.authorizationCode) throw new Error('Apple Sign-In Token is empty');
    const profileInfo = await this.completeNames(answer.user, {
      name: answer.givenName,
      surname: answer.familyName,
    });
    return { isSuccessful: true, token: answer.authorizationCode, profileInfo };
  }

  /** Apple sends the names only once, so they are kept for later sign-ins of the same Apple user. */
  private async completeNames(user: string, sent: Names): Promise<Names> {
    const stored = await this.keychain.getItem('AppleAuthenticationCredentials');
    const known = stored?.user === user ? stored : undefined;
    const names = { name: sent.name || known?.name, surname: sent.surname || known?.surname };
    if (sent.name || sent.surname)
      await this.keychain.setItem('AppleAuthenticationCredentials', { ...names, user });
    return names;
  }
}
