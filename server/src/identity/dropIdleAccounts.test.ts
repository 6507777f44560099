import { sql } from 'kysely';
import { expect, it } from 'vitest';

import { type Person, runTestServer } from '../testing/testServer';
import { dropIdleAccounts } from './dropIdleAccounts';

const { newPerson, signIn, server } = runTestServer();

const DAY_MS = 24 * 60 * 60 * 1000;
const now = new Date().toISOString();

async function newAccount(idleDays: number, use: (person: Person) => Promise<unknown>) {
  const { db } = server();
  const person = await newPerson();
  await person.post('/api/v1/user/open-app/log', { date: now });
  await person.post('/api/v1/device', { platform: 'ios' });
  const lastUse = new Date(Date.now() - idleDays * DAY_MS);
  const sessions = db.selectFrom('session').select('id').where('accountId', '=', person.id);
  await db.updateTable('account').set({ createdAt: lastUse }).where('id', '=', person.id).execute();
  await db
    .updateTable('tokenPair')
    .set({ accessEndsAt: lastUse })
    .where('sessionId', 'in', sessions)
    .execute();
  await use(person);
  return person.id;
}

it('deletes only anonymous accounts that hold nothing and were not used for a week', async () => {
  const { db } = server();
  // Writing needs a valid token, so what an account holds is stored directly.
  const cases: [name: string, idleDays: number, use: (person: Person) => Promise<unknown>][] = [
    ['empty', 8, async () => {}],
    ['empty, used in time', 6, async () => {}],
    [
      'used again',
      8,
      ({ tokens }) => signIn({ grant_type: 'refresh_token', refresh_token: tokens.refresh_token }),
    ],
    ['with a habit', 8, ({ id }) => db.insertInto('habit').values({ id, accountId: id }).execute()],
    [
      'with a profile',
      8,
      ({ id }) => db.insertInto('profile').values({ accountId: id, answers: '{}' }).execute(),
    ],
    [
      'registered',
      8,
      ({ id }) => db.updateTable('account').set({ email: 'ann@example.com' }).where('id', '=', id).execute(),
    ],
  ];
  const names = new Map<string, string>();
  for (const [name, idleDays, use] of cases) names.set(await newAccount(idleDays, use), name);
  await dropIdleAccounts(db);
  const left = await db.selectFrom('account').select('id').execute();
  expect(left.map(({ id }) => names.get(id)).sort()).toEqual(
    cases
      .map(([name]) => name)
      .filter((name) => name !== 'empty')
      .sort(),
  );
});

it('reaches every account of thousands', async () => {
  const { db } = server();
  const lastUse = new Date(Date.now() - 8 * DAY_MS);
  await sql`insert into account (id, language, created_at)
    select gen_random_uuid(), 'xx', ${lastUse} from generate_series(1, 2000)`.execute(db);
  const some = db
    .selectFrom('account')
    .select(['id', 'id as accountId'])
    .where('language', '=', 'xx')
    .limit(700);
  await db.insertInto('habit').columns(['id', 'accountId']).expression(some).execute();
  await dropIdleAccounts(db);
  const left = await db.selectFrom('account').select('id').where('language', '=', 'xx').execute();
  expect(left).toHaveLength(700);
});
