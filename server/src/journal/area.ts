import type { Area } from '../areas';
import { mergeReflections } from './reflections';
import { journalRoutes } from './routes';

export const area: Area = {
  personalRoutes: [journalRoutes],
  async onReset({ db, accountId }, scope) {
    if (scope === 'all') await db.deleteFrom('reflection').where('accountId', '=', accountId).execute();
  },
  onMerge: ({ db, accountId }, fromId) => mergeReflections(db, accountId, fromId),
};
