import { mkdir, mkdtemp, readdir, readFile, rm, symlink, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';

import { expect, it, onTestFinished } from 'vitest';

import { endAbandonedRestores } from './workFolder';

it.each<{ killedWhile: string; left: string; work: Record<string, string> }>([
  {
    killedWhile: 'it moved the old files away',
    left: 'old',
    work: { 'old/a': 'old', 'new/database/a': 'new' },
  },
  {
    killedWhile: 'it moved the new files in',
    left: 'new',
    work: { 'old/a': 'old', 'old/b': 'old', 'checked/a': 'new' },
  },
])(
  'leaves all $left files of a database whose restore was killed while $killedWhile',
  async ({ left, work }) => {
    const dataDir = await mkdtemp(join(tmpdir(), 'orlenta-killed-'));
    onTestFinished(() => rm(dataDir, { recursive: true }));
    const database = join(dataDir, 'database');
    for (const [name, text] of Object.entries(work)) {
      const file = join(database, '.restore-1@other.aBc123', name);
      await mkdir(dirname(file), { recursive: true });
      await writeFile(file, text);
    }
    await writeFile(join(database, 'b'), left);

    await endAbandonedRestores(dataDir, { isClaimed: true });
    const names = (await readdir(database)).sort();
    const texts = await Promise.all(names.map((name) => readFile(join(database, name), 'utf8')));
    expect([names, texts]).toEqual([
      ['a', 'b'],
      [left, left],
    ]);
  },
);

it('fails and keeps the old files while they cannot be put back', async () => {
  const dataDir = await mkdtemp(join(tmpdir(), 'orlenta-killed-'));
  onTestFinished(() => rm(dataDir, { recursive: true }));
  const moved = join(dataDir, 'database/.restore-1@other.aBc123/old/base');
  await mkdir(moved, { recursive: true });
  // No folder can take the place of a link.
  await symlink('nowhere', join(dataDir, 'database/base'));
  await expect(endAbandonedRestores(dataDir, { isClaimed: true })).rejects.toThrow('ENOTDIR');
  expect(await readdir(moved)).toEqual([]);
});
