import { sql } from 'kysely';

import type { Area } from '../areas';
import { assertReflectionsFit } from './quota';
import { journalRoutes } from './routes';

export const area: Area = {
  personalRoutes: [journalRoutes],
  async onReset({ db, accountId }, scope) {
    if (scope === 'all') await db.deleteFrom('reflection').where('accountId', '=', accountId).execute();
  },
  async onMerge({ db, accountId }, fromId) {
    await sql`
      insert into reflection select ${accountId}, day, at, logs from reflection where account_id = ${fromId}
      on conflict do nothing`.execute(db);
    await assertReflectionsFit(db, accountId);
  },
};
