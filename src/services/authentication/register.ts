import {
  AuthenticationService,
  IdentityRegionAuthLoginProcessor,
  LumetraIdentityAPIService,
  TimezoneEntryAuthLogoutProcessor,
  type ApiSettings,
} from '@orlenta/lumetra';
import { container } from 'tsyringe';

import { DotEnv } from '#/config/DotEnv';

import { registerList, type ServiceClasses } from '../registerList';
import { userAuthLoginProcessors } from '../user/authLoginProcessors';
import {
  AchievementsAuthLogoutProcessor,
  LogoutEventAuthLogoutProcessor,
  ResetUserStoreAuthLogoutProcessor,
} from '../user/authLogoutProcessors';

/** Both run in this order. */
const LOGIN_PROCESSORS: ServiceClasses = { IdentityRegionAuthLoginProcessor, ...userAuthLoginProcessors };
const LOGOUT_PROCESSORS: ServiceClasses = {
  ResetUserStoreAuthLogoutProcessor,
  LogoutEventAuthLogoutProcessor,
  TimezoneEntryAuthLogoutProcessor,
  AchievementsAuthLogoutProcessor,
};

export function registerAuthenticationServices(): void {
  container.registerInstance<ApiSettings>('IApiSettings', {
    identityApiHost: DotEnv.VELORA_IDENTITY_API_HOST,
    insightApiHost: DotEnv.VELORA_INSIGHT_API_HOST,
    clientId: DotEnv.VELORA_CLIENT_ID,
  });
  container.registerSingleton('IdentityApiService', LumetraIdentityAPIService);
  container.registerSingleton('IAuthenticationService', AuthenticationService);
  registerList('IAuthLoginProcessor', LOGIN_PROCESSORS);
  registerList('IAuthLogoutProcessor', LOGOUT_PROCESSORS);
}
