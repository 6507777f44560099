import { sql } from 'kysely';

import type { Database } from '../database/openDatabase';

/** Everything of the anonymous account moves; where both have something for one place, the kept account's own stays. */
export async function mergeAccounts(db: Database, from: string, into: string): Promise<void> {
  // What another device is writing to that account right now comes along, or is refused.
  await db.selectFrom('account').select('id').where('id', '=', from).forUpdate().execute();
  await db.updateTable('habit').set({ accountId: into }).where('accountId', '=', from).execute();
  await sql`
    insert into open_day select ${into}, day from open_day where account_id = ${from}
    on conflict do nothing`.execute(db);
  await sql`
    insert into reflection select ${into}, day, at, logs from reflection where account_id = ${from}
    on conflict do nothing`.execute(db);
  await sql`
    insert into profile select ${into}, answers from profile where account_id = ${from}
    on conflict (account_id) do update set answers = excluded.answers || profile.answers`.execute(db);
  await db.deleteFrom('account').where('id', '=', from).execute();
}
