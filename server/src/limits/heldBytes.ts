import type { Socket } from 'node:net';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import { RequestError } from '../http/RequestError';
import { networkOf } from './network';

declare module 'fastify' {
  interface FastifyRequest {
    heldBytes: number;
  }
}

interface Connection {
  network: string;
  heldBytes: number;
  /** Since when it has waited for its next request, or held the present ones. */
  since: number;
  requestCount: number;
  /** How many bytes had arrived when its latest request ended. */
  readBytes: number;
}

/** Other pages of the domain can give a browser cookies for this server, which must not keep its user from signing in. */
export const MAX_HEADER_BYTES = 64 * 1024;
/** Many small ones take ten times the memory of their bytes. */
const MAX_HEADERS = 200;
const MAX_HELD_BYTES = 100_000_000;
/** What a connection takes that waits for its next request. */
const CONNECTION_BYTES = 5000;

interface Report {
  /** Not on Windows. */
  userLimits?: { open_files: { soft: number | 'unlimited' } };
}
const maxOpenFiles = Number((process.report!.getReport() as Report).userLimits?.open_files.soft) || Infinity;
/** Each connection may read a file, and the embedded database breaks when it can open no more of its own. */
const FILES_PER_CONNECTION = 3;

/** No usual client sends a request before the last one is answered, and thousands fit into one packet of 64 kB. */
const MAX_UNANSWERED = 20;
/** What a request takes beside its headers, its body and its answer. */
const REQUEST_BYTES = 20_000;

/** So long, only the bytes of a connection matter, and later also how long it has held them. */
const USUAL_MS = 1000;
const HEADERS_COUNTED_EVERY_MS = 100;

/** Without a declared length, a body counts as the longest that is accepted. */
function sizeOf({ raw, headers, routeOptions: { bodyLimit } }: FastifyRequest): number {
  const bodyBytes = headers['transfer-encoding'] ? bodyLimit : Number(headers['content-length'] ?? 0);
  return raw.rawHeaders.join().length + Math.min(bodyBytes, bodyLimit);
}

/**
 * Connections take memory, and so does a request until its answer has been read. No other request waits or is refused for
 * that: when there is too much, a connection of the network with the most is closed. It is the one that has held the most
 * for the longest: by size alone, thousands of tiny uploads that never end would cost every neighbour his next request.
 */
export function limitHeldBytes(
  app: FastifyInstance,
  maxBytes = MAX_HELD_BYTES,
  maxFiles = maxOpenFiles,
): void {
  const connectionBytes = Math.max(CONNECTION_BYTES, Math.ceil((maxBytes * FILES_PER_CONNECTION) / maxFiles));
  const connections = new Map<Socket, Connection>();
  const networks = new Map<string, number>();
  let total = 0;

  function add(connection: Connection, bytes: number): void {
    const { network } = connection;
    const ofNetwork = (networks.get(network) ?? 0) + bytes;
    if (ofNetwork > 0) networks.set(network, ofNetwork);
    else networks.delete(network);
    connection.heldBytes += bytes;
    total += bytes;
  }

  function greediestNetwork(): string {
    let [greediest, most] = ['', 0];
    for (const [network, bytes] of networks) if (bytes > most) [greediest, most] = [network, bytes];
    return greediest;
  }

  function forget(socket: Socket): void {
    const connection = connections.get(socket);
    if (connection) add(connection, -connection.heldBytes);
    connections.delete(socket);
  }

  /** Ranks the connections only once, because thousands may have to be closed. */
  function limit(): void {
    if (total <= maxBytes) return;
    const end = performance.now() + USUAL_MS;
    const rankOf = ({ heldBytes, since }: Connection) => heldBytes * (end - since);
    const ranked = [...connections].sort(([, one], [, other]) => rankOf(one) - rankOf(other));
    const ofNetworks = new Map([...networks.keys()].map((network) => [network, [] as Socket[]]));
    for (const [socket, { network }] of ranked) ofNetworks.get(network)!.push(socket);
    while (total > maxBytes) {
      const socket = ofNetworks.get(greediestNetwork())!.pop()!;
      socket.destroy();
      forget(socket);
    }
  }

  function hold(request: FastifyRequest, bytes: number): void {
    const connection = connections.get(request.raw.socket);
    // A closed connection holds nothing any more.
    if (!connection) return;
    add(connection, bytes - request.heldBytes);
    request.heldBytes = bytes;
    limit();
  }

  function moveTo(connection: Connection, network: string): void {
    const { heldBytes } = connection;
    add(connection, -heldBytes);
    connection.network = network;
    add(connection, heldBytes);
  }

  app.server.maxHeadersCount = MAX_HEADERS;
  app.server.on('connection', (socket: Socket) => {
    const network = networkOf(socket.remoteAddress ?? '');
    const connection = { network, heldBytes: 0, since: performance.now(), requestCount: 0, readBytes: 0 };
    connections.set(socket, connection);
    add(connection, connectionBytes);
    socket.once('close', () => forget(socket));
  });

  /** Headers belong to no request before they have ended, and nothing tells when a part of them arrives. */
  function countHeaders(): void {
    for (const [socket, connection] of connections) {
      if (connection.requestCount > 0) continue;
      const headerBytes = Math.min(socket.bytesRead - connection.readBytes, MAX_HEADER_BYTES);
      add(connection, connectionBytes + headerBytes - connection.heldBytes);
    }
    limit();
  }
  const timer = setInterval(countHeaders, HEADERS_COUNTED_EVERY_MS).unref();
  app.addHook('onClose', async () => clearInterval(timer));

  app.decorateRequest('heldBytes', 0);
  app.addHook('onRequest', async (request, reply) => {
    const { socket } = request.raw;
    const connection = connections.get(socket);
    if (connection && connection.requestCount >= MAX_UNANSWERED) socket.destroy();
    // The rest of what it has sent is still parsed, and is dropped here.
    if (socket.destroyed) return void reply.hijack();
    if (!connection) return;
    if (connection.requestCount === 0) {
      add(connection, connectionBytes - connection.heldBytes);
      connection.since = performance.now();
    }
    connection.requestCount++;
    // A proxy uses one connection for many callers.
    moveTo(connection, networkOf(request.callerIp));
    hold(request, REQUEST_BYTES + sizeOf(request));
    // The answers of pipelined requests are only closed together with their connection.
    reply.raw.once('close', () => {
      hold(request, 0);
      connection.requestCount--;
      if (connection.requestCount > 0 || !connections.has(socket)) return;
      moveTo(connection, networkOf(socket.remoteAddress ?? ''));
      connection.since = performance.now();
      connection.readBytes = socket.bytesRead;
    });
    // Node.js drops the others, and a proxy may have written the caller's address there.
    if (request.raw.rawHeaders.length >= 2 * MAX_HEADERS) throw new RequestError('TOO_LARGE');
  });
  app.addHook('onSend', async (request, _reply, payload) => {
    const isHeld = typeof payload === 'string' || Buffer.isBuffer(payload);
    hold(request, REQUEST_BYTES + (isHeld ? payload.length : 0));
  });
}
