import { setImmediate } from 'node:timers/promises';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import { parseBody } from '../http/parseBody';
import { writeJson } from '../http/writeJson';
import { hashSecret } from '../identity/secrets';
import { Gate, MAX_COST, setRecent } from './Gate';
import { networkOf } from './network';

declare module 'fastify' {
  interface FastifyContextConfig {
    /** About how many bytes the answer is made of. Without it, all of the account's plans once. */
    estimateBytes?: (request: FastifyRequest) => Promise<number>;
  }
  interface FastifyRequest {
    /** About how many bytes are handled, which decides when the caller's next turn comes. */
    handledBytes: number;
    isLarge: boolean;
    /** Gives the request's place to the next one. Does nothing the second time. */
    leaveGate?: () => void;
  }
}

/** Three months of twenty daily habits that have a few steps each. It takes about 20 milliseconds. */
export const MAX_SMALL_BYTES = 2_000_000;
/** As long as the smallest request takes, an answer can have so many bytes. */
const BYTES_PER_COST = 50_000;
/** A change takes much longer than an answer of the same size. */
const BYTES_PER_CHANGED_BYTE = 50;

const gate = new Gate(4, 2);
/** Each takes tens of megabytes, and the processor for a good part of a second. */
const gateOfLarge = new Gate(1, 1);
/** Each takes a processor for a third of a second. */
const gateOfPasswords = new Gate(2, 2);

/**
 * By the tokens that were accepted lately. Requests of a route without one share the turns of one account: otherwise
 * invented tokens would come before everybody who has had a turn.
 */
const accounts = new Map<string, string>();

/** Call it when a token was issued or accepted. */
export const rememberAccount = (authorization: string, accountId: string) =>
  setRecent(accounts, hashSecret(authorization), accountId);

async function enter(request: FastifyRequest, through = gate, isDropped = true): Promise<void> {
  const { raw, headers, callerIp, routeOptions } = request;
  const { socket } = raw;
  const account = accounts.get(hashSecret(headers.authorization ?? '')) ?? routeOptions.url!;
  request.leaveGate?.();
  const leave = await through.enter(networkOf(callerIp), account, () => isDropped && socket.destroyed);
  request.leaveGate = () => leave(Math.min(1 + request.handledBytes / BYTES_PER_COST, MAX_COST));
  // Requests that need no database, such as refused ones, would follow each other without letting anything in between.
  await setImmediate();
}

/**
 * For work that waits for another server. The request goes on even when its caller has gone, because a code of Apple works
 * only once: the retry gets this answer.
 */
export async function outsideGate<Result>(
  request: FastifyRequest,
  work: () => Promise<Result>,
): Promise<Result> {
  request.leaveGate?.();
  const result = await work();
  await enter(request, gate, false);
  return result;
}

/** For work with a password, so that only others with theirs wait for it. The owners take turns. */
export const hashInTurn = <Result>(request: FastifyRequest, owner: string, work: () => Promise<Result>) =>
  outsideGate(request, async () => {
    const { callerIp, raw } = request;
    const leave = await gateOfPasswords.enter(networkOf(callerIp), owner, () => raw.socket.destroyed);
    return work().finally(() => leave(1));
  });

/** A HEAD request computes the same answer as a GET. Whether a change is large, its length tells. */
async function estimate(request: FastifyRequest): Promise<number> {
  const { method, account, routeOptions } = request;
  const { estimateBytes } = routeOptions.config;
  if (estimateBytes) return estimateBytes(request);
  return method === 'GET' || method === 'HEAD' ? (account?.planBytes ?? 0) : 0;
}

/**
 * Handles four small requests and a large one at once, at most two of one network. A request waits with its body as
 * bytes, and leaves as soon as its answer is known, whether anybody reads that or not.
 */
export function takeTurns(api: FastifyInstance): void {
  api.decorateRequest('handledBytes', 0);
  api.decorateRequest('isLarge', false);
  api.addHook('preValidation', async (request) => {
    const { 'transfer-encoding': isOfUnknownLength, 'content-length': length = 0 } = request.headers;
    const bytes = BYTES_PER_CHANGED_BYTE * (isOfUnknownLength ? Infinity : Number(length));
    await enter(request, bytes > MAX_SMALL_BYTES ? gateOfLarge : gate);
    request.handledBytes += bytes;
    request.body = await parseBody(request);
  });
  api.addHook('preHandler', async (request) => {
    const bytes = await estimate(request);
    request.isLarge = bytes > MAX_SMALL_BYTES;
    if (request.isLarge) await enter(request, gateOfLarge);
    request.handledBytes += bytes;
  });
  api.addHook('onRoute', (route) => {
    const { handler } = route;
    route.handler = async function (request, reply) {
      try {
        const answer: unknown = await handler.call(this, request, reply);
        if (!request.isLarge || typeof answer !== 'object' || answer === null) return answer;
        reply.type('application/json; charset=utf-8');
        return await writeJson(answer);
      } finally {
        request.leaveGate?.();
      }
    };
  });
  // For answers that no handler gives, and for handlers that return the reply, which lasts until somebody has read it.
  api.addHook('onSend', async (request) => request.leaveGate?.());
}
