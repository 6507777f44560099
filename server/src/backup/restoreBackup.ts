import { existsSync } from 'node:fs';
import { lchown, mkdir, readdir, rename, rm, stat } from 'node:fs/promises';
import { join } from 'node:path';

import { claimFolder } from '../database/claimFolder';
import { isOutdated } from '../database/migrate';
import type { ServerOptions } from '../index';
import { isRunning } from '../isRunning';
import { DUMP, EMBEDDED, isCustomDump, listSaved } from './contents';
import { cleanDump } from './dump';
import { inspectDatabase, knowsRestrictions, replaceDatabase, unpackDump } from './postgres';
import { runProgram, stopping } from './runProgram';
import { readEmbedded } from './readEmbedded';
import { makeWorkFolder, removeWorkFolder, REPLACED, UNPACKED } from './workFolder';

async function unpack(file: string, folder: string): Promise<void> {
  if (await isCustomDump(file)) await unpackDump(file, join(folder, DUMP));
  else await runProgram('tar', ['-xzf', file, '-C', folder]);
}

async function replaceServer(settings: ServerOptions, databaseUrl: string, dump: string): Promise<string> {
  // An idle service has no connection. Asking for its health opens one, if it works with this database.
  await isRunning(settings);
  const { name, connections } = await inspectDatabase(databaseUrl);
  if (connections > 0) throw new Error(`the database ${name} is in use; stop every process of Orlenta first`);
  await replaceDatabase(databaseUrl, dump);
  return `the database ${name}`;
}

const OLDER = `. The backup is of an older version of Orlenta. To go back to that version, start it next: a start of this one updates the tables`;

/** Replaces the database of a server. The embedded one is only checked: it is replaced together with the other files. */
async function restoreDatabase(settings: ServerOptions, unpacked: string): Promise<string> {
  const { databaseUrl } = settings;
  const [dump, embedded] = [join(unpacked, DUMP), join(unpacked, EMBEDDED)];
  const isOfServer = existsSync(dump);
  if (!isOfServer && !existsSync(embedded)) {
    // Older documents saved a server's database and the files one by one.
    if (databaseUrl && existsSync(join(unpacked, 'remote-config.json'))) return 'no database';
    throw new Error('the file holds no database of Orlenta');
  }
  if (isOfServer && !databaseUrl)
    throw new Error('this is the backup of a PostgreSQL server, but DATABASE_URL is not set');
  if (!isOfServer && databaseUrl)
    throw new Error('this is the backup of an embedded database, but DATABASE_URL is set');

  const { accounts, migrations } = isOfServer
    ? await cleanDump(dump, { isRestrictable: await knowsRestrictions() })
    : await readEmbedded(embedded);
  if (accounts === 0) throw new Error('the database in the backup has no accounts');
  const isOlder = await isOutdated(migrations);
  stopping.signal.throwIfAborted();
  const name = databaseUrl ? await replaceServer(settings, databaseUrl, dump) : 'the embedded database';
  return `${name} (accounts: ${accounts})${isOlder ? OLDER : ''}`;
}

/** What the administrator unpacks has to be readable for the user who runs the service. */
async function giveToService(dataDir: string, work: string): Promise<void> {
  const { uid, gid } = await stat(join(dataDir, EMBEDDED)).catch(() => stat(dataDir));
  for (const name of ['', ...(await readdir(work, { recursive: true }))])
    await lchown(join(work, name), uid, gid);
}

/** Returns what was restored. Until the backup has proved to be usable, nothing is replaced. */
export async function restoreBackup(settings: ServerOptions, file: string): Promise<string> {
  const { dataDir, databaseUrl } = settings;
  // Made here, it could belong to root, and the service could not use it.
  if (!existsSync(dataDir))
    throw new Error(`${dataDir} does not exist; create it as the user who runs Orlenta`);
  const release = databaseUrl ? undefined : await claimFolder(dataDir);
  const work = await makeWorkFolder(dataDir, UNPACKED);
  const [unpacked, replaced] = [join(work, 'new'), join(work, REPLACED)];
  try {
    await mkdir(unpacked);
    await mkdir(replaced);
    await unpack(file, unpacked);
    const restored = await restoreDatabase(settings, unpacked);
    await rm(join(unpacked, DUMP), { force: true });
    await giveToService(dataDir, work);
    const names = await listSaved(unpacked);
    for (const name of names) {
      const place = join(dataDir, name);
      if (existsSync(place)) await rename(place, join(replaced, name));
      await rename(join(unpacked, name), place);
    }
    return `${names.length > 0 ? `the files in ${dataDir} and ` : ''}${restored}`;
  } finally {
    await removeWorkFolder(dataDir, work);
    await release?.();
  }
}
