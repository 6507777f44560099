export { AuthenticationService } from './AuthenticationService';
export { CountryCodeMappings, IdentityRegionAuthLoginProcessor } from './IdentityRegionAuthLoginProcessor';
export { TimezoneEntryAuthLogoutProcessor } from './TimezoneEntryAuthLogoutProcessor';
export * from './types';
export {
  INITIAL_AUTH_STORE_STATE,
  useAuthenticationStore,
  type AuthenticationStore,
} from './useAuthenticationStore';
export { useAuthentication } from './useAuthentication';
