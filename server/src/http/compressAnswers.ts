import { promisify } from 'node:util';
import { constants, gzip } from 'node:zlib';

import type { FastifyInstance } from 'fastify';

const compress = promisify(gzip);
const WORTH_IT = 2048;

/** Lists of habits repeat themselves: a phone on a slow network gets a tenth. Files of the web app have copies of their own. */
export function compressAnswers(app: FastifyInstance): void {
  app.addHook('onSend', async ({ headers }, reply, payload) => {
    const isWorthIt = typeof payload === 'string' && payload.length > WORTH_IT;
    if (!isWorthIt || !/\bgzip\b/.test(String(headers['accept-encoding']))) return payload;
    reply.header('Content-Encoding', 'gzip').header('Vary', 'Accept-Encoding').removeHeader('Content-Length');
    return compress(payload, { level: constants.Z_BEST_SPEED });
  });
}
