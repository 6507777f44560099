import { execFileSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { expect, it, onTestFinished } from 'vitest';

const INSTALL = 'export const installPackages = async () => {};';
const BUILD = `
  import { mkdirSync, writeFileSync } from 'node:fs';
  export async function buildWebWhenStale() {
    mkdirSync('dist/web', { recursive: true });
    writeFileSync('dist/web/index.html', '');
  }`;

it.skipIf(process.platform === 'win32')(
  'leaves nothing that the user of the back end cannot read, but no secret open either',
  () => {
    const root = mkdtempSync(join(tmpdir(), 'orlenta-umask-'));
    onTestFinished(() => rmSync(root, { recursive: true }));
    const file = (name: string) => join(root, name);
    for (const folder of ['scripts/lib', 'server', 'contract', 'node_modules'])
      mkdirSync(file(folder), { recursive: true });
    for (const name of ['build.mjs', 'lib/run.mjs'])
      cpSync(join(import.meta.dirname, name), file(`scripts/${name}`));
    writeFileSync(file('scripts/lib/install.mjs'), INSTALL);
    writeFileSync(file('scripts/lib/build.mjs'), BUILD);
    for (const name of ['package.json', 'tsconfig.json', '.env', 'server/main.ts'])
      writeFileSync(file(name), '{}', { mode: 0o640 });

    execFileSync('sh', ['-c', `umask 027 && "${process.execPath}" scripts/build.mjs`], { cwd: root });
    const modeOf = (name: string) => (statSync(file(name)).mode & 0o777).toString(8);
    expect(['.', 'dist/web', 'dist/web/index.html', 'server/main.ts', '.env'].map(modeOf)).toEqual([
      ...['755', '755', '644', '644'],
      '640',
    ]);
  },
);
