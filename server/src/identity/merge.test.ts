import {
  calendarDay,
  dayOf,
  FIRST_HABIT,
  type Habit,
  type HabitItem,
  type HabitStreakDetail,
  type Journal,
} from '@orlenta/contract';
import { expect, it } from 'vitest';

import { aHabit, type Person, runTestServer } from '../testing/testServer';

const { newPerson, personWith, signIn } = runTestServer();

const day = { startDate: '2026-06-14T22:00:00.000Z', endDate: '2026-06-15T21:59:59.999Z' };
const date = '2026-06-15T10:00:00.000Z';

type Reflection = Record<string, string[]>;
const write = ({ post }: Person, reflection: Reflection) =>
  post('/api/v1/log', {
    logData: Object.entries(reflection).map(([type, data]) => ({ type, data })),
    date,
    ...day,
  });

async function read({ get }: Person): Promise<Reflection> {
  const { body } = await get<Journal>(`/api/v1/journal/${day.startDate}/${day.endDate}`);
  return Object.fromEntries(body.logs.map(({ type, data }) => [type, data.map((value) => value.data)]));
}

const ASKS = 'GUEST_HAS_DATA';

async function newMember() {
  const member = await newPerson();
  const [username, password] = [`${member.id}@example.com`, 'long enough'];
  await member.post('/api/v1/user/register/match', {
    email: username,
    name: 'Ann',
    surname: 'Lee',
    password,
  });
  return { member, credentials: { grant_type: 'password', username, password } };
}

/** What the steps leave in the account after a guest has signed in to it. */
async function merge(...steps: ((users: { member: Person; guest: Person }) => Promise<unknown>)[]) {
  const [{ member, credentials }, guest] = [await newMember(), await newPerson()];
  for (const step of steps) await step({ member, guest });
  const { body } = await signIn(
    { ...credentials, current_id: guest.id },
    { Authorization: guest.Authorization },
  );
  return personWith(body);
}

const long = (letter: string) => letter.repeat(800);

it.each<[string, Reflection | undefined, Reflection, Reflection]>([
  ['has none', undefined, { mood: ['1'], note: ['New'] }, { mood: ['1'], note: ['New'] }],
  ['had one that was deleted', {}, { mood: ['1'], note: ['New'] }, { mood: ['1'], note: ['New'] }],
  [
    'has other entries',
    { mood: ['0'], feeling: ['3', '0'], feeling_influencer: ['2'], note: ['Old'] },
    { mood: ['4'], feeling: ['0', '5'], feeling_influencer: [], note: ['New'] },
    { mood: ['4'], feeling: ['3', '0', '5'], feeling_influencer: ['2'], note: ['Old\n\nNew'] },
  ],
  ['has only a mood', { mood: ['0'] }, { mood: ['0'], note: ['New'] }, { mood: ['0'], note: ['New'] }],
  ['has the same note', { note: ['Same'] }, { note: ['Same'] }, { note: ['Same'] }],
  ['has an empty note', { note: [''] }, { note: ['New'] }, { note: ['New'] }],
  [
    'has a long note',
    { note: [long('a')] },
    { note: [long('b')] },
    { note: [`${long('a')}\n\n${long('b')}`] },
  ],
])("joins a guest's reflection to an account that %s", async (_, own, guests, merged) => {
  const person = await merge(
    async ({ member }) => own && write(member, own),
    ({ guest }) => write(guest, guests),
  );
  expect(await read(person)).toEqual(merged);
});

it.each<[string, (guest: Person) => Promise<unknown>, string | undefined]>([
  ['only has the first habit', (guest) => addFirstHabit(guest, 15), undefined],
  ['has done the first habit once more', (guest) => doFirstHabit(guest, [14, 15]), ASKS],
  [
    'has edited the first habit',
    (guest) => editFirstHabit(guest, { title: 'Breathe', symbol: 'sparkles' }),
    ASKS,
  ],
  ['has renamed the first habit', (guest) => editFirstHabit(guest, { title: 'Breathe' }), ASKS],
  ['has another habit', (guest) => guest.post('/api/v1/habit', [aHabit()]), ASKS],
  ['has a reflection', (guest) => write(guest, { note: ['Secret'] }), ASKS],
  ['has no reflection any more', (guest) => write(guest, {}), undefined],
  ['has a badge of a habit that was deleted', earnBadge, ASKS],
])('asks before it merges a guest who %s', async (_, prepare, errorCode) => {
  const guest = await newPerson();
  await prepare(guest);
  const grant = { ...(await newMember()).credentials, current_id: guest.id, guest_data: 'ask' };
  const { body } = await signIn(grant, { Authorization: guest.Authorization });
  expect(body).toMatchObject(errorCode ? { errorCode } : { access_token: expect.any(String) });
  expect((await guest.get('/api/v1/user')).status).toBe(errorCode ? 200 : 401);
});

it('keeps the mood that was saved last', async () => {
  const person = await merge(
    ({ guest }) => write(guest, { mood: ['4'] }),
    ({ member }) => write(member, { mood: ['1'] }),
  );
  expect(await read(person)).toEqual({ mood: ['1'] });
});

/** Goes through the onboarding and is done with the first habit on a day of June 2026. */
async function addFirstHabit({ post }: Person, dayOfMonth: number, changes: Partial<Habit> = {}) {
  const at = `2026-06-${dayOfMonth}T10:00:00.000Z`;
  const habit = aHabit({ ...FIRST_HABIT, title: 'Take a deep breath', startDate: at });
  const { body } = await post<Habit[]>('/api/v1/habit', [{ ...habit, ...changes }]);
  await post('/api/v1/habit/complete', { habitId: body[0]!.id, completionDate: at });
  return body[0]!;
}

/** The first habit of an onboarding on the first of these days, done on each of them. */
async function doFirstHabit(person: Person, [first, ...days]: number[]) {
  const { id: habitId } = await addFirstHabit(person, first!);
  for (const dayOfMonth of days)
    await person.post('/api/v1/habit/complete', {
      habitId,
      completionDate: `2026-06-${dayOfMonth}T10:00:00.000Z`,
    });
  return habitId;
}

async function earnBadge(person: Person) {
  const id = await doFirstHabit(person, [14, 15, 16]);
  await person.get('/api/v1/badge');
  await person.delete(`/api/v1/habit/${id}`);
}

const editFirstHabit = async (person: Person, changes: Partial<Habit>) =>
  person.post('/api/v1/habit', [{ ...(await addFirstHabit(person, 14)), ...changes }]);

it.each<[string, (member: Person) => Promise<unknown>, Record<string, number>]>([
  ['has it', (member) => addFirstHabit(member, 14), { 'Take a deep breath': 2 }],
  ['did it on the same day', (member) => addFirstHabit(member, 15), { 'Take a deep breath': 1 }],
  ['has it in German', (member) => addFirstHabit(member, 14, { title: 'Atme tief' }), { 'Atme tief': 2 }],
  [
    'has edited it',
    (member) => editFirstHabit(member, { title: 'Breathe', startTimeSeconds: 0 }),
    { Breathe: 2 },
  ],
  [
    'has ended it',
    (member) => editFirstHabit(member, { title: 'Ended', endDate: '2026-06-14T10:00:00.000Z' }),
    { Ended: 1, 'Take a deep breath': 1 },
  ],
  [
    'does it only on Mondays now',
    (member) => editFirstHabit(member, { title: 'Mondays', repeatFrequency: 1, repeatDays: [1] }),
    { Mondays: 1, 'Take a deep breath': 1 },
  ],
  [
    'has deleted it',
    async (member) => member.delete(`/api/v1/habit/${(await addFirstHabit(member, 14)).id}`),
    { 'Take a deep breath': 1 },
  ],
  [
    'has another habit',
    (member) => member.post('/api/v1/habit', [aHabit()]),
    { Read: 0, 'Take a deep breath': 1 },
  ],
])("adds the guest's first habit once to an account that %s, with its ticks", async (_, prepare, ticks) => {
  const person = await merge(
    ({ member }) => prepare(member),
    ({ guest }) => addFirstHabit(guest, 15),
  );
  const { body: habits } = await person.get<Habit[]>('/api/v1/habit/list');
  const counts = habits.map(async ({ id, title }) => {
    const { body } = await person.get<HabitStreakDetail>(`/api/v1/user/habitStreak/${id}`);
    return [title, body.totalCompleted];
  });
  expect(Object.fromEntries(await Promise.all(counts))).toEqual(ticks);
  expect(habits).toHaveLength(Object.keys(ticks).length);
});

it.each<[string, number[], number[]]>([
  ['earlier', [20], [10, 12, 14, 16, 18]],
  ['later', [10, 12], [14, 16, 18, 20]],
])('counts the missed days of a first habit that the guest began %s', async (_, members, guests) => {
  const person = await merge(
    ({ member }) => doFirstHabit(member, members),
    ({ guest }) => doFirstHabit(guest, guests),
  );
  const { body: habits } = await person.get<Habit[]>('/api/v1/habit/list');
  const { body } = await person.get<HabitStreakDetail>(`/api/v1/user/habitStreak/${habits[0]!.id}`);
  expect(body).toMatchObject({ totalCompleted: 6, bestStreak: 1 });
  expect(dayOf(body.startDate!, 'Europe/Berlin')).toBe(calendarDay(2026, 5, 10));
});

const onDay = (dayOfMonth: number) => `2026-06-${dayOfMonth}T10:00:00.000Z`;

it.each<[string, (person: Person, guests: Habit) => Promise<{ status: number }>, object]>([
  [
    'ticks it',
    ({ post }, { id: habitId }) =>
      post('/api/v1/habit/complete', { habitId, completionDate: onDay(16), isCompleted: true }),
    { days: [14, 15, 16] },
  ],
  [
    'takes a tick back',
    ({ post }, { id: habitId }) =>
      post('/api/v1/habit/complete', { habitId, completionDate: onDay(15), isCompleted: false }),
    { days: [14] },
  ],
  [
    'gives it a sticker',
    ({ post }, { id: habitId }) => post('/api/v1/habit/sticker', { habitId, sticker: 'Love' }),
    { sticker: 'Love' },
  ],
  [
    'renames it',
    ({ post }, habit) =>
      post('/api/v1/habit', [
        { ...habit, title: 'Breathe', changes: { fields: ['title'], subhabitIds: [] } },
      ]),
    { title: 'Breathe' },
  ],
  [
    'adds it again',
    ({ post }, { id, ...habit }) => post('/api/v1/habit', [{ ...habit, id: null, newId: id }]),
    {},
  ],
  ['deletes it', (person, { id }) => person.delete(`/api/v1/habit/${id}`), {}],
])(
  "applies a guest's request that %s after it was joined to the account's habit",
  async (_, request, changed) => {
    let guests!: Habit;
    const person = await merge(
      ({ member }) => editFirstHabit(member, { startTimeSeconds: 0 }),
      async ({ guest }) => (guests = await addFirstHabit(guest, 15)),
    );
    await request(person, guests);
    const { body: habits } = await person.get<Habit[]>('/api/v1/habit/list');
    const { body: item } = await person.get<HabitItem>(`/api/v1/habit/${guests.id}/${onDay(15)}`);
    const { body: streak } = await person.get<HabitStreakDetail>(`/api/v1/user/habitStreak/${guests.id}`);
    expect(habits).toHaveLength(1);
    const days = streak.completedDates.map((date) => new Date(date).getUTCDate());
    expect({ ...habits[0], sticker: item.sticker, days }).toMatchObject({
      title: 'Take a deep breath',
      startTimeSeconds: 0,
      sticker: null,
      days: [14, 15],
      ...changed,
    });
  },
);

it.each([
  ['that names its changes', { changes: { fields: ['title'], subhabitIds: [] } }],
  ['that sends the whole habit', {}],
])('keeps the name that a guest has given to the first habit, in an app %s', async (_name, changes) => {
  const person = await merge(
    ({ member }) => addFirstHabit(member, 14),
    ({ guest }) => editFirstHabit(guest, { title: 'Breathe', ...changes }),
  );
  const { body: habits } = await person.get<Habit[]>('/api/v1/habit/list');
  expect(habits.map(({ title }) => title)).toEqual(['Take a deep breath', 'Breathe']);
});
