import type { Journal, LogRecord } from '@orlenta/contract';
import { expect, it } from 'vitest';

import { type Person, runTestServer } from '../testing/testServer';

const { newPerson } = runTestServer();

const day = { startDate: '2026-06-14T22:00:00.000Z', endDate: '2026-06-15T21:59:59.999Z' };
const date = '2026-06-15T10:00:00.000Z';

type Reflection = Record<string, string[]>;
const toLogs = (reflection: Reflection): LogRecord[] =>
  Object.entries(reflection).map(([type, data]) => ({ type, data }));

const write = ({ post }: Person, reflection: Reflection) =>
  post('/api/v1/log', { logData: toLogs(reflection), date, ...day });

async function read({ get }: Person): Promise<Reflection> {
  const { body } = await get<Journal>(`/api/v1/journal/${day.startDate}/${day.endDate}`);
  return Object.fromEntries(body.logs.map(({ type, data }) => [type, data.map((value) => value.data)]));
}

const ALL = ['mood', 'feeling', 'feeling_influencer', 'note'];

it.each<[string, string[], Reflection, Reflection, Reflection]>([
  ['all of it', ALL, { mood: ['1'], note: ['Old'] }, { mood: ['1'], note: ['Old'] }, {}],
  [
    'all but a new note',
    ALL,
    { mood: ['1'] },
    { mood: ['1'], note: ['New'] },
    { mood: ['1'], note: ['New'] },
  ],
  ['all when only the mood is new', ALL, { mood: ['1'] }, { mood: ['2'] }, {}],
  ['a note', ['note'], { mood: ['1'], note: ['Old'] }, { mood: ['2'], note: ['Old'] }, { mood: ['2'] }],
  [
    'no note that was written since',
    ['note'],
    { mood: ['1'], note: ['Old'] },
    { mood: ['1'], note: ['New'] },
    { mood: ['1'], note: ['New'] },
  ],
  ['what is gone already', ['note'], { mood: ['1'], note: ['Old'] }, {}, {}],
])('deletes %s from a screen that another device has overtaken', async (_, types, shown, stored, left) => {
  const person = await newPerson();
  await write(person, stored);
  await person.delete('/api/v1/log', { ...day, types, logData: toLogs(shown) });
  expect(await read(person)).toEqual(left);
});
