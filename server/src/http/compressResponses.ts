import { promisify } from 'node:util';
import { constants, gzip } from 'node:zlib';

import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

const compress = promisify(gzip);
const MIN_COMPRESSED_LENGTH = 2048;

export const GZIP_OPTIONS = { level: constants.Z_BEST_SPEED };

export const acceptsGzip = ({ headers }: FastifyRequest) =>
  /\bgzip\b/.test(String(headers['accept-encoding']));

export const markAsGzip = (reply: FastifyReply) =>
  reply.header('Content-Encoding', 'gzip').header('Vary', 'Accept-Encoding').removeHeader('Content-Length');

/** Habit lists compress to about a tenth. The web app's files are compressed at build time. */
export function compressResponses(app: FastifyInstance): void {
  app.addHook('onSend', async (request, reply, payload) => {
    const isLargeEnough = typeof payload === 'string' && payload.length > MIN_COMPRESSED_LENGTH;
    if (!isLargeEnough || !acceptsGzip(request)) return payload;
    markAsGzip(reply);
    return compress(payload, GZIP_OPTIONS);
  });
}
