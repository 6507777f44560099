import { openEmbedded } from '../database/embedded';
import type { DatabaseContents } from './contents';

/** Opens the copy of an embedded database. Its tables stay as they are, so that the older version that made the backup can still start with them. */
export async function readEmbedded(folder: string): Promise<DatabaseContents> {
  const database = await openEmbedded(folder);
  try {
    const accounts = await database.query<{ count: number }>(
      'select count(*)::integer as count from account',
    );
    const migrations = await database.query<{ name: string }>('select name from kysely_migration');
    return { accounts: accounts.rows[0]!.count, migrations: migrations.rows.map(({ name }) => name) };
  } finally {
    await database.close();
  }
}
