import { mkdtemp, rm } from 'node:fs/promises';
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';

import { startServer, type RunningServer } from '@orlenta/server';

interface Fault {
  path: string;
  times: number;
  /** The server does its work, but nobody hears of it. */
  losesAnswer?: boolean;
  delay?: number;
}

async function forward(serverUrl: string, incoming: IncomingMessage) {
  const chunks: Buffer[] = [];
  for await (const chunk of incoming) chunks.push(chunk);
  const headers = { ...incoming.headers } as Record<string, string>;
  for (const own of ['host', 'connection', 'content-length', 'transfer-encoding']) delete headers[own];
  const reply = await fetch(serverUrl + incoming.url, {
    method: incoming.method,
    headers,
    body: chunks.length > 0 ? Buffer.concat(chunks) : undefined,
  });
  return {
    status: reply.status,
    type: reply.headers.get('content-type'),
    body: Buffer.from(await reply.arrayBuffer()),
  };
}

/** The real back end behind a line that can be slow, lose answers or lead nowhere. */
export async function startUnreliableNetwork() {
  const dataDir = await mkdtemp(join(tmpdir(), 'orlenta-network-'));
  const startBackEnd = () => startServer({ host: 'localhost', port: 0, dataDir });
  let backEnd: RunningServer | undefined = await startBackEnd();
  const faults: Fault[] = [];
  const requests: string[] = [];

  const line = createServer(async (incoming, outgoing) => {
    const path = incoming.url ?? '';
    requests.push(path);
    const fault = faults.find((one) => path.startsWith(one.path) && one.times-- > 0);
    try {
      if (!backEnd) throw new Error('The back end is down.');
      const { status, type, body } = await forward(backEnd.url, incoming);
      if (fault?.delay) await sleep(fault.delay);
      if (fault?.losesAnswer) throw new Error('The answer got lost.');
      outgoing.writeHead(status, type ? { 'Content-Type': type } : {}).end(body);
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
    /** The paths that were asked for, in their order. */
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
