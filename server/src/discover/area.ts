import { sql } from 'kysely';

import type { Area } from '../areas';
import { feedRoutes } from './feedRoutes';
import { pageRoutes } from './pages/routes';
import { storyRoutes } from './storyRoutes';

export const area: Area = {
  openRoutes: [pageRoutes],
  personalRoutes: [feedRoutes, storyRoutes],
  async onReset({ db, accountId }, scope) {
    if (scope === 'all') await db.deleteFrom('seenStory').where('accountId', '=', accountId).execute();
  },
  onMerge: ({ db, accountId }, fromId) =>
    sql`
      insert into seen_story select ${accountId}, story_id, seen_at from seen_story where account_id = ${fromId}
      on conflict do nothing`.execute(db),
};
