export { AuthenticationService } from './AuthenticationService';
export { AppleAuthenticator } from './authenticators/AppleAuthenticator';
export { FacebookAuthenticator } from './authenticators/FacebookAuthenticator';
export { GoogleAuthenticator } from './authenticators/GoogleAuthenticator';
export { GoogleAuthLogoutProcessor } from './GoogleAuthLogoutProcessor';
export { CountryCodeMappings, IdentityRegionAuthLoginProcessor } from './IdentityRegionAuthLoginProcessor';
export { TimezoneEntryAuthLogoutProcessor } from './TimezoneEntryAuthLogoutProcessor';
export * from './types';
export {
  INITIAL_AUTH_STORE_STATE,
  useAuthenticationStore,
  type AuthenticationStore,
} from './useAuthenticationStore';
export { useAuthentication } from './useAuthentication';
