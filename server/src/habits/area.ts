import type { Area } from '../areas';
import { habitRoutes } from './routes';

export const area: Area = {
  personalRoutes: [habitRoutes],
  onReset: ({ db, accountId }) => db.deleteFrom('habit').where('accountId', '=', accountId).execute(),
  onMerge: ({ db, accountId }, fromId) =>
    db.updateTable('habit').set({ accountId }).where('accountId', '=', fromId).execute(),
};
