import { sql } from 'kysely';

import type { Area } from '../areas';
import { journalRoutes } from './routes';

export const area: Area = {
  personalRoutes: [journalRoutes],
  async onReset({ db, accountId }, scope) {
    if (scope === 'all') await db.deleteFrom('reflection').where('accountId', '=', accountId).execute();
  },
  onMerge: ({ db, accountId }, fromId) =>
    sql`
      insert into reflection select ${accountId}, day, at, logs from reflection where account_id = ${fromId}
      on conflict do nothing`.execute(db),
};
