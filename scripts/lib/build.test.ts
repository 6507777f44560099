import { cpSync, mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { expect, it, onTestFinished } from 'vitest';

import { run } from './run.mjs';

/** The compressed copy of its script cannot be written, as on a full disk. */
const EXPO = `
  const folder = process.argv[process.argv.indexOf('--output-dir') + 1];
  require('node:fs').mkdirSync(folder + '/app.js.br', { recursive: true });
  require('node:fs').writeFileSync(folder + '/app.js', '');`;

it('says in one line which file of a build cannot be written, and leaves nothing behind', async () => {
  const root = mkdtempSync(join(tmpdir(), 'orlenta-build-'));
  onTestFinished(() => rmSync(root, { recursive: true }));
  cpSync(join(import.meta.dirname, '..'), join(root, 'scripts'), { recursive: true });
  for (const folder of ['gallery', 'public', 'node_modules/expo'])
    mkdirSync(join(root, folder), { recursive: true });
  writeFileSync(join(root, 'node_modules/expo/package.json'), '{ "bin": "cli.js" }');
  writeFileSync(join(root, 'node_modules/expo/cli.js'), EXPO);

  const script =
    "import('./scripts/lib/build.mjs').then(({ buildGalleryWhenStale }) => buildGalleryWhenStale())";
  const { code, output } = await run(process.execPath, ['-e', script], { quiet: true, cwd: root });
  expect(code).toBe(1);
  expect(output).toMatch(
    /^Building the gallery …\nE\w+: .* '.*app\.js\.br'\nThe gallery could not be built\./,
  );
  expect(output).not.toContain(' at ');
  expect(readdirSync(join(root, 'dist/web'))).toEqual([]);
});
