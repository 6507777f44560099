import { execFileSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { expect, it, onTestFinished } from 'vitest';

/** Notes its command, and leaves what npm leaves: its record after an installation, even if files could not be written. */
const NPM = `
  const { appendFileSync, mkdirSync, writeFileSync } = require('node:fs');
  appendFileSync('calls', process.argv[2] + ' ');
  mkdirSync('node_modules/half', { recursive: true });
  if (process.env.IS_INTERRUPTED) process.kill(process.pid, 'SIGKILL');
  if (process.env.IS_DISK_FULL) console.error('npm warn tar TAR_ENTRY_ERROR ENOSPC: no space left on device');
  writeFileSync('node_modules/.package-lock.json', '{}');`;

it('installs anew until an installation was complete, then only changes, in a folder of any name', () => {
  const parent = mkdtempSync(join(tmpdir(), 'orlenta-install-'));
  onTestFinished(() => rmSync(parent, { recursive: true }));
  const root = join(parent, 'my laptop é %20', 'habits #1');
  const file = (name: string) => join(root, name);
  mkdirSync(file('scripts/lib'), { recursive: true });
  for (const name of ['install.mjs', 'run.mjs'])
    cpSync(join(import.meta.dirname, name), file(`scripts/lib/${name}`));
  writeFileSync(file('npm-cli.js'), NPM);
  writeFileSync(file('package-lock.json'), 'first');

  function commandsOf(env: Record<string, string> = {}) {
    writeFileSync(file('calls'), '');
    const script = "import('./scripts/lib/install.mjs').then(({ installPackages }) => installPackages())";
    const all = { ...process.env, npm_execpath: file('npm-cli.js'), ...env };
    try {
      execFileSync(process.execPath, ['-e', script], { cwd: root, env: all, stdio: 'pipe' });
    } catch {
      // An interrupted installation ends the command with an error.
    }
    return readFileSync(file('calls'), 'utf8').trim();
  }

  expect(commandsOf({ IS_INTERRUPTED: 'yes' })).toBe('ci');
  expect(commandsOf()).toBe('ci');
  expect(commandsOf()).toBe('');
  writeFileSync(file('package-lock.json'), 'second');
  expect(commandsOf({ IS_INTERRUPTED: 'yes' })).toBe('install');
  expect(commandsOf({ IS_DISK_FULL: 'yes' })).toBe('ci');
  expect(commandsOf()).toBe('ci');
  expect(commandsOf()).toBe('');
});
