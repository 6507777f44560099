import { finished } from 'node:stream';

import type { FastifyInstance } from 'fastify';

import { KeyedQueue } from './KeyedQueue';
import { queueLargeAnswer } from './largeAnswers';

const MAX_RUNNING_REQUESTS = 2;

/**
 * Handles only a few requests of one account at once, which bounds the time and memory that it can take from others.
 * A request keeps its slot until its handler has ended and its response has been sent or abandoned.
 */
export function queueByAccount(signedIn: FastifyInstance): void {
  const queue = new KeyedQueue(MAX_RUNNING_REQUESTS);
  signedIn.addHook('onRoute', (route) => {
    const { handler } = route;
    route.handler = async function (request, reply) {
      const leave = await queue.enter(request.account.id);
      try {
        return await queueLargeAnswer(request, reply, async () => handler.call(this, request, reply));
      } finally {
        finished(reply.raw, leave);
      }
    };
  });
}
