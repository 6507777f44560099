import { once } from 'node:events';
import { type AddressInfo, createServer, type Socket } from 'node:net';
import { setTimeout } from 'node:timers/promises';

import fastify from 'fastify';
import { expect, it, onTestFinished } from 'vitest';

import { handleErrors } from '../http/handleErrors';
import { takeTurns } from '../limits/takeTurns';
import { openServerPool } from './serverPool';

/** PostgreSQL's messages "authenticated", "command complete" and "ready for a query". */
const AUTHENTICATED = 'R\0\0\0\x08\0\0\0\0';
const COMPLETE = 'C\0\0\0\x0dSELECT 0\0';
const READY = 'Z\0\0\0\x05I';

const CONNECT_TIMEOUT_MS = 1500;

/** A database that answers every query with nothing, until its connections lead nowhere. */
async function startDatabase() {
  const lost = new WeakSet<Socket>();
  const database = { sockets: [] as Socket[], isAway: false };
  const server = createServer((socket) => {
    database.sockets.push(socket);
    const answer = (message: string) => {
      if (!database.isAway && !lost.has(socket)) socket.write(message);
    };
    socket.once('data', () => {
      answer(AUTHENTICATED + READY);
      socket.on('data', (message) => void (String(message)[0] === 'Q' && answer(COMPLETE + READY)));
    });
  });
  await once(server.listen(0, '127.0.0.1'), 'listening');
  onTestFinished(() => void server.close());
  const loseConnections = () => database.sockets.forEach((socket) => lost.add(socket));
  const { port } = server.address() as AddressInfo;
  return Object.assign(database, { port, loseConnections, refuseConnections: () => server.close() });
}

function startPool(port: number, timeouts?: Parameters<typeof openServerPool>[1]) {
  const pool = openServerPool(
    { host: '127.0.0.1', port, user: 'tests', connectionTimeoutMillis: CONNECT_TIMEOUT_MS },
    timeouts,
  );
  onTestFinished(() => pool.end());
  return pool;
}

/** Sends requests that each need the database, and returns how many were answered with which status. */
async function startApp(...options: Parameters<typeof startPool>) {
  const pool = startPool(...options);
  const app = fastify();
  app.decorateRequest('callerIp', '203.0.113.1');
  handleErrors(app);
  takeTurns(app);
  app.get('/', async () => {
    const client = await pool.connect();
    return client
      .query('select', [])
      .then(() => 'done')
      .finally(() => client.release());
  });
  return async (count: number) => {
    const answers = await Promise.all(Array.from({ length: count }, () => app.inject('/')));
    const countOf = (status: number) => answers.filter(({ statusCode }) => statusCode === status).length;
    return { 200: countOf(200), 503: countOf(503) };
  };
}

it('fails only the requests that wait on connections that lead nowhere, and answers the others', async () => {
  const database = await startDatabase();
  const send = await startApp(database.port, { queryTimeoutMs: 300 });
  expect(await send(10)).toEqual({ 200: 10, 503: 0 });
  const openCount = database.sockets.length;
  database.loseConnections();
  expect(await send(10)).toEqual({ 200: 10 - openCount, 503: openCount });
  expect(await send(10)).toEqual({ 200: 10, 503: 0 });
});

it('lets nobody wait for a server that did not answer until it does', async () => {
  const database = await startDatabase();
  const send = await startApp(database.port, { checkIntervalMs: 100 });
  expect(await send(10)).toEqual({ 200: 10, 503: 0 });
  database.loseConnections();
  database.isAway = true;
  expect(await send(50)).toEqual({ 200: 0, 503: 50 });
  // Meanwhile the server is tried again.
  await setTimeout(1200);
  const start = performance.now();
  expect(await send(50)).toEqual({ 200: 0, 503: 50 });
  expect(performance.now() - start).toBeLessThan(CONNECT_TIMEOUT_MS);
  database.isAway = false;
  await expect.poll(() => send(1), { timeout: 5000 }).toEqual({ 200: 1, 503: 0 });
});

it('goes on with the open connections when new ones fail', async () => {
  const database = await startDatabase();
  const pool = startPool(database.port);
  const client = await pool.connect();
  database.refuseConnections();
  await expect(pool.connect()).rejects.toThrow('ECONNREFUSED');
  client.release();
  const query = () => pool.connect().then((next) => next.release());
  await expect.poll(() => query().then(() => 'done', String), { timeout: 5000 }).toBe('done');
});
