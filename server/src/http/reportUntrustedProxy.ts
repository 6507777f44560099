import type { FastifyInstance } from 'fastify';

import { isLoopback } from '../limits/network';

/** Loopback has no limits, so behind an untrusted proxy on the same machine nobody would have any. */
export function reportUntrustedProxy(app: FastifyInstance): void {
  let isReported = false;
  // A caller that has disconnected has no address any more.
  app.addHook('onRequest', async ({ headers, ip = '', ips = [ip] }) => {
    if (isReported || !headers['x-forwarded-for'] || ips.length > 1 || !isLoopback(ip)) return;
    isReported = true;
    console.error(
      `TRUSTED_PROXY does not name the proxy at ${ip}, so limits for network addresses have no effect.`,
    );
  });
}
