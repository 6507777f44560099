import { container } from 'tsyringe';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { LumetraPubSubToken } from '../../bus/LumetraPubSubToken';
import { resolveService } from '../../container/LumetraDependencyContainer';
import { PromiseRetrier } from '../http/PromiseRetrier';
import { LumetraIdentityAPIService } from '../identity/LumetraIdentityAPIService';
import { BROKEN, startLocalServer, type Reply } from '../testing/localServer';
import { bindFakes } from '../testing/fakes';
import { AuthenticationService } from './AuthenticationService';
import { IdentityRegionAuthLoginProcessor } from './IdentityRegionAuthLoginProcessor';
import { TimezoneEntryAuthLogoutProcessor } from './TimezoneEntryAuthLogoutProcessor';
import type { IAuthLoginProcessor, IThirdPartyAuthenticator } from './types';
import { INITIAL_AUTH_STORE_STATE, useAuthenticationStore } from './useAuthenticationStore';

const device = vi.hoisted(() => ({ canLoseKeychain: false }));
vi.mock('@orlenta/platform', async (importActual) => ({
  ...(await importActual<object>()),
  get canLoseKeychain() {
    return device.canLoseKeychain;
  },
  getTimeZone: () => 'Europe/Istanbul',
  getCountryCode: () => 'TR',
}));

const KEY = 'credentials';
const ANONYMOUS = { id: 'ann', isRegistered: false, country: 'TR' };
const REGISTERED = { ...ANONYMOUS, isRegistered: true };
const STORED = {
  accessToken: 'access',
  refreshToken: 'refresh',
  expireDateIso: '2999-01-01T00:00:00Z',
  userId: 'ann',
};

const tokens = (fields = {}): Reply => ({
  status: 200,
  body: {
    access_token: 'access',
    refresh_token: 'refresh',
    expires_date: '2999-01-01T00:00:00Z',
    UserId: 'ann',
    ...fields,
  },
});

let server: Awaited<ReturnType<typeof startLocalServer>>;
let replies: Record<string, Reply | typeof BROKEN>;
let fakes: ReturnType<typeof bindFakes>;
const messages: string[] = [];
const listen = (topic: string) => void messages.push(topic);
const settled = () => new Promise((resolve) => setTimeout(resolve, 30));
const bodies = (path: string) =>
  server.requests.filter((request) => request.path === path).map(({ body }) => body);
const { getState, setState } = useAuthenticationStore;

const bindProcessor = (process: IAuthLoginProcessor['process']) =>
  container.registerInstance<IAuthLoginProcessor>('IAuthLoginProcessor', { process });

/** Initializes the services in the bootstrapper's order: identity first, then authentication. */
async function startApp() {
  const identityApi = new LumetraIdentityAPIService();
  await identityApi.init({ keychainKey: KEY });
  container.registerInstance('IdentityApiService', identityApi);
  const service = new AuthenticationService();
  await service.init();
  return service;
}

beforeEach(async () => {
  replies = {
    '/auth/token': tokens(),
    '/api/v1/user': { status: 200, body: ANONYMOUS },
    '/api/v1/user/register/silent': { status: 200, body: { code: 'c', state: 's' } },
  };
  server = await startLocalServer(({ path }) => replies[path] ?? { status: 204 });
  fakes = bindFakes(server.url);
  vi.spyOn(PromiseRetrier.prototype, 'wait').mockResolvedValue();
  setState(INITIAL_AUTH_STORE_STATE);
  container.registerInstance('IQueryProcessor', {
    process: () => 'Welcome',
    processAsync: async () => undefined,
  });
  const { ACCESS_TOKEN_UPDATE, AUTH_LOGIN, AUTH_LOGOUT, AUTH_REGISTERED } = LumetraPubSubToken;
  for (const topic of [ACCESS_TOKEN_UPDATE, AUTH_LOGIN, AUTH_LOGOUT, AUTH_REGISTERED]) {
    LumetraPubSub.subscribe(topic, listen);
  }
});

afterEach(async () => {
  await settled();
  LumetraPubSub.unsubscribe(listen);
  messages.length = 0;
  await server.stop();
});

describe('a new user', () => {
  it('gets an anonymous account, and updates the store when every processor has finished', async () => {
    const service = await startApp();
    const seen: unknown[] = [];
    bindProcessor(async () => {
      throw new Error('no events today');
    });
    bindProcessor(async (payload) => {
      await settled();
      seen.push(payload, getState().isAuthenticated);
    });
    const withProcessors = new AuthenticationService();
    expect(getState()).toEqual(INITIAL_AUTH_STORE_STATE);

    expect(await withProcessors.authWithSilentUser()).toEqual({ isSuccessful: true });

    expect(seen).toEqual([
      {
        userId: 'ann',
        authProvider: 'Silent',
        isRegister: false,
        withAppOpen: false,
        fromScreen: 'Welcome',
        userInfo: ANONYMOUS,
      },
      false,
    ]);
    expect(getState()).toMatchObject({ isAuthenticated: true, userInfo: ANONYMOUS });
    expect(fakes.reports.errors.map(({ message }) => message)).toEqual(['no events today']);
    await settled();
    expect(messages).toEqual(['ACCESS_TOKEN_UPDATE', 'AUTH_LOGIN']);

    await service.authWithSilentUser();
    expect(bodies('/auth/token')).toEqual([
      {
        client_id: 'test-app',
        timezone: 'Europe/Istanbul',
        ui_locales: 'en',
        grant_type: 'silent_code',
        code: 'c',
        state: 's',
      },
    ]);
  });

  it.each([
    ['the server refuses', { status: 500, body: { errorMessage: 'Closed' } }, 'Closed'],
    ['the server has no words', { status: 502, body: '<html>' }, 'localized global_iapErrorMessage_text'],
    ['nobody answers', BROKEN, 'localized global_serverErrorScreen_title_text'],
    [
      'a public network wants a log-in first',
      { status: 200, body: '<html>' },
      'localized global_iapErrorMessage_text',
    ],
  ] as const)('reads why nothing happens when %s', async (_, reply, errorMessage) => {
    const service = await startApp();
    replies['/auth/token'] = reply;
    expect(await service.authWithSilentUser()).toEqual({ isSuccessful: false, errorMessage });
    expect(fakes.keychain.size).toBe(0);
  });
});

describe('without credentials, a browser asks for the session of its cookie', () => {
  beforeEach(() => void (device.canLoseKeychain = true));
  afterEach(() => void (device.canLoseKeychain = false));

  const grants = () => bodies('/auth/token').map((body) => (body as { grant_type: string }).grant_type);

  it('and signs its user in, who comes back to an emptied browser', async () => {
    const payloads: object[] = [];
    bindProcessor(async (payload) => void payloads.push(payload));
    await startApp();
    expect([getState().userInfo, grants()]).toEqual([ANONYMOUS, ['session_cookie']]);
    expect(fakes.keychain.get(KEY)).toEqual(STORED);
    expect(payloads).toMatchObject([{ isRecovered: true }]);
  });

  it('also when the stored session has ended, as after a sign-in whose tab was closed too early', async () => {
    fakes.keychain.set(KEY, { ...STORED, accessToken: 'merged', refreshToken: 'merged' });
    const refusal = { status: 401, body: { errorCode: 'NOT_SIGNED_IN' } };
    const answerOnce = (path: string, first: Reply, later: Reply) => {
      const answers = [first];
      Object.defineProperty(replies, path, { get: () => answers.shift() ?? later });
    };
    answerOnce('/api/v1/user', refusal, { status: 200, body: ANONYMOUS });
    answerOnce('/auth/token', refusal, tokens());
    await startApp();
    expect([getState().userInfo, grants()]).toEqual([ANONYMOUS, ['refresh_token', 'session_cookie']]);
  });

  it('and creates no account before the server has answered', async () => {
    replies['/auth/token'] = BROKEN;
    const service = await startApp();
    expect((await service.authWithSilentUser()).isSuccessful).toBe(false);
    expect(bodies('/api/v1/user/register/silent')).toEqual([]);

    replies['/auth/token'] = tokens();
    expect((await service.authWithSilentUser()).isSuccessful).toBe(true);
    expect(bodies('/api/v1/user/register/silent')).toEqual([]);
  });

  it('once, when there is none', async () => {
    replies['/auth/token'] = { status: 204 };
    const service = await startApp();
    replies['/auth/token'] = tokens();
    await service.authWithSilentUser();
    await service.logout();
    await service.authWithSilentUser();
    expect(grants()).toEqual(['session_cookie', 'silent_code', 'silent_code']);
  });
});

describe('a stored sign-in', () => {
  beforeEach(() => void fakes.keychain.set(KEY, STORED));

  it('is restored without user input', async () => {
    const payloads: unknown[] = [];
    bindProcessor(async (payload) => void payloads.push(payload));
    await startApp();
    expect(getState()).toMatchObject({ isAuthenticated: true, userInfo: ANONYMOUS });
    expect(payloads).toEqual([
      { userId: 'ann', withAppOpen: true, fromScreen: 'Welcome', userInfo: ANONYMOUS },
    ]);
    expect(server.requests.map(({ path }) => path)).toEqual(['/api/v1/user']);
  });

  it('is restored by "Get started" after an interrupted start-up', async () => {
    const service = await startApp();
    setState(INITIAL_AUTH_STORE_STATE);
    expect(await service.authWithSilentUser()).toEqual({ isSuccessful: true });
    expect(getState().isAuthenticated).toBe(true);
    expect(bodies('/api/v1/user/register/silent')).toEqual([]);
  });

  it.each([
    ['an anonymous user', { status: 200, body: ANONYMOUS }, 'ann'],
    ['a registered user', { status: 200, body: REGISTERED }, undefined],
    ['somebody whom the server could not name yet', BROKEN, 'ann'],
  ] as const)('lets %s sign in elsewhere with the right habits', async (_, user, current_id) => {
    replies['/api/v1/user'] = user;
    const service = await startApp();
    await service.authWithPassword({ username: 'a@b.c', password: 'p&=%' });
    expect(bodies('/auth/token')).toEqual([
      {
        client_id: 'test-app',
        timezone: 'Europe/Istanbul',
        ui_locales: 'en',
        grant_type: 'password',
        username: 'a@b.c',
        password: 'p&=%',
        ...(current_id && { current_id }),
      },
    ]);
  });

  it.each<[string, Reply | typeof BROKEN, boolean]>([
    ['fails', { status: 503 }, false],
    ['gets no reply', BROKEN, false],
    ['is refused', { status: 401, body: { errorCode: 'NOT_SIGNED_IN' } }, true],
  ])(
    'signs out with a refused token only if the sign-in is over: the refresh %s',
    async (_, refresh, isSuccessful) => {
      const service = await startApp();
      replies['/api/v1/device/logout'] = { status: 401 };
      replies['/auth/token'] = refresh;
      expect(await service.logout()).toMatchObject({ isSuccessful });
      expect(getState().isAuthenticated).toBe(!isSuccessful);
    },
  );

  it('stays when the sign-out finds no server, and leaves nothing once it does', async () => {
    container.register('IAuthLoginProcessor', IdentityRegionAuthLoginProcessor);
    container.register('IAuthLogoutProcessor', TimezoneEntryAuthLogoutProcessor);
    fakes.keychain.set('DeviceId', { deviceId: 'phone' });
    const service = await startApp();
    await settled();
    expect(fakes.storage.size).toBe(1);

    replies['/api/v1/device/logout'] = BROKEN;
    expect(await service.logout()).toEqual({
      isSuccessful: false,
      errorMessage: 'localized global_serverErrorScreen_title_text',
    });
    expect([getState().isAuthenticated, fakes.keychain.get(KEY)]).toEqual([true, STORED]);

    replies['/api/v1/device/logout'] = { status: 204 };
    messages.length = 0;
    expect(await service.logout()).toEqual({ isSuccessful: true });
    expect(bodies('/api/v1/device/logout').at(-1)).toEqual({ refreshToken: 'refresh', deviceId: 'phone' });
    expect(getState()).toEqual(INITIAL_AUTH_STORE_STATE);
    expect([...fakes.keychain.keys(), ...fakes.storage.keys()]).toEqual(['DeviceId']);
    await settled();
    expect(messages).toEqual(['ACCESS_TOKEN_UPDATE', 'AUTH_LOGOUT']);
  });

  it('ends although the keychain fails to remove it', async () => {
    const service = await startApp();
    vi.spyOn(resolveService('IKeychain'), 'resetItem').mockRejectedValue(new Error('locked'));
    expect(await service.logout()).toEqual({ isSuccessful: true });
    expect(getState()).toEqual(INITIAL_AUTH_STORE_STATE);
    expect(fakes.reports.errors.map(({ message }) => message)).toEqual(['locked']);
  });

  it('ends with the account', async () => {
    const payloads: unknown[] = [];
    const process = async (payload: unknown) => void payloads.push(payload);
    container.registerInstance('IAuthLogoutProcessor', { process });
    const service = await startApp();
    replies['/api/v1/user'] = { status: 500 };
    expect((await service.deleteUser()).isSuccessful).toBe(false);
    expect(getState().isAuthenticated).toBe(true);
    replies['/api/v1/user'] = { status: 204 };
    expect((await service.deleteUser()).isSuccessful).toBe(true);
    expect([payloads, fakes.keychain.size]).toEqual([[{ isUserDeleted: true }], 0]);
  });
});

describe('a sign-in provider', () => {
  const bindGoogle = (result: Awaited<ReturnType<IThirdPartyAuthenticator['auth']>>) =>
    container.registerInstance('IThirdPartyAuthenticator', { id: 'google', auth: async () => result });

  it('makes an account and announces it after the sign-in', async () => {
    bindGoogle({ isSuccessful: true, token: 't', profileInfo: { name: 'Ann' } });
    replies['/auth/token'] = tokens({ is_register: '1' });
    const service = await startApp();
    expect(await service.authWithThirdPartyAuthenticator({ authenticatorId: 'google' })).toEqual({
      isSuccessful: true,
    });
    expect(bodies('/auth/token')[0]).toMatchObject({ code: 't', name: 'Ann' });
    await settled();
    expect(messages).toEqual(['ACCESS_TOKEN_UPDATE', 'AUTH_LOGIN', 'AUTH_REGISTERED']);
  });

  it.each([
    ['was cancelled', 'google', { isSuccessful: false, isCancelled: true }, undefined, []],
    ['failed', 'google', { isSuccessful: false, errorMessage: 'Oops' }, 'Oops', []],
    [
      'gave no token',
      'google',
      { isSuccessful: true },
      undefined,
      ['Cannot get token from third party authenticator google'],
    ],
    [
      'is missing on this device',
      'apple',
      { isSuccessful: true },
      undefined,
      ['Cannot find authenticator id: apple'],
    ],
  ] as const)('that %s signs nobody in', async (_, authenticatorId, result, errorMessage, recorded) => {
    bindGoogle(result);
    const service = await startApp();
    expect(await service.authWithThirdPartyAuthenticator({ authenticatorId })).toEqual({
      isSuccessful: false,
      errorMessage,
    });
    expect(fakes.reports.errors.map(({ message }) => message)).toEqual(recorded);
    expect(server.requests).toEqual([]);
  });
});
