import { mkdtemp, rm } from 'node:fs/promises';
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { startServer, type RunningServer } from '@orlenta/server';
import { startFakeProviders } from '@orlenta/server/src/testing/fakeProviders';
import { afterAll, beforeAll } from 'vitest';

interface Fault {
  /** The beginning of the path, or a pattern. */
  path: string | RegExp;
  /** Any by default. */
  method?: string;
  times: number;
  /** The server handles the request, but its response is lost. */
  losesResponse?: boolean;
  /** Runs before the server gets the request. */
  beforeRequest?: () => Promise<unknown>;
  /** Runs before the response arrives or is lost. */
  beforeResponse?: () => Promise<unknown>;
  /** The request fails with this error message. */
  refusal?: string;
  /** The status of the refusal. */
  status?: number;
  /** The connection stays open without a response. */
  isSilent?: boolean;
}

interface SeenRequest {
  method?: string;
  path: string;
  body?: unknown;
}

const isAbout = ({ method, path }: SeenRequest, fault: Fault) =>
  (typeof fault.path === 'string' ? path.startsWith(fault.path) : fault.path.test(path)) &&
  (fault.method ?? method) === method;

async function readBody(incoming: IncomingMessage) {
  const chunks: Buffer[] = [];
  for await (const chunk of incoming) chunks.push(chunk);
  return Buffer.concat(chunks);
}

const isJson = ({ headers }: IncomingMessage) => headers['content-type']?.startsWith('application/json');

async function forward(serverUrl: string, incoming: IncomingMessage, sent: Buffer<ArrayBuffer>) {
  const headers = { ...incoming.headers } as Record<string, string>;
  for (const own of ['host', 'connection', 'content-length', 'transfer-encoding']) delete headers[own];
  const reply = await fetch(serverUrl + incoming.url, {
    method: incoming.method,
    headers,
    body: sent.length > 0 ? sent : undefined,
  });
  return {
    status: reply.status,
    type: reply.headers.get('content-type'),
    body: Buffer.from(await reply.arrayBuffer()),
  };
}

/** The real back end behind a proxy that can hold back, fail or drop requests and responses. */
async function startUnreliableNetwork() {
  const dataDir = await mkdtemp(join(tmpdir(), 'orlenta-network-'));
  const provider = await startFakeProviders();
  const startBackEnd = () =>
    startServer({ host: 'localhost', port: 0, dataDir, providers: provider.settings });
  let backEnd: RunningServer | undefined = await startBackEnd();
  const faults: Fault[] = [];
  const requests: SeenRequest[] = [];

  let openCount = 0;
  const proxy = createServer(async (incoming, outgoing) => {
    openCount++;
    outgoing.once('close', () => openCount--);
    const path = incoming.url ?? '';
    const sent = await readBody(incoming);
    const body = sent.length > 0 && isJson(incoming) ? JSON.parse(sent.toString()) : undefined;
    const request = { method: incoming.method, path, body };
    requests.push(request);
    const fault = faults.find((one) => isAbout(request, one) && one.times-- > 0);
    if (fault?.isSilent) return;
    if (fault?.refusal) {
      await fault.beforeResponse?.();
      outgoing.writeHead(fault.status ?? 500, { 'Content-Type': 'application/json' });
      return void outgoing.end(JSON.stringify({ errorMessage: fault.refusal }));
    }
    try {
      if (!backEnd) throw new Error('The back end is down.');
      await fault?.beforeRequest?.();
      const reply = await forward(backEnd.url, incoming, sent);
      await fault?.beforeResponse?.();
      if (fault?.losesResponse) throw new Error('The response was lost.');
      outgoing.writeHead(reply.status, reply.type ? { 'Content-Type': reply.type } : {}).end(reply.body);
    } catch {
      incoming.socket.destroy();
    }
  });
  await new Promise<void>((resolve) => proxy.listen(0, 'localhost', resolve));

  /** `arrived` resolves at that moment, and the request goes on with `release`. */
  const hold = (path: string, moment: 'beforeRequest' | 'beforeResponse') => {
    let release!: () => void;
    const released = new Promise<void>((resolve) => (release = resolve));
    const arrived = new Promise<void>((resolve) => {
      const wait = () => {
        resolve();
        return released;
      };
      faults.push({ path, times: 1, [moment]: wait });
    });
    return { arrived, release };
  };

  const stopBackEnd = async () => {
    await backEnd?.close();
    backEnd = undefined;
  };
  return {
    provider,
    url: `http://localhost:${(proxy.address() as AddressInfo).port}`,
    /** The requests so far, in order. */
    requests,
    isWaiting: () => openCount > 0,
    addFault: (fault: Fault) => void faults.push(fault),
    /** Keeps back the next response for this path until `release`. `arrived` resolves once the server has handled the request. */
    holdResponse: (path: string) => hold(path, 'beforeResponse'),
    /** Keeps the next request for this path from the server until `release`. */
    holdRequest: (path: string) => hold(path, 'beforeRequest'),
    stopBackEnd,
    startBackEnd: async () => {
      backEnd = await startBackEnd();
    },
    close: async () => {
      proxy.closeAllConnections();
      proxy.close();
      await stopBackEnd();
      provider.close();
      await rm(dataDir, { recursive: true, force: true });
    },
  };
}

/** One network for a whole test file. Its members exist once the file's tests run. */
export function runUnreliableNetwork() {
  const network = {} as Awaited<ReturnType<typeof startUnreliableNetwork>>;
  beforeAll(async () => void Object.assign(network, await startUnreliableNetwork()));
  afterAll(() => network.close());
  return network;
}
