import type { AppleSignIn, FacebookSignIn, GoogleSignIn } from './types';

export type * from './types';

const POLL_INTERVAL_MS = 200;
const CANCELLATIONS = ['access_denied', 'user_cancelled_authorize'];

/** The parameters of the provider's redirect, which our page keeps. Undefined while the pop-up shows another page. */
function readRedirectParams(popUp: Window & { signInAnswer?: string }): URLSearchParams | undefined {
  try {
    const { signInAnswer } = popUp;
    return signInAnswer === undefined ? undefined : new URLSearchParams(signInAnswer);
  } catch {
    return undefined;
  }
}

/** Opens the provider's page, through a redirect of our server, which knows the client identifiers. */
async function askProvider(provider: string, field: string): Promise<{ value?: string } | undefined> {
  const state = crypto.getRandomValues(new Uint32Array(4)).join('-');
  const popUp = window.open(
    `/auth/authorize/${provider}?state=${state}`,
    '_blank',
    'popup,width=480,height=680',
  );
  if (!popUp) throw new Error('The browser blocked the sign-in window');
  let answer: URLSearchParams | undefined;
  while (!(answer = readRedirectParams(popUp))) {
    if (popUp.closed) return undefined;
    await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS));
  }
  popUp.close();

  if (answer.get('state') !== state) throw new Error('The answer belongs to another sign-in');
  const error = answer.get('error');
  if (error && CANCELLATIONS.includes(error)) return undefined;
  if (error) throw new Error(`The provider refused the sign-in: ${error}`);
  return { value: answer.get(field) ?? undefined };
}

// The browser receives no names; the server gets them from the provider.
export const appleSignIn: AppleSignIn = {
  isAvailable: async () => true,
  async signIn() {
    const answer = await askProvider('apple', 'code');
    return answer && { user: '', authorizationCode: answer.value };
  },
  isAuthorized: async () => true,
};

export const googleSignIn: GoogleSignIn = {
  configure: async () => {},
  hasServices: async () => true,
  signOut: async () => {},
  async signIn() {
    const answer = await askProvider('google', 'id_token');
    return answer && { idToken: answer.value };
  },
};

export const loadFacebookSignIn = async (): Promise<FacebookSignIn> => ({
  signOut() {},
  // The limited mode exists only in the iOS SDK.
  isAdvertiserTrackingEnabled: async () => true,
  async signIn() {
    const answer = await askProvider('facebook', 'access_token');
    return answer && { token: answer.value };
  },
  getProfile: async () => undefined,
});
