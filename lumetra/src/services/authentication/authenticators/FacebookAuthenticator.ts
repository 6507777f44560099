import { type FacebookSignIn, loadFacebookSignIn, systemName } from '@orlenta/platform';

import { LumetraErrorNames } from '../../../constants/LumetraErrorNames';
import { Authenticator, CANCELLED, UNAVAILABLE } from './Authenticator';

export class FacebookAuthenticator extends Authenticator {
  readonly id = 'facebook';
  protected readonly crashTag = LumetraErrorNames.FacebookAuthenticatorAuth;
  private sdk?: FacebookSignIn;

  /** On iOS, Facebook gives an access token only to an app that may track the user. */
  async getIsLimitedLogin(): Promise<boolean> {
    if (systemName !== 'ios') return false;
    try {
      return !(await (await this.getFacebookModule())?.isAdvertiserTrackingEnabled());
    } catch (error) {
      this.crashlytics.recordError(error, LumetraErrorNames.FacebookAuthenticatorGetIsLimitedLogin);
      return true;
    }
  }

  protected async signIn() {
    const sdk = await this.getFacebookModule();
    if (!sdk) return UNAVAILABLE;
    sdk.signOut();
    const tracking = (await this.getIsLimitedLogin()) ? 'limited' : 'enabled';
    const answer = await sdk.signIn(['public_profile', 'email'], tracking);
    if (!answer) return CANCELLED;
    if (!answer.token) return UNAVAILABLE;

    const profile = await sdk.getProfile();
    const profileInfo = profile && {
      name: [profile.firstName, profile.middleName].filter(Boolean).join(' ') || undefined,
      surname: profile.lastName ?? undefined,
    };
    return { isSuccessful: true, token: answer.token, profileInfo };
  }

  private async getFacebookModule(): Promise<FacebookSignIn | undefined> {
    try {
      return (this.sdk ??= await loadFacebookSignIn());
    } catch (cause) {
      const error = new Error('The Facebook SDK is not installed', { cause });
      this.crashlytics.recordError(error, 'FacebookAuthenticator.getFacebookModule');
      return undefined;
    }
  }
}
