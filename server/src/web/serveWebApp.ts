import { join } from 'node:path';

import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';

const YEAR_SECONDS = 365 * 24 * 60 * 60;
/** The bundler puts a digest of the content into these names, so a name never changes its content. */
const HASHED = /^\/(_expo|assets)\//;
const BACK_END = /^\/(api|auth|health)(\/|\?|$)/;
const FILE = /\.\w+$/;

/** Serves the built web app; every address that is no file is one of the app's own screens. */
export async function serveWebApp(app: FastifyInstance, { staticDir }: { staticDir: string }) {
  await app.register(fastifyStatic, {
    root: staticDir,
    preCompressed: true,
    cacheControl: false,
    setHeaders(reply, path) {
      const name = path.slice(join(staticDir).length);
      reply.setHeader(
        'Cache-Control',
        HASHED.test(name) ? `public, max-age=${YEAR_SECONDS}, immutable` : 'no-cache',
      );
    },
  });
  app.setNotFoundHandler((request, reply) => {
    const [path = ''] = request.url.split('?');
    if (request.method !== 'GET' || BACK_END.test(path) || FILE.test(path)) {
      return reply.code(404).send({ errorCode: 'NOT_FOUND', errorMessage: 'There is nothing here.' });
    }
    return reply.sendFile('index.html');
  });
}
