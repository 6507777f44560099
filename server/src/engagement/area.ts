import { sql } from 'kysely';

import type { Area } from '../areas';
import { engagementRoutes } from './routes';

export const area: Area = {
  personalRoutes: [engagementRoutes],
  onMerge: ({ db, accountId }, fromId) =>
    sql`
      insert into engagement_profile select ${accountId} from engagement_profile where account_id = ${fromId}
      on conflict do nothing`.execute(db),
};
