import { existsSync } from 'node:fs';
import { open, rename } from 'node:fs/promises';
import { dirname, join } from 'node:path';

import { claimFolder } from '../database/claimFolder';
import type { ServerOptions } from '../index';
import { DUMP, EMBEDDED, listSaved } from './contents';
import { dumpDatabase, inspectDatabase } from './postgres';
import { readEmbedded } from './readEmbedded';
import { runProgram } from './runProgram';
import { endAbandonedRestores, makeWorkFolder, removeWorkFolder } from './workFolder';

async function archive(file: string, folders: { folder: string; names: string[] }[]): Promise<void> {
  // tar keeps the mode of an existing file.
  await (await open(file, 'wx', 0o600)).close();
  const entries = folders.flatMap(({ folder, names }) => ['-C', folder, ...names.map((name) => `./${name}`)]);
  // Links are followed: the database may be on another disk.
  await runProgram('tar', ['-czhf', file, ...entries]);
  // Listing the content reads all of it, and compares its checksum.
  await runProgram('tar', ['-tzf', file]);
  const written = await open(file);
  await written.sync().finally(() => written.close());
}

/** Returns what was saved. The file gets its name only when it is complete, and never replaces another one. */
export async function saveBackup(
  { dataDir, databaseUrl }: Pick<ServerOptions, 'dataDir' | 'databaseUrl'>,
  file: string,
): Promise<string> {
  if (existsSync(file)) throw new Error(`${file} exists already`);
  await endAbandonedRestores(dataDir);
  const files = await listSaved(dataDir);
  const work = await makeWorkFolder(dirname(file), '.orlenta-backup-');
  const archived = join(work, 'archive');
  try {
    let database: string;
    if (databaseUrl) {
      const { name, accounts } = await inspectDatabase(databaseUrl);
      if (accounts === 0) throw new Error(`the database ${name} has no accounts`);
      database = `the database ${name} (accounts: ${accounts})`;
      await dumpDatabase(databaseUrl, join(work, DUMP));
      await archive(archived, [
        { folder: dataDir, names: files.filter((name) => name !== EMBEDDED) },
        { folder: work, names: [DUMP] },
      ]);
    } else {
      if (!files.includes(EMBEDDED))
        throw new Error(`${dataDir} has no embedded database, and DATABASE_URL is not set`);
      const release = await claimFolder(dataDir);
      await archive(archived, [{ folder: dataDir, names: files }]).finally(release);
      // A network share or a USB disk may have no owners.
      const asOwnFiles = ['--no-same-owner', '--no-same-permissions'];
      await runProgram('tar', [...asOwnFiles, '-xzf', archived, '-C', work, `./${EMBEDDED}`]);
      const { accounts } = await readEmbedded(join(work, EMBEDDED));
      if (accounts === 0) throw new Error(`the embedded database in ${dataDir} has no accounts`);
      database = `the embedded database (accounts: ${accounts})`;
    }
    await rename(archived, file);
    return `${database} and the files in ${dataDir}`;
  } finally {
    await removeWorkFolder(dirname(file), work);
  }
}
