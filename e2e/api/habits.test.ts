import type { Habit, HabitItem } from '@orlenta/contract';
import { type Command, LumetraPubSub } from '@orlenta/lumetra';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import type { HabitDataChangedPubSubData } from '#/messages';
import {
  CommitCompletionStatusUpdateCommand,
  CommitStickerUpdateCommand,
  DeleteHabitItemCommand,
  DeleteHabitStickerCommand,
  DeleteLogCommand,
  GetHabitDataQuery,
  GetHabitItemDetailQuery,
  GetJournalDetailsQuery,
  GetReflectionDataQuery,
  InsertOrUpdateHabitCommand,
  InsertOrUpdateLoggingCommand,
  SkipHabitItemCommand,
  UpdateHabitCompletionStatusCommand,
  UpdateStickerHabitDataCommand,
  UpdateSubHabitCompletionStatusCommand,
} from '#/services/cqrs/CommandsAndQueriesIndex';
import { StickerType } from '#/services/habits/records';
import { getMood, LoggingType, MoodType } from '#/services/journal/reflection';
import { useDateSelectionFromWeeklyCalendarStore } from '#/stores';

import { everyDay } from '../support/everyDay';
import { startApp } from './startApp';
import { runUnreliableNetwork } from './unreliableNetwork';

vi.stubEnv('TZ', 'Europe/Berlin');

const network = runUnreliableNetwork();
let app: Awaited<ReturnType<typeof startApp>>;
let messages: string[];

/** A Sunday on which the clocks go back: it has 25 hours. */
const now = new Date('2026-10-25T17:42:07.500Z');

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['Date'], now });
  app = await startApp(network.url);
  await app.authentication.authWithSilentUser();
  useDateSelectionFromWeeklyCalendarStore.setState({ selectedDate: now.toISOString() });
  messages = [];
  for (const topic of Object.values(PubSubToken)) {
    LumetraPubSub.subscribe(topic, () => void messages.push(topic));
  }
});
afterEach(() => void vi.useRealTimers());

const draft = (fields: Partial<Habit> = {}): Habit => ({
  ...everyDay('Read'),
  startDate: '2026-10-01T10:00:00.000Z',
  goalUnit: 0,
  goalAmount: 2,
  subhabits: [{ id: null, habitId: null, title: 'One page', isCompleted: false }],
  ...fields,
});

const deferredMessages = () => new Promise((resolve) => setTimeout(resolve, 5));

const startOfDay = new Date('2026-10-25T00:00:00+02:00');
const endOfDay = new Date('2026-10-25T23:59:59+01:00');
const loadGroups = async () =>
  (await app.queryProcessor.processAsync(new GetHabitDataQuery(startOfDay, endOfDay))).data ?? [];

async function addHabits(...drafts: Habit[]): Promise<HabitItem[]> {
  const command = new InsertOrUpdateHabitCommand(drafts);
  await app.commandBus.sendAsync(command);
  return (await loadGroups()).flatMap(({ data }) => data);
}

describe('a command', () => {
  interface Case {
    name: string;
    make: (item: HabitItem) => Command;
    request: (item: HabitItem) => [method: string, path: string, body?: unknown];
    /** In order; those published before the command has ended are marked. */
    messages: string[];
    onRefusal?: string[];
  }
  const completionDate = now.toISOString();
  const log = { type: LoggingType.Mood, data: [String(MoodType.Great)] };
  const logTime = { startDate: startOfDay.toISOString(), endDate: endOfDay.toISOString() };

  it.each<Case>([
    {
      name: 'saves a new one-time habit and an edited one',
      make: (item) =>
        new InsertOrUpdateHabitCommand([draft({ isRepeated: false, repeatFrequency: -1 }), { ...item }]),
      request: (item) => [
        'POST',
        '/api/v1/habit',
        [draft({ isRepeated: false, repeatFrequency: null }), item],
      ],
      messages: ['HABIT_ITEM_ADDED at once', 'HABIT_ITEM_ADDED at once', 'HABIT_ITEM_UPDATED'],
    },
    {
      name: 'ticks',
      make: (habitData) =>
        new UpdateHabitCompletionStatusCommand({ habitData, completionDate, isCompleted: true }),
      request: ({ id }) => [
        'POST',
        '/api/v1/habit/complete',
        { habitId: id, completionDate, isCompleted: true },
      ],
      messages: ['HABIT_ITEM_UPDATED'],
      onRefusal: ['HABIT_ITEM_UPDATE_FAIL'],
    },
    {
      name: 'skips on the day that the week strip shows',
      make: (habitData) => {
        const selectedDate = '2026-10-20T22:30:00.000Z';
        useDateSelectionFromWeeklyCalendarStore.setState({ selectedDate });
        return new SkipHabitItemCommand({ habitData });
      },
      // 18:42 on the clock, as on the day of the press.
      request: ({ id }) => [
        'POST',
        '/api/v1/habit/skip',
        { habitId: id, skipDate: '2026-10-21T16:42:07.500Z' },
      ],
      messages: ['HABIT_ITEM_SKIPPED'],
    },
    {
      name: 'deletes',
      make: (habitData) => new DeleteHabitItemCommand({ habitData }),
      request: ({ id }) => ['DELETE', `/api/v1/habit/${id}`],
      messages: ['HABIT_ITEM_DELETED'],
    },
    {
      name: 'puts a sticker on',
      make: ({ id }) => new UpdateStickerHabitDataCommand({ habitId: id, sticker: StickerType.Love }),
      request: ({ id }) => ['POST', '/api/v1/habit/sticker', { habitId: id, sticker: 'Love' }],
      messages: ['HABIT_STICKER_UPDATED'],
      onRefusal: ['HABIT_ITEM_UPDATE_FAIL at once'],
    },
    {
      name: 'takes a sticker off',
      make: ({ id }) => new DeleteHabitStickerCommand({ habitId: id }),
      request: ({ id }) => ['POST', '/api/v1/habit/sticker', { habitId: id, sticker: null }],
      messages: ['HABIT_STICKER_DELETED'],
      onRefusal: ['HABIT_ITEM_UPDATE_FAIL at once'],
    },
    {
      name: 'ticks sub-tasks',
      make: ({ subhabits }) =>
        new UpdateSubHabitCompletionStatusCommand([{ subhabitId: subhabits![0]!.id, completionDate }]),
      request: ({ subhabits }) => [
        'POST',
        '/api/v1/habit/subhabit/complete',
        [{ subhabitId: subhabits![0]!.id, completionDate }],
      ],
      messages: [],
    },
    {
      name: 'saves a reflection',
      make: () => new InsertOrUpdateLoggingCommand({ data: [log], date: now }),
      request: () => ['POST', '/api/v1/log', { logData: [log], date: completionDate, ...logTime }],
      messages: ['LOG_ADDED'],
    },
    {
      name: 'deletes a reflection',
      make: () => new DeleteLogCommand({ ...logTime, types: [LoggingType.Mood] }),
      request: () => ['DELETE', '/api/v1/log', { ...logTime, types: ['mood'] }],
      messages: ['LOG_DELETED'],
    },
  ])('$name, and reports a rejection', async ({ make, request, ...expected }) => {
    const [item] = await addHabits(draft());
    const send = async (refusal?: string) => {
      await deferredMessages();
      network.requests.length = messages.length = 0;
      const command = make(item!);
      const [method, path, body] = request(item!);
      if (refusal) network.addFault({ path, times: 1, refusal });
      await app.commandBus.sendAsync(command);
      expect(network.requests).toEqual([{ method, path, body }]);
      const countAtOnce = messages.length;
      await deferredMessages();
      return {
        result: command.result,
        errorMessage: command.errorMessage,
        messages: messages.map((topic, index) => (index < countAtOnce ? `${topic} at once` : topic)),
      };
    };
    expect(await send('Not today.')).toEqual({
      result: false,
      errorMessage: 'Not today.',
      messages: expected.onRefusal ?? [],
    });
    expect(await send()).toEqual({ result: true, messages: expected.messages });
  });

  it('does not send an empty reflection', async () => {
    network.requests.length = 0;
    const command = new InsertOrUpdateLoggingCommand({ data: [], date: now });
    await app.commandBus.sendAsync(command);
    expect([command.result, command.errorMessage, network.requests]).toEqual([false, undefined, []]);
  });
});

describe('a change of the shown list', () => {
  it('is applied before the server responds, and does not mutate its input', async () => {
    await addHabits(
      draft({ title: 'B' }),
      draft({ title: 'A' }),
      draft({ title: 'C', startTimeSeconds: 30_600 }),
    );
    const habitGroups = await loadGroups();
    const before = structuredClone(habitGroups);
    network.requests.length = 0;
    const tick = async (groups: typeof habitGroups, selectedHabitId: string) => {
      const command = new CommitCompletionStatusUpdateCommand({ habitGroups: groups, selectedHabitId });
      await app.commandBus.sendAsync(command);
      return command.computedHabitsState!;
    };
    const anytime = habitGroups[1]!.data;
    const one = await tick(habitGroups, anytime[0]!.id);
    expect(network.requests).toEqual([]);
    expect(one.newHabitsData[1]!.data.map(({ title, isCompleted }) => [title, isCompleted])).toEqual([
      ['B', false],
      ['A', true],
    ]);
    expect(one.isAllHabitsDone).toBe(false);
    const two = await tick(one.newHabitsData, anytime[1]!.id);
    const all = await tick(two.newHabitsData, habitGroups[0]!.data[0]!.id);
    expect([two.isAllHabitsDone, all.isAllHabitsDone]).toEqual([false, true]);
    expect(habitGroups).toEqual(before);

    const isDone = async () =>
      (await loadGroups()).flatMap(({ data }) => data.map((item) => item.isCompleted));
    await expect.poll(isDone).toEqual([true, true, true]);
  });

  it('puts a sticker on and takes it off', async () => {
    const [item] = await addHabits(draft());
    for (const [action, sticker] of [['update', 'Flame'] as const, ['delete', null] as const]) {
      const habitGroups = await loadGroups();
      const context = { habitGroups, habitId: item!.id, stickerId: StickerType.Flame, action };
      const command = new CommitStickerUpdateCommand(context);
      await app.commandBus.sendAsync(command);
      expect(command.computedHabitGroupsState![0]!.data[0]!.sticker).toBe(sticker);
      await expect.poll(async () => (await loadGroups())[0]!.data[0]!.sticker).toBe(sticker);
    }
  });
});

it('does not publish a list to the widget after a newer one', async () => {
  const counts: number[] = [];
  LumetraPubSub.subscribe<HabitDataChangedPubSubData>(PubSubToken.HABIT_DATA_CHANGED, (_, { data }) =>
    counts.push(data!.habitData.length),
  );
  let answer!: (response: object) => void;
  const staleResponse = new Promise<object>((resolve) => (answer = resolve));
  vi.spyOn(app.appApi, 'get').mockReturnValueOnce(staleResponse as never);
  const staleLoad = loadGroups();
  await addHabits(draft());
  await loadGroups();
  answer({ isSuccessful: true, data: [] });
  await staleLoad;
  await deferredMessages();
  expect(new Set(counts)).toEqual(new Set([1]));
});

it('times out with an error when the server does not respond', async () => {
  const [habitData] = await addHabits(draft());
  await deferredMessages();
  Object.assign(app.appApi['httpClient'].defaults, { timeout: 50 });
  for (const path of ['/api/v1/habit/complete', '/api/v1/habit/details']) {
    network.addFault({ path, times: 3, isSilent: true });
  }
  messages.length = 0;
  const tick = { habitData: habitData!, completionDate: now.toISOString(), isCompleted: true };
  const command = new UpdateHabitCompletionStatusCommand(tick);
  const query = new GetHabitDataQuery(startOfDay, endOfDay);
  const [answer] = await Promise.all([
    app.queryProcessor.processAsync(query),
    app.commandBus.sendAsync(command),
  ]);
  await deferredMessages();
  const failure = { errorMessage: 'localized global_serverErrorScreen_title_text' };
  expect(answer).toEqual({ isSuccessful: false, ...failure });
  expect(command).toMatchObject({ result: false, ...failure });
  expect(messages).toEqual(['HABIT_ITEM_UPDATE_FAIL']);
});

it('lists ticks and reflections in the journal, and distinguishes a user without habits', async () => {
  const journal = async (checkForCommittedHabits?: boolean) => {
    const query = new GetJournalDetailsQuery(startOfDay, endOfDay, checkForCommittedHabits);
    return (await app.queryProcessor.processAsync(query)).data;
  };
  await app.appApi.post('/api/v1/user/onboard', { nickname: 'Ann' });
  expect([await journal(), await journal(true)]).toEqual([null, []]);

  const [item] = await addHabits(draft(), draft({ title: 'Swim' }));
  expect([await journal(), await journal(true)]).toEqual([null, null]);
  const tick = { habitData: item!, completionDate: now.toISOString(), isCompleted: true };
  await app.commandBus.sendAsync(new UpdateHabitCompletionStatusCommand(tick));
  const mood = { type: LoggingType.Mood, data: [String(MoodType.Great)] };
  await app.commandBus.sendAsync(new InsertOrUpdateLoggingCommand({ data: [mood], date: now }));
  expect(await journal()).toMatchObject([
    {
      month: 9,
      year: 2026,
      data: [
        {
          date: startOfDay.toISOString(),
          totalHabitCountForDay: 2,
          completedItemCount: 1,
          completedHabitItems: [[{ title: 'Read', subtitle: 'localized editGoalSheet_picker_litre_text' }]],
          loggingItems: [[{ type: 'mood' }]],
        },
      ],
    },
  ]);
  const { data } = await app.queryProcessor.processAsync(new GetReflectionDataQuery(startOfDay, endOfDay));
  expect(getMood(data)).toBe(MoodType.Great);
});

it.each([GetJournalDetailsQuery, GetReflectionDataQuery])(
  'sends no request for an invalid date',
  async (Query) => {
    network.requests.length = 0;
    const query = new Query(new Date('soon'), endOfDay);
    expect(await app.queryProcessor.processAsync<unknown>(query)).toEqual({ isSuccessful: false });
    expect(network.requests).toEqual([]);
  },
);

it('does not treat an identifier as a path', async () => {
  network.requests.length = 0;
  await app.queryProcessor.processAsync(new GetHabitItemDetailQuery('../user/detail?x'));
  expect(network.requests[0]!.path).toBe('/api/v1/habit/..%2Fuser%2Fdetail%3Fx');
});

it.each([
  ['another device has deleted it', true, ['HABIT_ITEM_DELETED']],
  ['a gateway does not find the server', false, []],
])('reports a habit as deleted or not when %s', async (_name, isDeleted, expected) => {
  const [item] = await addHabits(draft());
  const path = `/api/v1/habit/${item!.id}`;
  if (isDeleted) await app.appApi.delete(path);
  else network.addFault({ path, times: 1, refusal: 'No such host', status: 404 });
  await deferredMessages();
  messages.length = 0;
  const { errorMessage } = await app.queryProcessor.processAsync(new GetHabitItemDetailQuery(item!.id, now));
  await deferredMessages();
  expect([errorMessage, messages]).toEqual([expect.any(String), expected]);
});
