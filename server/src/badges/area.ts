import { sql } from 'kysely';

import type { Area } from '../areas';
import { BADGES } from './catalogue';
import { badgePictureRoutes } from './pictureRoutes';
import { badgeRoutes } from './routes';

const HABIT_BADGE_IDS = BADGES.filter(({ group }) => group !== 'Reflection').map(({ id }) => id);

/** Those that the onboarding's first habit earns by itself. */
const FIRST_BADGE_IDS = ['Habit-1', 'PerfectDay-1'];

const MAX_PENDING_CHANGES = 5000;

export const area: Area = {
  openRoutes: [badgePictureRoutes],
  personalRoutes: [badgeRoutes],
  async onReset({ db, accountId }, scope) {
    await db.deleteFrom('perfectDay').where('accountId', '=', accountId).execute();
    // A reset of the habits keeps the reflections, which would earn their badges again at once.
    await db
      .deleteFrom('badge')
      .where('accountId', '=', accountId)
      .$if(scope === 'habit', (query) => query.where('badgeId', 'in', HABIT_BADGE_IDS))
      .execute();
  },
  // They stay when what earned them is deleted.
  async hasContent({ db, accountId }) {
    const badges = db.selectFrom('badge').select('badgeId').where('accountId', '=', accountId);
    const earned = await badges.where('badgeId', 'not in', FIRST_BADGE_IDS).limit(1).execute();
    return earned.length > 0;
  },
  onMerge: ({ db, accountId }, fromId) =>
    sql`
      insert into badge select ${accountId}, badge_id, earned_at, is_reported from badge where account_id = ${fromId}
      on conflict (account_id, badge_id) do update
      set earned_at = least(badge.earned_at, excluded.earned_at),
        is_reported = badge.is_reported or excluded.is_reported`.execute(db),
  // The changes of an account that never asks for its badges would pile up; one full evaluation replaces them.
  tidy: ({ db }) =>
    sql`
      with dropped as (
        delete from badge_change
        where account_id in (select account_id from badge_change group by 1 having count(*) > ${MAX_PENDING_CHANGES})
        returning account_id
      )
      insert into badge_change select distinct account_id from dropped`.execute(db),
};
