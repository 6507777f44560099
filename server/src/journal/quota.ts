import { sql } from 'kysely';

import type { Database } from '../database/openDatabase';
import { RequestError } from '../http/RequestError';

/** The longest note every day for 27 years. */
const MAX_BYTES = 20_000_000;
const MAX_REFLECTIONS = 30_000;

/** Call it after writing, in the same transaction: the error rolls the change back. */
export async function assertReflectionsFit(db: Database, accountId: string): Promise<void> {
  const { rows } = await sql<{ count: number; bytes: number }>`
    select count(*)::integer, sum(pg_column_size(logs))::integer as bytes
    from reflection where account_id = ${accountId}`.execute(db);
  const { count, bytes } = rows[0]!;
  if (count > MAX_REFLECTIONS || bytes > MAX_BYTES) throw new RequestError('ACCOUNT_FULL');
}
