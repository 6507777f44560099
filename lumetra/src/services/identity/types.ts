/** The signed-in identity, kept in the keychain. */
export interface IdentityCredentials {
  accessToken: string;
  refreshToken: string;
  expireDateIso: string;
  userId: string;
  /** The guest who has signed in to this account and taken everything along. */
  guestId?: string;
}

declare module '../storage/IKeychain' {
  interface KeychainEntries {
    QelCredentials: IdentityCredentials;
    /** In test builds. */
    QelCredentialsTest: IdentityCredentials;
  }
}

/** The fields of every token grant, and those of its kind. */
export interface AuthTokenRequest {
  client_id: string;
  timezone: string;
  ui_locales: string;
  grant_type: string;
  [field: string]: string | null | undefined;
}

export interface AuthTokenReply {
  access_token: string;
  refresh_token: string;
  expires_date: string;
  UserId: string;
  /** "1" when the grant created the account. */
  is_register?: string;
  /** The anonymous account that the grant has merged into the user's own. */
  guest_id?: string;
}

/** The user record of the identity service. */
export type IdentityUser = {
  id: string;
  /** False for the anonymous account that a new user starts with. */
  isRegistered: boolean;
  country?: string | null;
  name?: string | null;
  surname?: string | null;
  email?: string | null;
  imageUrl?: string | null;
  language?: string;
};

/**
 * What happens to the habits and notes of a guest who gets an account: they go into it, or are deleted. "ask" refuses the
 * request if there are any, and "new" does so unless the account is a new one.
 */
export type GuestData = 'take' | 'leave' | 'ask' | 'new';

export interface RegisterMatchRequest {
  email: string;
  name: string;
  surname: string;
  password: string;
  guest_data?: GuestData;
  /** The same for all requests of a form: the next one corrects what the first has registered. */
  form_token?: string;
}

export const credentialsFrom = (reply: AuthTokenReply): IdentityCredentials => ({
  accessToken: reply.access_token,
  refreshToken: reply.refresh_token,
  expireDateIso: reply.expires_date,
  userId: reply.UserId,
  guestId: reply.guest_id,
});

export const isTokenReply = (body: Partial<AuthTokenReply> | null | undefined): boolean =>
  Boolean(body?.access_token && body.refresh_token && body.expires_date && body.UserId);
