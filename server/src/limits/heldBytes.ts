import type { Socket } from 'node:net';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import { networkOf } from './network';

declare module 'fastify' {
  interface FastifyRequest {
    heldBytes: number;
  }
}

interface Connection {
  network: string;
  heldBytes: number;
  /** Since when it holds something. */
  since: number;
}

const MAX_HELD_BYTES = 100_000_000;
/** What a request takes beside its headers, its body and its answer. */
const REQUEST_BYTES = 20_000;

/** So long, only the bytes of a connection matter, and later also how long it has held them. */
const USUAL_MS = 1000;

/** Without a declared length, a body counts as the longest that is accepted. */
function sizeOf({ raw, headers, routeOptions: { bodyLimit } }: FastifyRequest): number {
  const bodyBytes = headers['transfer-encoding'] ? bodyLimit : Number(headers['content-length'] ?? 0);
  return raw.rawHeaders.join().length + Math.min(bodyBytes, bodyLimit);
}

function largest<Key, Value>(entries: Map<Key, Value>, sizeOf: (value: Value) => number): Key | undefined {
  let found: Key | undefined;
  let size = 0;
  for (const [key, value] of entries) {
    if (sizeOf(value) <= size) continue;
    found = key;
    size = sizeOf(value);
  }
  return found;
}

/**
 * A request takes memory from its beginning until its answer has been read. No other request waits or is refused for
 * that: when there is too much, a connection of the network with the most is closed. It is the one that has held the most
 * for the longest: by size alone, thousands of tiny uploads that never end would cost every neighbour his next request.
 */
export function limitHeldBytes(app: FastifyInstance, maxBytes = MAX_HELD_BYTES): void {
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

  function forget(socket: Socket): void {
    const connection = connections.get(socket);
    if (connection) add(connection, -connection.heldBytes);
    connections.delete(socket);
  }

  function closeGreediest(): void {
    const greediest = largest(networks, (bytes) => bytes);
    const end = performance.now() + USUAL_MS;
    const socket = largest(connections, ({ network, heldBytes, since }) =>
      network === greediest ? heldBytes * (end - since) : 0,
    )!;
    socket.destroy();
    forget(socket);
  }

  function hold(request: FastifyRequest, bytes: number): void {
    const connection = connections.get(request.raw.socket);
    // A closed connection holds nothing any more.
    if (!connection) return;
    add(connection, bytes - request.heldBytes);
    request.heldBytes = bytes;
    while (total > maxBytes) closeGreediest();
  }

  /**
   * The answers of pipelined requests are only closed together with their connection. A function of its own, because a
   * listener in the hook would keep the connection's first request in memory.
   */
  const forgetWhenClosed = (socket: Socket) => socket.once('close', () => forget(socket));

  app.decorateRequest('heldBytes', 0);
  app.addHook('onRequest', async (request, reply) => {
    const { socket } = request.raw;
    if (socket.destroyed) return;
    const { heldBytes = 0, since = 0 } = connections.get(socket) ?? {};
    if (!connections.has(socket)) forgetWhenClosed(socket);
    // A proxy uses one connection for many callers.
    forget(socket);
    const connection = {
      network: networkOf(request.callerIp),
      heldBytes: 0,
      since: heldBytes > 0 ? since : performance.now(),
    };
    connections.set(socket, connection);
    add(connection, heldBytes);
    hold(request, REQUEST_BYTES + sizeOf(request));
    reply.raw.once('close', () => hold(request, 0));
  });
  app.addHook('onSend', async (request, _reply, payload) => {
    const isHeld = typeof payload === 'string' || Buffer.isBuffer(payload);
    hold(request, REQUEST_BYTES + (isHeld ? payload.length : 0));
  });
}
