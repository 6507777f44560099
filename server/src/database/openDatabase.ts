import { createPgConfig } from '@electric-sql/pglite/node-postgres';
import { CamelCasePlugin, Kysely, PostgresDialect } from 'kysely';
import type pg from 'pg';

import { openPool } from './connections';
import { openEmbedded } from './embedded';
import { endWhenStuck } from './endWhenStuck';
import { migrate } from './migrate';
import type { Schema } from './schema';
import { openServerPool } from './serverPool';

export type Database = Kysely<Schema>;

export interface DatabaseOptions {
  /** Where the embedded database keeps its files; without it, in memory. */
  folder?: string;
  /** A PostgreSQL server in place of the embedded one. */
  url?: string;
}

/** A request that gets no connection in this time is answered with 503. */
const CONNECT_TIMEOUT_MS = 10_000;
/** By default an idle connection to a database host that has vanished is kept for two hours. */
const KEEP_ALIVE_DELAY_MS = 30_000;

/** Both databases use the same driver, so that values are parsed identically. */
export async function openDatabase({ folder, url }: DatabaseOptions) {
  const embedded = url ? undefined : await openEmbedded(folder);
  let isUpToDate = false;
  const pool = embedded
    ? openPool({ ...(createPgConfig(embedded) as unknown as pg.PoolConfig), max: 1 }, endWhenStuck)
    : openServerPool(
        {
          connectionString: url,
          // A restore must see also an idle process, which would go on with the tables that it replaces.
          min: 1,
          connectionTimeoutMillis: CONNECT_TIMEOUT_MS,
          keepAlive: true,
          keepAliveInitialDelayMillis: KEEP_ALIVE_DELAY_MS,
        },
        // An update of the tables may take longer than any query of a request.
        { isLimited: () => isUpToDate },
      );
  const db = new Kysely<Schema>({
    dialect: new PostgresDialect({ pool }),
    plugins: [new CamelCasePlugin({ maintainNestedObjectKeys: true })],
  });
  const close = async () => {
    await pool.end();
    await embedded?.close();
  };
  try {
    await migrate(db);
    isUpToDate = true;
  } catch (error) {
    await close();
    throw error;
  }
  return { db, close };
}
