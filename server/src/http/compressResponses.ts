import { promisify } from 'node:util';
import { constants, gzip } from 'node:zlib';

import type { FastifyInstance } from 'fastify';

const compress = promisify(gzip);
const MIN_COMPRESSED_LENGTH = 2048;

/** Habit lists compress to about a tenth. The web app's files are compressed at build time. */
export function compressResponses(app: FastifyInstance): void {
  app.addHook('onSend', async ({ headers }, reply, payload) => {
    const isLargeEnough = typeof payload === 'string' && payload.length > MIN_COMPRESSED_LENGTH;
    if (!isLargeEnough || !/\bgzip\b/.test(String(headers['accept-encoding']))) return payload;
    reply.header('Content-Encoding', 'gzip').header('Vary', 'Accept-Encoding').removeHeader('Content-Length');
    return compress(payload, { level: constants.Z_BEST_SPEED });
  });
}
