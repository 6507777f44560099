import { existsSync } from 'node:fs';
import { lstat, readdir, readlink, realpath, statfs } from 'node:fs/promises';
import { dirname, join } from 'node:path';

/** Checks a folder before it reads it: that of another user may be closed. */
async function findForeignFile(path: string, uid: number): Promise<string | undefined> {
  const status = await lstat(path);
  if (status.uid !== uid) return path;
  if (!status.isDirectory()) return undefined;
  for (const name of await readdir(path)) {
    const found = await findForeignFile(join(path, name), uid);
    if (found) return found;
  }
  return undefined;
}

/** The embedded database only says "Aborted()", whatever is wrong with its folder. */
export async function explainUnopened(folder: string, error: unknown): Promise<Error> {
  const dataDir = dirname(folder);
  const uid = process.getuid?.();
  // Root may use everybody's files.
  const findForeign = async (uid: number) => findForeignFile(await realpath(folder), uid);
  const foreign = uid ? await findForeign(uid).catch(() => undefined) : undefined;
  const { bavail, bsize } = await statfs(folder).catch(() => statfs(dataDir));
  // An error of its file system has no message.
  const { message } = error as Partial<Error>;
  const link = await readlink(folder).catch(() => undefined);
  const reasons = [
    `the embedded database in ${folder} did not open.`,
    link && !existsSync(folder) && `The link leads to ${link}, which does not exist. Is its disk mounted?`,
    foreign && `${foreign} belongs to another user; as root, run: chown -R ${uid} ${dataDir}`,
    `Free space on its disk: ${Math.floor((bavail * bsize) / 1e6)} MB.`,
    message && `The database says: ${message}`,
  ];
  return new Error(reasons.filter(Boolean).join('\n'), { cause: error });
}
