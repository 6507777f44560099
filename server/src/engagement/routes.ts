import { change } from '../http/change';
import type { EndpointRoutes } from '../http/endpoints';

/** Who has a profile at the engagement service. A new device asks before it switches to that profile. */
export const engagementRoutes: EndpointRoutes = async (app) => {
  app.get('/api/v1/user/braze/check', async ({ account }) => {
    const profile = await app.db
      .selectFrom('engagementProfile')
      .select('accountId')
      .where('accountId', '=', account.id)
      .executeTakeFirst();
    return { exists: profile !== undefined };
  });

  app.post('/api/v1/user/braze', (request, reply) =>
    change(request, reply, async (db) => {
      await db
        .insertInto('engagementProfile')
        .values({ accountId: request.account.id })
        .onConflict((conflict) => conflict.doNothing())
        .execute();
    }),
  );
};
