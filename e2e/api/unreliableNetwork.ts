import { mkdtemp, rm } from 'node:fs/promises';
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';

import { startServer, type RunningServer } from '@orlenta/server';
import { afterAll, beforeAll } from 'vitest';

interface Fault {
  path: string;
  times: number;
  /** The server does its work, but nobody hears of it. */
  losesAnswer?: boolean;
  delay?: number;
  /** The server refuses the request with these words. */
  refusal?: string;
  /** The line stays open, and nothing comes. */
  isSilent?: boolean;
}

interface SeenRequest {
  method?: string;
  path: string;
  body?: unknown;
}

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

/** The real back end behind a line that can be slow, lose answers or lead nowhere. */
async function startUnreliableNetwork() {
  const dataDir = await mkdtemp(join(tmpdir(), 'orlenta-network-'));
  const startBackEnd = () => startServer({ host: 'localhost', port: 0, dataDir });
  let backEnd: RunningServer | undefined = await startBackEnd();
  const faults: Fault[] = [];
  const requests: SeenRequest[] = [];

  const line = createServer(async (incoming, outgoing) => {
    const path = incoming.url ?? '';
    const sent = await readBody(incoming);
    const body = sent.length > 0 && isJson(incoming) ? JSON.parse(sent.toString()) : undefined;
    requests.push({ method: incoming.method, path, body });
    const fault = faults.find((one) => path.startsWith(one.path) && one.times-- > 0);
    if (fault?.isSilent) return;
    if (fault?.refusal) {
      outgoing.writeHead(500, { 'Content-Type': 'application/json' });
      return void outgoing.end(JSON.stringify({ errorMessage: fault.refusal }));
    }
    try {
      if (!backEnd) throw new Error('The back end is down.');
      const reply = await forward(backEnd.url, incoming, sent);
      if (fault?.delay) await sleep(fault.delay);
      if (fault?.losesAnswer) throw new Error('The answer got lost.');
      outgoing.writeHead(reply.status, reply.type ? { 'Content-Type': reply.type } : {}).end(reply.body);
    } catch {
      incoming.socket.destroy();
    }
  });
  await new Promise<void>((resolve) => line.listen(0, 'localhost', resolve));

  const stopBackEnd = async () => {
    await backEnd?.close();
    backEnd = undefined;
  };
  return {
    url: `http://localhost:${(line.address() as AddressInfo).port}`,
    /** What was asked for, in its order. */
    requests,
    spoil: (fault: Fault) => void faults.push(fault),
    stopBackEnd,
    startBackEnd: async () => {
      backEnd = await startBackEnd();
    },
    close: async () => {
      line.closeAllConnections();
      line.close();
      await stopBackEnd();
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
