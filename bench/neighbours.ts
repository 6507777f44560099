import type { ChildProcess } from 'node:child_process';
import { execFileSync } from 'node:child_process';
import { setTimeout } from 'node:timers/promises';

import type { Habit } from '@orlenta/contract';
import type { RunningServer } from '@orlenta/server';

import {
  aHabit,
  type Call,
  newAccount,
  timeOf,
  times,
  today,
  whileSending,
  windowOf,
  withProgram,
} from './backEnd';
import { type Figure, median } from './figure';

const DURATION_MS = 12_000;
const PAUSE_MS = 200;
const READERS = 95;
const READ_DAYS = 80;
const SIGN_UPS = 700;
const SIGN_UP_BYTES = 252_000;
const SHARED_ADDRESS = '203.0.113.1';
const OTHER_ADDRESS = '198.51.100.1';

interface Person {
  token: string;
  habits: Habit[];
}

async function newPerson(server: RunningServer, habitCount: number): Promise<Person> {
  const { token, save } = await newAccount(server);
  return { token, habits: await save(times(habitCount, aHabit)) };
}

const listOf = ({ token }: Person, address: string, days: number): Call => ({
  token,
  address,
  path: `/api/v1/habit/details/${windowOf(today - days + 1, today)}`,
});

const tickOf = ({ token, habits }: Person, address: string, index: number): Call => ({
  token,
  address,
  path: '/api/v1/habit/complete',
  body: JSON.stringify({
    habitId: habits[index % habits.length]!.id,
    completionDate: new Date(Date.now() - index * 60_000),
    isCompleted: index % 2 === 0,
  }),
});

/** Opens the day's list and ticks a habit, again and again. */
async function timeVisits(url: string, person: Person, address: string) {
  const [lists, ticks]: [number[], number[]] = [[], []];
  const end = performance.now() + DURATION_MS;
  do {
    lists.push(await timeOf(url, listOf(person, address, 1)));
    ticks.push(await timeOf(url, tickOf(person, address, lists.length)));
    await setTimeout(PAUSE_MS);
  } while (performance.now() < end);
  return { list: median(lists), tick: median(ticks) };
}

const memoryOf = ({ pid }: ChildProcess) =>
  Number(execFileSync('ps', ['-o', 'rss=', '-p', String(pid)], { encoding: 'utf8' })) / 1000;

/** Returns the memory that the burst takes at its peak. */
async function burst(url: string, program: ChildProcess): Promise<number> {
  // As many values as are accepted: parsed, they take many times the memory.
  const values = times(24_000, () => ({}));
  const body = JSON.stringify({
    language: 'en',
    values,
    text: 'x'.repeat(SIGN_UP_BYTES - 3 * values.length),
  });
  const call = { path: '/api/v1/user/register/silent', address: SHARED_ADDRESS, body };
  const before = memoryOf(program);
  let [peak, isOver] = [before, false];
  const burst = Promise.allSettled(times(SIGN_UPS, () => timeOf(url, call))).then(() => (isOver = true));
  while (!isOver) {
    await setTimeout(50);
    peak = Math.max(peak, memoryOf(program));
  }
  await burst;
  return peak - before;
}

const fill = async (server: RunningServer) => {
  const people: Person[] = [];
  for (let count = 0; count < READERS + 5; count++) people.push(await newPerson(server, 45));
  return { people, stranger: await newPerson(server, 20), neighbour: await newPerson(server, 20) };
};

/** What somebody in another network and a neighbour at the same address notice of what others do. */
export const measureNeighbours = () =>
  withProgram(fill, async (url, { people, stranger, neighbour }, program): Promise<Figure[]> => {
    const figures: Figure[] = [];
    async function measure(
      others: string,
      calls: Call[],
      atMost: [number, number, number, number],
      pauseMs?: number,
    ) {
      const [far, near] = await whileSending(
        url,
        calls,
        () =>
          Promise.all([timeVisits(url, stranger, OTHER_ADDRESS), timeVisits(url, neighbour, SHARED_ADDRESS)]),
        pauseMs,
      );
      const add = (what: string, value: number, index: number) =>
        figures.push({
          what: `${what}, beside ${others}, median`,
          value,
          unit: 'ms',
          atMost: atMost[index]!,
        });
      add("A day's habits in another network", far.list, 0);
      add('A tick in another network', far.tick, 1);
      add("A day's habits at the same address", near.list, 2);
      add('A tick at the same address', near.tick, 3);
    }

    await measure(
      'a hundred usual users of one address',
      people.map((person) => listOf(person, SHARED_ADDRESS, 1)),
      [15, 15, 20, 20],
      1000,
    );
    await measure(
      `${READERS} accounts of one address that read ${READ_DAYS} days without pause`,
      people.slice(0, READERS).map((person) => listOf(person, SHARED_ADDRESS, READ_DAYS)),
      [100, 100, 1000, 1000],
    );
    await measure(
      `ten networks of five such readers`,
      people.slice(0, 50).map((person, index) => listOf(person, `203.0.${index % 10}.1`, READ_DAYS)),
      [200, 200, 1000, 1000],
    );
    figures.push({
      what: `Memory for ${SIGN_UPS} large sign-ups at once`,
      value: await burst(url, program),
      unit: 'MB',
      atMost: 500,
    });
    return figures;
  });
