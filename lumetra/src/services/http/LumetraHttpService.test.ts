import { afterEach, describe, expect, it, vi } from 'vitest';

import { BROKEN, SILENT, startLocalServer, type Reply } from '../testing/localServer';
import { bindFakes } from '../testing/fakes';
import { isRefusal } from './HttpServiceResponse';
import { LumetraHttpService } from './LumetraHttpService';
import { PromiseRetrier } from './PromiseRetrier';

class Client extends LumetraHttpService {
  shortenTimeOut() {
    this.httpClient.defaults.timeout = 50;
  }
}

const MASKED = ['secret-one', 'secret-two', 'secret-three', 'secret-four', 'secret-five'];

let server: Awaited<ReturnType<typeof startLocalServer>>;

async function clientOf(answer: Parameters<typeof startLocalServer>[0]) {
  server = await startLocalServer(answer);
  const { reports } = bindFakes(server.url);
  const waits = vi.spyOn(PromiseRetrier.prototype, 'wait').mockResolvedValue();
  return { client: new Client({ baseUrl: server.url }), requests: server.requests, reports, waits };
}

afterEach(async () => {
  vi.restoreAllMocks();
  await server.stop();
});

describe('answers', () => {
  const failure = (fields: object) => ({
    isSuccessful: false,
    error: { correlationId: null, errorCode: null, errorMessage: null, source: 'api', ...fields },
  });

  it.each<[string, Reply, object, isRefusal?: boolean]>([
    ['a body', { status: 201, body: { id: 7 } }, { isSuccessful: true, data: { id: 7 } }],
    ['no body', { status: 204 }, { isSuccessful: true, data: '' }],
    [
      'an error record',
      { status: 500, body: { errorCode: 'E1', errorMessage: 'Try later', correlationId: 'c' } },
      failure({ errorCode: 'E1', errorMessage: 'Try later', correlationId: 'c' }),
    ],
    [
      'a grant error',
      { status: 400, body: { error_description: 'x' } },
      failure({ errorMessage: 'x' }),
      true,
    ],
    ['a refusal', { status: 409, body: { errorCode: 'E2' } }, failure({ errorCode: 'E2' }), true],
    ['a web page', { status: 404, body: '<html></html>' }, failure({})],
    ['the log-in page of a network', { status: 200, body: '<html></html>' }, failure({})],
    ['a list that was cut off', { status: 200, body: '[{"id":' }, failure({})],
    ['an error without a body', { status: 403 }, failure({})],
  ])('passes on %s after one attempt', async (_, reply, expected, refused = false) => {
    const { client, requests, reports } = await clientOf(() => reply);
    const answer = await client.post('/x', { a: 1 });
    expect(answer).toEqual({ statusCode: reply.status, ...expected });
    expect(isRefusal(answer)).toBe(refused);
    expect(requests).toHaveLength(1);
    expect(reports).toEqual({ logs: [], errors: [] });
  });

  it('sends bodies with every changing verb', async () => {
    const { client, requests } = await clientOf(() => ({ status: 200 }));
    await client.delete('/log', { types: [1] });
    await client.patch('/log', [2]);
    await client.put('/log', { n: 3 });
    expect(requests.map(({ method, body }) => [method, body])).toEqual([
      ['DELETE', { types: [1] }],
      ['PATCH', [2]],
      ['PUT', { n: 3 }],
    ]);
  });
});

describe('silence', () => {
  it('retries after 500 and 1000 ms and returns only the response, under one idempotency key', async () => {
    const { client, requests, waits } = await clientOf(() =>
      requests.length < 3 ? BROKEN : { status: 200, body: { done: true } },
    );
    expect(await client.post('/toggle')).toEqual({
      isSuccessful: true,
      statusCode: 200,
      data: { done: true },
    });
    expect(waits.mock.calls).toEqual([[500], [1000]]);

    await client.post('/toggle');
    const keys = requests.map(({ headers }) => headers['idempotency-key']);
    expect(keys[0]).toMatch(/.{16,}/);
    expect(keys.slice(0, 3)).toEqual([keys[0], keys[0], keys[0]]);
    expect(keys[3]).not.toBe(keys[0]);
  });

  it.each([BROKEN, SILENT] as const)('gives up after three attempts when the server is %s', async (kind) => {
    const { client, requests, reports } = await clientOf(() => kind);
    client.shortenTimeOut();
    expect(await client.get('/x')).toMatchObject({
      isSuccessful: false,
      statusCode: -1,
      error: {
        source: 'client',
        errorMessage: 'localized global_serverErrorScreen_title_text',
        errorDetail: { netInfo: expect.anything() },
      },
    });
    expect(requests).toHaveLength(3);
    expect(reports.logs.map(({ label }) => label)).toEqual([
      'Retry error',
      'Retry error',
      'Retry error',
      'GET Request Info',
    ]);
    expect(reports.errors.map(({ tag }) => tag).slice(2)).toEqual([
      'PromiseRetrier.retry',
      'HttpService.get',
    ]);
  });

  it('keeps secrets out of the reports and of the response, and in the request', async () => {
    const { client, requests, reports } = await clientOf(() => BROKEN);
    const [bearer, password, refreshToken, code, newPassword] = MASKED;
    client.setBearerToken(bearer);
    const answers = [
      await client.post(
        '/auth/token',
        `username=ann@example.org&password=${password}&refresh_token=${refreshToken}`,
        {
          'Content-Type': 'application/x-www-form-urlencoded',
        },
      ),
      await client.post('/password', { name: 'ann', deeper: [{ code, newPassword }] }),
    ];
    const seen = JSON.stringify([reports, answers]);
    const key = String(requests.at(2)?.headers['idempotency-key']);
    for (const secret of [...MASKED, key]) expect(seen).not.toContain(secret);
    expect(seen).not.toContain('ann@');
    expect(seen).toContain('ann');
    expect(seen).toContain('ECONNRESET');
    expect(requests.at(2)?.body).toEqual({
      username: 'ann@example.org',
      password,
      refresh_token: refreshToken,
    });
    expect(requests.at(5)?.body).toEqual({ name: 'ann', deeper: [{ code, newPassword }] });
    expect(requests.at(5)?.headers.authorization).toBe(`Bearer ${bearer}`);
  });
});

it('leaves an empty authorization header once signed out', async () => {
  const { client, requests } = await clientOf(() => ({ status: 200 }));
  await client.get('/x');
  client.setBearerToken('t');
  await client.get('/x');
  client.setBearerToken(null);
  await client.get('/x');
  expect(requests.map(({ headers }) => headers.authorization)).toEqual([undefined, 'Bearer t', '']);
});
