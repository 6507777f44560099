import { describe, expect, it, vi } from 'vitest';

import { resolveService } from '../../container/LumetraDependencyContainer';
import { BROKEN } from '../testing/localServer';
import {
  ANN,
  EXPIRED,
  KEY,
  NEW_TOKENS,
  refusal,
  startIdentityClient,
  VALID,
  type Answers,
} from '../testing/identityClient';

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
    const { client, keychain } = await startIdentityClient(credentials, answers);
    expect([client.getCredentials(), keychain.get(KEY)]).toEqual(
      isKept ? [credentials, credentials] : [undefined, undefined],
    );
    expect(client.getInitialUserInfo()).toBeUndefined();
  });

  it('loads the missing user record at the retry, with one request', async () => {
    const { client, init, answers, asked } = await startIdentityClient(VALID, { user: BROKEN });
    answers.user = { status: 200, body: ANN };
    await init();
    await init();
    expect(client.getInitialUserInfo()).toEqual(ANN);
    expect(asked('/api/v1/user')).toHaveLength(4);
  });
});

it.each([
  { status: 431, body: {} },
  { status: 400, body: '<html>Request Header Or Cookie Too Large</html>' },
])('asks once more, without cookies, after the refusal %o', async (refused) => {
  const { client, answers } = await startIdentityClient(undefined);
  const replies = [refused, { status: 200, body: NEW_TOKENS }];
  answers.beforeToken = async () => void (answers.token = replies.shift());
  expect((await client.authWithRefreshToken('token')).data).toEqual(NEW_TOKENS);
});

it('sends the client id and the current language', async () => {
  const { client, language, asked } = await startIdentityClient(undefined);
  await client.get('/a');
  language.tag = 'tr';
  await client.get('/a');
  expect(asked('/a').map(({ headers }) => [headers['accept-language'], headers['x-application']])).toEqual([
    ['en', 'test-app'],
    ['tr', 'test-app'],
  ]);
});

it('keeps nothing after a sign-out that overtakes a slow write', async () => {
  const { client, keychain } = await startIdentityClient(undefined);
  vi.spyOn(resolveService('IKeychain'), 'setItem').mockImplementationOnce(async (key, value) => {
    await new Promise((resolve) => setTimeout(resolve, 10));
    keychain.set(key, value);
  });
  await Promise.all([client.setCredentials(VALID), client.resetCredentials()]);
  expect(keychain.size).toBe(0);
});
