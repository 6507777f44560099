import {
  AppleAuthenticator,
  AuthenticationService,
  FacebookAuthenticator,
  GoogleAuthenticator,
  IdentityRegionAuthLoginProcessor,
  LumetraIdentityAPIService,
} from '@orlenta/lumetra';

import { DotEnv } from '#/config/DotEnv';
import { IS_IOS } from '#/constants/AppConstantsIndex';

import { registerFactory, registerList, registerSingleton } from '../registration';
import { userAuthLoginProcessors } from '../user/authLoginProcessors';
import { LogoutEventAuthLogoutProcessor } from '../user/authLogoutProcessors';
import { MembershipAuthLoginProcessor } from '../user/membership';

/** They start in this order, but none waits for the one before. */
const LOGIN_PROCESSORS = {
  IdentityRegionAuthLoginProcessor,
  MembershipAuthLoginProcessor,
  ...userAuthLoginProcessors,
};

export function registerAuthenticationServices(): void {
  registerFactory('IApiSettings', () => ({
    identityApiHost: DotEnv.VELORA_IDENTITY_API_HOST,
    insightApiHost: DotEnv.VELORA_INSIGHT_API_HOST,
    periodApiHost: DotEnv.VELORA_PERIOD_API_HOST,
    clientId: DotEnv.VELORA_CLIENT_ID,
    googleWebClientId: DotEnv.GOOGLE_OAUTH_WEB_CLIENT_ID,
    googleIosClientId: DotEnv.GOOGLE_OAUTH_IOS_CLIENT_ID,
  }));
  registerSingleton('IdentityApiService', LumetraIdentityAPIService);
  registerSingleton('IAuthenticationService', AuthenticationService);
  registerList('IThirdPartyAuthenticator', {
    FacebookAuthenticator,
    GoogleAuthenticator,
    ...(IS_IOS && { AppleAuthenticator }),
  });
  registerList('IAuthLoginProcessor', LOGIN_PROCESSORS);
  registerList('IAuthLogoutProcessor', { LogoutEventAuthLogoutProcessor });
}
