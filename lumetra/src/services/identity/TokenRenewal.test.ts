import { afterEach, describe, expect, it, vi } from 'vitest';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { LumetraPubSubToken } from '../../bus/LumetraPubSubToken';
import { BROKEN } from '../testing/localServer';
import {
  ANN,
  EXPIRED,
  KEY,
  NEW_TOKENS,
  refusal,
  startIdentityClient,
  VALID,
  type Answer,
  type Answers,
} from '../testing/identityClient';

/** The token is expired and the renewal at the start has failed, so that only a 401 renews it. */
async function startAfterOutage(token?: Answer) {
  const app = await startIdentityClient(EXPIRED, {
    token: { status: 503 },
    user: { status: 200, body: ANN },
  });
  app.answers.token = token;
  app.reports.errors.length = 0;
  app.requests.length = 0;
  await delivered();
  return app;
}

const messages: string[] = [];
const listen = (topic: string) => void messages.push(topic);
const delivered = () => new Promise((resolve) => setTimeout(resolve, 5));

afterEach(() => {
  vi.useRealTimers();
  LumetraPubSub.unsubscribe(listen);
  messages.length = 0;
});

describe('before a request', () => {
  async function startAt(now: string, answers: Answers = {}) {
    const app = await startIdentityClient(VALID, { user: { status: 200, body: ANN }, ...answers });
    app.requests.length = 0;
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(now) });
    return app;
  }

  it.each([
    ['is about to expire', '2998-12-31T23:59:30Z', '3000-01-01T00:00:00Z'],
    ['has expired', '2999-01-02T00:00:00Z', '3000-01-01T00:00:00Z'],
    ['looks expired like every token, because the clock is ahead', '3001-01-01', '3000-01-01T00:00:00Z'],
  ])('a token that %s is renewed once', async (_, now, expires_date) => {
    const { client, requests } = await startAt(now, {
      token: { status: 200, body: { ...NEW_TOKENS, expires_date } },
    });
    await Promise.all([client.get('/a'), client.get('/a')]);
    expect((await client.get('/b')).statusCode).toBe(200);
    expect(requests.map(({ path }) => path)).toEqual(['/auth/token', '/a', '/a', '/b']);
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

  it.each([
    ['renews a token that looks valid because the clock is behind', 'new', 200],
    ['is final when the new token is refused as well', 'other', 401],
  ])('%s', async (_, access_token, statusCode) => {
    const { client, answers, asked } = await startIdentityClient(VALID, { user: { status: 200, body: ANN } });
    answers.token = { status: 200, body: { ...NEW_TOKENS, access_token } };
    expect((await client.get('/a')).statusCode).toBe(statusCode);
    expect([asked('/a').length, asked('/auth/token').length]).toEqual([2, 1]);
  });

  it.each<[string, Answer]>([
    ['refused', { status: 401 }],
    ['not answered', BROKEN],
  ])('comes back when the refresh is %s', async (_, token) => {
    const { client, asked, keychain, reports } = await startAfterOutage(token);
    LumetraPubSub.subscribe(LumetraPubSubToken.REFRESH_TOKEN_FAILED, listen);
    const response = await client.get('/a');
    expect(response.statusCode).toBe(401);
    expect(response.error?.errorMessage).not.toBe('Who are you?');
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
