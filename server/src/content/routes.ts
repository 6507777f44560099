import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';

import { presetsFor } from './presets';

/** The habits to start from. */
export const contentRoutes: FastifyPluginAsyncTypebox = async (app) => {
  app.get('/api/v1/habit/presets', async ({ account, headers }) =>
    presetsFor(headers['accept-language'], account.timeZone),
  );
};
