import { createPgConfig } from '@electric-sql/pglite/node-postgres';
import { CamelCasePlugin, Kysely, PostgresDialect } from 'kysely';
import type pg from 'pg';

import { openPool } from './connections';
import { openEmbedded } from './embedded';
import { endWhenStuck } from './endWhenStuck';
import { migrate } from './migrate';
import type { Schema } from './schema';

export type Database = Kysely<Schema>;

export interface DatabaseOptions {
  /** Where the embedded database keeps its files; without it, in memory. */
  folder?: string;
  /** A PostgreSQL server in place of the embedded one. */
  url?: string;
}

/** A request that gets no connection in this time is answered with 503. */
const CONNECT_TIMEOUT_MS = 10_000;
/** By default a query waits two hours for a database host that has vanished, and keeps its connection. */
const KEEP_ALIVE_DELAY_MS = 30_000;

/** Both databases use the same driver, so that values are parsed identically. */
export async function openDatabase({ folder, url }: DatabaseOptions) {
  const embedded = url ? undefined : await openEmbedded(folder);
  const pool = embedded
    ? openPool({ ...(createPgConfig(embedded) as unknown as pg.PoolConfig), max: 1 }, endWhenStuck)
    : openPool({
        connectionString: url,
        // A restore must see also an idle process, which would go on with the tables that it replaces.
        min: 1,
        connectionTimeoutMillis: CONNECT_TIMEOUT_MS,
        keepAlive: true,
        keepAliveInitialDelayMillis: KEEP_ALIVE_DELAY_MS,
      });
  const db = new Kysely<Schema>({
    dialect: new PostgresDialect({ pool }),
    plugins: [new CamelCasePlugin({ maintainNestedObjectKeys: true })],
  });
  const close = async () => {
    await db.destroy();
    await embedded?.close();
  };
  try {
    await migrate(db);
  } catch (error) {
    await close();
    throw error;
  }
  return { db, close };
}
