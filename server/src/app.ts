import fastify from 'fastify';

import type { ServerOptions } from './index';
import { serveWebApp } from './web/serveWebApp';

export async function buildApp({ staticDir }: ServerOptions) {
  const app = fastify({ forceCloseConnections: true });
  app.get('/health', async () => ({ status: 'ok' }));
  if (staticDir) await app.register(serveWebApp, { staticDir });
  return app;
}
