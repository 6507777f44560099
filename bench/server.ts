import { type ChildProcess, spawn } from 'node:child_process';
import { randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { mkdtemp, rm } from 'node:fs/promises';
import { Agent, type IncomingMessage, request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { json, text } from 'node:stream/consumers';
import { setTimeout } from 'node:timers/promises';

import { type AuthTokenReply, dayOf, type Habit, MAX_SUBHABITS, startOfDay } from '@orlenta/contract';
import { type RunningServer, startServer } from '@orlenta/server';
import { sql } from 'kysely';

import { newDatabase } from '../server/src/testing/newDatabase';
import type { Figure } from './figure';

const TIME_ZONE = 'Europe/Berlin';
export const HABITS = 50;
export const DAYS = 3 * 365;
const REQUESTS_PER_SECOND = 100;
const DURATION_SECONDS = 10;
const POLLS_PER_TICK = 6;

const today = dayOf(new Date(), TIME_ZONE);

/** The request window from the start of one day to the last second of another, as the app sends it. */
const windowOf = (from: number, to: number) =>
  [startOfDay(from, TIME_ZONE), new Date(startOfDay(to + 1, TIME_ZONE).getTime() - 1000)]
    .map((date) => date.toISOString())
    .join('/');

const aHabit = (index: number): Partial<Habit> => ({
  id: null,
  primaryColor: '#58CC02',
  secondaryColor: '#CCEFB3',
  title: `Habit ${index}`,
  symbol: 'sparkles',
  startDate: startOfDay(today - DAYS, TIME_ZONE).toISOString(),
  isRepeated: true,
  repeatFrequency: index % 3,
  repeatDays: index % 3 === 1 ? [0, 1, 2, 3, 4, 5, 6] : Array.from({ length: 31 }, (_, day) => day + 1),
  subhabits: null,
});

interface Place {
  dataDir: string;
  databaseUrl?: string;
}

const agent = new Agent({ keepAlive: true });

interface Call {
  path: string;
  token?: string;
  /** JSON; with it the call is a POST. */
  body?: string;
}

/** Uses `node:http`: at a hundred requests a second `fetch` adds as much time as the server takes. */
async function send(url: string, { path, token = '', body }: Call, headers = {}): Promise<IncomingMessage> {
  const options = {
    agent,
    method: body ? 'POST' : 'GET',
    headers: { Authorization: token, 'Content-Type': 'application/json', ...headers },
  };
  const [answer] = await once(request(url + path, options).end(body), 'response');
  if (answer.statusCode >= 300) throw new Error(`${path} answered ${await text(answer)}`);
  return answer;
}

async function newAccount({ url }: RunningServer) {
  const post = async <Answer>(path: string, body: unknown, token?: string) =>
    (await json(await send(url, { path, token, body: JSON.stringify(body) }))) as Answer;
  const registration = await post<object>('/api/v1/user/register/silent', { language: 'en' });
  const grant = { client_id: 'bench', timezone: TIME_ZONE, ui_locales: 'en', grant_type: 'silent_code' };
  const tokens = await post<AuthTokenReply>('/auth/token', { ...grant, ...registration });
  const token = `Bearer ${tokens.access_token}`;
  const get = (path: string) => send(url, { path, token }).then(json);
  return { token, get, save: (habits: Partial<Habit>[]) => post<Habit[]>('/api/v1/habit', habits, token) };
}

/** Years of ticks are written directly: one by one they would take minutes. */
export async function tick({ db }: RunningServer, habits: Habit[], days: number): Promise<void> {
  const ids = habits.map(({ id }) => id);
  await sql`
    insert into habit_day
    select id, day, 'done', now() from habit, generate_series(${today - days}::int, ${today - 1}::int) as day
    where id = any(${ids}::uuid[]) and (day + position) % 7 < 6`.execute(db);
  await sql`
    update habit set mark_count = (select count(*) from habit_day where habit_id = id)
    where id = any(${ids}::uuid[])`.execute(db);
}

const times = <Item>(count: number, make: (index: number) => Item) =>
  Array.from({ length: count }, (_, index) => make(index));

async function fillUsualAccount(server: RunningServer) {
  const { token, get, save } = await newAccount(server);
  const habits = await save(times(HABITS, aHabit));
  await tick(server, habits, DAYS);
  // Over three years, polls would have evaluated these ticks one by one and housekeeping reclaimed their rows.
  await get('/api/v1/badge');
  await sql`vacuum analyze badge_change`.execute(server.db);
  return { token, habits };
}

/** An account close to its quotas of plans and ticks, and the largest requests that it is allowed. */
async function fillLargestAccount(server: RunningServer): Promise<Call[]> {
  const { token, get, save } = await newAccount(server);
  const subhabits = times(MAX_SUBHABITS, () => ({
    id: null,
    habitId: null,
    title: 'Step',
    isCompleted: false,
  }));
  const large = { ...aHabit(0), startDate: '1970-01-02T00:00:00Z', subhabits };
  const habits: Habit[] = [];
  for (let count = 0; count < 10; count++) habits.push(...(await save(times(58, () => large))));
  await tick(server, habits, 1000);
  // Runs the pending badge evaluation now; through the API such a backlog could not have built up.
  await get('/api/v1/badge');
  const calls = [
    { path: `/api/v1/journal/${windowOf(today - 5, today)}` },
    { path: `/api/v1/habit/summary/${windowOf(today - 3659, today)}` },
    { path: '/api/v1/user/habitStreak/999/1' },
    { path: '/api/v1/habit/list' },
    { path: '/api/v1/habit', body: JSON.stringify(habits.slice(0, 100).map(({ id }) => ({ ...large, id }))) },
    { path: '/api/v1/badge' },
    {
      path: '/api/v1/habit/subhabit/complete',
      body: JSON.stringify(
        times(100, (index) => ({
          subhabitId: habits.at(-1 - index)!.subhabits![0]!.id,
          completionDate: null,
        })),
      ),
    },
  ];
  return calls.map((call) => ({ ...call, token }));
}

const CROWD_SIZE = 30;

/** Anonymous accounts whose list of a year is just below the largest that is answered. */
async function fillCrowd(server: RunningServer): Promise<Call[]> {
  const calls: Call[] = [];
  for (let count = 0; count < CROWD_SIZE; count++) {
    const { token, save } = await newAccount(server);
    const daily = { ...aHabit(0), goalAmount: 1 };
    await tick(server, await save(times(60, () => daily)), 365);
    calls.push({ token, path: `/api/v1/habit/details/${windowOf(today - 364, today)}` });
  }
  return calls;
}

/** Fills the database and stops the server, because the measured server runs in its own process. */
async function fill<Result>(place: Place, work: (server: RunningServer) => Promise<Result>): Promise<Result> {
  const server = await startServer({ host: 'localhost', port: 0, ...place });
  try {
    const result = await work(server);
    // Housekeeping would have done this many times over the years.
    await sql`vacuum`.execute(server.db);
    return result;
  } finally {
    await server.close();
  }
}

async function startProgram({
  dataDir,
  databaseUrl = '',
}: Place): Promise<{ program: ChildProcess; url: string }> {
  const program = spawn(process.execPath, ['--import', 'tsx', 'server/src/main.ts'], {
    cwd: join(import.meta.dirname, '..'),
    env: { ...process.env, PORT: '0', DATA_DIR: dataDir, DATABASE_URL: databaseUrl },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const [line] = await once(program.stdout!, 'data');
  return { program, url: /http:\S+/.exec(String(line))![0] };
}

const percentile95 = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length * 0.95)]!;

async function timeOf(url: string, call: Call, headers?: object): Promise<number> {
  const start = performance.now();
  await once((await send(url, call, headers)).resume(), 'end');
  return performance.now() - start;
}

/** Requests consecutive days at a fixed rate, without waiting for earlier responses. */
const timeDays = (url: string, token: string, requestsASecond: number, seconds: number) =>
  Promise.all(
    times(requestsASecond * seconds, async (index) => {
      await setTimeout((index * 1000) / requestsASecond);
      const day = today - (index % DAYS);
      return timeOf(url, { token, path: `/api/v1/habit/details/${windowOf(day, day)}?timestamp=${index}` });
    }),
  );

async function timeBadgePolls(url: string, token: string, habits: Habit[]): Promise<number[]> {
  const poll = { token, path: '/api/v1/badge/notification' };
  await timeOf(url, poll);
  const polls: number[] = [];
  for (let index = 0; index < 500; index++) {
    const body = JSON.stringify({ habitId: habits[index % HABITS]!.id, completionDate: new Date() });
    if (index % POLLS_PER_TICK === 0) await timeOf(url, { token, path: '/api/v1/habit/complete', body });
    polls.push(await timeOf(url, poll));
  }
  return polls;
}

/** Sends all calls in parallel and repeats each one as soon as its response arrives. */
async function whileSending<Result>(
  url: string,
  calls: Call[],
  measure: () => Promise<Result>,
): Promise<Result> {
  let isOver = false;
  const senders = calls.map(async (call) => {
    while (!isOver)
      await timeOf(url, call, {
        'Accept-Encoding': 'gzip',
        ...(call.body && { 'Idempotency-Key': randomUUID() }),
      });
  });
  const [result] = await Promise.all([measure().finally(() => (isOver = true)), ...senders]);
  return result;
}

/**
 * Measures response times for an account with fifty habits and three years of history. With TEST_DATABASE_URL it is
 * measured on that PostgreSQL server.
 */
export async function measureServer(): Promise<Figure[]> {
  const database = await newDatabase();
  const place = { dataDir: await mkdtemp(join(tmpdir(), 'orlenta-bench-')), databaseUrl: database?.url };
  const { token, habits, largestCalls, crowdCalls } = await fill(place, async (server) => ({
    ...(await fillUsualAccount(server)),
    largestCalls: await fillLargestAccount(server),
    crowdCalls: await fillCrowd(server),
  }));
  const { program, url } = await startProgram(place);
  try {
    await timeDays(url, token, REQUESTS_PER_SECOND, 1);
    const day = await timeDays(url, token, REQUESTS_PER_SECOND, DURATION_SECONDS);
    const year: number[] = [];
    for (let index = 0; index < 40; index++) {
      const path = `/api/v1/habit/summary/${windowOf(today - 364 - index, today - index)}`;
      year.push(await timeOf(url, { token, path }));
    }
    const polls = await timeBadgePolls(url, token, habits);
    const crowded = await whileSending(url, largestCalls, () =>
      timeDays(url, token, 5, 2 * DURATION_SECONDS),
    );
    const besideCrowd = await whileSending(url, crowdCalls, () =>
      timeDays(url, token, 5, 2 * DURATION_SECONDS),
    );
    const figure = (what: string, values: number[], atMost: number): Figure => ({
      what: `${what}, 95th percentile`,
      value: percentile95(values),
      atMost,
      unit: 'ms',
    });
    return [
      figure("A day's habits at 100 requests a second", day, 15),
      figure("A year's summary", year, 60),
      figure('The poll for new badges, with a tick every minute', polls, 10),
      figure("A day's habits while another account sends its largest requests", crowded, 250),
      figure(
        "A day's habits while thirty accounts of one address ask for their largest lists",
        besideCrowd,
        300,
      ),
    ];
  } finally {
    agent.destroy();
    program.kill();
    await once(program, 'exit');
    await database?.drop();
    await rm(place.dataDir, { recursive: true, force: true });
  }
}
