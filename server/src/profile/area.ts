import { sql } from 'kysely';

import type { Area } from '../areas';
import { profileRoutes } from './routes';

export const area: Area = {
  personalRoutes: [profileRoutes],
  async onReset({ db, accountId }, scope) {
    if (scope !== 'all') return;
    await db.deleteFrom('profile').where('accountId', '=', accountId).execute();
    await db.deleteFrom('openDay').where('accountId', '=', accountId).execute();
  },
  async onMerge({ db, accountId }, fromId) {
    await sql`
      insert into open_day select ${accountId}, day from open_day where account_id = ${fromId}
      on conflict do nothing`.execute(db);
    await sql`
      insert into profile select ${accountId}, answers from profile where account_id = ${fromId}
      on conflict (account_id) do update set answers = excluded.answers || profile.answers`.execute(db);
  },
};
