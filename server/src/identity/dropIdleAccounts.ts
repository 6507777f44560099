import { sql } from 'kysely';

import type { Database } from '../database/openDatabase';

const IDLE_MS = 7 * 24 * 60 * 60 * 1000;
/** They take the embedded database's only connection for some ten milliseconds. */
const ACCOUNTS_PER_QUERY = 100;
const BEFORE_ALL = '00000000-0000-0000-0000-000000000000';

/** What every account collects by itself. A row in any other table, also in a future one, keeps its account. */
const BYPRODUCTS = [
  'answered_request',
  'badge_change',
  'device',
  'email_confirmation',
  'engagement_profile',
  'open_day',
  'password_reset',
  'session',
];

async function loadDataTables(db: Database): Promise<string[]> {
  const { rows } = await sql<{ name: string }>`
    select distinct conrelid::regclass::text as name from pg_constraint
    where contype = 'f' and confrelid = 'account'::regclass`.execute(db);
  return rows.map(({ name }) => name).filter((name) => !BYPRODUCTS.includes(name));
}

/** Deletes the anonymous accounts that hold nothing and were not used for a week. */
export async function dropIdleAccounts(db: Database): Promise<void> {
  const since = new Date(Date.now() - IDLE_MS);
  const holdsNothing = (await loadDataTables(db)).map(
    (table) => sql`not exists (select from ${sql.table(table)} as own where own.account_id = account.id)`,
  );
  const dropSome = (after: string) => sql<{ id: string }>`
    with next as (select id from account where id > ${after} order by id limit ${ACCOUNTS_PER_QUERY}),
    dropped as (
      delete from account where id in (select id from next)
        and email is null and provider is null and created_at < ${since}
        and not exists (
          select from session join token_pair on session_id = session.id
          where account_id = account.id and access_ends_at > ${since}
        )
        and ${sql.join(holdsNothing, sql` and `)}
    )
    select id from next order by id desc limit 1`;
  let last: string | undefined = BEFORE_ALL;
  while (last) last = (await dropSome(last).execute(db)).rows[0]?.id;
}
