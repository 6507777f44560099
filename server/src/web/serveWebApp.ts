import { resolve } from 'node:path';

import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';

import { RequestError } from '../http/RequestError';

const YEAR_SECONDS = 365 * 24 * 60 * 60;
/** The bundler puts a digest of the content into these names, so a name never changes its content. */
const HASHED = /^[/\\](_expo|assets)[/\\]/;
const BACK_END = /^\/(api\/|auth\/|health$)/;
const FILE = /\.\w+$/;

/** Serves the built web app; every address that is no file is one of the app's own screens. */
export async function serveWebApp(app: FastifyInstance, staticDir: string | undefined) {
  if (staticDir) {
    const root = resolve(staticDir);
    await app.register(fastifyStatic, {
      root,
      preCompressed: true,
      cacheControl: false,
      setHeaders(reply, path) {
        reply.setHeader('Vary', 'Accept-Encoding');
        const isHashed = HASHED.test(path.slice(root.length));
        reply.setHeader(
          'Cache-Control',
          isHashed ? `public, max-age=${YEAR_SECONDS}, immutable` : 'no-cache',
        );
      },
    });
  }
  app.setNotFoundHandler(async ({ method, url }, reply) => {
    const [path = ''] = url.split('?');
    const isScreen = method === 'GET' && !BACK_END.test(path) && !FILE.test(path);
    if (staticDir && isScreen) return reply.sendFile('index.html');
    throw new RequestError('NOT_FOUND');
  });
}
