import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';

import { presetsFor } from './presets';

/** Serves the habit presets. */
export const contentRoutes: FastifyPluginAsyncTypebox = async (app) => {
  app.get('/api/v1/habit/presets', async ({ account, headers }) =>
    presetsFor(headers['accept-language'], account.timeZone),
  );
};
