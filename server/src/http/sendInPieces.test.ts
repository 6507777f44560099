import fastify from 'fastify';
import { expect, it } from 'vitest';

import { sendInPieces } from './sendInPieces';

const list = Array.from({ length: 250 }, (_, id) => ({ id, title: 'Read "it", [twice]' }));

it.each([
  ['an empty list', []],
  ['a long list', list],
  ['a record with lists', { habits: list, logs: [], next: null, skipped: undefined, title: 'Été' }],
  ['an empty record', {}],
])('sends %s as the same JSON, compressed or not', async (_name, answer) => {
  const app = fastify();
  app.get('/', (request, reply) => sendInPieces(request, reply, answer));
  const url = await app.listen({ port: 0 });
  for (const encoding of ['gzip', 'identity']) {
    const response = await fetch(url, { headers: { 'Accept-Encoding': encoding } });
    expect(response.headers.get('content-encoding')).toBe(encoding === 'gzip' ? 'gzip' : null);
    expect(await response.text()).toBe(JSON.stringify(answer));
  }
  await app.close();
});
