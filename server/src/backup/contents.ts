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

const GZIP = Buffer.from([0x1f, 0x8b]);

async function isCompressed(file: string): Promise<boolean> {
  const opened = await open(file);
  try {
    const { buffer } = await opened.read({ buffer: Buffer.alloc(GZIP.length) });
    return buffer.equals(GZIP);
  } finally {
    await opened.close();
  }
}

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
    return isFile && !(await isCompressed(path));
  };
  const saved = await Promise.all(names.map(isSaved));
  return names.filter((_name, index) => saved[index]);
}
