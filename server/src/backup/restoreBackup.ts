import { existsSync } from 'node:fs';
import { copyFile, lchown, mkdir, readdir, rename, stat } from 'node:fs/promises';
import { basename, join } from 'node:path';

import { claimFolder } from '../database/claimFolder';
import { isOutdated } from '../database/migrate';
import type { ServerOptions } from '../index';
import { DUMP, EMBEDDED, listSaved } from './contents';
import { cleanDump } from './dump';
import { inspectDatabase, knowsRestrictions, replaceDatabase } from './postgres';
import { runProgram, stopping } from './runProgram';
import { readEmbedded } from './readEmbedded';
import {
  endAbandonedRestores,
  makeWorkFolder,
  removeWorkFolder,
  REPLACED,
  REPLACING,
  UNPACKED,
} from './workFolder';

async function replaceServer(databaseUrl: string, dump: string): Promise<string> {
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
  if (!isOfServer && !existsSync(embedded)) throw new Error('the file holds no database of Orlenta');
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
  const name = databaseUrl ? await replaceServer(databaseUrl, dump) : 'the embedded database';
  return `${name} (accounts: ${accounts})${isOlder ? OLDER : ''}`;
}

/** The user who runs the service, and so owns the data folder, has to be able to use what the administrator unpacks. */
async function giveToService(dataDir: string, folder: string): Promise<void> {
  const { uid, gid } = await stat(dataDir);
  // The folder itself is last: until everything in it can be used, the service must not look into it.
  for (const name of [...(await readdir(folder, { recursive: true })), ''])
    await lchown(join(folder, name), uid, gid);
}

async function provideDatabaseFolder(dataDir: string): Promise<string> {
  const folder = join(dataDir, EMBEDDED);
  if (existsSync(folder)) return folder;
  await mkdir(folder, { mode: 0o700 });
  await giveToService(dataDir, folder);
  return folder;
}

/** The folder itself stays: it may be a link, or a disk of its own. Its disk's own folder stays too. */
async function replaceContents(folder: string, work: string, contents: string): Promise<void> {
  const kept = [basename(work), 'lost+found'];
  for (const name of await readdir(folder))
    if (!kept.includes(name)) await rename(join(folder, name), join(work, REPLACED, name));
  await rename(contents, join(work, REPLACING));
}

/** Returns what was restored. Until the backup has proved to be usable, nothing is replaced. */
export async function restoreBackup(settings: ServerOptions, file: string): Promise<string> {
  const { dataDir, databaseUrl } = settings;
  // Made here, it could belong to root, and the service could not use it.
  if (!existsSync(dataDir))
    throw new Error(`${dataDir} does not exist; create it as the user who runs Orlenta`);
  const release = databaseUrl ? undefined : await claimFolder(dataDir);
  await endAbandonedRestores(dataDir, { isClaimed: !databaseUrl });
  const folder = databaseUrl ? dataDir : await provideDatabaseFolder(dataDir);
  const work = await makeWorkFolder(folder, UNPACKED);
  // The database may be on another disk, from which no file can be moved here.
  const copies = await makeWorkFolder(dataDir, UNPACKED);
  const unpacked = join(work, 'new');
  try {
    await mkdir(unpacked);
    await mkdir(join(work, REPLACED));
    await runProgram('tar', ['-xzf', file, '-C', unpacked]);
    const files = (await listSaved(unpacked)).filter((name) => name !== EMBEDDED && name !== DUMP);
    for (const name of files) await copyFile(join(unpacked, name), join(copies, name));
    const restored = await restoreDatabase(settings, unpacked);
    for (const made of [work, copies]) await giveToService(dataDir, made);
    if (!databaseUrl) await replaceContents(folder, work, join(unpacked, EMBEDDED));
    // Last, since nothing brings the replaced files back when the command is killed before the database is replaced.
    for (const name of files) await rename(join(copies, name), join(dataDir, name));
    return `${files.length > 0 ? `the files in ${dataDir} and ` : ''}${restored}`;
  } finally {
    await removeWorkFolder(folder, work);
    await removeWorkFolder(dataDir, copies);
    await release?.();
  }
}
