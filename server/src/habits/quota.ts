import { sql } from 'kysely';

import type { Database } from '../database/openDatabase';
import { RequestError } from '../http/RequestError';

/** A one-time habit every day for eight years. */
const MAX_HABITS = 3000;
/** A usual plan has 500 bytes, and each day with an edit keeps one more. */
const MAX_PLAN_BYTES = 3_000_000;
/** Ticks and skips of habits and sub-tasks: fifty a day for 27 years. */
const MAX_MARKS = 500_000;
const MAX_MARKS_OF_HABIT = 100_000;

/** Call it after writing, in the same transaction: the error rolls the change back. */
export async function assertPlansFit(db: Database, accountId: string): Promise<void> {
  const { rows } = await sql<{ habits: number; bytes: number }>`
    select count(distinct id)::integer as habits, coalesce(sum(octet_length(plan::text)), 0)::integer as bytes
    from habit join habit_version on habit_id = id where account_id = ${accountId}`.execute(db);
  const { habits, bytes } = rows[0]!;
  if (habits > MAX_HABITS || bytes > MAX_PLAN_BYTES) throw new RequestError('ACCOUNT_FULL');
  await db.updateTable('account').set({ planBytes: bytes }).where('id', '=', accountId).execute();
}

export async function assertMarksFit(db: Database, accountId: string): Promise<void> {
  const { rows } = await sql<{ total: number; largest: number }>`
    select sum(mark_count)::integer as total, max(mark_count) as largest
    from habit where account_id = ${accountId}`.execute(db);
  const { total, largest } = rows[0]!;
  if (total > MAX_MARKS || largest > MAX_MARKS_OF_HABIT) throw new RequestError('ACCOUNT_FULL');
}

/** Records the marks that were added (+1) and removed (-1). Removing is possible even in a full account. */
export async function countMarks(
  db: Database,
  accountId: string,
  changes: { habitId: string; by: 1 | -1 }[],
) {
  await sql`
    update habit set mark_count = mark_count + change.total
    from (
      select "habitId" as id, sum(by) as total
      from json_to_recordset(${JSON.stringify(changes)}) as one ("habitId" uuid, by integer) group by 1
    ) as change
    where habit.id = change.id`.execute(db);
  if (changes.some(({ by }) => by > 0)) await assertMarksFit(db, accountId);
}
