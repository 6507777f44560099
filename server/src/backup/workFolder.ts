import { existsSync } from 'node:fs';
import { mkdtemp, readdir, rename, rm, stat } from 'node:fs/promises';
import { hostname } from 'node:os';
import { join } from 'node:path';

import { unlessMissing } from '../operations/unlessMissing';
import { EMBEDDED } from './contents';

/** A restore unpacks into a folder with this prefix, beside what it replaces. */
export const UNPACKED = '.restore-';
/** What a restore replaces is moved here first. */
export const REPLACED = 'old';
/** What takes its place, once all of it has been moved away. From then on the restore is finished, and not undone. */
export const REPLACING = 'checked';

const OWNER = /(\d+)@(.+)\.\w+$/;
const DAY_MS = 24 * 60 * 60 * 1000;

function isAlive(pid: number): boolean {
  try {
    return process.kill(pid, 0);
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}

/** Other machines may keep their backups in the same folder. */
async function isAbandoned(folder: string): Promise<boolean> {
  const [, pid, host] = OWNER.exec(folder) ?? [];
  return (host === hostname() && !isAlive(Number(pid))) || Date.now() - (await stat(folder)).mtimeMs > DAY_MS;
}

/** Finishes a restore that has moved everything away, and undoes one that has not. */
async function endRestore(parent: string, folder: string): Promise<void> {
  const left = [REPLACING, REPLACED].map((name) => join(folder, name)).find((path) => existsSync(path));
  for (const name of (left && (await readdir(left).catch(unlessMissing))) ?? [])
    if (!existsSync(join(parent, name))) await rename(join(left!, name), join(parent, name));
}

async function removeFolder(folder: string): Promise<void> {
  // First, so that it is never put back into what has replaced it.
  await rm(join(folder, REPLACED), { recursive: true, force: true });
  // A program that was stopped may still write into it for a moment.
  await rm(folder, { recursive: true, force: true, maxRetries: 5 });
}

export async function removeWorkFolder(parent: string, folder: string): Promise<void> {
  await endRestore(parent, folder);
  await removeFolder(folder);
}

/**
 * Removes what killed commands have left. No other command works in a claimed folder, so there even a process that is
 * alive counts as killed: after a restart of the machine, its number belongs to another program.
 */
async function removeAbandoned(parent: string, prefix: string, { isClaimed = false } = {}): Promise<void> {
  for (const name of (await readdir(parent)).filter((name) => name.startsWith(prefix))) {
    const folder = join(parent, name);
    if (!isClaimed && !(await isAbandoned(folder))) continue;
    // If this fails, a start must fail too: it would create a new database in place of the one that was moved away.
    await endRestore(parent, folder);
    // The service may not remove what root has unpacked. The next backup does.
    await removeFolder(folder).catch(() => undefined);
  }
}

/** Finishes or undoes what killed restores have left in the data folder. */
export async function endAbandonedRestores(dataDir: string, options?: { isClaimed: boolean }): Promise<void> {
  await removeAbandoned(dataDir, UNPACKED, options);
  const database = join(dataDir, EMBEDDED);
  if (existsSync(database)) await removeAbandoned(database, UNPACKED, options);
}

/** A folder for one run of a command. */
export async function makeWorkFolder(parent: string, prefix: string): Promise<string> {
  await removeAbandoned(parent, prefix);
  return mkdtemp(join(parent, `${prefix}${process.pid}@${hostname()}.`));
}
