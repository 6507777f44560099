import { mkdirSync, mkdtempSync, renameSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { expect, it, onTestFinished } from 'vitest';

import { fingerprintOf } from './fingerprint.mjs';

it('changes with the name and content of each source and with each build setting, and with nothing else', () => {
  const folder = mkdtempSync(join(tmpdir(), 'orlenta-sources-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const write = (name: string, text: string) => writeFileSync(join(folder, name), text);
  mkdirSync(join(folder, 'src/texts'), { recursive: true });
  write('src/texts/en.ts', 'Hello');

  let env: Record<string, string> = { PORT: '4300' };
  let last = '';
  function hasChanged() {
    const before = last;
    last = fingerprintOf(folder, ['src', '.env'], env);
    return last !== before;
  }
  hasChanged();

  const changes = {
    'an older file with other content': () => {
      write('src/texts/en.ts', 'Howdy');
      utimesSync(join(folder, 'src/texts/en.ts'), 0, 0);
    },
    'a new name': () => renameSync(join(folder, 'src/texts/en.ts'), join(folder, 'src/texts/de.ts')),
    'a file of settings': () => write('.env', 'EXPO_PUBLIC_SUPPORT_MAIL=help@orlenta.example'),
    'a setting of the environment': () => (env = { ...env, PLAIN_BUNDLE: 'true' }),
  };
  for (const [what, change] of Object.entries(changes)) {
    change();
    expect(hasChanged(), what).toBe(true);
  }

  for (const name of ['de.ts~', '#de.ts#', '.de.ts.swp']) write(`src/texts/${name}`, 'Hallo');
  utimesSync(join(folder, 'src/texts/de.ts'), 1, 1);
  env = { ...env, PORT: '80' };
  expect(hasChanged()).toBe(false);
});
