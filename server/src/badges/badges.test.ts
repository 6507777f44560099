import {
  type BadgeSummary,
  calendarDay,
  type Habit,
  HabitRepeatFrequency,
  type ListedBadge,
  type NewBadge,
  startOfDay,
} from '@orlenta/contract';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { aHabit, type Person, runTestServer } from '../testing/testServer';

const { newPerson, personWith, signIn, urlOf } = runTestServer();

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-06-15T21:45:00Z') }));
afterEach(() => void vi.useRealTimers());

/** Noon in Berlin on a day counted from today, a Monday. The clock stands at a quarter to midnight. */
const at = (offset: number) =>
  new Date(
    startOfDay(calendarDay(2026, 5, 15) + offset, 'Europe/Berlin').getTime() + 12 * 3_600_000,
  ).toISOString();

async function addHabits({ post }: Person, ...changes: Partial<Habit>[]) {
  const drafts = changes.map((change) => aHabit({ startDate: at(-40), ...change }));
  return (await post<{ id: string }[]>('/api/v1/habit', drafts)).body.map(({ id }) => id);
}

async function tick({ post }: Person, habitId: string | undefined, ...offsets: number[]) {
  for (const offset of offsets) await post('/api/v1/habit/complete', { habitId, completionDate: at(offset) });
}

const reflect = ({ post }: Person, offset: number) =>
  post('/api/v1/log', {
    logData: [{ type: 'mood', data: ['3'] }],
    date: at(offset),
    startDate: at(offset),
    endDate: at(offset),
  });

const poll = async ({ get }: Person) =>
  (await get<NewBadge[]>('/api/v1/badge/notification')).body.map(({ achievementId }) => achievementId);

const earned = async ({ get }: Person) =>
  (await get<ListedBadge[]>('/api/v1/badge')).body.flatMap(({ isEarned, badgeId }) =>
    isEarned ? badgeId : [],
  );

it('reports a badge once, also to two devices at once and after unticking and ticking', async () => {
  const person = await newPerson();
  expect(await poll(person)).toEqual([]);
  const [read] = await addHabits(person, {});
  await tick(person, read, -2, -1, 0);
  // Reading the list does not use up the report.
  expect(await earned(person)).toEqual(['Habit-1', 'Streak-3', 'PerfectDay-1']);
  expect((await Promise.all([poll(person), poll(person)])).flat()).toEqual([
    'Habit-1',
    'Streak-3',
    'PerfectDay-1',
  ]);

  await tick(person, read, 0);
  expect(await poll(person)).toEqual([]);
  await tick(person, read, 0);
  expect(await poll(person)).toEqual([]);
  expect(await earned(person)).toHaveLength(3);
});

type Step = (person: Person, ids: string[]) => Promise<unknown>;

it.each<[string, Step, string[]]>([
  ['one of two is done', (person, [a]) => tick(person, a, 0), []],
  ['a gap breaks the streak', (person, [a]) => tick(person, a, -3, -1, 0), []],
  [
    'the other is skipped',
    async (person, [a, b]) => {
      await tick(person, a, 0);
      await poll(person);
      await person.post('/api/v1/habit/skip', { habitId: b, skipDate: at(0) });
    },
    ['PerfectDay-1'],
  ],
  [
    'the other is deleted',
    async (person, [a, b]) => {
      await tick(person, a, 0);
      await poll(person);
      await person.delete(`/api/v1/habit/${b}`);
    },
    ['PerfectDay-1'],
  ],
  [
    'both are skipped',
    async (person, ids) => {
      for (const habitId of ids) await person.post('/api/v1/habit/skip', { habitId, skipDate: at(0) });
    },
    [],
  ],
  [
    'a weekly habit is done on three of its days',
    async (person) => {
      const [swim] = await addHabits(person, {
        repeatFrequency: HabitRepeatFrequency.Weekly,
        repeatDays: [1],
      });
      await tick(person, swim, -14, -7);
      await poll(person);
      await tick(person, swim, 0);
    },
    ['Streak-3'],
  ],
  [
    'a streak that began a year ago reaches seven',
    async (person) => {
      const [swim] = await addHabits(person, { startDate: at(-360), repeatInterval: 60 });
      await tick(person, swim, -360, -300, -240, -180, -120, -60);
      await poll(person);
      await tick(person, swim, 0);
    },
    ['Streak-7'],
  ],
  ['three more are added', (person) => addHabits(person, {}, {}, {}), ['Habit-5']],
  ['a day is reflected on', (person) => reflect(person, 0), ['Reflection-1']],
  [
    'the reflection is deleted again',
    async (person) => {
      await reflect(person, 0);
      await person.delete('/api/v1/log', { startDate: at(0), endDate: at(0), types: ['mood'] });
    },
    [],
  ],
])('with two daily habits, when %s', async (_name, step, badges) => {
  const person = await newPerson();
  const ids = await addHabits(person, {}, {});
  await poll(person);
  await step(person, ids);
  expect(await poll(person)).toEqual(badges);
});

it('does not count a perfect day that was unticked, nor one ticked in advance before it has come', async () => {
  const person = await newPerson();
  const [read] = await addHabits(person, {});
  await tick(person, read, -12, -10, -8, -6, -4, -2);
  await poll(person);
  await tick(person, read, -12);
  await poll(person);
  await tick(person, read, 0, 1);
  expect(await poll(person)).toEqual([]);
  vi.setSystemTime(new Date('2026-06-15T22:05:00Z'));
  expect(await poll(person)).toEqual(['PerfectDay-7']);
});

it('keeps badges through a merge of accounts and adds up what both have done', async () => {
  const registered = await newPerson();
  const credentials = { email: 'badges@orlenta.example', password: 'correct horse battery' };
  await registered.post('/api/v1/user/register/match', { ...credentials, name: 'Ada', surname: 'Berg' });
  await addHabits(registered, {}, {}, {});
  const anonymous = await newPerson();
  const [read, swim] = await addHabits(anonymous, {}, {});
  await tick(anonymous, read, -2, -1, 0);
  await tick(anonymous, swim, 0);
  expect(await poll(anonymous)).toEqual(['Habit-1', 'Streak-3', 'PerfectDay-1']);

  const { body } = await signIn(
    {
      grant_type: 'password',
      username: credentials.email,
      password: credentials.password,
      current_id: anonymous.id,
    },
    { Authorization: anonymous.Authorization },
  );
  const merged = personWith(body);
  expect(await poll(merged)).toEqual(['Habit-5']);
  expect(await earned(merged)).toEqual(['Habit-1', 'Habit-5', 'Streak-3', 'PerfectDay-1']);
});

it.each([
  ['habit', ['Reflection-1']],
  ['all', []],
])('a reset of "%s" removes badges, and they can be earned again', async (dataType, left) => {
  const person = await newPerson();
  await tick(person, (await addHabits(person, {}))[0], 0);
  await reflect(person, 0);
  await poll(person);
  await person.post(`/api/v1/user/reset?dataType=${dataType}`);
  expect(await earned(person)).toEqual(left);
  await addHabits(person, {});
  expect(await poll(person)).toEqual(['Habit-1']);
  expect((await person.delete('/api/v1/user')).status).toBeLessThan(300);
});

it.each(['Europe/Berlin', 'Pacific/Auckland', 'Pacific/Honolulu'])(
  'dates a badge in %s by the day that has earned it, also when it is found later',
  async (timeZone) => {
    const now = new Date(startOfDay(calendarDay(2026, 2, 3), timeZone).getTime() + 20 * 3_600_000);
    vi.setSystemTime(now);
    const person = await newPerson(timeZone);
    const inDays = (days: number) => new Date(now.getTime() + days * 24 * 3_600_000).toISOString();
    const [read] = await addHabits(person, { startDate: inDays(-40) });
    for (const days of [-9, -8, -2, -1, 0])
      await person.post('/api/v1/habit/complete', { habitId: read, completionDate: inDays(days) });
    await person.post('/api/v1/log', {
      logData: [{ type: 'mood', data: ['3'] }],
      ...{ date: inDays(0), startDate: inDays(0), endDate: inDays(0) },
    });
    vi.setSystemTime(new Date(inDays(3)));
    const { refresh_token } = person.tokens;
    const tokens = await signIn({ grant_type: 'refresh_token', refresh_token, timezone: timeZone });
    const { body } = await personWith(tokens.body).get<ListedBadge[]>('/api/v1/badge');
    const dayOfBadge = ({ badgeId, earnedDate }: ListedBadge) =>
      earnedDate ? [[badgeId, new Date(earnedDate).toLocaleDateString('en', { timeZone })]] : [];
    expect(Object.fromEntries(body.flatMap(dayOfBadge))).toEqual({
      'Habit-1': '3/3/2026',
      'Streak-3': '3/3/2026',
      'PerfectDay-1': '2/22/2026',
      'Reflection-1': '3/3/2026',
    });
  },
);

it('sums up the five newest badges', async () => {
  const person = await newPerson();
  const ids = await addHabits(person, ...Array.from({ length: 10 }, () => ({})));
  for (const id of ids) await tick(person, id, -2, -1, 0);
  await poll(person);
  vi.setSystemTime(Date.now() + 60_000);
  await reflect(person, 0);
  const { body } = await person.get<BadgeSummary>('/api/v1/badge/summary', undefined, {
    'Accept-Language': 'ru',
  });
  expect(body.totalBadgeCount).toBe(6);
  expect(body.badges.map(({ badgeName }) => badgeName)).toEqual([
    '1 запись',
    '1 привычка',
    '5 привычек',
    '10 привычек',
    '3 раза подряд',
  ]);
});

it.each(['ar', 'de', 'es', 'fr', 'he', 'id', 'it', 'ja', 'pt', 'ru', 'tr'])(
  'gives every badge a name and a description of its own in "%s"',
  async (language) => {
    const { get } = await newPerson();
    const { body } = await get<ListedBadge[]>('/api/v1/badge', undefined, { 'Accept-Language': language });
    const texts = body.flatMap(({ badgeName, badgeDescription }) => [badgeName, badgeDescription]);
    expect(new Set([...texts, ...body.map(({ badgeNameEnglish }) => badgeNameEnglish)]).size).toBe(60);
    expect(texts.join()).not.toMatch(language === 'ar' ? /[{\d]/ : /\{/);
  },
);

it('serves a picture for every badge without a sign-in, and no other file', async () => {
  const { get } = await newPerson();
  const { body } = await get<ListedBadge[]>('/api/v1/badge');
  expect(body[1]!.listImage).toMatch(/Achievement\+Images\/Habit\/List\/Unearned\/Habit\/5\+HabitV2\.png$/);
  const arabic = await get<ListedBadge[]>('/api/v1/badge', undefined, { 'Accept-Language': 'ar' });
  const paths = [
    ...[...body, ...arabic.body].map(({ listImage }) => listImage),
    body[0]!.detailImage,
    '/media/Achievement+Images/More.png',
  ];
  const pictures = new Set<string>();
  for (const path of paths) {
    const answer = await fetch(urlOf() + path);
    expect(answer.headers.get('content-type'), path).toBe('image/png');
    pictures.add(Buffer.from(await answer.arrayBuffer()).toString('base64'));
  }
  expect(pictures.size).toBe(paths.length);
  expect((await fetch(`${urlOf()}/media/Achievement+Images/..%2Fcatalogue.ts`)).status).toBe(404);
});
