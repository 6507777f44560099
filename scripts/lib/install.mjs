import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { root, run, stop } from './run.mjs';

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
  // `ci` deletes node_modules first, which would break running processes.
  const command = existsSync(join(root, 'node_modules')) ? 'install' : 'ci';
  const { code, output } = await run('npm', [command, '--no-audit', '--no-fund'], { quiet: true });
  if (code !== 0) stop(`${output}\nThe packages could not be installed.`);
  writeFileSync(stamp, lock);
}
