import type { IdentityUser } from '../identity/types';

export enum AuthProvider {
  EMAIL = 'Email',
  APPLE = 'Apple',
  GOOGLE = 'Google',
  FACEBOOK = 'Facebook',
  SILENT = 'Silent',
}

/** Names of the provider grants at the identity service. */
export enum SocialAuthGrantType {
  Apple = 'apple',
  Google = 'google',
  Facebook = 'facebook',
  FacebookLimited = 'facebook_limited',
}

export type AuthenticatorId = 'apple' | 'google' | 'facebook';

export interface AuthResult {
  isSuccessful: boolean;
  /** Present only when there is something to tell the user. */
  errorMessage?: string;
}

export interface PasswordSignIn {
  username: string;
  password: string;
  /** The account was made on the screen before. */
  fromSignUpScreen?: boolean;
}

export interface AuthLoginPayload {
  userId: string;
  /** Absent when a stored sign-in was restored. */
  authProvider?: AuthProvider;
  /** This sign-in made the account. */
  isRegister?: boolean;
  /** The app has just started and restored its stored sign-in. */
  withAppOpen: boolean;
  /** The route on which the sign-in ended. */
  fromScreen: string;
  userInfo?: IdentityUser;
}

export interface AuthLogoutPayload {
  isUserDeleted: boolean;
}

/** Token "IAuthLoginProcessor": what else happens when somebody signs in. The sign-in waits for it. */
export interface IAuthLoginProcessor {
  process(payload: AuthLoginPayload): Promise<void>;
}

/** Token "IAuthLogoutProcessor": what else happens when the user has signed out or deleted the account. */
export interface IAuthLogoutProcessor {
  process(payload: AuthLogoutPayload): Promise<void>;
}

export interface ThirdPartyAuthResult {
  isSuccessful: boolean;
  isCancelled?: boolean;
  token?: string;
  profileInfo?: { name?: string; surname?: string };
  errorMessage?: string;
}

/** Token "IThirdPartyAuthenticator": a sign-in provider on this device. */
export interface IThirdPartyAuthenticator {
  readonly id: AuthenticatorId;
  auth(): Promise<ThirdPartyAuthResult>;
  /** Only Facebook knows a limited sign-in. */
  getIsLimitedLogin?(): Promise<boolean>;
}

/** Token "IAuthenticationService". */
export interface IAuthenticationService {
  /** Restores the stored sign-in, if there is one. */
  init(): Promise<void>;
  authWithPassword(signIn: PasswordSignIn): Promise<AuthResult>;
  /** Makes an anonymous account, so that a new user can start without any question. */
  authWithSilentUser(): Promise<AuthResult>;
  authWithThirdPartyAuthenticator(request: { authenticatorId: AuthenticatorId }): Promise<AuthResult>;
  logout(): Promise<AuthResult>;
  deleteUser(): Promise<AuthResult>;
}
