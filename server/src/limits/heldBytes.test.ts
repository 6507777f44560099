import { EventEmitter, once } from 'node:events';
import { type AddressInfo, connect, type Socket } from 'node:net';

import fastify, { type FastifyInstance } from 'fastify';
import { describe, expect, it, onTestFinished, vi } from 'vitest';

import { aHabit, runTestServer } from '../testing/testServer';
import { limitHeldBytes, MAX_HEADER_BYTES } from './heldBytes';

const DAY_MS = 24 * 60 * 60 * 1000;
const inDays = (days: number) => new Date(Date.now() + days * DAY_MS).toISOString();

function open(port: number, path: string, headers: Record<string, string> = {}, times = 1, method = 'GET') {
  const lines = Object.entries({ Host: 'x', ...headers }).map(([name, value]) => `${name}: ${value}\r\n`);
  const socket = connect(port, 'localhost').on('error', () => {});
  socket.write(`${method} ${path} HTTP/1.1\r\n${lines.join('')}\r\n`.repeat(times));
  return socket;
}

describe('an account goes on after broken downloads', () => {
  const { newPerson, server } = runTestServer();

  it.each([
    ['of the journal', `/api/v1/journal/${inDays(-360)}/${inDays(0)}`],
    ['of the calendar', `/api/v1/habit/summary/${inDays(-360)}/${inDays(0)}`],
    ['of the streaks', '/api/v1/user/habitStreak/100/1'],
  ])('%s', async (_name, path) => {
    const { Authorization, post, get } = await newPerson();
    await post('/api/v1/habit', Array(20).fill(aHabit({ startDate: inDays(-400) })));
    for (const delayMs of Array(20).keys()) {
      const socket = open(server().port, path, { Authorization, 'Accept-Encoding': 'gzip' }, 3);
      await new Promise((resolve) => setTimeout(resolve, delayMs));
      socket.destroy();
    }
    expect((await get(path)).status).toBe(200);
  });
});

async function startApp(addRoutes: (app: FastifyInstance) => void, maxBytes = 50_000_000): Promise<number> {
  const http = { maxHeaderSize: MAX_HEADER_BYTES };
  const app = fastify({ trustProxy: true, bodyLimit: 20_000_000, forceCloseConnections: true, http });
  app.addHook('onRequest', async (request) => void (request.callerIp = request.ip));
  limitHeldBytes(app, maxBytes);
  addRoutes(app);
  await app.listen({ port: 0 });
  onTestFinished(() => app.close());
  return (app.server.address() as AddressInfo).port;
}

it('unread answers cost the connection with the most of them, in the address with the most, and no other', async () => {
  const sent = vi.fn();
  const port = await startApp((app) =>
    app.get('/:megabytes', async ({ params }) => {
      setImmediate(sent);
      return 'x'.repeat(Number((params as { megabytes: string }).megabytes) * 1_000_000);
    }),
  );

  const readers = [
    { address: '203.0.113.1', megabytes: 15, isWhole: true },
    { address: '203.0.113.2', megabytes: 12, isWhole: false },
    { address: '203.0.113.2', megabytes: 8, isWhole: true },
    { address: '203.0.113.3', megabytes: 9, times: 20, isWhole: false },
    { address: '203.0.113.4', megabytes: 18, isWhole: true },
  ];
  const sockets: Socket[] = [];
  for (const { address, megabytes, times = 1 } of readers) {
    const headers = { 'X-Forwarded-For': address, Connection: times > 1 ? 'keep-alive' : 'close' };
    sent.mockClear();
    sockets.push(open(port, `/${megabytes}`, headers, times).pause());
    await vi.waitUntil(() => sent.mock.calls.length === times);
  }
  const received = sockets.map(async (socket, index) => {
    let bytes = 0;
    socket.on('data', ({ length }) => (bytes += length)).resume();
    await once(socket, 'close');
    return bytes > readers[index]!.megabytes * 1_000_000;
  });
  expect(await Promise.all(received)).toEqual(readers.map(({ isWhole }) => isWhole));
});

it('uploads count with the length that they declare, or else with the longest that is accepted', async () => {
  const begun = vi.fn();
  const port = await startApp((app) => {
    app.addHook('onRequest', async () => begun());
    app.post('/', async () => 'done');
  });
  const uploads = [
    { address: '203.0.113.1', length: ['Content-Length', '15000000'], isOpen: true },
    { address: '203.0.113.2', length: ['Transfer-Encoding', 'chunked'], isOpen: false },
    { address: '203.0.113.2', length: ['Content-Length', '10000000'], isOpen: true },
    { address: '203.0.113.3', length: ['Content-Length', '9000000'], isOpen: true },
  ];
  const sockets: Socket[] = [];
  for (const { address, length } of uploads) {
    const headers = { 'X-Forwarded-For': address, 'Content-Type': 'text/plain', [length[0]!]: length[1]! };
    sockets.push(open(port, '/', headers, 1, 'POST').resume());
    await vi.waitUntil(() => begun.mock.calls.length === sockets.length);
  }
  const isOpen = () => sockets.map(({ closed }) => !closed);
  await expect.poll(isOpen).toEqual(uploads.map((upload) => upload.isOpen));
});

it('tiny uploads that never end cost a neighbour no request, however many there are', async () => {
  const begun = vi.fn();
  const port = await startApp((app) => {
    app.addHook('onRequest', async () => begun());
    app.post('/', async () => 'done');
  }, 1_000_000);
  const from = { 'X-Forwarded-For': '203.0.113.1', 'Content-Type': 'text/plain' };
  const sockets = Array.from({ length: 60 }, () =>
    open(port, '/', { ...from, 'Content-Length': '1' }, 1, 'POST').resume(),
  );
  await vi.waitUntil(() => begun.mock.calls.length === sockets.length);
  const answer = await fetch(`http://localhost:${port}`, {
    method: 'POST',
    headers: from,
    body: 'x'.repeat(500),
  });
  expect(answer.status).toBe(200);
  for (const socket of sockets) socket.destroy();
});

it('headers that never end count too', async () => {
  const port = await startApp((app) => app.get('/', async () => 'done'), 200_000);
  const sockets = Array.from({ length: 10 }, () => {
    const socket = connect(port, 'localhost').on('error', () => {});
    socket.write(`GET / HTTP/1.1\r\nX: ${'x'.repeat(50_000)}`);
    return socket.resume();
  });
  await expect.poll(() => sockets.filter(({ closed }) => !closed).length).toBeLessThan(5);
  expect((await fetch(`http://localhost:${port}`)).status).toBe(200);
  for (const socket of sockets) socket.destroy();
});

it('thousands of requests at once on one connection cost others no time', async () => {
  const handled = vi.fn(async () => 'done');
  const port = await startApp((app) => app.get('/', handled));
  const socket = open(port, '/', {}, 2000).resume();
  await once(socket, 'close');
  expect(handled.mock.calls.length).toBeLessThan(100);
});

/** Connections of one address, without the work of opening so many. */
function connectMany(count: number, maxFiles?: number) {
  const server = new EventEmitter();
  const app = { server, decorateRequest() {}, addHook() {} } as unknown as FastifyInstance;
  limitHeldBytes(app, 100_000_000, maxFiles);
  const sockets = Array.from({ length: count }, () =>
    Object.assign(new EventEmitter(), { remoteAddress: '203.0.113.1', bytesRead: 0, destroy: vi.fn() }),
  );
  for (const socket of sockets) server.emit('connection', socket);
  return { sockets, countOpen: () => sockets.filter(({ destroy }) => !destroy.mock.calls.length).length };
}

it('leaves two thirds of the files that may be open to the web app and the database', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const { countOpen } = connectMany(5000, 3000);
  vi.advanceTimersByTime(1000);
  expect(countOpen()).toBe(1000);
});

it('closes thousands of connections in a moment', () => {
  vi.useFakeTimers({ toFake: ['setInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const { sockets, countOpen } = connectMany(20_000, Infinity);
  for (const socket of sockets) socket.bytesRead = 50_000;
  // The processor's time, because a busy machine lets the test wait.
  const start = process.cpuUsage();
  vi.advanceTimersByTime(1000);
  expect(countOpen()).toBeLessThan(2000);
  const { user, system } = process.cpuUsage(start);
  expect((user + system) / 1000).toBeLessThan(1000);
});
