import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { chmod, mkdtemp, readdir, readFile, rm, stat } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import type { Habit } from '@orlenta/contract';
import { sql } from 'kysely';
import { afterAll, beforeAll, expect, it } from 'vitest';

import { openDatabase } from './database/openDatabase';
import { newDatabase } from './testing/newDatabase';
import { aHabit, type Person, createClient } from './testing/testServer';
import hebrew from './texts/he.json';

let dataDir: string;
let database: Awaited<ReturnType<typeof newDatabase>>;
let program: ChildProcess;
let url: string;

const { call, signIn, newPerson } = createClient(() => url);

function run(env: Record<string, string>) {
  const settings = { DATA_DIR: dataDir, DATABASE_URL: database?.url ?? '', ...env };
  const started = spawn(process.execPath, ['--import', 'tsx', join(import.meta.dirname, 'main.ts')], {
    env: { ...process.env, ...settings },
  });
  const output = { out: '', err: '' };
  started.stdout.on('data', (text) => (output.out += text));
  started.stderr.on('data', (text) => (output.err += text));
  return { started, output };
}

async function start() {
  const { started, output } = run({ PORT: '0' });
  while (!url && started.exitCode === null) {
    await once(started.stdout, 'data');
    url = /http:\S+/.exec(output.out)?.[0] ?? '';
  }
  program = started;
}

async function end(signal: NodeJS.Signals) {
  program.kill(signal);
  const [code] = await once(program, 'exit');
  url = '';
  return code;
}

beforeAll(async () => {
  dataDir = await mkdtemp(join(tmpdir(), 'orlenta-test-'));
  await chmod(dataDir, 0o755);
  database = await newDatabase();
  await start();
});

afterAll(async () => {
  program.kill('SIGKILL');
  await database?.drop();
  await rm(dataDir, { recursive: true, force: true });
});

it('neither loses nor duplicates an acknowledged write when it is killed', async () => {
  const person = await newPerson();
  const answered: string[] = [];
  const startDate = new Date().toISOString();
  const save = ({ post }: Person, title: string) =>
    post('/api/v1/habit', [aHabit({ title, startDate })], { 'Idempotency-Key': title });
  const latest = ['', '', '', ''];
  const writers = latest.map(async (_, writer) => {
    for (let count = 0; ; count++) {
      const title = (latest[writer] = `${writer}-${count}`);
      if ((await save(person, title)).status === 200) answered.push(title);
    }
  });
  const cutOff = Promise.allSettled(writers);
  while (answered.length < 100) await new Promise((resolve) => setTimeout(resolve, 5));
  await end('SIGKILL');
  await cutOff;

  await start();
  // The app retries the interrupted requests.
  await Promise.all(latest.map((title) => save(person, title)));
  const { body } = await person.get<Habit[]>('/api/v1/habit/list');
  expect(body.map(({ title }) => title).sort()).toEqual([...answered, ...latest].sort());
});

it('closes its data folder to other users', async () => {
  expect((await stat(dataDir)).mode & 0o777).toBe(0o700);
});

it.each([
  [
    'another Orlenta runs already',
    () => ({ PORT: new URL(url).port }),
    /^Orlenta is running on port \d+ already\..*\n$/,
  ],
  [
    'the database is away',
    () => ({ PORT: '0', DATABASE_URL: 'postgres://localhost:1/x' }),
    /DATABASE_URL.*\n$/,
  ],
  // Without IPv6, `::` fails in the same way.
  [
    'HOST is of another kind of network',
    () => ({ PORT: '0', HOST: 'fe80::1' }),
    /^HOST must be an address.*\n$/,
  ],
])('says in one line why it does not start: %s', async (_reason, env, line) => {
  const { started, output } = run(env());
  expect(await once(started, 'exit')).toEqual([1, null]);
  expect(output).toEqual({ out: '', err: expect.stringMatching(line) });
});

it('mails a link to a new password in the language of the app, and responds identically for addresses without an account', async () => {
  const person = await newPerson();
  const email = 'ada@example.com';
  await person.post('/api/v1/user/register/match', {
    email,
    name: 'Ada',
    surname: 'Berg',
    password: 'forgotten',
  });
  const forgot = (address: string) =>
    call('POST', '/api/v1/password/forgot', {
      body: { email: address },
      headers: { 'Accept-Language': 'he' },
    });
  expect((await forgot('ada.example.com')).body.errorCode).toBe('EMAIL_NOT_VALID');
  expect(await forgot('nobody@example.com')).toEqual(await forgot(email));

  const outbox = join(dataDir, 'outbox');
  // The first one is the confirmation of the sign-up. The other one is written after the response.
  const list = async () => (await readdir(outbox)).filter((name) => name.endsWith('.eml')).sort();
  await expect.poll(list).toHaveLength(2);
  const mails = await list();
  const mail = await readFile(join(outbox, mails[1]!), 'utf8');
  expect(mail).toContain(hebrew.passwordReset.subject);
  expect(mail).toContain(hebrew.passwordReset.mailIntro);
  const link = /http:\S+/.exec(mail)![0];
  const headers = { 'Accept-Language': 'en-US' };
  const page = await (await fetch(link, { headers })).text();
  expect(page).toContain('<html lang="he" dir="rtl">');
  expect(page).toContain(hebrew.passwordReset.askTitle);
  const save = async () => {
    const body = new URLSearchParams({
      code: new URL(link).searchParams.get('code')!,
      password: 'remembered',
    });
    return (await fetch(link, { method: 'POST', body, headers })).text();
  };
  expect(await save()).toContain(hebrew.passwordReset.doneTitle);
  expect(await save()).toContain(hebrew.passwordReset.expiredTitle);
  expect((await person.get('/api/v1/user')).status).toBe(401);
  expect((await signIn({ grant_type: 'password', username: email, password: 'remembered' })).status).toBe(
    200,
  );
});

async function fillAccount() {
  const person = await newPerson();
  const subhabits = [{ id: null, habitId: null, title: 'Step', isCompleted: false }];
  const date = new Date().toISOString();
  const post = (path: string, body: unknown) => person.post(path, body, { 'Idempotency-Key': path });
  const [habit] = (await person.post<Habit[]>('/api/v1/habit', [aHabit({ subhabits })])).body;
  await post('/api/v1/habit/complete', { habitId: habit!.id, completionDate: date });
  await post('/api/v1/habit/subhabit/complete', [
    { subhabitId: habit!.subhabits![0]!.id, completionDate: date },
  ]);
  await post('/api/v1/log', { logData: [], date, startDate: date, endDate: date });
  await post('/api/v1/user/onboard', { nickname: 'Ada' });
  await post('/api/v1/user/open-app/log', { date });
  await post('/api/v1/device', { platform: 'ios' });
  const email = `${person.id}@example.com`;
  await post('/api/v1/user/register/match', { email, name: 'Ada', surname: 'Berg', password: 'forgotten' });
  await post('/api/v1/password/forgot', { email });
  return { ...person, habitId: habit!.id };
}

it('leaves no mail of a deleted account, and of its rows only its id, by which its reports are erased', async () => {
  const [deleted, kept] = [await fillAccount(), await fillAccount()];
  expect((await deleted.delete('/api/v1/user')).status).toBe(204);
  const outbox = join(dataDir, 'outbox');
  const mails = (
    await Promise.all((await readdir(outbox)).map((name) => readFile(join(outbox, name))))
  ).join();
  expect([mails.includes(deleted.id), mails.includes(kept.id)]).toEqual([false, true]);
  expect(await end('SIGTERM')).toBe(0);

  const { db, close } = await openDatabase({ url: database?.url, folder: join(dataDir, 'database') });
  const tables = await db.introspection.getTables();
  const tablesWith = async ({ id, habitId }: typeof kept) => {
    const counts = tables.map(async ({ name }) => {
      const { rows } = await sql`
        select from ${sql.table(name)} as entry
        where entry::text like ${`%${id}%`} or entry::text like ${`%${habitId}%`}`.execute(db);
      return rows.length > 0 ? name : [];
    });
    return (await Promise.all(counts)).flat();
  };
  const [left, others] = [await tablesWith(deleted), await tablesWith(kept)];
  await close();
  expect(left).toEqual(['former_account']);
  expect(others.length).toBeGreaterThan(8);
});
