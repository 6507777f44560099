import { once } from 'node:events';
import { type AddressInfo, createServer, type Socket } from 'node:net';

import { sql } from 'kysely';
import { expect, it, onTestFinished, vi } from 'vitest';

import { DatabaseUnavailable, openPool, QueryTimeout } from './connections';
import { openDatabase } from './openDatabase';

/** PostgreSQL's messages "authenticated" and "ready for a query". */
const HANDSHAKE = Buffer.from('R\0\0\0\x08\0\0\0\0Z\0\0\0\x05I');

/** A pool for a server that never answers a query. */
async function startPool(watch?: Parameters<typeof openPool>[1]) {
  const sockets: Socket[] = [];
  const server = createServer((socket) => {
    sockets.push(socket.once('data', () => socket.write(HANDSHAKE)));
  });
  await once(server.listen(0, '127.0.0.1'), 'listening');
  onTestFinished(() => void server.close());
  const config = { host: '127.0.0.1', port: (server.address() as AddressInfo).port, user: 'tests' };
  const pool = openPool(config, watch);
  onTestFinished(() => pool.end());
  return { pool, server, sockets };
}

it('outlives a connection that breaks while a transaction holds it', async () => {
  const { pool, server, sockets } = await startPool();

  // The second round shows that the broken connection is replaced.
  for (let round = 0; round < 2; round++) {
    const client = await pool.connect();
    const answer = client.query('commit', []);
    sockets.pop()!.destroy();
    await expect(answer).rejects.toThrow(DatabaseUnavailable);
    client.release();
  }
  server.close();
  await expect(pool.connect()).rejects.toThrow(DatabaseUnavailable);
});

it.each([
  ['got no answer', new QueryTimeout()],
  ['found a server that can only be read, because another has taken over', { code: '25006' }],
])('neither asks nor keeps a connection whose last query %s', async (_case, failure) => {
  const watch = vi.fn((query) => Promise.race([query, Promise.reject(failure)]));
  const { pool, sockets } = await startPool(watch);
  const client = await pool.connect();
  await expect(client.query('select', [])).rejects.toThrow(DatabaseUnavailable);
  await expect(client.query('rollback', [])).rejects.toThrow(DatabaseUnavailable);
  expect(watch).toHaveBeenCalledTimes(1);
  client.release();
  (await pool.connect()).release();
  expect(sockets).toHaveLength(2);
});

it('fails like an unavailable database once it is closed, so that a restart logs no fault', async () => {
  const { db, close } = await openDatabase({});
  await close();
  await expect(sql`select 1`.execute(db)).rejects.toThrow(DatabaseUnavailable);
});
