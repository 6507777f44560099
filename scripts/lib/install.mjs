import { createHash } from 'node:crypto';
import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { root, run, stop, stopAfter } from './run.mjs';

/** npm's own script, which `npm start` names. On Windows, `npm` can only be spawned by a shell. */
const npm = /npm-cli\.js$/.test(process.env.npm_execpath)
  ? [process.execPath, process.env.npm_execpath]
  : ['npm'];

/** After Ctrl-C, npm would go on for minutes, and get in the way of the next start. So it is killed. */
async function runNpm(...args) {
  const interruption = new AbortController();
  const interrupt = () => interruption.abort();
  const signals = ['SIGINT', 'SIGTERM', 'SIGHUP'];
  for (const signal of signals) process.on(signal, interrupt);
  const [command, ...script] = npm;
  const result = await run(command, [...script, ...args], {
    quiet: true,
    signal: interruption.signal,
    killSignal: 'SIGKILL',
  });
  for (const signal of signals) process.off(signal, interrupt);
  return result;
}

/** npm only warns of a file that it could not write, and leaves it empty. */
const UNWRITTEN = 'TAR_ENTRY_ERROR';

/** Installs the packages when they are missing or the lock file has changed since. */
export async function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19))
    stop(`Orlenta needs Node.js 20.19 or newer; this is ${process.version}.`);

  const lock = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  const stamp = join(root, 'node_modules', '.installed-lock');
  // npm writes its record last. Without one an installation was interrupted, or the disk was full, and `install` would
  // keep half-written packages. `ci` deletes all packages first, which would break running processes.
  const record = join(root, 'node_modules', '.package-lock.json');
  const isComplete = existsSync(record);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === lock) return;

  console.log('Installing packages …');
  const command = isComplete ? 'install' : 'ci';
  for (const file of [stamp, record]) rmSync(file, { force: true });
  const options = ['--include=dev', '--no-audit', '--no-fund', '--loglevel=warn'];
  const { code, output } = await runNpm(command, ...options);
  if (code !== 0 || output.includes(UNWRITTEN)) {
    rmSync(record, { force: true });
    stopAfter(output, 'The packages could not be installed');
  }
  writeFileSync(stamp, lock);
}
