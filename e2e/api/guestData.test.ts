import { randomUUID } from 'node:crypto';

import type { SavedHabit } from '@orlenta/contract';
import {
  AppleAuthenticator,
  type AskAboutGuestData,
  FacebookAuthenticator,
  GoogleAuthenticator,
  useAuthenticationStore,
} from '@orlenta/lumetra';
import { createClient } from '@orlenta/server/src/testing/testServer';
import { act } from 'react';
import { container } from 'tsyringe';
import { afterEach, beforeAll, expect, it, vi } from 'vitest';

import { renderHook } from '#/testing/renderHook';

import { useSignUp } from '../../lumetra/src/screens/account/useSignUp';
import { everyDay } from '../support/everyDay';
import { startApp } from './startApp';
import { runUnreliableNetwork } from './unreliableNetwork';

// Apple's button is for iPhones only.
vi.mock('@orlenta/platform', async (original) => ({ ...(await original<object>()), systemName: 'ios' }));
vi.mock('../../lumetra/src/toaster', () => ({
  useLumetraToaster: () => ({ showErrorMessage() {}, hideErrorMessage() {} }),
}));
vi.mock('../../lumetra/src/provider', () => ({ useLocalization: () => ({ localize: String }) }));

const network = runUnreliableNetwork();
const server = createClient(() => network.url);
afterEach(() => void vi.restoreAllMocks());

type App = Awaited<ReturnType<typeof startApp>>;
type Answer = Awaited<ReturnType<AskAboutGuestData>>;

const PASSWORD = 'long enough';
const newAddress = () => `${randomUUID()}@example.org`;

async function registerMember(email = newAddress()) {
  const { post } = await server.newPerson();
  const registration = { email, name: 'Ann', surname: 'Lee', password: PASSWORD };
  expect((await post('/api/v1/user/register/match', registration)).status).toBe(204);
  return { username: email, password: PASSWORD };
}

let member: Awaited<ReturnType<typeof registerMember>>;
beforeAll(async () => void (member = await registerMember()));

/** The page that creates an account with an address, filled in. */
async function openSignUpForm(askAboutGuestData: AskAboutGuestData, email = newAddress()) {
  container.registerInstance('IValidator', { validateEmail: () => true });
  const onSuccess = vi.fn();
  const { result } = await renderHook(useSignUp, { askAboutGuestData, onSuccess });
  const fill = async (texts: Partial<Record<'name' | 'surname' | 'email' | 'password', string>>) => {
    for (const [name, text] of Object.entries(texts))
      await act(async () => result.current.field(name as keyof typeof texts).onChangeText(text));
  };
  await fill({ name: 'Ann', surname: 'Lee', email, password: PASSWORD });
  return { fill, onSuccess, submit: () => act(() => result.current.submit()) };
}

const PROVIDERS = {
  apple: {
    Authenticator: AppleAuthenticator,
    claims: { iss: 'https://appleid.apple.com', aud: 'apple-app' },
  },
  google: {
    Authenticator: GoogleAuthenticator,
    claims: { iss: 'https://accounts.google.com', aud: 'google-web' },
  },
  facebook: { Authenticator: FacebookAuthenticator, claims: undefined },
};
type ProviderId = keyof typeof PROVIDERS;

/** What a provider hands to the app, once for each sign-in. */
async function tokenOf(id: ProviderId, sub: string): Promise<string> {
  const { claims } = PROVIDERS[id];
  const code = randomUUID();
  if (!claims) {
    const inspection = { is_valid: true, type: 'USER', app_id: 'facebook-app', user_id: sub };
    network.provider.facebookTokens.set(code, inspection);
    return code;
  }
  const idToken = await network.provider.idToken({ ...claims, sub });
  if (id === 'google') return idToken;
  network.provider.appleCodes.set(code, idToken);
  return code;
}

/** Every way to an account. Each prepares one that exists already, if need be, and returns what the person then does. */
async function prepare(way: 'e-mail' | ProviderId, isNewAccount: boolean) {
  if (way === 'e-mail') {
    if (isNewAccount)
      return async (_app: App, ask: AskAboutGuestData) => (await openSignUpForm(ask)).submit();
    const credentials = await registerMember();
    return ({ authentication }: App, askAboutGuestData: AskAboutGuestData) =>
      authentication.authWithPassword({ ...credentials, askAboutGuestData });
  }
  const sub = randomUUID();
  if (!isNewAccount) await server.signIn({ grant_type: way, code: await tokenOf(way, sub) });
  const token = await tokenOf(way, sub);
  vi.spyOn(PROVIDERS[way].Authenticator.prototype, 'auth').mockResolvedValue({ isSuccessful: true, token });
  return ({ authentication }: App, askAboutGuestData: AskAboutGuestData) =>
    authentication.authWithThirdPartyAuthenticator({ authenticatorId: way, askAboutGuestData });
}

const DEVICES: Record<string, (app: App) => Promise<unknown>> = {
  'has had no member': async () => {},
  'has had a member': async ({ authentication }) => {
    await authentication.authWithPassword(member);
    await authentication.logout();
    await authentication.authWithSilentUser();
  },
  "can't know of members": async ({ device }) => device.storage.clear(),
};

async function startAsGuest() {
  const app = await startApp(network.url);
  await app.authentication.authWithSilentUser();
  return app;
}

const titles = async ({ appApi }: App) =>
  (await appApi.get<SavedHabit[]>('/api/v1/habit/list')).data?.map(({ title }) => title);

const isMember = () => useAuthenticationStore.getState().userInfo?.isRegistered;

interface Cell {
  way: 'e-mail' | ProviderId;
  isNewAccount: boolean;
  device: string;
  isAsked: boolean;
  answer: Answer;
}

/** The person is asked, unless the account is new and the device has had no member. */
const CELLS = (['e-mail', 'apple', 'google', 'facebook'] as const).flatMap((way) =>
  [true, false].flatMap((isNewAccount) =>
    Object.keys(DEVICES).flatMap((device) => {
      const account = `${isNewAccount ? 'a new' : 'an existing'} account`;
      const isAsked = !isNewAccount || device !== 'has had no member';
      const answers: Answer[] = isAsked ? ['take', 'leave', undefined] : [undefined];
      return answers.map((answer): [string, string, string, string, Cell] => [
        isAsked ? `after the answer "${answer ?? 'cancel'}"` : 'without a question',
        account,
        way,
        device,
        { way, isNewAccount, device, isAsked, answer },
      ]);
    }),
  ),
);

it.each(CELLS)(
  "a guest's habit has the right place %s on the way to %s by %s, on a device that %s",
  async (_answer, _account, _way, _device, { way, isNewAccount, device, isAsked, answer }) => {
    const app = await startAsGuest();
    await DEVICES[device]!(app);
    await app.appApi.post('/api/v1/habit', [everyDay('Swim')]);
    const getAccount = await prepare(way, isNewAccount);
    const ask = vi.fn(async () => answer);
    await getAccount(app, ask);
    expect(ask).toHaveBeenCalledTimes(isAsked ? 1 : 0);
    expect([isMember(), await titles(app)]).toEqual([
      !isAsked || answer !== undefined,
      answer === 'leave' ? [] : ['Swim'],
    ]);
  },
);

it("saves a guest's first habit, or asks about it, when it is still on its way to the server", async () => {
  const app = await startAsGuest();
  const { arrived, release } = network.holdRequest('/api/v1/habit');
  const saving = app.appApi.post('/api/v1/habit', [everyDay('Swim')]);
  await arrived;
  const askAboutGuestData = vi.fn(async () => 'take' as const);
  const signIn = app.authentication.authWithPassword({ ...(await registerMember()), askAboutGuestData });
  setTimeout(release, 500);
  expect((await saving).isSuccessful).toBe(true);
  expect(await signIn).toEqual({ isSuccessful: true });
  expect(askAboutGuestData).toHaveBeenCalledOnce();
  expect(await titles(app)).toEqual(['Swim']);
});

it.each(['take', 'leave'] as const)(
  'creates the account of the corrected form when the response to a sign-up was lost, after "%s"',
  async (answer) => {
    const app = await startAsGuest();
    await DEVICES["can't know of members"]!(app);
    await app.appApi.post('/api/v1/habit', [everyDay('Swim')]);
    const [wrong, email] = [newAddress(), newAddress()];
    const ask = vi.fn(async () => {
      network.addFault({ path: '/api/v1/user/register/match', times: 3, losesResponse: true });
      return answer;
    });
    const form = await openSignUpForm(ask, wrong);
    await form.submit();
    expect(form.onSuccess).not.toHaveBeenCalled();
    await form.fill({ email, password: 'another one' });
    await form.submit();
    expect(ask).toHaveBeenCalledOnce();
    expect((await app.identityApi.getUserInfo()).data?.email).toBe(email);
    expect(await titles(app)).toEqual(answer === 'take' ? ['Swim'] : []);
    // The first address belongs to nobody.
    await registerMember(wrong);
  },
);
