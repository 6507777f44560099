import type { Area } from '../areas';
import { hasUsedHabits, mergeFirstHabit } from './mergeFirstHabit';
import { assertMarksFit, assertPlansFit } from './quota';
import { habitRoutes } from './routes';

export const area: Area = {
  personalRoutes: [habitRoutes],
  onReset: ({ db, accountId }) => db.deleteFrom('habit').where('accountId', '=', accountId).execute(),
  hasContent: ({ db, accountId }) => hasUsedHabits(db, accountId),
  async onMerge({ db, accountId }, fromId) {
    await mergeFirstHabit(db, accountId, fromId);
    await db.updateTable('habit').set({ accountId }).where('accountId', '=', fromId).execute();
    await assertPlansFit(db, accountId);
    await assertMarksFit(db, accountId);
  },
};
