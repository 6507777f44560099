import { open, readdir, stat } from 'node:fs/promises';
import { join } from 'node:path';

/** The dump of a PostgreSQL server in a backup. */
export const DUMP = 'database.sql';
/** The folder of the embedded database, in the data folder and in a backup. */
export const EMBEDDED = 'database';

export interface DatabaseContents {
  accounts: number;
  /** The names of those that have run. */
  migrations: string[];
}

const GZIP = '\x1f\x8b';
/** What `pg_dump --format=custom` writes. */
const CUSTOM_DUMP = 'PGDMP';

async function startsWith(file: string, ...beginnings: string[]): Promise<boolean> {
  const opened = await open(file);
  try {
    const { buffer, bytesRead } = await opened.read({ buffer: Buffer.alloc(CUSTOM_DUMP.length) });
    const start = buffer.toString('latin1', 0, bytesRead);
    return beginnings.some((beginning) => start.startsWith(beginning));
  } finally {
    await opened.close();
  }
}

export const isCustomDump = (file: string) => startsWith(file, CUSTOM_DUMP);

/**
 * What of a data folder belongs in a backup, and is replaced by a restore: the database, and the files that the
 * administrator edits. Mails and reports are folders: a mail will have been sent before a restore, and reports are kept
 * for 30 days only. Backups that are kept in the data folder would contain each other, and a restore would replace them.
 */
export async function listSaved(dataDir: string): Promise<string[]> {
  const names = (await readdir(dataDir)).filter((name) => !name.startsWith('.'));
  const isSaved = async (name: string) => {
    const path = join(dataDir, name);
    if (name === EMBEDDED) return true;
    const isFile = await stat(path).then(
      (status) => status.isFile(),
      () => false,
    );
    return isFile && !(await startsWith(path, GZIP, CUSTOM_DUMP));
  };
  const saved = await Promise.all(names.map(isSaved));
  return names.filter((_name, index) => saved[index]);
}
