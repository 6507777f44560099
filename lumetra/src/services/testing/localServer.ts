import { createServer, type IncomingHttpHeaders } from 'node:http';
import type { AddressInfo } from 'node:net';

export interface ReceivedRequest {
  method: string;
  path: string;
  headers: IncomingHttpHeaders;
  /** JSON as a value, a form as its fields. */
  body: unknown;
}

export interface Reply {
  status: number;
  body?: unknown;
}

/** The connection is closed before a response. */
export const BROKEN = 'broken';
/** The server keeps the connection open and never responds. */
export const SILENT = 'silent';

type Answer = Reply | typeof BROKEN | typeof SILENT;

function decoded(text: string, type = ''): unknown {
  if (!text) return undefined;
  if (type.startsWith('application/x-www-form-urlencoded'))
    return Object.fromEntries(new URLSearchParams(text));
  return JSON.parse(text);
}

/** A minimal HTTP server that records its requests. */
export async function startLocalServer(answer: (request: ReceivedRequest) => Answer | Promise<Answer>) {
  const requests: ReceivedRequest[] = [];
  const server = createServer(async (incoming, outgoing) => {
    let text = '';
    for await (const chunk of incoming) text += chunk;
    const request = {
      method: incoming.method ?? '',
      path: incoming.url ?? '',
      headers: incoming.headers,
      body: decoded(text, incoming.headers['content-type']),
    };
    requests.push(request);
    const reply = await answer(request);
    if (reply === SILENT) return;
    if (reply === BROKEN) return void incoming.socket.destroy();
    const isText = typeof reply.body === 'string';
    const isPage = isText && /^</.test(String(reply.body));
    outgoing.writeHead(reply.status, { 'Content-Type': isPage ? 'text/html' : 'application/json' });
    outgoing.end(isText ? reply.body : reply.body && JSON.stringify(reply.body));
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    requests,
    stop: () => {
      server.closeAllConnections();
      return new Promise((resolve) => server.close(resolve));
    },
  };
}
