import { afterEach, describe, expect, it, vi } from 'vitest';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { LumetraPubSubToken } from '../../bus/LumetraPubSubToken';
import { PromiseRetrier } from '../http/PromiseRetrier';
import { BROKEN, startLocalServer, type ReceivedRequest, type Reply } from '../testing/localServer';
import { bindFakes } from '../testing/fakes';
import { LumetraIdentityAPIService } from './LumetraIdentityAPIService';

const KEY = 'credentials';
const ANN = { id: 'ann', isRegistered: false };
const NEW_TOKENS = {
  access_token: 'new',
  refresh_token: 'next',
  expires_date: '2999-01-01T00:00:00Z',
  UserId: 'ann',
};

const refusal = (status: number): Reply => ({ status, body: { errorCode: 'NO', errorMessage: 'No.' } });

const stored = (expireDateIso: string) => ({
  accessToken: 'old',
  refreshToken: 'secret-refresh',
  expireDateIso,
  userId: 'ann',
});
const EXPIRED = stored('2020-01-01T00:00:00Z');
const VALID = stored('2999-01-01T00:00:00Z');

type Answer = Reply | typeof BROKEN;
type Answers = { token?: Answer; user?: Answer; beforeToken?: () => Promise<void> };

let server: Awaited<ReturnType<typeof startLocalServer>>;

/** A server that accepts only the token "new", and a client that starts with the stored credentials. */
async function start(credentials: object | undefined, answers: Answers = {}) {
  const answer = async ({ path, headers }: ReceivedRequest): Promise<Answer> => {
    if (path === '/auth/token') await answers.beforeToken?.();
    if (path === '/auth/token') return answers.token ?? { status: 200, body: NEW_TOKENS };
    if (path === '/api/v1/user' && answers.user) return answers.user;
    if (headers.authorization !== 'Bearer new')
      return { status: 401, body: { errorMessage: 'Who are you?' } };
    return { status: 200, body: path === '/api/v1/user' ? ANN : { path } };
  };
  server = await startLocalServer(answer);
  const fakes = bindFakes(server.url);
  vi.spyOn(PromiseRetrier.prototype, 'wait').mockResolvedValue();
  if (credentials) fakes.keychain.set(KEY, credentials);
  const client = new LumetraIdentityAPIService();
  const init = () => client.init({ keychainKey: KEY });
  await init();
  const asked = (path: string) => server.requests.filter((request) => request.path === path);
  return { ...fakes, client, init, answers, asked };
}

/** The token is expired and the renewal at the start has failed, so that only a 401 renews it. */
async function startAfterOutage(token?: Answer) {
  const app = await start(EXPIRED, { token: { status: 503 }, user: { status: 200, body: ANN } });
  app.answers.token = token;
  app.reports.errors.length = 0;
  server.requests.length = 0;
  await delivered();
  return app;
}

const messages: string[] = [];
const listen = (topic: string) => void messages.push(topic);
const delivered = () => new Promise((resolve) => setTimeout(resolve, 5));

afterEach(async () => {
  vi.useRealTimers();
  LumetraPubSub.unsubscribe(listen);
  messages.length = 0;
  await server.stop();
});

describe('before a request', () => {
  const paths = () => server.requests.map(({ path }) => path);

  async function startAt(now: string, answers: Answers = {}) {
    const app = await start(VALID, { user: { status: 200, body: ANN }, ...answers });
    server.requests.length = 0;
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(now) });
    return app;
  }

  it.each([
    ['is about to expire', '2998-12-31T23:59:30Z', '3000-01-01T00:00:00Z'],
    ['has expired', '2999-01-02T00:00:00Z', '3000-01-01T00:00:00Z'],
    ['looks expired like every token, because the clock is ahead', '3001-01-01', '3000-01-01T00:00:00Z'],
  ])('a token that %s is renewed once', async (_, now, expires_date) => {
    const { client } = await startAt(now, { token: { status: 200, body: { ...NEW_TOKENS, expires_date } } });
    await Promise.all([client.get('/a'), client.get('/a')]);
    expect((await client.get('/b')).statusCode).toBe(200);
    expect(paths()).toEqual(['/auth/token', '/a', '/a', '/b']);
  });

  it('a refused refresh token is not sent again, and is no crash', async () => {
    const { client, asked, reports } = await startAt('2999-01-02', { token: refusal(401) });
    await client.get('/a');
    expect(client.isSessionEnded(await client.get('/b'))).toBe(true);
    expect([asked('/auth/token').length, reports.errors]).toEqual([1, []]);
  });

  it('a user who signs in during the renewal does not lend the waiting request a token', async () => {
    const { client, answers, asked } = await startAt('2999-01-02');
    const bea = { ...VALID, accessToken: 'bea', expireDateIso: '3000-01-01T00:00:00Z', userId: 'bea' };
    answers.beforeToken = () => client.setCredentials(bea);
    await client.post('/a');
    expect(asked('/a')[0]?.headers.authorization).toBe('Bearer old');
  });
});

describe('a 401 response', () => {
  it('renews an expired token once for all requests and repeats each of them', async () => {
    const { client, asked, keychain, reports } = await startAfterOutage();
    LumetraPubSub.subscribe(LumetraPubSubToken.ACCESS_TOKEN_UPDATE, listen);

    const responses = await Promise.all([client.post('/a', { n: 1 }), client.delete('/b', { n: 2 })]);

    expect(responses.map(({ data }) => data)).toEqual([{ path: '/a' }, { path: '/b' }]);
    expect(asked('/auth/token').map(({ body }) => body)).toEqual([
      expect.objectContaining({
        client_id: 'test-app',
        grant_type: 'refresh_token',
        refresh_token: 'secret-refresh',
        ui_locales: 'en',
      }),
    ]);
    const [first, second] = asked('/a');
    expect(second?.body).toEqual({ n: 1 });
    expect(second?.headers['idempotency-key']).toBe(first?.headers['idempotency-key']);
    expect(keychain.get(KEY)).toMatchObject({ accessToken: 'new', refreshToken: 'next' });
    await delivered();
    expect(messages).toHaveLength(1);
    expect(JSON.stringify(reports)).not.toMatch(/secret-refresh|"(old|new|next)"/);
  });

  it('is final after one repetition while the token is valid, and the next one renews it', async () => {
    const { client, asked } = await start(VALID, { user: { status: 200, body: ANN } });
    expect(await client.get('/a')).toMatchObject({
      statusCode: 401,
      error: { errorMessage: 'Who are you?' },
    });
    expect(asked('/a')).toHaveLength(2);
    expect(asked('/auth/token')).toHaveLength(0);
    expect((await client.get('/b')).statusCode).toBe(200);
  });

  it.each<[string, Answer]>([
    ['refused', { status: 401 }],
    ['not answered', BROKEN],
  ])('comes back when the refresh is %s', async (_, token) => {
    const { client, asked, keychain, reports } = await startAfterOutage(token);
    LumetraPubSub.subscribe(LumetraPubSubToken.REFRESH_TOKEN_FAILED, listen);
    expect((await client.get('/a')).statusCode).toBe(401);
    expect(asked('/a')).toHaveLength(1);
    expect(keychain.get(KEY)).toEqual(EXPIRED);
    expect(reports.errors).toContainEqual({
      message: 'Cannot exchange tokens!',
      tag: 'IdentityApiService.tokenExchangeInterceptor',
    });
    await delivered();
    expect(messages).toHaveLength(1);
  });

  it('brings no credentials back after a sign-out', async () => {
    const { client, keychain, answers } = await startAfterOutage();
    answers.beforeToken = () => client.resetCredentials();
    expect((await client.get('/a')).statusCode).toBe(401);
    expect([client.getCredentials(), keychain.get(KEY)]).toEqual([undefined, undefined]);
  });
});

describe('at the start', () => {
  it.each<[string, object, Answers, boolean]>([
    ['the account is gone', VALID, { user: refusal(404) }, false],
    ['the refresh is refused', EXPIRED, { token: refusal(401) }, false],
    ['the refresh is misunderstood', EXPIRED, { token: refusal(400) }, true],
    ['a gateway finds no server', VALID, { user: { status: 404, body: '<html>' } }, true],
    ['a gateway wants a password', EXPIRED, { token: { status: 401, body: '<html>' } }, true],
    ['the token endpoint is out of order', EXPIRED, { token: { status: 503 } }, true],
    ['the token endpoint is silent', EXPIRED, { token: BROKEN }, true],
    ['the sign-in was ended elsewhere', VALID, { token: refusal(401) }, false],
    ['the server is out of order', VALID, { user: { status: 500 } }, true],
    ['nobody answers', VALID, { user: BROKEN }, true],
  ])('when %s, the sign-in is kept or forgotten', async (_, credentials, answers, isKept) => {
    const { client, keychain } = await start(credentials, answers);
    expect([client.getCredentials(), keychain.get(KEY)]).toEqual(
      isKept ? [credentials, credentials] : [undefined, undefined],
    );
    expect(client.getInitialUserInfo()).toBeUndefined();
  });

  it('loads the missing user record at the retry, with one request', async () => {
    const { client, init, answers, asked } = await start(VALID, { user: BROKEN });
    answers.user = { status: 200, body: ANN };
    await init();
    await init();
    expect(client.getInitialUserInfo()).toEqual(ANN);
    expect(asked('/api/v1/user')).toHaveLength(4);
  });
});

it('sends the client id and the current language', async () => {
  const { client, language, asked } = await start(undefined);
  await client.get('/a');
  language.tag = 'tr';
  await client.get('/a');
  expect(asked('/a').map(({ headers }) => [headers['accept-language'], headers['x-application']])).toEqual([
    ['en', 'test-app'],
    ['tr', 'test-app'],
  ]);
});
