import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';
import Type from 'typebox';

import { text } from '../http/fields';
import { RequestError } from '../http/RequestError';
import { presetsFor } from './presets';

/** What everybody reads. Nothing has been published yet but the habits to start from. */
export const contentRoutes: FastifyPluginAsyncTypebox = async (app) => {
  app.get('/api/v1/habit/presets', async ({ account, headers }) =>
    presetsFor(headers['accept-language'], account.timeZone),
  );

  for (const list of ['/api/v1/discover/feed', '/api/v1/story/list']) {
    app.get(list, async () => []);
  }

  const params = Type.Object({ id: text(100) });
  for (const kind of ['article', 'quiz', 'routine']) {
    app.get(`/api/v1/${kind}/:id`, { schema: { params } }, async () => {
      throw new RequestError('NOT_FOUND');
    });
  }
};
