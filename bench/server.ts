import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtemp, rm } from 'node:fs/promises';
import { Agent, get } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { dayOf, type Habit, startOfDay } from '@orlenta/contract';
import { startServer } from '@orlenta/server';
import { sql } from 'kysely';

import { openDatabase } from '../server/src/database/openDatabase';
import type { Figure } from './figure';

const TIME_ZONE = 'Europe/Berlin';
const HABITS = 50;
const DAYS = 3 * 365;
const REQUESTS_A_SECOND = 100;
const SECONDS = 10;
const POLLS_PER_TICK = 6;

const today = dayOf(new Date(), TIME_ZONE);

/** From the first moment of a day to the last second of another, as the app asks. */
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

/** An account with years of ticks, which are written directly: one by one they would take minutes. */
async function fill(dataDir: string): Promise<string> {
  const server = await startServer({ host: 'localhost', port: 0, dataDir });
  const post = async (path: string, body: object | URLSearchParams, token = '') => {
    const isForm = body instanceof URLSearchParams;
    const answer = await fetch(server.url + path, {
      method: 'POST',
      headers: { Authorization: token, ...(!isForm && { 'Content-Type': 'application/json' }) },
      body: isForm ? body : JSON.stringify(body),
    });
    return answer.json();
  };
  const registration = await post('/api/v1/user/register/silent', { language: 'en', timezone: TIME_ZONE });
  const grant = { client_id: 'bench', timezone: TIME_ZONE, ui_locales: 'en', grant_type: 'silent_code' };
  const tokens = await post('/auth/token', new URLSearchParams({ ...grant, ...registration }));
  const token = `Bearer ${tokens.access_token}`;
  await post(
    '/api/v1/habit',
    Array.from({ length: HABITS }, (_, index) => aHabit(index)),
    token,
  );
  await server.close();

  const { db, close } = await openDatabase({ folder: join(dataDir, 'database') });
  await sql`
    insert into habit_day
    select id, day, 'done', now() from habit, generate_series(${today - DAYS}::int, ${today - 1}::int) as day
    where (day + position) % 7 < 6`.execute(db);
  await close();
  return token;
}

async function startProgram(dataDir: string): Promise<{ program: ChildProcess; url: string }> {
  const program = spawn(process.execPath, ['--import', 'tsx', 'server/src/main.ts'], {
    cwd: join(import.meta.dirname, '..'),
    env: { ...process.env, PORT: '0', DATA_DIR: dataDir, DATABASE_URL: '' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const [line] = await once(program.stdout!, 'data');
  return { program, url: /http:\S+/.exec(String(line))![0] };
}

const percentile95 = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length * 0.95)]!;

/** How fast the back end answers somebody with fifty habits and three years behind them. */
export async function measureServer(): Promise<Figure[]> {
  const dataDir = await mkdtemp(join(tmpdir(), 'orlenta-bench-'));
  const Authorization = await fill(dataDir);
  const { program, url } = await startProgram(dataDir);
  const agent = new Agent({ keepAlive: true });
  // Not with `fetch`: at this rate it takes as long as the server.
  const tick = (habitId: string) =>
    fetch(`${url}/api/v1/habit/complete`, {
      method: 'POST',
      headers: { Authorization, 'Content-Type': 'application/json' },
      body: JSON.stringify({ habitId, completionDate: new Date().toISOString() }),
    });
  const timeOf = async (path: string) => {
    const start = performance.now();
    const [answer] = await once(get(url + path, { agent, headers: { Authorization } }), 'response');
    await once(answer.resume(), 'end');
    if (answer.statusCode !== 200) throw new Error(`${path} answered ${answer.statusCode}.`);
    return performance.now() - start;
  };
  /** Sends by the clock, whether or not the answers keep up. */
  const timesAtRate = (pathOf: (index: number) => string, count: number) =>
    Promise.all(
      Array.from({ length: count }, async (_, index) => {
        await new Promise((resolve) => setTimeout(resolve, (index * 1000) / REQUESTS_A_SECOND));
        return timeOf(pathOf(index));
      }),
    );
  try {
    const dayPath = (index: number) => {
      const day = today - (index % DAYS);
      return `/api/v1/habit/details/${windowOf(day, day)}?timestamp=${index}`;
    };
    await timesAtRate(dayPath, REQUESTS_A_SECOND);
    const day = await timesAtRate(dayPath, REQUESTS_A_SECOND * SECONDS);
    const year: number[] = [];
    for (let index = 0; index < 40; index++) {
      year.push(await timeOf(`/api/v1/habit/summary/${windowOf(today - 364 - index, today - index)}`));
    }
    const POLL = '/api/v1/badge/notification';
    await timeOf(POLL);
    const habits: { id: string }[] = await (
      await fetch(`${url}/api/v1/habit/list`, { headers: { Authorization } })
    ).json();
    const polls: number[] = [];
    for (let index = 0; index < 500; index++) {
      if (index % POLLS_PER_TICK === 0) await tick(habits[index % HABITS]!.id);
      polls.push(await timeOf(POLL));
    }
    return [
      {
        what: "A day's habits at 100 requests a second, 95th percentile",
        value: percentile95(day),
        atMost: 15,
        unit: 'ms',
      },
      { what: "A year's summary, 95th percentile", value: percentile95(year), atMost: 60, unit: 'ms' },
      {
        what: 'The poll for new badges, with a tick every minute, 95th percentile',
        value: percentile95(polls),
        atMost: 10,
        unit: 'ms',
      },
    ];
  } finally {
    agent.destroy();
    program.kill();
    await once(program, 'exit');
    await rm(dataDir, { recursive: true, force: true });
  }
}
