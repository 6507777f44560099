import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import type { TelemetryBatch } from '@orlenta/contract';
import { sql } from 'kysely';
import { afterAll, expect, it, vi } from 'vitest';

import { runTestServer } from '../testing/testServer';
import { disownedReportEraser } from './formerAccounts';
import { Telemetry } from './Telemetry';

const dataDir = await mkdtemp(join(tmpdir(), 'orlenta-former-'));
afterAll(() => rm(dataDir, { recursive: true, force: true }));
const { call, newPerson, server, signIn } = runTestServer({ dataDir });

const date = new Date().toISOString();
const event = (name: string, userId?: string) => ({ name, userId, date });
const crash = (tag: string, userId: string) => ({
  tag,
  message: 'Timeout',
  context: [{ label: 'userId', data: userId }],
  date,
});

async function report(deviceId: string, reports: Partial<TelemetryBatch>) {
  const body = { deviceId, events: [], crashReports: [], ...reports };
  expect((await call('POST', '/api/v1/telemetry', { body })).status).toBe(204);
}

async function stored() {
  const names = [];
  for await (const entry of new Telemetry(join(dataDir, 'reports')).read(2))
    names.push(entry.kind === 'event' ? entry.name : entry.tag);
  return names;
}

it("erases a deleted user's reports, also those from before a sign-in, and refuses late ones", async () => {
  const [guest, member, other] = [await newPerson(), await newPerson(), await newPerson()];
  await report('phone', { events: [event('first start')] });
  await report('phone', { events: [event('guest', guest.id)] });
  const [username, password] = ['ada@example.com', 'six letters'];
  await member.post('/api/v1/user/register/match', { email: username, password, name: 'A', surname: 'B' });
  await signIn(
    { grant_type: 'password', username, password, current_id: guest.id },
    { Authorization: guest.Authorization },
  );
  // The phone sends what it has collected only now.
  await report('phone', {
    events: [event('late guest', guest.id)],
    crashReports: [crash('crash', member.id)],
  });
  await report('phone', { events: [event('unnamed')] });
  await report('tablet', { events: [event('tablet', member.id), event('other on tablet', other.id)] });
  await report('phone', {
    events: [event('other', other.id)],
    crashReports: [crash('other crash', other.id)],
  });
  await report('phone', { events: [event('unnamed of other')] });
  const { db } = server();
  const eraseReports = disownedReportEraser({ db, telemetry: new Telemetry(join(dataDir, 'reports')) });
  /** As if the users had been deleted ten minutes ago. */
  const erase = async () => {
    await db
      .updateTable('formerAccount')
      .set({ endedAt: new Date(Date.now() - 600_000) })
      .execute();
    await eraseReports();
  };
  await erase();
  expect(await stored()).toHaveLength(10);

  await member.delete('/api/v1/user');
  await Promise.all([
    erase(),
    ...Array.from({ length: 20 }, () => report('watch', { events: [event('meanwhile', other.id)] })),
  ]);
  await report('tablet', {
    events: [event('too late', member.id), event('unnamed'), event('kept', other.id)],
  });
  expect((await stored()).filter((name) => name !== 'meanwhile')).toEqual([
    'other on tablet',
    'other',
    'other crash',
    'unnamed of other',
    'kept',
  ]);
  expect(await stored()).toHaveLength(25);
});

it('goes through many deleted accounts in parts, and only once', async () => {
  const { db } = server();
  const telemetry = new Telemetry(dataDir);
  const erase = vi.spyOn(telemetry, 'erase').mockResolvedValue();
  const eraseReports = disownedReportEraser({ db, telemetry });
  const endAccounts = (count: number) =>
    sql`
      insert into former_account
      select gen_random_uuid(), null, now() - interval '10 minutes' from generate_series(1, ${count}::integer)`.execute(
      db,
    );
  const sizes = () => erase.mock.calls.map(([ids]) => ids.length);

  await endAccounts(60_000);
  await endAccounts(60_000);
  await eraseReports();
  expect(Math.max(...sizes())).toBeLessThan(100_000);
  const ids = erase.mock.calls.flatMap(([ids]) => ids);
  expect(new Set(ids).size).toBe(ids.length);
  expect(ids.length).toBeGreaterThanOrEqual(120_000);

  await endAccounts(1);
  await eraseReports();
  expect(sizes().at(-1)).toBe(1);
});

it('leaves one prepared statement, however many users a batch names', async () => {
  const people = await Promise.all([newPerson(), newPerson(), newPerson()]);
  const countStatements = async () => {
    const { rows } = await sql<{ count: string }>`select count(*) from pg_prepared_statements`.execute(
      server().db,
    );
    return rows[0]!.count;
  };
  const counts = new Set<string>();
  for (let count = 1; count <= people.length; count++) {
    await report('phone', { events: people.slice(0, count).map(({ id }) => event('tick', id)) });
    counts.add(await countStatements());
  }
  expect(counts.size).toBe(1);
});
