import { once } from 'node:events';
import { type AddressInfo, createServer, type Socket } from 'node:net';

import { expect, it, onTestFinished } from 'vitest';

import { DatabaseUnavailable, openPool } from './connections';

/** PostgreSQL's messages "authenticated" and "ready for a query". */
const HANDSHAKE = Buffer.from('R\0\0\0\x08\0\0\0\0Z\0\0\0\x05I');

it('outlives a connection that breaks while a transaction holds it', async () => {
  const sockets: Socket[] = [];
  const server = createServer((socket) => {
    sockets.push(socket.once('data', () => socket.write(HANDSHAKE)));
  });
  await once(server.listen(0, '127.0.0.1'), 'listening');
  const pool = openPool({ host: '127.0.0.1', port: (server.address() as AddressInfo).port, user: 'tests' });
  onTestFinished(() => pool.end());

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
