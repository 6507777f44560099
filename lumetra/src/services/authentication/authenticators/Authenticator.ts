import { resolveService } from '../../../container/LumetraDependencyContainer';
import type { AuthenticatorId, IThirdPartyAuthenticator, ThirdPartyAuthResult } from '../types';

export const CANCELLED: ThirdPartyAuthResult = { isSuccessful: false, isCancelled: true };
/** A failure without a message for the user. */
export const UNAVAILABLE: ThirdPartyAuthResult = { isSuccessful: false };

/** Turns whatever a provider's sign-in throws into a crash report and a result with the general error text. */
export abstract class Authenticator implements IThirdPartyAuthenticator {
  abstract readonly id: AuthenticatorId;
  protected abstract readonly crashTag: string;
  protected readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly localization = resolveService('ILocalizationService');

  protected abstract signIn(): Promise<ThirdPartyAuthResult>;

  async auth(): Promise<ThirdPartyAuthResult> {
    try {
      return await this.signIn();
    } catch (error) {
      this.crashlytics.recordError(error, this.crashTag);
      return { isSuccessful: false, errorMessage: this.localization.localize('global_iapErrorMessage_text') };
    }
  }
}
