import { createHash } from 'node:crypto';
import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { root, run, stop } from './run.mjs';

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

/** Installs the packages when they are missing or the lock file has changed since. */
export async function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19))
    stop(`Orlenta needs Node.js 20.19 or newer; this is ${process.version}.`);

  const lock = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  const stamp = join(root, 'node_modules', '.installed-lock');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === lock) return;

  console.log('Installing packages …');
  // npm writes its record last. Without one an installation was interrupted, and `install` would keep half-written
  // packages. `ci` deletes all packages first, which would break running processes.
  const record = join(root, 'node_modules', '.package-lock.json');
  const command = existsSync(record) ? 'install' : 'ci';
  for (const file of [stamp, record]) rmSync(file, { force: true });
  const { code, output } = await runNpm(command, '--include=dev', '--no-audit', '--no-fund');
  if (code !== 0) stop(`${output}\nThe packages could not be installed.`);
  writeFileSync(stamp, lock);
}
