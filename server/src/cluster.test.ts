import { sql } from 'kysely';
import { describe, expect, it, onTestFinished, vi } from 'vitest';

import { startServer } from './index';
import type { ProviderSettings } from './providers/settings';
import { startFakeProviders } from './testing/fakeProviders';
import { newDatabase } from './testing/newDatabase';
import { aHabit, createClient } from './testing/testServer';

describe.runIf(process.env.TEST_DATABASE_URL)('two servers on one PostgreSQL database', () => {
  async function startTwo(providers?: ProviderSettings) {
    const database = (await newDatabase())!;
    const start = () =>
      startServer({
        providers,
        host: 'localhost',
        port: 0,
        dataDir: 'memory',
        databaseUrl: database.url,
        trustedProxy: 'loopback',
      });
    const servers = await Promise.all([start(), start()]);
    onTestFinished(async () => {
      for (const server of servers) await server.close();
      await database.drop();
    });
    return servers.map(({ url, db }) => ({ ...createClient(() => url), db }));
  }

  it('share the count of password attempts', async () => {
    const servers = await startTwo();
    const guesses = await Promise.all(
      Array.from({ length: 12 }, (_, index) =>
        servers[index % 2]!.signIn({
          grant_type: 'password',
          username: 'ada@example.com',
          password: 'guess',
        }),
      ),
    );
    expect(guesses.map(({ status }) => status).sort()).toEqual([...Array(10).fill(400), 429, 429]);
  });

  it('accept a code of Apple that one of them has exchanged, until a sign-in succeeds', async () => {
    const provider = await startFakeProviders();
    onTestFinished(provider.close);
    const [one, other] = await startTwo(provider.settings);
    const guest = await one!.newPerson();
    await guest.post('/api/v1/habit', [aHabit()]);
    const claims = { iss: 'https://appleid.apple.com', aud: 'apple-app', sub: 'ada' };
    provider.appleCodes.set('code', await provider.idToken(claims));
    const grant = { grant_type: 'apple', code: 'code', current_id: guest.id };
    const headers = { Authorization: guest.Authorization };
    expect((await one!.signIn({ ...grant, guest_data: 'ask' }, headers)).status).toBe(409);
    expect((await other!.signIn({ ...grant, guest_data: 'take' }, headers)).body.UserId).toBe(guest.id);
    expect((await one!.signIn(grant)).status).toBe(400);
  });

  it('answer others while many changes from one address wait for a lock', async () => {
    const [one, other] = await startTwo();
    const crowd = await Promise.all(Array.from({ length: 12 }, () => one!.newPerson()));
    const reader = await one!.newPerson();
    const elsewhere = { 'X-Forwarded-For': '203.0.113.1' };
    const changes = await other!.db.transaction().execute(async (db) => {
      await db.selectFrom('account').select('id').where('id', '!=', reader.id).forUpdate().execute();
      const changes = crowd.map(({ post }) => post('/api/v1/habit', [aHabit()]));
      await expect
        .poll(async () => {
          const waiting = sql`select from pg_stat_activity where datname = current_database() and wait_event_type = 'Lock'`;
          return (await waiting.execute(db)).rows.length;
        })
        .toBeGreaterThan(1);
      expect((await reader.get('/api/v1/habit/list', undefined, elsewhere)).status).toBe(200);
      return changes;
    });
    for (const { status } of await Promise.all(changes)) expect(status).toBe(200);
  });

  it('answer 503 when their connections are cut during writes, and recover', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const [writer, other] = await startTwo();
    const person = await writer!.newPerson();
    const statuses = new Set<number>();
    const save = async () => (await person.post('/api/v1/habit', [aHabit()])).status;
    const cutWriters = sql`
      select pg_terminate_backend(pid) from pg_stat_activity
      where datname = current_database() and pid <> pg_backend_pid() and xact_start is not null`;
    while (!statuses.has(503) && !statuses.has(500)) {
      const saves = Promise.all([save(), save(), save()]);
      for (let count = 0; count < 10; count++) await cutWriters.execute(other!.db);
      for (const status of await saves) statuses.add(status);
    }
    expect(statuses).not.toContain(500);
    await expect.poll(save).toBe(200);
  });
});
