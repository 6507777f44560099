import type { HttpServiceResponse } from '../http/HttpServiceResponse';
import type { GuestData, IdentityUser } from '../identity/types';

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
  /** Present only when there is a message to show. */
  errorMessage?: string;
}

/**
 * Asks whether the habits and notes of the guest come along into the account. Otherwise they are deleted. Undefined ends the
 * sign-in, and the guest stays.
 */
export type AskAboutGuestData = () => Promise<'take' | 'leave' | undefined>;

/** For a guest who signs in, and may be somebody else than the member. */
export interface GuestSignIn {
  /** Without it everything comes along. */
  askAboutGuestData?: AskAboutGuestData;
}

export interface PasswordSignIn extends GuestSignIn {
  username: string;
  password: string;
  /** The account was created on the previous screen. */
  fromSignUpScreen?: boolean;
  /** From `beginSignIn`, when other requests come before the sign-in. */
  isCurrent?: () => boolean;
}

export interface ProviderSignIn extends GuestSignIn {
  authenticatorId: AuthenticatorId;
}

export interface AuthLoginPayload {
  userId: string;
  /** The guest who has signed in and taken everything along. */
  guestId?: string;
  /** Absent when a stored sign-in was restored. */
  authProvider?: AuthProvider;
  /** This sign-in created the account. */
  isRegister?: boolean;
  /** The app has just started and restored its stored sign-in. */
  withAppOpen: boolean;
  /** The browser had deleted what it had stored, and the server has brought its user back. */
  isRecovered?: boolean;
  /** The route on which the sign-in ended. */
  fromScreen: string;
  userInfo?: IdentityUser;
}

export interface AuthLogoutPayload {
  isUserDeleted: boolean;
}

/** Token "IAuthLoginProcessor": a side effect of every sign-in. The sign-in waits for it. */
export interface IAuthLoginProcessor {
  process(payload: AuthLoginPayload): Promise<void>;
}

/** Token "IAuthLogoutProcessor": a side effect of a sign-out or an account deletion. */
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
  /** Only Facebook has a limited sign-in. */
  getIsLimitedLogin?(): Promise<boolean>;
}

/** Token "IAuthenticationService". */
export interface IAuthenticationService {
  /** Restores the stored sign-in, if there is one. */
  init(): Promise<void>;
  /**
   * Returns a check of whether this sign-in still counts. The user may leave a slow one and begin another, also with
   * another account.
   */
  beginSignIn(): () => boolean;
  authWithPassword(signIn: PasswordSignIn): Promise<AuthResult>;
  /** Creates an anonymous account, so that a new user can start without signing up. */
  authWithSilentUser(): Promise<AuthResult>;
  authWithThirdPartyAuthenticator(request: ProviderSignIn): Promise<AuthResult>;
  /**
   * Sends a request that gives the guest an account, and asks about the guest's habits and notes if the server needs to know.
   * Resolves to null when the person cancels.
   */
  withGuestData<Response extends HttpServiceResponse<unknown> | undefined>(
    ask: AskAboutGuestData | undefined,
    send: (guest_data?: GuestData) => Promise<Response>,
  ): Promise<Response | null>;
  logout(): Promise<AuthResult>;
  deleteUser(): Promise<AuthResult>;
}

declare module '../../container/Services' {
  interface Services {
    IAuthenticationService: IAuthenticationService;
    IAuthLoginProcessor: IAuthLoginProcessor;
    IAuthLogoutProcessor: IAuthLogoutProcessor;
    IThirdPartyAuthenticator: IThirdPartyAuthenticator;
  }
}
