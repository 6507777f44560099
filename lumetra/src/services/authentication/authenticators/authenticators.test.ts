import { appleSignIn, googleSignIn, loadFacebookSignIn } from '@orlenta/platform';
import { beforeEach, expect, it, vi } from 'vitest';

import { bindFakes } from '../../testing/fakes';
import { AppleAuthenticator } from './AppleAuthenticator';
import { FacebookAuthenticator } from './FacebookAuthenticator';
import { GoogleAuthenticator } from './GoogleAuthenticator';

vi.mock('@orlenta/platform', async (original) => ({
  ...(await original<object>()),
  systemName: 'ios',
  loadFacebookSignIn: vi.fn(),
}));

const facebook = {
  signOut: vi.fn(),
  isAdvertiserTrackingEnabled: vi.fn(),
  signIn: vi.fn(),
  getProfile: vi.fn(),
};
const sdks = {
  apple: vi.spyOn(appleSignIn, 'signIn'),
  google: vi.spyOn(googleSignIn, 'signIn'),
  facebook: facebook.signIn,
};
const Authenticators = {
  apple: AppleAuthenticator,
  google: GoogleAuthenticator,
  facebook: FacebookAuthenticator,
};

let device: ReturnType<typeof bindFakes>;
beforeEach(() => {
  device = bindFakes('');
  vi.mocked(loadFacebookSignIn).mockResolvedValue(facebook);
});

const FAILED = { isSuccessful: false, errorMessage: 'localized global_iapErrorMessage_text' };

it.each(['apple', 'google', 'facebook'] as const)(
  '%s is silent when cancelled, and reports a failure',
  async (id) => {
    const authenticator = new Authenticators[id]();
    sdks[id].mockResolvedValueOnce(undefined);
    expect(await authenticator.auth()).toEqual({ isSuccessful: false, isCancelled: true });
    expect(device.reports.errors).toHaveLength(0);

    sdks[id].mockRejectedValueOnce(new Error('No network'));
    expect(await authenticator.auth()).toEqual(FAILED);
    expect(device.reports.errors).toHaveLength(1);
  },
);

it.each([
  ['apple', FAILED],
  ['google', FAILED],
  ['facebook', { isSuccessful: false }],
] as const)('%s does not succeed without a token', async (id, result) => {
  sdks[id].mockResolvedValueOnce({ user: 'ann' } as never);
  expect(await new Authenticators[id]().auth()).toEqual(result);
});

it('keeps the names that Apple sends once, for that Apple user only', async () => {
  const namesAfter = async (user: string, givenName?: string, familyName?: string) => {
    sdks.apple.mockResolvedValueOnce({ user, authorizationCode: 'code', givenName, familyName });
    return (await new AppleAuthenticator().auth()).profileInfo;
  };
  await namesAfter('ann', 'Ann', 'Berg');
  expect(await namesAfter('ann', 'Anna')).toEqual({ name: 'Anna', surname: 'Berg' });
  expect(await namesAfter('bob')).toEqual({});
  expect(await namesAfter('ann')).toEqual({ name: 'Anna', surname: 'Berg' });
  expect(await namesAfter('bob', 'Bob')).toEqual({ name: 'Bob' });
});

it.each([
  ['allowed', async () => true, 'enabled'],
  ['refused', async () => false, 'limited'],
  ['unknown', () => Promise.reject(new Error('No answer')), 'limited'],
])('chooses the mode of Facebook when tracking is %s', async (_name, isAllowed, mode) => {
  facebook.isAdvertiserTrackingEnabled.mockImplementation(isAllowed);
  facebook.signIn.mockImplementationOnce(async (_permissions, tracking) => ({ token: tracking }));
  const authenticator = new FacebookAuthenticator();
  expect((await authenticator.auth()).token).toBe(mode);
  expect(await authenticator.getIsLimitedLogin()).toBe(mode === 'limited');
});

it.each([
  [{ firstName: 'Ann', middleName: 'Marie' }, 'Ann Marie'],
  [{ firstName: '', middleName: 'Marie' }, 'Marie'],
  [{ firstName: 'Ann', middleName: null }, 'Ann'],
])('names the Facebook profile %o "%s"', async (profile, name) => {
  facebook.signIn.mockResolvedValueOnce({ token: 'token' });
  facebook.getProfile.mockResolvedValueOnce({ ...profile, lastName: 'Berg' });
  expect((await new FacebookAuthenticator().auth()).profileInfo).toEqual({ name, surname: 'Berg' });
});
