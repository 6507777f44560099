import { createHash } from 'node:crypto';
import { rm } from 'node:fs/promises';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

/** A socket vanishes with its process, also with one that was killed; a file with a process number would not. */
function socketOf(folder: string): string {
  const name = `orlenta-${createHash('sha256').update(resolve(folder)).digest('hex').slice(0, 16)}`;
  return process.platform === 'win32' ? `\\\\.\\pipe\\${name}` : join(tmpdir(), `${name}.sock`);
}

const answers = (socket: string) =>
  new Promise<boolean>((done) => {
    const connection = connect(socket, () => {
      connection.destroy();
      done(true);
    }).on('error', () => done(false));
  });

/** Two processes on the files of one embedded database would destroy them. Answers what gives the folder back. */
export async function claimFolder(folder: string): Promise<() => void> {
  const socket = socketOf(folder);
  if (await answers(socket)) throw new Error(`another Orlenta works with the data in ${folder} already.`);
  await rm(socket, { force: true });
  const claim = createServer((connection) => connection.destroy());
  await new Promise<void>((done, fail) => claim.on('error', fail).listen(socket, done));
  claim.unref();
  return () => claim.close();
}
