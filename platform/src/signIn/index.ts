import type { AppleSignIn, FacebookSignIn, GoogleSignIn } from './types';

export type * from './types';

// Each SDK is loaded on first use: a build without a provider's settings does not link it.
const apple = () => import('expo-apple-authentication');
const google = async () => (await import('@react-native-google-signin/google-signin')).GoogleSignin;

export const appleSignIn: AppleSignIn = {
  isAvailable: async () => (await apple()).isAvailableAsync(),
  async signIn() {
    const { signInAsync, AppleAuthenticationScope: Scope } = await apple();
    try {
      const { user, authorizationCode, fullName } = await signInAsync({
        requestedScopes: [Scope.EMAIL, Scope.FULL_NAME],
      });
      return {
        user,
        authorizationCode: authorizationCode ?? undefined,
        givenName: fullName?.givenName ?? undefined,
        familyName: fullName?.familyName ?? undefined,
      };
    } catch (error) {
      // Expo's name for Apple's error 1001.
      if ((error as { code?: string }).code === 'ERR_REQUEST_CANCELED') return undefined;
      throw error;
    }
  },
  async isAuthorized(user) {
    const { getCredentialStateAsync, AppleAuthenticationCredentialState: State } = await apple();
    return (await getCredentialStateAsync(user)) === State.AUTHORIZED;
  },
};

export const googleSignIn: GoogleSignIn = {
  configure: async (settings) => (await google()).configure(settings),
  hasServices: async () =>
    (await google()).hasPlayServices({ showPlayServicesUpdateDialog: true }).catch(() => false),
  signOut: async () => void (await (await google()).signOut()),
  async signIn() {
    const { data } = await (await google()).signIn();
    if (!data) return undefined;
    return {
      idToken: data.idToken ?? undefined,
      givenName: data.user.givenName ?? undefined,
      familyName: data.user.familyName ?? undefined,
    };
  },
};

/** Rejects in a build without the SDK. */
export async function loadFacebookSignIn(): Promise<FacebookSignIn> {
  const { AccessToken, AuthenticationToken, LoginManager, Profile, Settings } =
    await import('react-native-fbsdk-next');
  Settings.initializeSDK();
  return {
    signOut: () => LoginManager.logOut(),
    isAdvertiserTrackingEnabled: () => Settings.getAdvertiserTrackingEnabled(),
    async signIn(permissions, tracking) {
      if ((await LoginManager.logInWithPermissions(permissions, tracking)).isCancelled) return undefined;
      return {
        token:
          tracking === 'limited'
            ? (await AuthenticationToken.getAuthenticationTokenIOS())?.authenticationToken
            : (await AccessToken.getCurrentAccessToken())?.accessToken,
      };
    },
    getProfile: async () => (await Profile.getCurrentProfile()) ?? undefined,
  };
}
