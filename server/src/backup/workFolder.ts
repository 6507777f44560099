import { existsSync } from 'node:fs';
import { mkdtemp, readdir, rename, rm, stat } from 'node:fs/promises';
import { hostname } from 'node:os';
import { join } from 'node:path';

/** A restore unpacks into a folder with this prefix in the data folder. */
export const UNPACKED = '.restore-';
/** What a restore replaces is moved here first. */
export const REPLACED = 'old';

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

/** Removes the folder, but first puts back what a restore had moved into it and not yet replaced. */
export async function removeWorkFolder(parent: string, folder: string): Promise<void> {
  const replaced = join(folder, REPLACED);
  for (const name of existsSync(replaced) ? await readdir(replaced) : [])
    if (!existsSync(join(parent, name))) await rename(join(replaced, name), join(parent, name));
  // A program that was stopped may still write into it for a moment.
  await rm(folder, { recursive: true, force: true, maxRetries: 5 });
}

/**
 * Removes what killed commands have left. No other command works in a claimed folder, so there even a process that is
 * alive counts as killed: after a restart of the machine, its number belongs to another program.
 */
export async function removeAbandoned(
  parent: string,
  prefix: string,
  { isClaimed = false } = {},
): Promise<void> {
  for (const name of (await readdir(parent)).filter((name) => name.startsWith(prefix))) {
    const folder = join(parent, name);
    // The service may not remove what root has unpacked. The next backup does.
    if (isClaimed || (await isAbandoned(folder)))
      await removeWorkFolder(parent, folder).catch(() => undefined);
  }
}

/** A folder for one run of a command. */
export async function makeWorkFolder(parent: string, prefix: string): Promise<string> {
  await removeAbandoned(parent, prefix);
  return mkdtemp(join(parent, `${prefix}${process.pid}@${hostname()}.`));
}
