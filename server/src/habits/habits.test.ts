import { randomUUID } from 'node:crypto';

import {
  calendarDay,
  type Habit,
  type HabitDaySummary,
  type HabitItem,
  HabitRepeatFrequency,
  type HabitStreakDetail,
  type HabitStreakPage,
  type HabitToSave,
  type Journal,
  startOfDay,
} from '@orlenta/contract';
import { sql } from 'kysely';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

import { aHabit, type Person, runTestServer } from '../testing/testServer';

const { newPerson, personWith, signIn, server } = runTestServer();
const { Weekly, Monthly } = HabitRepeatFrequency;

/** Noon in Berlin on a Sunday on which the clocks went forward. */
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-29T10:00:00Z') }));
afterEach(() => void vi.useRealTimers());
const today = calendarDay(2026, 2, 29);

/** A local time on a day counted from today. */
const at = (offset: number, hour = 12, timeZone = 'Europe/Berlin') =>
  new Date(startOfDay(today + offset, timeZone).getTime() + hour * 3_600_000).toISOString();

const windowOf = (from: number, to = from, timeZone?: string) =>
  `${at(from, 0, timeZone)}/${new Date(Date.parse(at(to + 1, 0, timeZone)) - 1000).toISOString()}`;

const itemsOn = async ({ get }: Person, offset: number, timeZone?: string) =>
  (await get<HabitItem[]>(`/api/v1/habit/details/${windowOf(offset, offset, timeZone)}?timestamp=1`)).body;

const save = async ({ post }: Person, ...habits: HabitToSave[]) =>
  (await post<(Habit & { id: string })[]>('/api/v1/habit', habits)).body;

const tick = ({ post }: Person, habitId: string, completionDate: string) =>
  post('/api/v1/habit/complete', { habitId, completionDate });

const skip = ({ post }: Person, habitId: string, skipDate: string) =>
  post('/api/v1/habit/skip', { habitId, skipDate });

it('saves habits in order and gives every field back, zeros included', async () => {
  const person = await newPerson();
  const subhabits = [{ id: null, habitId: null, title: 'Page 1', isCompleted: false }];
  const drafts = [
    aHabit({ title: 'First', subhabits, endDate: at(9), endTimeSeconds: 60 }),
    aHabit({ title: 'Once', isRepeated: false, repeatFrequency: null, repeatInterval: null }),
  ];
  const saved = await save(person, ...drafts);
  const [first, once] = saved;
  expect(once).toEqual({ ...drafts[1], id: expect.any(String), createdDate: expect.any(String) });
  expect(first).toMatchObject({
    ...drafts[0],
    id: expect.any(String),
    subhabits: [{ title: 'Page 1', habitId: first!.id }],
  });
  expect((await person.get('/api/v1/habit/list')).body).toEqual(saved);
  expect((await person.get(`/api/v1/habit/${first!.id}`)).body).toEqual(first);
});

it.each([
  ['a blank title', { title: '  ' }, 'TITLE_NOT_VALID', 'Title not valid!'],
  ['a title of 41 letters', { title: 'x'.repeat(41) }, 'TITLE_NOT_VALID', 'Title not valid!'],
  ['a week without days', { repeatFrequency: Weekly }, 'REPEAT_NOT_VALID', /which days/],
  ['an end before the start', { endDate: '2020-01-01T00:00:00.000Z' }, 'END_BEFORE_START', /end date/],
  ['a date that is none', { startDate: '2026-02-31T00:00:00.000Z' }, 'NOT_VALID', /startDate/],
  ['text for a number', { goalAmount: '2' as never }, 'NOT_VALID', /goalAmount/],
])('refuses %s, and with it the whole list', async (_name, fault, errorCode, errorMessage) => {
  const person = await newPerson();
  const { status, body } = await person.post('/api/v1/habit', [aHabit(), aHabit(fault)]);
  expect([status, body.errorCode]).toEqual([400, errorCode]);
  expect(body.errorMessage).toMatch(errorMessage);
  expect((await person.get('/api/v1/habit/list')).body).toEqual([]);
});

describe.each([
  ['Pacific/Tongatapu', 'UTC+13'],
  ['America/Los_Angeles', 'UTC-8'],
  ['Europe/Berlin', 'a day of 23 hours'],
])('in %s, %s', (timeZone) => {
  it('a tick just after and just before midnight belongs to its local day', async () => {
    const person = await newPerson(timeZone);
    const [habit] = await save(person, aHabit({ startDate: at(-3, 1, timeZone) }));
    const lastMinute = new Date(Date.parse(at(1, 0, timeZone)) - 60_000).toISOString();
    for (const moment of [at(0, 0.01, timeZone), lastMinute]) {
      await tick(person, habit!.id, moment);
      const days = await Promise.all([-1, 0, 1].map((offset) => itemsOn(person, offset, timeZone)));
      expect(days.map(([item]) => item?.isCompleted)).toEqual([false, true, false]);
      expect(days[1]![0]).toMatchObject({ completionDate: moment, date: at(0, 0, timeZone) });
      await tick(person, habit!.id, moment);
      expect((await itemsOn(person, 0, timeZone))[0]).toMatchObject({
        isCompleted: false,
        completionDate: null,
      });
    }
  });
});

it('keeps every day where it was when the person moves to another time zone', async () => {
  const person = await newPerson();
  const once = { isRepeated: false, repeatFrequency: null, startDate: at(0, 22) };
  const [habit] = await save(person, aHabit(once));
  await tick(person, habit!.id, at(0, 22));
  await person.post('/api/v1/user/timezone', { timezone: 'Asia/Tokyo' });
  expect(await itemsOn(person, 1, 'Asia/Tokyo')).toEqual([]);
  const [item] = await itemsOn(person, 0, 'Asia/Tokyo');
  expect(item).toMatchObject({ isCompleted: true, startDate: at(0, 0, 'Asia/Tokyo') });
});

it('gives each device its own today', async () => {
  const phone = await newPerson('Asia/Tokyo');
  await phone.post('/api/v1/user/register/match', {
    email: 'traveller@example.com',
    name: 'Ada',
    surname: 'Berg',
    password: 'six letters',
  });
  const grant = { grant_type: 'password', username: 'traveller@example.com', password: 'six letters' };
  const computer = personWith((await signIn({ ...grant, timezone: 'America/Los_Angeles' })).body);
  const [habit] = await save(phone, aHabit({ startDate: at(-5) }));
  // Shortly after midnight in Tokyo, and still the day before in most of the world.
  await tick(phone, habit!.id, at(0, 0.5, 'Asia/Tokyo'));
  for (const [device, timeZone] of [
    [phone, 'Asia/Tokyo'],
    [computer, 'America/Los_Angeles'],
  ] as const) {
    const days = await Promise.all([-1, 0].map((offset) => itemsOn(device, offset, timeZone)));
    expect(days.map(([item]) => item?.isCompleted)).toEqual([false, true]);
  }
});

it('details, summary, journal and streaks agree on every day', async () => {
  const person = await newPerson();
  const startDate = at(-40, 23);
  const habits = await save(
    person,
    aHabit({ title: 'daily', startDate }),
    aHabit({ title: 'third day', startDate, repeatInterval: 3, endDate: at(-3) }),
    aHabit({ title: 'weeks', startDate, repeatFrequency: Weekly, repeatInterval: 2, repeatDays: [0, 3] }),
    aHabit({ title: 'months', startDate, repeatFrequency: Monthly, repeatDays: [28, 1] }),
    aHabit({ title: 'once', startDate: at(-8), isRepeated: false, repeatFrequency: null }),
  );
  // A fixed sample of ticks and skips; what is not planned on its day is refused.
  for (const [index, { id }] of habits.entries()) {
    for (let offset = -40; offset <= 0; offset++) {
      const sample = (offset * 7 + index * 5 + 4000) % 11;
      if (sample < 6) await tick(person, id, at(offset, sample * 4));
      if (sample === 7) await skip(person, id, at(offset));
    }
  }
  // The plan changes today; the days behind stay as they were.
  const before = await itemsOn(person, -1);
  await save(person, { ...habits[0]!, repeatFrequency: Weekly, repeatDays: [1] });
  expect(await itemsOn(person, -1)).toEqual(before);

  const summary = (await person.get<HabitDaySummary[]>(`/api/v1/habit/summary/${windowOf(-45, 5)}`)).body;
  const journal = (await person.get<Journal>(`/api/v1/journal/${windowOf(-45, 5)}`)).body;
  const details: HabitItem[] = [];
  for (let offset = -45; offset <= 5; offset++) {
    const items = await itemsOn(person, offset);
    details.push(...items);
    const date = at(offset, 0);
    const doneCount = items.filter(({ isCompleted }) => isCompleted).length;
    expect(summary.filter((row) => row.date === date)).toEqual(
      items.length ? [{ date, totalCount: items.length, doneCount }] : [],
    );
  }
  expect(details).toMatchObject(journal.habits);
  expect(journal.habits[0]).toMatchObject({ title: details[0]!.title, date: details[0]!.date });
  expect(details.filter(({ isCompleted }) => isCompleted).length).toBeGreaterThan(30);

  for (const { id } of habits) {
    const streak = (await person.get<HabitStreakDetail>(`/api/v1/user/habitStreak/${id}`)).body;
    const done = details.filter((item) => item.id === id && item.isCompleted);
    expect(streak.completedDates).toEqual(done.map(({ completionDate }) => completionDate));
  }
});

it('makes a habit done or open as the request says, however often, and toggles without a wish', async () => {
  const person = await newPerson();
  const [habit] = await save(person, aHabit());
  const states: (boolean | undefined)[] = [];
  const wishes = [false, true, true, undefined, undefined, false, false, undefined];
  for (const isCompleted of wishes) {
    await person.post('/api/v1/habit/complete', { habitId: habit!.id, completionDate: at(0), isCompleted });
    states.push((await itemsOn(person, 0))[0]?.isCompleted);
  }
  expect(states).toEqual([false, true, true, false, true, false, false, true]);
});

const subhabit = (title: string, newId?: string) => ({
  id: null,
  habitId: null,
  title,
  isCompleted: false,
  newId,
});

it('adds a new habit once, however its form has changed before the next request', async () => {
  const person = await newPerson();
  const [newId, stepId] = [randomUUID(), randomUUID()];
  const draft = { ...aHabit({ title: 'Red', startDate: at(-2) }), newId };
  await save(person, { ...draft, subhabits: [subhabit('Step', stepId)] }, aHabit({ title: 'Other' }));
  await tick(person, newId, at(-1));
  await person.post('/api/v1/habit/subhabit/complete', [{ subhabitId: stepId, completionDate: at(0) }]);

  await save(person, {
    ...draft,
    title: 'Read',
    subhabits: [subhabit('First step', stepId), subhabit('Next')],
  });
  const habits = (await person.get<Habit[]>('/api/v1/habit/list')).body;
  expect(habits.map(({ id, title }) => [title, id === newId])).toEqual([
    ['Read', true],
    ['Other', false],
  ]);
  const days = await Promise.all([-1, 0].map(async (offset) => (await itemsOn(person, offset))[0]));
  expect(days).toMatchObject([
    { title: 'Read', isCompleted: true },
    { subhabits: [{ title: 'First step', isCompleted: true }, { title: 'Next' }] },
  ]);
});

describe('an edit', () => {
  const stored = aHabit({ title: 'Swim', subhabits: [subhabit('Goggles'), subhabit('Towel')] });
  const titlesOf = ({ subhabits }: Habit) => subhabits?.map(({ title }) => title);

  it('changes only what it names, and keeps what another device has changed since', async () => {
    const person = await newPerson();
    const [loaded] = await save(person, stored);
    const [goggles, towel] = loaded!.subhabits!;
    await save(person, {
      ...loaded!,
      title: 'Swim far',
      goalAmount: 9,
      subhabits: [goggles!, towel!, subhabit('Soap')],
    });

    const bottleId = randomUUID();
    const edit: HabitToSave = {
      ...loaded!,
      symbol: 'star',
      subhabits: [{ ...towel!, title: 'Big towel' }, subhabit('Bottle', bottleId)],
      changes: { fields: ['symbol'], subhabitIds: [goggles!.id!, towel!.id!, bottleId] },
    };
    // The second time as after a lost response.
    for (let press = 0; press < 2; press++) {
      const [saved] = await save(person, edit);
      expect(saved).toMatchObject({ title: 'Swim far', goalAmount: 9, symbol: 'star' });
      expect(titlesOf(saved!)).toEqual(['Big towel', 'Soap', 'Bottle']);
    }
    // The new sub-task is taken back, and its row was stored already.
    const [saved] = await save(person, { ...edit, subhabits: edit.subhabits!.slice(0, 1) });
    expect(titlesOf(saved!)).toEqual(['Big towel', 'Soap']);
  });

  it('that names a habit twice is answered with it once, as the later entry has it', async () => {
    const person = await newPerson();
    const [habit] = await save(person, aHabit({ title: 'Read' }));
    const edits = ['Write', 'Draw'].map((title) => aHabit({ id: habit!.id, title }));
    expect((await save(person, ...edits)).map(({ title }) => title)).toEqual(['Draw']);
  });

  it('changes the days from today on, and what was done stays done', async () => {
    const person = await newPerson();
    const [habit] = await save(person, aHabit({ title: 'Run', startDate: at(-5) }));
    await tick(person, habit!.id, at(-2));
    await tick(person, habit!.id, at(0));
    await save(person, { ...habit!, title: 'Swim', repeatFrequency: Weekly, repeatDays: [2] });
    const titles = async (offset: number) =>
      (await itemsOn(person, offset)).map(({ title, isCompleted }) => `${title} ${isCompleted}`);
    expect(await Promise.all([-2, -1, 0, 1, 2].map(titles))).toEqual([
      ['Run true'],
      ['Run false'],
      ['Swim true'],
      [],
      ['Swim false'],
    ]);
  });

  it('moves a one-time habit that was missed', async () => {
    const person = await newPerson();
    const [habit] = await save(
      person,
      aHabit({ startDate: at(-1), isRepeated: false, repeatFrequency: null }),
    );
    await save(person, { ...habit!, startDate: at(0) });
    expect([await itemsOn(person, -1), (await itemsOn(person, 0)).length]).toEqual([[], 1]);
  });

  const once = { isRepeated: false, repeatFrequency: null };
  const openDays = async (person: Person, offsets: number[]) => {
    const days = await Promise.all(offsets.map((offset) => itemsOn(person, offset)));
    return offsets.filter((_, index) => days[index]!.some(({ isCompleted }) => !isCompleted));
  };

  it.each([
    ['a one-time habit that was missed', at(-3), [-3, 0, 2]],
    ['a one-time habit of a coming day', at(1), [1, 3]],
  ])('makes %s repeat from today at the earliest', async (_name, startDate, expected) => {
    const person = await newPerson();
    const [habit] = await save(person, aHabit({ ...once, startDate }));
    // The second time as after a lost response.
    for (let press = 0; press < 2; press++) {
      await save(person, { ...habit!, isRepeated: true, repeatFrequency: 0, repeatInterval: 2 });
      expect(await openDays(person, [-3, -2, -1, 0, 1, 2, 3])).toEqual(expected);
    }
  });

  it.each([
    ['a daily habit', {}],
    ['a one-time habit', once],
  ])('shows %s on the day to which it is moved, although it was skipped there', async (_name, plan) => {
    const person = await newPerson();
    const [habit] = await save(person, aHabit(plan));
    await skip(person, habit!.id, at(0));
    const [renamed] = await save(person, { ...habit!, title: 'Renamed' });
    expect(await openDays(person, [0])).toEqual([]);
    if (!habit!.isRepeated) await save(person, { ...renamed!, startDate: at(1) });
    await save(person, { ...renamed!, ...once, startDate: at(0) });
    expect(await openDays(person, [0, 1])).toEqual([0]);
  });

  it('ends a repetition with one day, which is neither past nor limited by the old end', async () => {
    const person = await newPerson();
    const [habit] = await save(person, aHabit({ startDate: at(-2), endDate: at(4) }));
    const [moved] = await save(person, { ...habit!, ...once, startDate: at(6) });
    expect(moved).toMatchObject({ isRepeated: false, endDate: null });
    expect(await openDays(person, [-2, -1, 0, 4, 6])).toEqual([-2, -1, 6]);

    const [other] = await save(person, aHabit({ startDate: at(-2) }));
    await person.delete(`/api/v1/habit/${habit!.id}`);
    await save(person, { ...other!, ...once, startDate: at(-1) });
    expect(await openDays(person, [-2, -1, 0, 1])).toEqual([-2, -1, 0]);
  });

  it.each([
    ['a daily habit', [0], {}, { repeatFrequency: Weekly, repeatDays: [2] }],
    ['a one-time habit', [0], once, { startDate: at(2) }],
    ['a daily habit', [0, 1, 3], {}, { repeatFrequency: Weekly, repeatDays: [2] }],
    ['a one-time habit', [1], { ...once, startDate: at(1) }, { startDate: at(2) }],
  ])('leaves %s that was done on %j in the list, to be ticked again', async (_name, days, plan, change) => {
    const person = await newPerson();
    const [habit] = await save(person, aHabit(plan));
    for (const day of days) await tick(person, habit!.id, at(day));
    const [moved] = await save(person, { ...habit!, ...change });
    await save(person, { ...moved!, title: 'Renamed' });
    for (const day of days) {
      const states: (boolean | undefined)[] = [];
      for (let press = 0; press < 2; press++) {
        await tick(person, habit!.id, at(day));
        states.push((await itemsOn(person, day))[0]?.isCompleted);
      }
      expect(states).toEqual([false, true]);
    }
    expect(await openDays(person, [0, 1, 2, 3, 4])).toEqual([2]);
  });

  it('changes the days of a habit that was done on thousands of days ahead', async () => {
    const person = await newPerson();
    const [habit] = await save(person, aHabit());
    const days = Array.from({ length: 10_000 }, (_, index) => today + index);
    await sql`
      insert into habit_day (habit_id, day, state, at)
      select ${habit!.id}, day, 'done', now() from unnest(${days}::integer[]) as day`.execute(server().db);
    const change = { repeatFrequency: Weekly, repeatDays: [2] };
    const { status } = await person.post('/api/v1/habit', [{ ...habit!, ...change }]);
    expect(status).toBe(200);
  });

  it('sets a sub-task to the wanted state, however often that is asked', async () => {
    const person = await newPerson();
    const [habit] = await save(
      person,
      aHabit({ subhabits: [{ id: null, habitId: null, title: 'a', isCompleted: false }] }),
    );
    for (const isCompleted of [false, true, true, false]) {
      await person.post('/api/v1/habit/subhabit/complete', [
        { subhabitId: habit!.subhabits![0]!.id, completionDate: at(0), isCompleted },
      ]);
      expect((await itemsOn(person, 0))[0]!.subhabits![0]!.isCompleted).toBe(isCompleted);
    }
  });

  it('ticks the sub-tasks that another device has not removed', async () => {
    const person = await newPerson();
    const subhabits = ['Towel', 'Goggles'].map((title) => subhabit(title));
    const [habit] = await save(person, aHabit({ isRepeated: false, startDate: at(0), subhabits }));
    const [towel, goggles] = habit!.subhabits!;
    await save(person, { ...habit!, subhabits: [goggles!] });
    const tickAll = (...ticked: (typeof towel)[]) =>
      person.post(
        '/api/v1/habit/subhabit/complete',
        ticked.map((one) => ({ subhabitId: one!.id, completionDate: at(0), isCompleted: true })),
      );
    expect([(await tickAll(towel, goggles)).status, (await tickAll(towel)).status]).toEqual([204, 404]);
    expect((await itemsOn(person, 0))[0]!.subhabits).toMatchObject([{ title: 'Goggles', isCompleted: true }]);
  });

  it('keeps the ticks of the sub-tasks that stay', async () => {
    const person = await newPerson();
    const subhabit = (title: string) => ({ id: null, habitId: null, title, isCompleted: false });
    const [habit] = await save(person, aHabit({ subhabits: [subhabit('a'), subhabit('b')] }));
    const [a, b] = habit!.subhabits!;
    const ticks = [a, b, { id: null }].map((entry) => ({ subhabitId: entry!.id, completionDate: at(0) }));
    expect((await person.post('/api/v1/habit/subhabit/complete', ticks)).status).toBe(204);
    await save(person, { ...habit!, subhabits: [b!, subhabit('c')] });
    const [item] = await itemsOn(person, 0);
    expect(item!.subhabits!.map(({ title, isCompleted }) => [title, isCompleted])).toEqual([
      ['b', true],
      ['c', false],
    ]);
    expect((await itemsOn(person, 1))[0]!.subhabits![0]!.isCompleted).toBe(false);
  });
});

describe('streaks', () => {
  it.each([
    ['today is still open', [-3, -2, -1], [], { currentStreak: 3, bestStreak: 3 }],
    ['today is done', [-1, 0], [], { currentStreak: 2, bestStreak: 2 }],
    ['yesterday was missed', [-5, -4, -3, 0], [], { currentStreak: 1, bestStreak: 3 }],
    ['yesterday was skipped', [-3, -2], [-1], { currentStreak: 2, bestStreak: 2 }],
    ['a done day was skipped afterwards', [-3, -2, -1], [-2], { currentStreak: 2, bestStreak: 2 }],
    ['nothing since the day before yesterday', [-4, -3], [], { currentStreak: 0, bestStreak: 2 }],
  ])('%s', async (_name, done, skipped, expected) => {
    const person = await newPerson();
    const [habit] = await save(person, aHabit({ startDate: at(-10) }));
    for (const offset of done) await tick(person, habit!.id, at(offset));
    for (const offset of skipped) await skip(person, habit!.id, at(offset));
    expect((await person.get(`/api/v1/user/habitStreak/${habit!.id}`)).body).toMatchObject({
      ...expected,
      skippedDates: skipped.map((offset) => at(offset)),
    });
  });

  it.each([
    [
      'the last day is today',
      { startDate: at(-9), endDate: at(0) },
      [-2, -1],
      { currentStreak: 2, bestStreak: 2 },
    ],
    [
      'the last day has passed',
      { startDate: at(-9), endDate: at(-1) },
      [-2, -1],
      { currentStreak: 0, bestStreak: 2 },
    ],
    [
      'its only day has passed',
      { startDate: at(-1), isRepeated: false },
      [-1],
      { currentStreak: 0, bestStreak: 1 },
    ],
    [
      'its only day is done',
      { startDate: at(0), isRepeated: false },
      [0],
      { currentStreak: 1, bestStreak: 1 },
    ],
  ])('of a habit that ends: %s', async (_name, plan, done, expected) => {
    const person = await newPerson();
    const [habit] = await save(person, aHabit(plan));
    for (const offset of done) await tick(person, habit!.id, at(offset));
    expect((await person.get(`/api/v1/user/habitStreak/${habit!.id}`)).body).toMatchObject(expected);
  });

  it('name the plan that held before an edit', async () => {
    const person = await newPerson();
    const [habit] = await save(person, aHabit({ startDate: at(-50) }));
    await save(person, { ...habit!, repeatFrequency: Weekly, repeatDays: [1] });
    expect((await person.get(`/api/v1/user/habitStreak/${habit!.id}`)).body).toMatchObject({
      repeatFrequency: Weekly,
      earlierPlans: [{ repeatFrequency: 0, startDate: at(-50), replacedDate: at(0, 0) }],
    });
  });

  it('come in pages, the best first and an ended habit last', async () => {
    const person = await newPerson();
    const [ended, ...habits] = await save(
      person,
      aHabit({ title: 'ended', startDate: at(-9), endDate: at(-1) }),
      ...['none', 'one', 'two'].map((title) => aHabit({ title, startDate: at(-9) })),
    );
    for (const offset of [-3, -2, -1]) await tick(person, ended!.id, at(offset));
    await tick(person, habits[1]!.id, at(0));
    for (const offset of [-1, 0]) await tick(person, habits[2]!.id, at(offset));
    const page = async (number: number) =>
      (await person.get<HabitStreakPage>(`/api/v1/user/habitStreak/2/${number}`)).body;
    const titles = ({ data, hasNext }: HabitStreakPage) => [...data.map(({ title }) => title), hasNext];
    expect([titles(await page(1)), titles(await page(2))]).toEqual([
      ['two', 'one', true],
      ['none', 'ended', false],
    ]);
  });
});

it('skips one day, shows the sticker on all, and deletes from every one', async () => {
  const person = await newPerson();
  const [habit] = await save(person, aHabit({ startDate: at(-5), isReminderEnabled: true }));
  const { id: habitId } = habit!;
  await skip(person, habitId, at(0));
  await person.post('/api/v1/habit/sticker', { habitId, sticker: 'Flame' });
  const stickers = async () =>
    (await Promise.all([-1, 0, 1].map((offset) => itemsOn(person, offset)))).map(
      (items) => items[0]?.sticker,
    );
  expect(await stickers()).toEqual(['Flame', undefined, 'Flame']);
  await person.post('/api/v1/habit/sticker', { habitId, sticker: null });
  expect(await stickers()).toEqual([null, undefined, null]);
  expect((await person.get<Habit[]>('/api/v1/habit/reminders')).body).toHaveLength(1);

  expect((await person.delete(`/api/v1/habit/${habitId}`)).status).toBe(204);
  expect(await stickers()).toEqual([undefined, undefined, undefined]);
  expect((await person.get('/api/v1/habit/list')).body).toEqual([]);
});

it('lists a one-time habit until it is removed from its only day', async () => {
  const person = await newPerson();
  const once = aHabit({ title: 'Once', isRepeated: false, repeatFrequency: null, repeatInterval: null });
  const [habit, daily] = await save(person, once, aHabit({ title: 'Daily' }));
  const titles = async () => (await person.get<Habit[]>('/api/v1/habit/list')).body.map(({ title }) => title);
  await skip(person, daily!.id, at(0));
  await skip(person, habit!.id, at(1));
  expect(await titles()).toEqual(['Once', 'Daily']);
  await skip(person, habit!.id, at(0));
  expect(await titles()).toEqual(['Daily']);
  await person.post('/api/v1/user/onboard', { nickname: 'Ada' });
  expect((await person.get('/api/v1/user/detail')).body).toMatchObject({ committedHabitCount: 1 });
});

it('counts equal requests once, at the same moment and afterwards', async () => {
  const person = await newPerson();
  const [habit] = await save(person, aHabit());
  const headers = { 'Idempotency-Key': 'a press' };
  const body = { habitId: habit!.id, completionDate: at(0) };
  const press = () => person.post('/api/v1/habit/complete', body, headers);
  const answers = [...(await Promise.all([press(), press(), press()])), await press()];
  expect(answers.map(({ status }) => status)).toEqual([204, 204, 204, 204]);
  expect((await itemsOn(person, 0))[0]!.isCompleted).toBe(true);

  const add = () => person.post('/api/v1/habit', [aHabit({ title: 'New' })], headers);
  expect((await add()).body).toEqual((await add()).body);
  expect((await person.get<Habit[]>('/api/v1/habit/list')).body).toHaveLength(2);
});
