import type { Habit } from '@orlenta/contract';
import fastify from 'fastify';
import { sql } from 'kysely';
import pg from 'pg';
import { afterEach, expect, it, vi } from 'vitest';

import * as items from '../habits/items';
import * as secrets from '../identity/secrets';
import { aHabit, type Person, runTestServer } from '../testing/testServer';
import { takeTurns } from './takeTurns';

vi.mock('../habits/items', { spy: true });
vi.mock('../identity/secrets', { spy: true });

const { call, newPerson, server, signIn } = runTestServer({ trustedProxy: 'loopback' });

const DAY_MS = 24 * 60 * 60 * 1000;
const inDays = (days: number) => new Date(Date.now() + days * DAY_MS).toISOString();

/** A year of these habits is a large answer. */
async function newGreedyPerson() {
  const person = await newPerson();
  await person.post('/api/v1/habit', Array(20).fill(aHabit({ startDate: inDays(-400) })));
  return person;
}

const load = ({ Authorization }: Person, days: number, address: string, method = 'GET') => {
  const path = `/api/v1/habit/details/${inDays(1 - days)}/${inDays(0)}`;
  return call(method, path, { headers: { Authorization, 'X-Forwarded-For': address } });
};

afterEach(() => void vi.mocked(items.loadItems).mockReset());

it('computes one large answer at a time, in turns for each address, while small ones never wait', async () => {
  const crowd = await Promise.all(Array.from({ length: 10 }, newGreedyPerson));
  const other = await newGreedyPerson();
  const started: string[] = [];
  const ends: (() => void)[] = [];
  vi.mocked(items.loadItems).mockImplementation(async (_db, account, days) => {
    if (days.length > 1) {
      started.push(account.id);
      await new Promise<void>((resolve) => ends.push(resolve));
    }
    return [];
  });

  const answers = crowd.map((person, index) =>
    load(person, 365, '203.0.113.1', index % 2 === 0 ? 'GET' : 'HEAD'),
  );
  await vi.waitUntil(() => started.length === 1);
  answers.push(load(other, 365, '203.0.113.2'));
  expect((await load(crowd[9]!, 1, '203.0.113.1')).status).toBe(200);
  expect(started).toHaveLength(1);

  while (started.length < answers.length || ends.length > 0) {
    await vi.waitUntil(() => ends.length > 0);
    expect(ends).toHaveLength(1);
    ends.shift()!();
  }
  for (const { status } of await Promise.all(answers)) expect(status).toBe(200);
  expect(started.indexOf(other.id)).toBeLessThan(6);
});

it('lets an address go on while its passwords are hashed', async () => {
  const people = await Promise.all(Array.from({ length: 4 }, () => newPerson()));
  let end: () => void;
  const hashed = new Promise<void>((resolve) => (end = resolve));
  vi.mocked(secrets.hashPassword).mockImplementation(() => hashed.then(() => ''));
  vi.mocked(secrets.isPassword).mockImplementation(() => hashed.then(() => false));
  const headers = { 'X-Forwarded-For': '203.0.113.1' };
  const answers = people.map(({ post }, index) => {
    const member = {
      email: `member${index}@example.com`,
      name: 'Ada',
      surname: 'Berg',
      password: 'a secret',
    };
    return index < 2
      ? post('/api/v1/user/register/match', member, headers)
      : signIn({ grant_type: 'password', username: member.email, password: member.password }, headers);
  });
  await vi.waitUntil(() => vi.mocked(secrets.hashPassword).mock.calls.length > 0);
  const { refresh_token } = people[0]!.tokens;
  expect((await signIn({ grant_type: 'refresh_token', refresh_token }, headers)).status).toBe(200);
  expect((await load(people[0]!, 1, '203.0.113.1')).status).toBe(200);
  end!();
  await Promise.all(answers);
  vi.mocked(secrets.hashPassword).mockReset();
  vi.mocked(secrets.isPassword).mockReset();
});

it('sends a large answer compressed, as JSON', async () => {
  const { Authorization } = await newGreedyPerson();
  const path = `/api/v1/habit/details/${inDays(-364)}/${inDays(0)}`;
  const response = await fetch(server().url + path, { headers: { Authorization } });
  const { headers } = response;
  expect([headers.get('content-encoding'), headers.get('content-type')]).toEqual([
    'gzip',
    'application/json; charset=utf-8',
  ]);
  expect(await response.json()).toHaveLength(365 * 20);
});

it('lets the journal, the calendar and the streaks of a usual account pass', async () => {
  const greedy = await newGreedyPerson();
  const usual = await newPerson();
  const subhabits = Array(5).fill({ id: null, habitId: null, title: 'Step', isCompleted: false });
  const habits = Array.from({ length: 15 }, () => aHabit({ startDate: inDays(-800), subhabits }));
  const { body } = await usual.post<Habit[]>('/api/v1/habit', habits);
  const { db } = server();
  // Two years of edits and of single appointments.
  await sql`insert into habit_version
    select habit_id, day, start_day, end_day, plan from habit_version, generate_series(1, 200) as day
    where habit_id = ${body[0]!.id}`.execute(db);
  for (let count = 1; count < 4; count++)
    await usual.post(
      '/api/v1/habit',
      Array(100).fill(aHabit({ isRepeated: false, startDate: inDays(-count) })),
    );
  await sql`update habit set mark_count = 700 where id = any(${body.map(({ id }) => id)}::uuid[])`.execute(
    db,
  );

  let end: () => void;
  vi.mocked(items.loadItems).mockImplementationOnce(
    () => new Promise((resolve) => (end = () => resolve([]))),
  );
  const large = load(greedy, 365, '203.0.113.1');
  await vi.waitUntil(() => end);
  for (const path of [
    `/api/v1/journal/${inDays(-91)}/${inDays(0)}`,
    `/api/v1/habit/summary/${inDays(-3650)}/${inDays(0)}`,
    '/api/v1/user/habitStreak/20/1',
  ]) {
    expect((await usual.get(path)).status).toBe(200);
  }
  end!();
  expect((await large).status).toBe(200);
});

it('lets the process do something else between requests that wait for nothing', async () => {
  const app = fastify();
  app.decorateRequest('callerIp', '203.0.113.1');
  takeTurns(app);
  let rounds = 0;
  const roundsWithRequests = new Set<number>();
  app.get('/', async () => void roundsWithRequests.add(rounds));
  await app.ready();
  let isOver = false;
  const countRound = () => {
    rounds++;
    if (!isOver) setImmediate(countRound);
  };
  countRound();
  await Promise.all(Array.from({ length: 20 }, () => app.inject('/')));
  isOver = true;
  expect(roundsWithRequests.size).toBeGreaterThan(5);
});

it('lets an address go on while it makes large changes', async () => {
  const app = fastify();
  app.decorateRequest('callerIp', '203.0.113.1');
  takeTurns(app);
  let end: () => void;
  const saved = new Promise<void>((resolve) => (end = resolve));
  const started = vi.fn(() => saved);
  for (const path of ['/1', '/2', '/3']) app.post(path, started);
  app.post('/small', async () => 'done');
  await app.ready();
  const payload = { text: 'x'.repeat(100_000) };
  const answers = ['/1', '/2', '/3'].map((url) => app.inject({ method: 'POST', url, payload }));
  await vi.waitUntil(() => started.mock.calls.length > 0);
  expect((await app.inject({ method: 'POST', url: '/small', payload: {} })).body).toBe('done');
  end!();
  await Promise.all(answers);
  expect(started).toHaveBeenCalledTimes(3);
});

it('asks the database for nothing that has no turns, but at most once a second for its health', async () => {
  const connect = vi.spyOn(pg.Pool.prototype, 'connect');
  const headers = { 'Idempotency-Key': 'a' };
  const unknown = await Promise.all(
    Array.from({ length: 10 }, () => call('POST', '/api/v1/nothing', { body: {}, headers })),
  );
  const health = await Promise.all(Array.from({ length: 10 }, () => call('GET', '/health')));
  expect([...unknown, ...health].map(({ status }) => status)).toEqual([
    ...Array(10).fill(404),
    ...Array(10).fill(200),
  ]);
  expect(connect.mock.calls.length).toBeLessThan(5);
});
