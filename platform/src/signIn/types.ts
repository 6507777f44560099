/** In all three, `signIn` resolves to undefined when the user cancels, and rejects for every other failure. */
export interface AppleSignIn {
  isAvailable(): Promise<boolean>;
  /** Apple sends the names only at the first sign-in. */
  signIn(): Promise<
    { user: string; authorizationCode?: string; givenName?: string; familyName?: string } | undefined
  >;
  isAuthorized(user: string): Promise<boolean>;
}

export interface GoogleSignIn {
  configure(settings: { scopes: string[]; webClientId?: string; iosClientId?: string }): Promise<void>;
  /** Offers to update Google's services on the device when that would help. */
  hasServices(): Promise<boolean>;
  signOut(): Promise<void>;
  signIn(): Promise<{ idToken?: string; givenName?: string; familyName?: string } | undefined>;
}

export interface FacebookSignIn {
  signOut(): void;
  isAdvertiserTrackingEnabled(): Promise<boolean>;
  /** The token is an access token, or in the limited mode an authentication token. */
  signIn(permissions: string[], tracking: 'limited' | 'enabled'): Promise<{ token?: string } | undefined>;
  getProfile(): Promise<
    { firstName?: string | null; middleName?: string | null; lastName?: string | null } | undefined
  >;
}
