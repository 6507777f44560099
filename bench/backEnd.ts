import { type ChildProcess, spawn } from 'node:child_process';
import { randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { mkdtemp, rm } from 'node:fs/promises';
import { Agent, type IncomingMessage, request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { json, text } from 'node:stream/consumers';
import { setTimeout } from 'node:timers/promises';

import { type AuthTokenReply, dayOf, type Habit, startOfDay } from '@orlenta/contract';
import { type RunningServer, startServer } from '@orlenta/server';
import { sql } from 'kysely';

import { newDatabase } from '../server/src/testing/newDatabase';

const TIME_ZONE = 'Europe/Berlin';
export const DAYS = 3 * 365;

const agent = new Agent({ keepAlive: true });

export interface Call {
  path: string;
  token?: string;
  /** JSON; with it the call is a POST. */
  body?: string;
  /** Where it seems to come from. */
  address?: string;
}

export const today = dayOf(new Date(), TIME_ZONE);

/** The request window from the start of one day to the last second of another, as the app sends it. */
export const windowOf = (from: number, to: number) =>
  [startOfDay(from, TIME_ZONE), new Date(startOfDay(to + 1, TIME_ZONE).getTime() - 1000)]
    .map((date) => date.toISOString())
    .join('/');

export const aHabit = (index: number): Partial<Habit> => ({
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

/** Uses `node:http`: at a hundred requests a second `fetch` adds as much time as the server takes. */
async function send(
  url: string,
  { path, token = '', body, address }: Call,
  headers = {},
): Promise<IncomingMessage> {
  const options = {
    agent,
    method: body ? 'POST' : 'GET',
    headers: {
      Authorization: token,
      'Content-Type': 'application/json',
      ...(address && { 'X-Forwarded-For': address }),
      ...headers,
    },
  };
  const [answer] = await once(request(url + path, options).end(body), 'response');
  if (answer.statusCode >= 300) throw new Error(`${path} answered ${await text(answer)}`);
  return answer;
}

export async function newAccount({ url }: RunningServer) {
  const post = async <Answer>(path: string, body: unknown, token?: string) =>
    (await json(await send(url, { path, token, body: JSON.stringify(body) }))) as Answer;
  const registration = await post<object>('/api/v1/user/register/silent', { language: 'en' });
  const grant = { client_id: 'bench', timezone: TIME_ZONE, ui_locales: 'en', grant_type: 'silent_code' };
  const tokens = await post<AuthTokenReply>('/auth/token', { ...grant, ...registration });
  const token = `Bearer ${tokens.access_token}`;
  const get = (path: string) => send(url, { path, token }).then(json);
  return { token, get, save: (habits: Partial<Habit>[]) => post<Habit[]>('/api/v1/habit', habits, token) };
}

export const times = <Item>(count: number, make: (index: number) => Item) =>
  Array.from({ length: count }, (_, index) => make(index));

/** Years of ticks are written directly: one by one they would take minutes. A query for all habits takes too long. */
export async function tick({ db }: RunningServer, habits: Habit[], days: number): Promise<void> {
  for (const { id } of habits) {
    await sql`
      insert into habit_day
      select id, day, 'done', now() from habit, generate_series(${today - days}::int, ${today - 1}::int) as day
      where id = ${id} and (day + position) % 7 < 6`.execute(db);
    await sql`
      update habit set mark_count = (select count(*) from habit_day where habit_id = id)
      where id = ${id}`.execute(db);
  }
}

/**
 * Fills a database and stops that server, then measures another one, which runs in a process of its own. With
 * TEST_DATABASE_URL both use that PostgreSQL server.
 */
export async function withProgram<Data, Result>(
  fill: (server: RunningServer) => Promise<Data>,
  measure: (url: string, data: Data, program: ChildProcess) => Promise<Result>,
): Promise<Result> {
  const database = await newDatabase();
  const dataDir = await mkdtemp(join(tmpdir(), 'orlenta-bench-'));
  try {
    const server = await startServer({ host: 'localhost', port: 0, dataDir, databaseUrl: database?.url });
    // Housekeeping would have vacuumed many times over the years.
    const data = await fill(server)
      .finally(() => sql`vacuum`.execute(server.db))
      .finally(() => server.close());
    const program = spawn(process.execPath, ['--import', 'tsx', 'server/src/main.ts'], {
      cwd: join(import.meta.dirname, '..'),
      env: {
        ...process.env,
        HOST: '127.0.0.1',
        PORT: '0',
        TRUSTED_PROXY: '127.0.0.1',
        DATA_DIR: dataDir,
        DATABASE_URL: database?.url ?? '',
      },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    const exit = once(program, 'exit');
    try {
      const [line] = await once(program.stdout!, 'data');
      return await measure(/http:\S+/.exec(String(line))![0], data, program);
    } finally {
      agent.destroy();
      program.kill();
      await exit;
    }
  } finally {
    await database?.drop();
    await rm(dataDir, { recursive: true, force: true });
  }
}

export async function timeOf(url: string, call: Call, headers?: object): Promise<number> {
  const start = performance.now();
  await once((await send(url, call, headers)).resume(), 'end');
  return performance.now() - start;
}

/** Sends all calls in parallel and repeats each one as soon as its response arrives. */
export async function whileSending<Result>(
  url: string,
  calls: Call[],
  measure: () => Promise<Result>,
  pauseMs = 0,
): Promise<Result> {
  let isOver = false;
  const senders = calls.map(async (call) => {
    await setTimeout(Math.random() * pauseMs);
    while (!isOver) {
      await timeOf(url, call, {
        'Accept-Encoding': 'gzip',
        ...(call.body && { 'Idempotency-Key': randomUUID() }),
      });
      await setTimeout(pauseMs);
    }
  });
  const [result] = await Promise.all([measure().finally(() => (isOver = true)), ...senders]);
  return result;
}
