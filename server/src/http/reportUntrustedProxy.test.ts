import fastify from 'fastify';
import { expect, it, vi } from 'vitest';

import { reportUntrustedProxy } from './reportUntrustedProxy';

it.each([
  ['no setting', false, '127.0.0.1', 1],
  ['the other loopback address', '127.0.0.1', '::1', 1],
  ['its address', '127.0.0.1', '127.0.0.1', 0],
  ['no setting, and a caller that claims to be a proxy', false, '203.0.113.1', 0],
])(
  'reports a proxy on the same machine that is not trusted: %s',
  async (_name, trustProxy, proxy, reports) => {
    const log = vi
      .spyOn(console, 'error')
      .mockReset()
      .mockImplementation(() => {});
    const app = fastify({ trustProxy });
    reportUntrustedProxy(app);
    for (const caller of ['203.0.113.5', '127.0.0.1'])
      await app.inject({ url: '/', remoteAddress: proxy, headers: { 'x-forwarded-for': caller } });
    expect(log).toHaveBeenCalledTimes(reports);
  },
);

it('lets requests pass whose caller has disconnected', async () => {
  const app = fastify();
  app.addHook('onRequest', async ({ raw: { socket } }) => {
    Object.defineProperty(socket, 'remoteAddress', { value: undefined });
  });
  reportUntrustedProxy(app);
  app.get('/', async () => 'done');
  const { statusCode } = await app.inject({ url: '/', headers: { 'x-forwarded-for': '203.0.113.5' } });
  expect(statusCode).toBe(200);
});
