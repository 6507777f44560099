import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';

import fastifyStatic from '@fastify/static';
import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';
import type { FastifyReply } from 'fastify';
import Type from 'typebox';

import { text } from '../../http/fields';
import { RequestError } from '../../http/RequestError';
import { library } from '../library';
import { PICTURES_PATH } from '../library/Pictures';
import { articlePage, notFoundPage, quizPage } from './templates';

const CACHE_IMMUTABLE = 'public, max-age=31536000, immutable';
const CACHE_ONE_WEEK = 'public, max-age=604800';

const packageFolder = (name: string) =>
  dirname(createRequire(import.meta.url).resolve(`${name}/package.json`));

const FILES = [
  { prefix: '/content/assets/', root: join(import.meta.dirname, 'assets'), cacheControl: 'no-cache' },
  {
    prefix: '/content/inter/',
    root: join(packageFolder('@fontsource-variable/inter'), 'files'),
    cacheControl: CACHE_ONE_WEEK,
  },
  {
    prefix: '/content/almarai/',
    root: join(packageFolder('@fontsource/almarai'), 'files'),
    cacheControl: CACHE_ONE_WEEK,
  },
];

const sendPage = (reply: FastifyReply, page: string) =>
  reply
    .type('text/html; charset=utf-8')
    .header('Content-Security-Policy', "default-src 'self'; img-src 'self' https:; base-uri 'none'")
    .send(page);

/** The public routes: pictures, shared articles, and the quizzes that the app shows in a web view. */
export const pageRoutes: FastifyPluginAsyncTypebox = async (app) => {
  for (const { prefix, root, cacheControl } of FILES) {
    await app.register(async (files) => {
      // The app's article body has no origin, and fonts are fetched across origins only when allowed.
      files.addHook('onRequest', async (_request, reply) => {
        reply.header('Access-Control-Allow-Origin', '*').header('Cache-Control', cacheControl);
      });
      await files.register(fastifyStatic, {
        prefix,
        root,
        cacheControl: false,
        // See `serveWebApp`.
        acceptRanges: false,
        decorateReply: false,
        index: false,
      });
    });
  }

  const file = { params: Type.Object({ file: text(100) }) };
  app.get(`${PICTURES_PATH}/:file`, { schema: file }, async ({ params }, reply) => {
    const picture = library.pictures.find(params.file);
    if (!picture) throw new RequestError('NOT_FOUND');
    const content = await picture.content();
    return reply.type(picture.type).header('Cache-Control', CACHE_IMMUTABLE).send(content);
  });

  const schema = { params: Type.Object({ language: text(10), id: text(100) }) };
  app.get('/article/:language/:id', { schema }, (request, reply) => {
    const { language, id } = request.params;
    const article = library.articles.get(id);
    if (!article) return sendPage(reply.code(404), notFoundPage(language));
    return sendPage(reply, articlePage(article, language, app.publicUrl(request)));
  });
  app.get('/quiz/:language/:id/overview', { schema }, (request, reply) => {
    const { language, id } = request.params;
    const quiz = library.quizzes.get(id);
    if (!quiz) return sendPage(reply.code(404), notFoundPage(language));
    return sendPage(reply, quizPage(quiz, language, app.publicUrl(request)));
  });
};
