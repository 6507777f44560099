import {
  AuthenticationService,
  IdentityRegionAuthLoginProcessor,
  LumetraIdentityAPIService,
  TimezoneEntryAuthLogoutProcessor,
  type ApiSettings,
} from '@orlenta/lumetra';
import { container } from 'tsyringe';

import { DotEnv } from '#/config/DotEnv';

/** Each list runs in this order. */
const LOGIN_PROCESSORS = [IdentityRegionAuthLoginProcessor];
const LOGOUT_PROCESSORS = [TimezoneEntryAuthLogoutProcessor];

export function registerAuthenticationServices(): void {
  container.registerInstance<ApiSettings>('IApiSettings', {
    identityApiHost: DotEnv.VELORA_IDENTITY_API_HOST,
    insightApiHost: DotEnv.VELORA_INSIGHT_API_HOST,
    clientId: DotEnv.VELORA_CLIENT_ID,
  });
  container.registerSingleton('IdentityApiService', LumetraIdentityAPIService);
  container.registerSingleton('IAuthenticationService', AuthenticationService);
  for (const processor of LOGIN_PROCESSORS) container.register('IAuthLoginProcessor', processor);
  for (const processor of LOGOUT_PROCESSORS) container.register('IAuthLogoutProcessor', processor);
}
