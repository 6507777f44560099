export {
  INITIAL_AUTH_STORE_STATE,
  useAuthenticationStore,
  type AuthenticationStore,
} from './useAuthenticationStore';
