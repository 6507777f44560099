import type { AccountChange, Area } from '../areas';
import { hasUsedHabits, mergeFirstHabit } from './mergeFirstHabit';
import { assertMarksFit, assertPlansFit } from './quota';
import { habitRoutes } from './routes';

/** One by one: a single query for half a million ticks could exceed the time limit, and then always would. */
async function deleteHabits({ db, accountId }: AccountChange): Promise<void> {
  const habits = await db.selectFrom('habit').select('id').where('accountId', '=', accountId).execute();
  for (const { id } of habits) await db.deleteFrom('habit').where('id', '=', id).execute();
}

export const area: Area = {
  personalRoutes: [habitRoutes],
  onReset: deleteHabits,
  onDelete: deleteHabits,
  hasContent: ({ db, accountId }) => hasUsedHabits(db, accountId),
  async onMerge({ db, accountId }, fromId) {
    await mergeFirstHabit(db, accountId, fromId);
    await db.updateTable('habit').set({ accountId }).where('accountId', '=', fromId).execute();
    await assertPlansFit(db, accountId);
    await assertMarksFit(db, accountId);
  },
};
