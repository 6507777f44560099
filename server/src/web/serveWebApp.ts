import { randomBytes } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';

import fastifyStatic from '@fastify/static';
import type { FastifyInstance, FastifyReply } from 'fastify';

import { RequestError } from '../http/RequestError';
import { contentSecurityPolicy } from './securityHeaders';

const YEAR_SECONDS = 365 * 24 * 60 * 60;
/** The bundler puts a digest of the content into these names, so a name never changes its content. */
const HASHED = /^[/\\](_expo|assets)[/\\]/;
const BACK_END = /^\/(api\/|auth\/|health$)/;
const FILE = /\.\w+$/;
const PAGE = /(\/|\/index\.html)$/;
/** The host comes from the request, and may be missing or no host. */
const ORIGIN = /^https?:\/\/[\w.:[\]-]+/;
const PLAIN_FOLDER = /^[\w/-]*$/;

/** The page of the folder that the path names, or else the app's. */
function readPage(root: string, path: string): Promise<string> {
  const read = (folder: string) => readFile(join(root, folder, 'index.html'), 'utf8');
  const folder = path.replace(PAGE, '');
  return PLAIN_FOLDER.test(folder) ? read(folder).catch(() => read('')) : read('');
}

/** Each load gets a new nonce. The app passes it on to the script that it puts into its own `srcdoc` frames. */
function sendPage(reply: FastifyReply, page: string) {
  const nonce = randomBytes(16).toString('base64');
  const [origin = ''] = ORIGIN.exec(reply.server.publicUrl(reply.request)) ?? [];
  return reply
    .type('text/html; charset=utf-8')
    .header('Cache-Control', 'no-cache')
    .header('Content-Security-Policy', contentSecurityPolicy({ nonce, origin }))
    .send(page.replace(/<script\b/g, `<script nonce="${nonce}"`));
}

/** Serves the built web app; a path that is not a file gets the app's page. */
export async function serveWebApp(app: FastifyInstance, staticDir: string | undefined) {
  if (staticDir) {
    const root = resolve(staticDir);
    await app.register(fastifyStatic, {
      root,
      preCompressed: true,
      cacheControl: false,
      // No file here is played or resumed, and a header with thousands of ranges would block the process.
      acceptRanges: false,
      allowedPath: (path) => !PAGE.test(path),
      setHeaders(reply, path) {
        reply.header('Vary', 'Accept-Encoding');
        const isHashed = HASHED.test(path.slice(root.length));
        reply.header('Cache-Control', isHashed ? `public, max-age=${YEAR_SECONDS}, immutable` : 'no-cache');
      },
    });
  }
  app.setNotFoundHandler(async ({ method, url }, reply) => {
    const [path = ''] = url.split('?');
    const isPage =
      ['GET', 'HEAD'].includes(method) && !BACK_END.test(path) && (PAGE.test(path) || !FILE.test(path));
    if (staticDir && isPage) return sendPage(reply, await readPage(staticDir, path));
    throw new RequestError('NOT_FOUND');
  });
}
