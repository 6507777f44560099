import type { EndpointRoutes } from '../http/endpoints';
import { presetsFor } from './presets';

/** Serves the habit presets. */
export const contentRoutes: EndpointRoutes = async (app) => {
  app.get('/api/v1/habit/presets', async ({ account, headers }) =>
    presetsFor(headers['accept-language'], account.timeZone),
  );
};
