import { sql } from 'kysely';

import type { Database } from './openDatabase';

const VACUUM_AFTER_BYTES = 16 * 1024 * 1024;

async function writtenBytes(db: Database): Promise<number> {
  const { rows } = await sql<{ bytes: string }>`select pg_current_wal_insert_lsn() - '0/0' as bytes`.execute(
    db,
  );
  return Number(rows[0]!.bytes);
}

/**
 * The embedded database has no background processes, so nothing vacuums it or trims its log. Returns a task that does
 * both once enough has been written since its last run.
 */
export function spaceReclaimer(db: Database): () => Promise<void> {
  let bytesAtLastRun = 0;
  return async () => {
    if ((await writtenBytes(db)) - bytesAtLastRun < VACUUM_AFTER_BYTES) return;
    // One table at a time, so that requests get the connection in between.
    for (const { name } of await db.introspection.getTables()) {
      await sql`vacuum ${sql.table(name)}`.execute(db);
    }
    await sql`checkpoint`.execute(db);
    bytesAtLastRun = await writtenBytes(db);
  };
}
