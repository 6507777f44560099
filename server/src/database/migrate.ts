import { readdir, readFile } from 'node:fs/promises';
import { basename, join } from 'node:path';

import { type Kysely, type Migration, Migrator, sql } from 'kysely';

import { checkEncoding } from './checkEncoding';
import type { Schema } from './schema';

const folder = join(import.meta.dirname, 'migrations');

const listMigrations = async () =>
  (await readdir(folder))
    .filter((file) => /^\w[\w-]*\.sql$/.test(file))
    .map((file) => basename(file, '.sql'));

async function readMigrations(): Promise<Record<string, Migration>> {
  const migrations = (await listMigrations()).map(async (name): Promise<[string, Migration]> => {
    const text = await readFile(join(folder, `${name}.sql`), 'utf8');
    return [name, { up: async (db) => void (await sql.raw(text).execute(db)) }];
  });
  return Object.fromEntries(await Promise.all(migrations));
}

/**
 * Fails when a newer version has updated the tables, because nothing can undo that. `applied` names the migrations that
 * have run. Returns whether this version would run more of them.
 */
export async function isOutdated(applied: string[]): Promise<boolean> {
  const known = await listMigrations();
  const unknown = applied.filter((name) => !known.includes(name)).sort();
  if (unknown.length > 0)
    throw new Error(
      `the data come from a newer version of Orlenta, one with the file server/src/database/migrations/${unknown.at(-1)}.sql. Use that version or a later one, or a backup from before that update.`,
    );
  return known.some((name) => !applied.includes(name));
}

async function listApplied(db: Kysely<Schema>): Promise<string[]> {
  const { rows } = await sql`select from pg_class where oid = to_regclass('kysely_migration')`.execute(db);
  if (rows.length === 0) return [];
  const applied = await sql<{ name: string }>`select name from kysely_migration`.execute(db);
  return applied.rows.map(({ name }) => name);
}

export async function migrate(db: Kysely<Schema>): Promise<void> {
  const applied = await listApplied(db);
  await isOutdated(applied);
  await checkEncoding(db, { isNew: applied.length === 0 });
  const { error } = await new Migrator({
    db,
    provider: { getMigrations: readMigrations },
    // Migrations are named by date and time, and one from a longer-lived branch may arrive after a younger one.
    allowUnorderedMigrations: true,
  }).migrateToLatest();
  if (error) throw error;
}
