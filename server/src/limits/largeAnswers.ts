import { finished } from 'node:stream';

import type { FastifyReply, FastifyRequest } from 'fastify';

import { RequestError } from '../http/RequestError';
import { sendInPieces } from '../http/sendInPieces';
import { KeyedQueue } from './KeyedQueue';
import { networkOf } from './network';

declare module 'fastify' {
  interface FastifyContextConfig {
    /** The answer may need every day that the account has ever ticked. */
    readsWholeHistory?: boolean;
  }
}

const DAY_MS = 24 * 60 * 60 * 1000;
const MAX_SMALL_DAYS = 32;
/** The plans of an answer, once for each of its days. A usual account has 25 kB of them. */
const MAX_SMALL_BYTES = 500_000;

/** One at a time: each takes tens of megabytes, and the processor for a good part of a second. */
const computing = new KeyedQueue(1);
/** Until they have been sent. This bounds the memory for slow readers, and a network's share of the queue above. */
const unsentOfNetwork = new KeyedQueue(4);
const MAX_SENDING_MS = 60_000;

function daysOf({ params, routeOptions }: FastifyRequest): number {
  if (routeOptions.config.readsWholeHistory) return Infinity;
  const { start, end } = params as { start?: string; end?: string };
  return start && end ? 1 + (Date.parse(end) - Date.parse(start)) / DAY_MS : 1;
}

/** Changes are not queued here: those of one account run one after another, and a slow reader could block the queue. */
function isLarge(request: FastifyRequest): boolean {
  // A HEAD request computes the same answer.
  if (request.method !== 'GET' && request.method !== 'HEAD') return false;
  const days = daysOf(request);
  return days > MAX_SMALL_DAYS || days * request.account.planBytes > MAX_SMALL_BYTES;
}

/** Nobody reads this error. Answering a closed connection with a stream would never end. */
function assertConnected({ raw }: FastifyReply): void {
  if (raw.destroyed) throw new RequestError('UNAVAILABLE');
}

/**
 * Computes one large answer at a time in the whole process; small ones never wait for them. The networks take turns, and
 * so do the accounts of a network, because each of them has only a few requests in the queue.
 */
export async function queueLargeAnswer(
  request: FastifyRequest,
  reply: FastifyReply,
  compute: () => Promise<unknown>,
): Promise<unknown> {
  if (!isLarge(request)) return compute();
  const leave = await unsentOfNetwork.enter(networkOf(request.callerIp));
  finished(reply.raw, leave);
  const answer = await computing.run('all', async () => {
    assertConnected(reply);
    return compute();
  });
  assertConnected(reply);
  const timer = setTimeout(() => reply.raw.destroy(), MAX_SENDING_MS).unref();
  finished(reply.raw, () => clearTimeout(timer));
  return typeof answer === 'object' && answer !== null ? sendInPieces(request, reply, answer) : answer;
}
