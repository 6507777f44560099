import { mkdtemp, rm, symlink, truncate } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { expect, it, onTestFinished, vi } from 'vitest';

import { openDatabase } from './openDatabase';

it("names the folder, another user's file and the free space when the embedded database does not open", async () => {
  const dataDir = await mkdtemp(join(tmpdir(), 'orlenta-unopened-'));
  onTestFinished(() => rm(dataDir, { recursive: true }));
  const folder = join(dataDir, 'database');
  await (await openDatabase({ folder })).close();
  await truncate(join(folder, 'global/pg_control'));
  vi.spyOn(process, 'getuid').mockReturnValue(54321);
  await expect(openDatabase({ folder })).rejects.toThrow(
    new RegExp(
      `${folder} did not open.*\n${folder} belongs to another .* chown -R 54321 ${dataDir}\n.* \\d+ MB`,
    ),
  );
});

it('asks for the disk to which a link leads', async () => {
  const dataDir = await mkdtemp(join(tmpdir(), 'orlenta-unopened-'));
  onTestFinished(() => rm(dataDir, { recursive: true }));
  const folder = join(dataDir, 'database');
  await symlink(join(dataDir, 'disk'), folder, 'junction');
  await expect(openDatabase({ folder })).rejects.toThrow(/leads to .*disk, which does not exist/);
});
