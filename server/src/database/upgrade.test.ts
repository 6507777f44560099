import { mkdtemp, readdir, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { basename, join } from 'node:path';

import { PGlite } from '@electric-sql/pglite';
import type { BadgeSummary, HabitItem, Journal, UserInfo } from '@orlenta/contract';
import { sql } from 'kysely';
import { expect, it, onTestFinished, vi } from 'vitest';

import { startServer } from '../index';
import { createClient } from '../testing/testServer';
import { migrate } from './migrate';
import { openDatabase } from './openDatabase';
import rowsByTable from './firstRelease.fixture.json' with { type: 'json' };

// The passwords of the first release still have to be right.
vi.unmock('node:crypto');

const migrations = join(import.meta.dirname, 'migrations');

/** Writes a database as the first release left it: its numbered migrations, and rows that it stored. */
async function writeFirstRelease(folder: string) {
  const db = await PGlite.create(folder);
  await db.exec(
    'create table kysely_migration (name varchar(255) primary key, timestamp varchar(255) not null)',
  );
  for (const file of (await readdir(migrations)).filter((name) => name.startsWith('000')).sort()) {
    await db.exec(await readFile(join(migrations, file), 'utf8'));
    await db.query('insert into kysely_migration values ($1, $2)', [
      basename(file, '.sql'),
      new Date().toISOString(),
    ]);
  }
  for (const [table, rows] of Object.entries(rowsByTable))
    await db.query(
      `insert into ${table} overriding system value select * from json_populate_recordset(null::${table}, $1)`,
      [rows],
    );
  await db.close();
}

it('opens a database of the first release with all its data', async () => {
  const dataDir = await mkdtemp(join(tmpdir(), 'orlenta-upgrade-'));
  await writeFirstRelease(join(dataDir, 'database'));
  const server = await startServer({ host: 'localhost', port: 0, dataDir });
  onTestFinished(async () => {
    await server.close();
    await rm(dataDir, { recursive: true });
  });

  const { signIn, personWith } = createClient(() => server.url);
  const tokens = await signIn({
    grant_type: 'password',
    username: 'ann@example.com',
    password: 'correct horse',
  });
  const ann = personWith(tokens.body);
  expect((await ann.get<UserInfo>('/api/v1/user')).body).toMatchObject({ name: 'Ann', isRegistered: true });

  const days = '2026-03-01T23:00:00.000Z/2026-03-05T22:59:59.999Z';
  const items = await ann.get<HabitItem[]>(`/api/v1/habit/details/${days}`);
  expect(
    items.body.map((item) => [
      item.title,
      item.isCompleted,
      item.sticker,
      item.subhabits?.filter(({ isCompleted }) => isCompleted).length,
    ]),
  ).toEqual([
    ['Read', true, null, 0],
    ['Walk', true, 'fire', undefined],
    ['Read', true, null, 0],
    // Walk was skipped on this Wednesday.
    ['Read', true, null, 0],
    ['Read a book', false, null, 1],
  ]);
  const journal = await ann.get<Journal>(`/api/v1/journal/${days}`);
  expect(journal.body.logs.map(({ data }) => data[0]?.data)).toEqual(['1', 'A quiet day.']);

  // Badges came later than these rows, and are earned from them.
  const badges = await ann.get<BadgeSummary>('/api/v1/badge/summary');
  expect(badges.body.badges.map(({ badgeName }) => badgeName)).toEqual(
    expect.arrayContaining(['1 habit', '3 in a row', '1 reflection']),
  );
});

it('does not start with the tables of a newer version, and says which one they need', async () => {
  const { db, close } = await openDatabase({});
  onTestFinished(close);
  await sql`insert into kysely_migration values ('29990101-0000-later', '2999-01-01T00:00:00Z')`.execute(db);
  await expect(migrate(db)).rejects.toThrow(
    'newer version of Orlenta, one with the file server/src/database/migrations/29990101-0000-later.sql',
  );
});
