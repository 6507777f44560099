import {
  calendarDay,
  type HabitPreset,
  type Journal,
  startOfDay,
  type UserDetail,
  type UserSummary,
} from '@orlenta/contract';
import { sql } from 'kysely';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { aHabit, type Person, runTestServer } from '../testing/testServer';

const { newPerson, server } = runTestServer();

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-29T10:00:00Z') }));
afterEach(() => void vi.useRealTimers());

const today = calendarDay(2026, 2, 29);
const at = (offset: number, hour = 12) =>
  new Date(startOfDay(today + offset, 'Europe/Berlin').getTime() + hour * 3_600_000).toISOString();
const endOf = (offset: number, rest = 1) => new Date(Date.parse(at(offset + 1, 0)) - rest).toISOString();

const detailOf = async ({ get }: Person) => (await get<UserDetail>('/api/v1/user/detail')).body;

it('stores the profile, including unknown fields, and computes the statistics', async () => {
  const person = await newPerson();
  expect((await person.get('/api/v1/user/detail')).status).toBe(204);
  expect((await person.get('/api/v1/user/summary')).status).toBe(204);

  const answers = { nickname: 'Ada', gender: 0, focus: { level: [1, null] } };
  await person.post('/api/v1/user/onboard', answers);
  await person.post('/api/v1/habit', [aHabit(), aHabit()]);
  for (const offset of [-5, -4, -3, -1, -1, 0]) {
    await person.post('/api/v1/user/open-app/log', { date: at(offset, offset + 6) });
  }
  const detail = await detailOf(person);
  expect(detail).toEqual({
    ...answers,
    onboardingCompleted: true,
    committedDayCount: 5,
    committedHabitCount: 2,
    currentStreak: 2,
    bestStreak: 3,
  });

  await person.post('/api/v1/user/onboard', { ...detail, nickname: 'Bea', currentStreak: 99 });
  expect(await detailOf(person)).toEqual({ ...detail, nickname: 'Bea' });
  expect((await person.get<UserSummary>('/api/v1/user/summary')).body).toEqual({
    ...answers,
    nickname: 'Bea',
    onboardingCompleted: true,
  });
});

const journalOf = async ({ get }: Person, start: string, end: string) =>
  (await get<Journal>(`/api/v1/journal/${start}/${end}`)).body;

const write = ({ post }: Person, offset: number, logData: { type: string; data: string[] }[]) =>
  post('/api/v1/log', {
    logData,
    date: at(offset, 22),
    startDate: at(offset, 0),
    endDate: endOf(offset, 1000),
  });

it('replaces the reflection of a day as a whole, and deletes parts of it', async () => {
  const person = await newPerson();
  await write(person, -1, [{ type: 'mood', data: ['0'] }]);
  await write(person, 0, [
    { type: 'mood', data: ['4'] },
    { type: 'feeling', data: ['1', '2'] },
  ]);
  const second = [
    { type: 'mood', data: ['1'] },
    { type: 'note', data: ['Good day 🌞'] },
  ];
  await write(person, 0, second);
  const day = async (offset: number) => (await journalOf(person, at(offset, 0), endOf(offset))).logs;
  expect(await day(0)).toEqual(
    second.map(({ type, data }) => ({ type, date: at(0, 22), data: [{ data: data[0], dataType: null }] })),
  );
  const deletion = { startDate: at(0, 0), endDate: endOf(0), types: ['mood', 'feeling'] };
  expect((await person.delete('/api/v1/log', deletion)).status).toBe(204);
  expect((await day(0)).map(({ type }) => type)).toEqual(['note']);
  expect((await day(-1)).map(({ type }) => type)).toEqual(['mood']);
  // The journal asks for months that begin and end in the middle of a day.
  expect((await journalOf(person, at(-90), at(0))).logs).toHaveLength(2);
});

it('writes only the reflections that lose something when a type is deleted', async () => {
  const person = await newPerson();
  await write(person, -1, [{ type: 'note', data: ['Kept'] }]);
  await write(person, 0, [{ type: 'mood', data: ['4'] }]);
  /** The place of each row changes whenever it is written. */
  const places = async () => {
    const rows = server()
      .db.selectFrom('reflection')
      .select(sql<string>`ctid::text`.as('place'));
    return (await rows.where('accountId', '=', person.id).orderBy('day').execute()).map(({ place }) => place);
  };
  const before = await places();
  await person.delete('/api/v1/log', { startDate: at(-9), endDate: at(0), types: ['mood'] });
  const after = await places();
  expect(after.map((place, index) => place === before[index])).toEqual([true, false]);
});

it.each([
  ['habit', { committedHabitCount: 0, committedDayCount: 1, nickname: 'Ada' }, 1],
  ['all', undefined, 0],
])('resets %s', async (dataType, detail, logs) => {
  const person = await newPerson();
  await person.post('/api/v1/user/onboard', { nickname: 'Ada' });
  await person.post('/api/v1/habit', [aHabit()]);
  await person.post('/api/v1/user/open-app/log', { date: at(0) });
  await write(person, 0, [{ type: 'mood', data: ['0'] }]);
  expect((await person.post(`/api/v1/user/reset?dataType=${dataType}`)).status).toBe(204);
  const left = await detailOf(person);
  expect(detail ? left : left || undefined).toEqual(detail && expect.objectContaining(detail));
  expect(await journalOf(person, at(0, 0), endOf(0))).toMatchObject({
    habits: [],
    logs: Array(logs).fill({}),
  });
});

it('offers presets that can be saved unchanged and are then due today', async () => {
  const person = await newPerson();
  const { body: presets } = await person.get<HabitPreset[]>('/api/v1/habit/presets');
  const drafts = presets.map((preset) => ({ ...preset, id: null, presetId: preset.id }));
  expect((await person.post('/api/v1/habit', drafts)).status).toBe(200);
  const items = (await journalOf(person, at(0, 0), endOf(0))).habits.map(({ title }) => title);
  expect(items.toSorted()).toEqual(presets.map(({ title }) => title).toSorted());
});

it.each([
  ['en-GB', 'Drink water', 'Title not valid!'],
  ['xx, de;q=0.9, en;q=0.5', 'Wasser trinken', 'Titel ungültig!'],
  ['ar', 'شرب الماء', 'العنوان غير صالح!'],
  ['xx', 'Drink water', 'Title not valid!'],
])('responds in the language of %s', async (language, title, message) => {
  const person = await newPerson();
  const headers = { 'Accept-Language': language };
  const { body: presets } = await person.get<HabitPreset[]>('/api/v1/habit/presets', undefined, headers);
  expect(presets.find(({ id }) => id === 'drinkWater')).toMatchObject({ title });
  expect(new Set(presets.map(({ category }) => category)).size).toBe(8);
  const refusal = await person.post('/api/v1/habit', [aHabit({ title: ' ' })], headers);
  expect(refusal.body.errorMessage).toBe(message);
});
