import { googleSignIn, systemName } from '@orlenta/platform';

import { LumetraErrorNames } from '../../../constants/LumetraErrorNames';
import { resolveService } from '../../../container/LumetraDependencyContainer';
import { Authenticator, CANCELLED, UNAVAILABLE } from './Authenticator';

const SCOPES = [
  'https://www.googleapis.com/auth/userinfo.email',
  'https://www.googleapis.com/auth/userinfo.profile',
  'openid',
];

export class GoogleAuthenticator extends Authenticator {
  readonly id = 'google';
  protected readonly crashTag = LumetraErrorNames.GoogleAuthenticatorAuth;
  private isConfigured = false;

  protected async signIn() {
    if (!this.isConfigured) await this.configure();
    if (!(await googleSignIn.hasServices())) return UNAVAILABLE;
    // Otherwise Google reuses the last account without showing the account picker.
    await googleSignIn.signOut();
    const answer = await googleSignIn.signIn();
    if (!answer) return CANCELLED;
    if (!answer.idToken) throw new Error('Google idToken is empty!');
    const profileInfo = { name: answer.givenName, surname: answer.familyName };
    return { isSuccessful: true, token: answer.idToken, profileInfo };
  }

  private async configure(): Promise<void> {
    const { googleWebClientId, googleIosClientId } = resolveService('IApiSettings');
    await googleSignIn.configure({
      scopes: SCOPES,
      ...(googleWebClientId && { webClientId: googleWebClientId }),
      ...(googleIosClientId && systemName === 'ios' && { iosClientId: googleIosClientId }),
    });
    this.isConfigured = true;
  }
}
