import { setTimeout } from 'node:timers/promises';

import { type Habit, MAX_SUBHABITS } from '@orlenta/contract';
import type { RunningServer } from '@orlenta/server';
import { sql } from 'kysely';

import {
  aHabit,
  type Call,
  DAYS,
  newAccount,
  tick,
  timeOf,
  times,
  today,
  whileSending,
  windowOf,
  withProgram,
} from './backEnd';
import type { Figure } from './figure';

export const HABITS = 50;
const REQUESTS_PER_SECOND = 100;
const DURATION_SECONDS = 10;
const POLLS_PER_TICK = 6;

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

const percentile95 = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length * 0.95)]!;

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

const fill = async (server: RunningServer) => ({
  ...(await fillUsualAccount(server)),
  largestCalls: await fillLargestAccount(server),
  crowdCalls: await fillCrowd(server),
});

/** Measures response times for an account with fifty habits and three years of history. */
export const measureServer = () =>
  withProgram(fill, async (url, { token, habits, largestCalls, crowdCalls }): Promise<Figure[]> => {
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
  });
