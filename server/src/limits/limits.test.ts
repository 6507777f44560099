import { once } from 'node:events';
import { get, request } from 'node:http';
import { connect } from 'node:net';

import type { ErrorRecord, Habit } from '@orlenta/contract';
import type { FastifyInstance } from 'fastify';
import { sql } from 'kysely';
import sharp from 'sharp';
import { afterEach, describe, expect, it, vi } from 'vitest';

import { area as badges } from '../badges/area';
import { startSession } from '../identity/sessions';
import { aHabit, type Person, runTestServer } from '../testing/testServer';

const { call, newPerson, personWith, signIn, server } = runTestServer({
  trustedProxy: 'loopback',
  requestTimeoutMs: 3000,
});

afterEach(() => void vi.useRealTimers());

const DAY_MS = 24 * 60 * 60 * 1000;
const inDays = (days: number) => new Date(Date.now() + days * DAY_MS).toISOString();
const later = (ms: number) => vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + ms });
const from = (address: string) => ({ 'X-Forwarded-For': address });
const outcome = ({ status, body }: { status: number; body: unknown }) =>
  (body as ErrorRecord).errorCode ?? status;

const subhabits = Array.from({ length: 30 }, () => ({
  id: null,
  habitId: null,
  title: 'Step',
  isCompleted: false,
}));
/** It is only looked for when the change is allowed. */
const unknownHabit = () => ({ habitId: crypto.randomUUID(), completionDate: inDays(0) });
const register = (headers: Record<string, string>) =>
  call('POST', '/api/v1/user/register/silent', { body: { language: 'en' }, headers });
/** As if the network had created so many accounts within a minute, if it has created one. */
const haveCreated = (count: number) =>
  server().db.updateTable('limitUsage').set({ used: count }).where('used', '=', 1).execute();
const save = (person: Person, count: number, habit: Partial<Habit>) =>
  person.post<Habit[]>('/api/v1/habit', Array(count).fill(aHabit(habit)));

describe('one network address', () => {
  it.each([
    ['an IPv4 address', ['203.0.113.1', '::ffff:203.0.113.1', '203.0.113.1'], 'UNAVAILABLE'],
    ['one IPv6 network', ['2001:db8::1', '2001:db8:0:ff00:1::2', '2001:0db8::3:4'], 'UNAVAILABLE'],
    ['different IPv6 networks', ['2001:db8:1::1', '2001:db8:2::1', '2001:db8:3::1'], 200],
    ['loopback', ['127.0.0.1', '127.0.0.1', '127.0.0.1'], 200],
  ])('may create six hundred anonymous accounts a minute: %s', async (_name, addresses, last) => {
    const outcomes = [];
    for (const address of addresses) {
      outcomes.push(outcome(await register(from(address))));
      await haveCreated(599);
    }
    expect(outcomes).toEqual([200, 200, last]);
  });

  it('may create as many accounts by e-mail beside an anonymous one', async () => {
    const { post } = await newPerson();
    const registration = { name: 'A', surname: 'B', password: 'secret', guest_data: 'leave' };
    const create = async (email: string) =>
      outcome(await post('/api/v1/user/register/match', { email, ...registration }, from('203.0.113.41')));
    const outcomes = [await create('one@example.com')];
    await haveCreated(599);
    for (const email of ['two@example.com', 'three@example.com']) outcomes.push(await create(email));
    expect(outcomes).toEqual([204, 204, 'UNAVAILABLE']);
  });

  it('reserves less for the next account, the more of them it creates', async () => {
    const create = async (address: string) => {
      const { body } = await register(from(address));
      const registration = body as unknown as Record<string, string>;
      return personWith((await signIn({ grant_type: 'silent_code', ...registration })).body);
    };
    const first = await create('203.0.113.40');
    await haveCreated(499);
    const later = await create('203.0.113.40');
    const written = { writeDay: Math.floor(Date.now() / DAY_MS), writtenBytes: 12_000 };
    await server().db.updateTable('account').set(written).execute();
    await server().db.updateTable('limitUsage').set({ used: 1e9 }).where('used', '>', 500).execute();
    const write = async (person: Person) =>
      outcome(await person.post('/api/v1/user/onboard', { note: '' }, from('203.0.113.40')));
    const outcomes = [await write(first), await write(later)];
    await server().db.deleteFrom('limitUsage').execute();
    expect(outcomes).toEqual([204, 'TOO_MUCH_TODAY']);
  });

  it('leaves something for everybody, however much others have written today', async () => {
    const [greedy, member, newcomer] = [await newPerson(), await newPerson(), await newPerson()];
    const address = (host: number) => from(`2001:db8:0:7::${host}`);
    const write = async ({ post }: Person, headers: Record<string, string>) =>
      outcome(await post('/api/v1/user/onboard', { note: 'x'.repeat(50_000) }, headers));
    const { body: habits } = await save(greedy, 1, {});
    const remove = async () =>
      outcome(await greedy.delete(`/api/v1/habit/${habits[0]!.id}`, undefined, address(1)));
    const renew = async (person: Person) => {
      const refresh = { grant_type: 'refresh_token', refresh_token: person.tokens.refresh_token };
      return outcome(await signIn(refresh, address(1)));
    };
    const { db } = server();
    const hasWritten = ({ id }: Person, writtenBytes: number) =>
      db.updateTable('account').set({ writtenBytes }).where('id', '=', id).execute();

    for (const person of [greedy, member]) expect(await write(person, address(1))).toBe(204);
    // Alone, an account may write a twentieth of a gigabyte.
    await hasWritten(greedy, 50_060_000);
    expect([await write(greedy, address(2)), await write(greedy, address(2))]).toEqual([
      204,
      'TOO_MUCH_TODAY',
    ]);
    await hasWritten(member, 1_000_000);
    await db.updateTable('limitUsage').set({ used: 999_999_999 }).where('used', '>', 50_000).execute();
    const changePicture = async () =>
      outcome(await newcomer.post('/api/v1/file/upload/url', undefined, address(3)));
    const saveMuch = async () =>
      outcome(await newcomer.post('/api/v1/habit', Array(60).fill(aHabit({ subhabits })), address(3)));
    expect([
      await changePicture(),
      await write(newcomer, address(3)),
      await saveMuch(),
      await write(member, address(3)),
      await write(member, from('2001:db8:8::1')),
      await write(greedy, from('127.0.0.1')),
    ]).toEqual([200, 204, 'TOO_MUCH_TODAY', 'TOO_MUCH_TODAY', 204, 204]);

    // Deletions and sign-ins may use twice as much, but are not free either.
    await hasWritten(greedy, 190_000);
    expect([await write(greedy, address(1)), await renew(greedy), await remove()]).toEqual([
      'TOO_MUCH_TODAY',
      200,
      204,
    ]);
    await hasWritten(greedy, 200_000);
    expect([await renew(greedy), await remove()]).toEqual(['TOO_MUCH_TODAY', 'TOO_MUCH_TODAY']);
    later(DAY_MS);
    expect(await write(await newPerson(), address(3))).toBe(204);
  });

  it.each([
    [
      'renewed tokens',
      (person: Person, headers: Record<string, string>) =>
        signIn({ grant_type: 'refresh_token', refresh_token: person.tokens.refresh_token }, headers),
    ],
    [
      'a refused change',
      (person: Person, headers: Record<string, string>) =>
        person.post('/api/v1/habit/complete', unknownHabit(), headers),
    ],
  ])('has %s counted for the account', async (_name, send) => {
    const person = await newPerson();
    await send(person, from('203.0.113.30'));
    const account = server().db.selectFrom('account').select('writtenBytes').where('id', '=', person.id);
    expect((await account.executeTakeFirstOrThrow()).writtenBytes).toBeGreaterThan(1000);
  });

  it('has everything counted that is kept because of it, also when little was sent', async () => {
    const countBytes = async () => {
      const { rows } = await sql<{ counted: number; kept: number }>`
        select (select coalesce(sum(used), 0)::integer from limit_usage) as counted,
          (select coalesce(sum(octet_length(answer)), 0)::integer from answered_request)
            + (select coalesce(sum(octet_length(content)), 0)::integer from photo)
            + (select sum(octet_length(plan::text))::integer from habit_version) as kept`.execute(
        server().db,
      );
      return rows[0]!;
    };
    const person = await newPerson();
    const { id: habitId } = (await save(person, 1, { subhabits })).body[0]!;
    for (let day = 1; day <= 20; day++)
      await person.post('/api/v1/habit/complete', { habitId, completionDate: inDays(day) });
    const edit = (fields: string[]) =>
      aHabit({
        id: habitId,
        repeatFrequency: 2,
        repeatDays: [1],
        ...{ changes: { fields, subhabitIds: [] } },
      });

    const refresh = { grant_type: 'refresh_token', refresh_token: person.tokens.refresh_token };
    const causes: [string, (headers: Record<string, string>) => Promise<unknown>][] = [
      ['a registration', (headers) => register(headers)],
      ['tokens', (headers) => signIn(refresh, headers)],
      [
        'a habit a hundred times',
        (headers) => person.post('/api/v1/habit', Array(100).fill(edit([])), headers),
      ],
      [
        'plans of days that are done',
        (headers) => person.post('/api/v1/habit', [edit(['repeatFrequency', 'repeatDays'])], headers),
      ],
    ];
    const noise = { type: 'gaussian', mean: 128, sigma: 100 } as const;
    const picture = sharp({ create: { width: 500, height: 500, channels: 3, background: 'white', noise } })
      .png()
      .toBuffer();
    causes.push([
      'a picture',
      async (headers) => {
        const { body } = await person.post<{ url: string }>('/api/v1/file/upload/url', undefined, headers);
        const content = new Uint8Array(await picture);
        await fetch(body.url, {
          method: 'PUT',
          headers: { ...headers, 'Content-Type': 'image/png' },
          body: content,
        });
      },
    ]);
    for (const [cause, send] of causes) {
      const before = await countBytes();
      await send({ ...from('203.0.113.20'), 'Idempotency-Key': cause });
      const { counted, kept } = await countBytes();
      expect(kept, cause).toBeGreaterThan(before.kept);
      expect(counted - before.counted, cause).toBeGreaterThan(kept - before.kept);
    }
  });

  it('is not locked out for longer after the clock was a year ahead', async () => {
    const registerTwice = async () => {
      const first = await register(from('203.0.113.9'));
      await haveCreated(600);
      return [first, await register(from('203.0.113.9'))].map(outcome);
    };
    later(365 * DAY_MS);
    expect(await registerTwice()).toEqual([200, 'UNAVAILABLE']);
    vi.useRealTimers();
    expect(await registerTwice()).toEqual([200, 'UNAVAILABLE']);
  });

  it('can probe only a few e-mail addresses for an account', async () => {
    const register = (person: Person, email: string, address: string) =>
      person.post(
        '/api/v1/user/register/match',
        { email, name: 'A', surname: 'B', password: 'secret' },
        from(address),
      );
    await register(await newPerson(), 'taken@example.com', '203.0.113.2');
    const prober = await newPerson();
    const outcomes = [];
    for (let count = 0; count < 30; count++)
      outcomes.push(outcome(await register(prober, 'taken@example.com', '203.0.113.2')));
    expect(outcomes).toEqual(Array(30).fill('EMAIL_TAKEN'));
    for (const email of ['taken@example.com', 'free@example.com']) {
      expect(outcome(await register(await newPerson(), email, '203.0.113.2'))).toBe('TOO_MANY_ATTEMPTS');
    }
    expect(outcome(await register(prober, 'free@example.com', '203.0.113.3'))).toBe(204);
  });

  it('may send a limited volume of reports, per batch and per day', async () => {
    const report = async (address: string, count: number, letters: number) => {
      const events = Array(count).fill({ name: 'x'.repeat(letters), date: inDays(0) });
      const body = { deviceId: 'phone', events, crashReports: [] };
      return outcome(await call('POST', '/api/v1/telemetry', { body, headers: from(address) }));
    };
    expect(await report('203.0.113.4', 1, 1_100_000)).toBe('TOO_LARGE');
    expect(await report('203.0.113.4', 501, 1)).toBe('NOT_VALID');
    for (let count = 0; count < 20; count++) expect(await report('203.0.113.4', 1, 990_000)).toBe(204);
    expect(await report('203.0.113.4', 1, 990_000)).toBe('TOO_MUCH_TODAY');
    expect(await report('203.0.113.5', 1, 990_000)).toBe(204);
    later(DAY_MS);
    expect(await report('203.0.113.4', 1, 990_000)).toBe(204);
  });

  it.each([
    ['its upload never ends', 'Content-Length: 999\r\n\r\n{', '408', 'FAILED'],
    ['its headers are too large', `Cookie: ${'a'.repeat(70_000)}\r\n\r\n`, '431', 'TOO_LARGE'],
    ['it does not speak HTTP', 'nonsense\r\n\r\n', '400', 'NOT_VALID'],
  ])('is disconnected with an error record when %s', async (_name, rest, status, errorCode) => {
    const socket = connect(server().port, 'localhost');
    socket.write(`POST /api/v1/telemetry HTTP/1.1\r\nHost: x\r\nContent-Type: application/json\r\n${rest}`);
    const [answer] = await once(socket, 'data');
    socket.destroy();
    const [head = '', body = ''] = String(answer).split('\r\n\r\n');
    expect([head.split(' ')[1], JSON.parse(body).errorCode]).toEqual([status, errorCode]);
  });

  it('cannot hide behind so many headers that the one with its address is dropped', async () => {
    const others = Object.fromEntries(Array.from({ length: 250 }, (_, index) => [`a${index}`, 'b']));
    expect(outcome(await register({ ...others, ...from('203.0.113.50') }))).toBe('TOO_LARGE');
  });

  it('can send headers that are far too large to their end, and then reads why they were refused', async () => {
    const socket = connect(server().port, 'localhost');
    const isSent = new Promise((resolve) =>
      socket.write('GET / HTTP/1.1\r\nCookie: '.padEnd(9e6, 'a'), resolve),
    );
    const [answer] = await once(socket, 'data');
    expect(String(answer)).toMatch(/^HTTP\/1.1 431 /);
    expect(await isSent).toBeFalsy();
    socket.end();
    await once(socket, 'close');
  });
});

describe('one account', () => {
  it('gets no huge response, but a long journal of many one-time habits', async () => {
    const year = `/api/v1/journal/${inDays(-360)}/${inDays(0)}`;
    const [greedy, diligent] = [await newPerson(), await newPerson()];
    await save(greedy, 68, { subhabits, startDate: inDays(-400) });
    for (let count = 0; count < 3; count++)
      await save(diligent, 100, { isRepeated: false, startDate: inDays(-9) });
    expect((await greedy.get(year)).body.errorMessage).toBe('These are too many days at once.');
    expect((await diligent.get<{ habits: [] }>(year)).body.habits).toHaveLength(300);
  });

  it('has a quota of plans, also when merging, and has room again after a reset', async () => {
    const [member, guest] = [await newPerson(), await newPerson()];
    const outcomes = [];
    for (let count = 0; count < 8; count++) outcomes.push(outcome(await save(member, 100, { subhabits })));
    expect(outcomes).toEqual([...Array(7).fill(200), 'ACCOUNT_FULL']);

    const [username, password] = ['full@example.com', 'secret'];
    await member.post('/api/v1/user/register/match', { email: username, name: 'A', surname: 'B', password });
    await save(guest, 100, { subhabits });
    const merge = () =>
      signIn(
        { grant_type: 'password', username, password, current_id: guest.id },
        { Authorization: guest.Authorization },
      );
    expect(outcome(await merge())).toBe('ACCOUNT_FULL');
    await member.post('/api/v1/user/reset?dataType=habit');
    expect(outcome(await merge())).toBe(200);
  });

  it('has its ticks counted exactly, and can still take one back when it is full', async () => {
    const person = await newPerson();
    const { id: habitId, subhabits: steps } = (await save(person, 1, { subhabits, startDate: inDays(-9) }))
      .body[0]!;
    const tick = (day: number) =>
      person.post('/api/v1/habit/complete', { habitId, completionDate: inDays(day) });
    const tickSteps = (...indexes: number[]) =>
      person.post(
        '/api/v1/habit/subhabit/complete',
        indexes.map((index) => ({ subhabitId: steps![index]!.id, completionDate: null })),
      );
    for (const day of [-1, -2, -3, -3]) await tick(day);
    for (const day of [-2, -4]) await person.post('/api/v1/habit/skip', { habitId, skipDate: inDays(day) });
    await tickSteps(0, 1, 2, 2);
    await tickSteps(1, 3);
    const { db } = server();
    const habit = db.selectFrom('habit').select('markCount').where('id', '=', habitId);
    expect(await habit.executeTakeFirst()).toEqual({ markCount: 5 });

    await db.updateTable('habit').set({ markCount: 100_000 }).where('id', '=', habitId).execute();
    expect([await tick(-5), await tickSteps(4), await tick(-1)].map(outcome)).toEqual([
      'ACCOUNT_FULL',
      'ACCOUNT_FULL',
      204,
    ]);
  });

  it('has a quota of reflections', async () => {
    const person = await newPerson();
    const date = inDays(0);
    const write = async (data: string[]) =>
      outcome(
        await person.post('/api/v1/log', {
          logData: [{ type: 'note', data }],
          date,
          startDate: date,
          endDate: date,
        }),
      );
    expect([await write(['語'.repeat(2000)]), await write(Array(9).fill('x'.repeat(2000)))]).toEqual([
      204,
      'TOO_LARGE',
    ]);
    await sql`insert into reflection select ${person.id}, -day, now(), '[]' from generate_series(1, 30000) as day`.execute(
      server().db,
    );
    expect(await write(['one more'])).toBe('ACCOUNT_FULL');
  });

  it('loses its oldest sign-in to the hundred-and-first', async () => {
    const person = await newPerson();
    for (let count = 0; count < 99; count++) await startSession(server().db, person.id);
    expect((await person.get('/api/v1/user')).status).toBe(200);
    const { accessToken } = await startSession(server().db, person.id);
    expect((await person.get('/api/v1/user')).status).toBe(401);
    expect(
      (await person.get('/api/v1/user', undefined, { Authorization: `Bearer ${accessToken}` })).status,
    ).toBe(200);
  });

  it('piles up no changes for badges that it never asks for, and still earns them', async () => {
    const person = await newPerson();
    const { db } = server();
    await save(person, 1, {});
    await sql`insert into badge_change select ${person.id} from generate_series(1, 5000)`.execute(db);
    await badges.tidy!({ db } as FastifyInstance);
    expect(
      await db.selectFrom('badgeChange').select('id').where('accountId', '=', person.id).execute(),
    ).toHaveLength(1);
    expect((await person.get('/api/v1/badge/summary')).body).toMatchObject({ totalBadgeCount: 1 });
  });

  it('does not keep others waiting behind its own queue, and leaks no slot through aborted requests', async () => {
    const [greedy, other] = [await newPerson(), await newPerson()];
    await save(greedy, 50, { startDate: inDays(-400) });
    const path = `/api/v1/journal/${inDays(-200)}/${inDays(0)}`;
    const options = { headers: { Authorization: greedy.Authorization, 'Content-Type': 'application/json' } };
    let answered = 0;
    const reads = Array.from({ length: 20 }, () =>
      get(server().url + path, options, (answer) => answer.resume().on('end', () => answered++)),
    );
    const writes = Array.from({ length: 3 }, () =>
      request(`${server().url}/api/v1/habit`, { ...options, method: 'POST' }).end('[]'),
    );
    await Promise.race(reads.map((read) => once(read, 'response')));
    await other.get('/api/v1/habit/list');
    expect(answered).toBeLessThan(10);
    for (const abandoned of [...reads, ...writes]) abandoned.on('error', () => {}).destroy();
    expect((await greedy.get('/api/v1/user')).status).toBe(200);
  });

  it('may save the same habits in opposite orders at once', async () => {
    const person = await newPerson();
    const { body: habits } = await save(person, 20, {});
    const orders = [habits, [...habits].reverse(), habits, [...habits].reverse()];
    const answers = await Promise.all(orders.map((order) => person.post('/api/v1/habit', order)));
    expect(answers.map(outcome)).toEqual([200, 200, 200, 200]);
  });
});
