import { randomBytes } from 'node:crypto';
import fs from 'node:fs';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { sql } from 'kysely';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';

import { openDatabase } from './openDatabase';
import { spaceReclaimer } from './reclaimSpace';

let folder: string;
let database: Awaited<ReturnType<typeof openDatabase>>;

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'orlenta-database-'));
  database = await openDatabase({ folder });
  await sql`create table note as select '' as text`.execute(database.db);
});
afterAll(async () => {
  await database.close();
  await rm(folder, { recursive: true });
});

const saveNote = (text: string) => sql`update note set text = ${text}`.execute(database.db);

it('syncs a change to the disk before it reports success', async () => {
  const fsync = vi.spyOn(fs, 'fsyncSync');
  await saveNote('kept');
  expect(fsync).toHaveBeenCalled();
});

it('stops growing when one row is saved again and again', async () => {
  const reclaimSpace = spaceReclaimer(database.db);
  const text = randomBytes(1_500_000).toString('base64');
  const megabytesAfterSaving = async () => {
    for (let count = 0; count < 40; count++) {
      await saveNote(text);
      await reclaimSpace();
    }
    const files = fs.readdirSync(folder, { recursive: true, encoding: 'utf8' });
    return files.reduce((total, file) => total + fs.statSync(join(folder, file)).size, 0) / 1e6;
  };
  const first = await megabytesAfterSaving();
  // Left alone, the table and the log would each grow by 80 MB.
  expect((await megabytesAfterSaving()) - first).toBeLessThan(40);
});

it('runs a migration that arrives after a younger one', async () => {
  const late = '20261226-1235-limits';
  await sql`
    drop table limit_usage;
    alter table account drop write_day, drop written_bytes;
    alter table habit drop mark_count;
    delete from kysely_migration where name = ${sql.lit(late)}`.execute(database.db);
  await database.close();
  database = await openDatabase({ folder });
  expect(await database.db.selectFrom('limitUsage').selectAll().execute()).toEqual([]);
});
