import type { HabitItem, UserSummary } from '@orlenta/contract';
import { LumetraPubSub, useAuthenticationStore } from '@orlenta/lumetra';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

import { getActiveNavigationStack } from '#/navigation/activeNavigationStack';
import {
  InsertOrUpdateUserOnboardingDataCommand,
  ResetUserDataCommand,
  ResetUserDataType,
  SyncUserStoreCommand,
  UpdateHabitCompletionStatusCommand,
} from '#/services/cqrs/CommandsAndQueriesIndex';
import { resolveService } from '#/services/serviceLocator';
import { useHabitCalendarStore, useUserStore } from '#/stores';
import { initialCalendarMonths, MIN_DATE_TO_SHOW } from '#/stores/calendarWindow';

import { startApp } from './startApp';
import { runUnreliableNetwork } from './unreliableNetwork';

vi.stubEnv('TZ', 'Europe/Berlin');

const network = runUnreliableNetwork();

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-10-25T21:30:00Z') }));
afterEach(() => void vi.useRealTimers());

const SUMMARIES = '/api/v1/habit/summary';
const OPEN_APP_LOG = '/api/v1/user/open-app/log';
const USER_SUMMARY = '/api/v1/user/summary';

const sleep = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const requestsOf = (start: string) => network.requests.filter(({ path }) => path.startsWith(start));

/** Waits until all messages are delivered and the requests that they caused have completed. */
async function untilIdle(): Promise<void> {
  let count;
  do {
    count = network.requests.length;
    // In several steps, because a busy machine can let all of a single pause pass while a response waits to be read.
    for (let step = 0; step < 10; step++) await sleep(15);
  } while (
    network.requests.length > count ||
    network.isWaiting() ||
    useHabitCalendarStore.getState().isFetching
  );
}

async function start(device?: Parameters<typeof startApp>[1]) {
  network.requests.length = 0;
  const app = await startApp(network.url, device);
  useHabitCalendarStore.setState({ scrollableCalendarData: initialCalendarMonths(new Date()) });
  const openAppLog = resolveService('IOpenAppLogService');
  const calendar = resolveService('IHabitCalendarDataManager');
  void calendar.init();
  return { ...app, openAppLog, calendar };
}

/** Starts the app for a returning user. */
async function startAgain() {
  const { authentication, commandBus, appApi, device } = await start();
  await authentication.authWithSilentUser();
  await commandBus.sendAsync(new InsertOrUpdateUserOnboardingDataCommand({ nickname: 'Ann' }));
  await appApi.post('/api/v1/habit', [
    {
      title: 'Read',
      primaryColor: '#58CC02',
      secondaryColor: '#CCEFB3',
      symbol: 'sparkles',
      startDate: '2026-10-20T10:00:00Z',
      isRepeated: true,
      repeatFrequency: 0,
    },
  ]);
  await untilIdle();
  const again = await start(device);
  await untilIdle();
  return again;
}

it('opens the signed-in screens at once, and sends each request once', async () => {
  const stacks: string[] = [];
  const { device } = await startAgain();
  const watch = () => {
    const stack = getActiveNavigationStack();
    if (stack !== stacks.at(-1)) stacks.push(stack);
  };
  const stops = [useAuthenticationStore.subscribe(watch), useUserStore.subscribe(watch)];
  await start(device);
  stops.forEach((stop) => stop());
  expect(stacks).toEqual(['EXTERNAL_STACK', 'INTERNAL_STACK']);

  await untilIdle();
  expect(requestsOf(USER_SUMMARY)).toHaveLength(1);
  expect(requestsOf(SUMMARIES).map(({ path }) => path.split('?')[0])).toEqual([
    `${SUMMARIES}/2026-07-31T22:00:00.000Z/2026-12-31T22:59:59.000Z`,
  ]);
  expect(useHabitCalendarStore.getState().habitData['2026_9_25']).toMatchObject({
    totalCount: 1,
    isCompleted: false,
  });
});

it('reports each local day to the server once, and retries until that succeeds', async () => {
  const { device } = await startAgain();
  expect(requestsOf(OPEN_APP_LOG)).toEqual([]);

  vi.setSystemTime('2026-10-25T23:10:00Z');
  network.addFault({ path: OPEN_APP_LOG, times: 1, refusal: 'Not now.' });
  const { openAppLog } = await start(device);
  await untilIdle();
  await Promise.all([openAppLog.logOpenAppDate(), openAppLog.logOpenAppDate()]);
  await openAppLog.logOpenAppDate();
  const body = { date: '2026-10-25T23:10:00.000Z' };
  expect(requestsOf(OPEN_APP_LOG)).toMatchObject([{ body }, { body }]);
});

it('stays in maintenance mode only while the server fails', async () => {
  const { device, authentication } = await startAgain();
  network.addFault({ path: USER_SUMMARY, times: 2, refusal: 'Down.' });
  await start(device);
  expect(useAuthenticationStore.getState().hadServiceShortage).toBe(true);
  await authentication.init();
  expect(useAuthenticationStore.getState().hadServiceShortage).toBe(false);
});

it.each([
  ['one failed response', 1, undefined],
  ['a second one, for a guest who signs up', 2, { onboardingCompleted: true }],
])('does not leave the sign-in for the maintenance screen after %s', async (_, times, userSummary) => {
  const { authentication, identityApi } = await start();
  await authentication.authWithSilentUser();
  const account = { email: `ann${times}@example.org`, password: 'long enough' };
  await identityApi.registerMatch({ ...account, name: 'Ann', surname: 'Lee' });
  useUserStore.setState({ userSummary: userSummary as UserSummary | undefined });
  network.addFault({ path: USER_SUMMARY, times, refusal: 'Down.' });
  await authentication.authWithPassword({ ...account, username: account.email });
  expect(useAuthenticationStore.getState()).toMatchObject({
    isAuthenticated: true,
    hadServiceShortage: false,
  });
});

it('discards a response that arrives after the sign-out', async () => {
  const { authentication, commandBus, calendar } = await startAgain();
  const responses = [USER_SUMMARY, SUMMARIES].map(network.holdResponse);
  const late = [commandBus.sendAsync(new SyncUserStoreCommand()), calendar.updateCalendarData()];
  for (const { arrived } of responses) await arrived;
  await authentication.logout();
  for (const { release } of responses) release();
  await Promise.all(late);
  expect(useUserStore.getState().userSummary).toBeUndefined();
  expect(useHabitCalendarStore.getState()).toMatchObject({ habitData: {}, isFetching: false });
});

describe('the calendar', () => {
  it('keeps its marks when a load fails, and loads once more after changes while a load hangs', async () => {
    const { calendar } = await startAgain();
    const { habitData } = useHabitCalendarStore.getState();
    network.addFault({ path: SUMMARIES, times: 1, refusal: 'Not now.' });
    await calendar.updateCalendarData();
    expect(useHabitCalendarStore.getState()).toMatchObject({ habitData, isFetching: false });

    network.requests.length = 0;
    const { arrived, release } = network.holdResponse(SUMMARIES);
    const load = calendar.updateCalendarData();
    await arrived;
    useHabitCalendarStore.setState({ habitData: {} });
    await Promise.all([calendar.updateCalendarData(), calendar.updateCalendarData()]);
    expect(useHabitCalendarStore.getState()).toMatchObject({ habitData, isFetching: false });
    release();
    await load;
    expect(requestsOf(SUMMARIES)).toHaveLength(2);
  });

  it('follows changes of all months that it can list', async () => {
    const { calendar } = await startAgain();
    const scrollableCalendarData = initialCalendarMonths(new Date(), MIN_DATE_TO_SHOW);
    useHabitCalendarStore.setState({ habitData: {}, scrollableCalendarData });
    await calendar.updateCalendarData();
    expect(useHabitCalendarStore.getState().habitData['2026_9_25']).toMatchObject({ totalCount: 1 });
  });

  it('counts a tick for the day of the time zone to which the device has come', async () => {
    const { appApi, commandBus } = await startAgain();
    // 22:30 on 25 October in Berlin.
    vi.stubEnv('TZ', 'Asia/Tokyo');
    const { data } = await appApi.get<HabitItem[]>('/api/v1/habit/list');
    const completionDate = new Date().toISOString();
    await commandBus.sendAsync(
      new UpdateHabitCompletionStatusCommand({ habitData: data![0]!, completionDate, isCompleted: true }),
    );
    await untilIdle();
    vi.stubEnv('TZ', 'Europe/Berlin');
    expect(useHabitCalendarStore.getState().habitData).toMatchObject({
      '2026_9_25': { doneCount: 0 },
      '2026_9_26': { doneCount: 1 },
    });
  });

  it('loads a missing month as soon as another one has loaded', async () => {
    const { calendar } = await startAgain();
    network.addFault({ path: SUMMARIES, times: 1, refusal: 'Not now.' });
    await calendar.loadMorePreviousMonth();
    expect(useHabitCalendarStore.getState().loadError).toBe('Not now.');
    await calendar.loadMorePreviousMonth();
    // Much less than the delay before the first retry.
    await expect.poll(() => useHabitCalendarStore.getState().loadError, { timeout: 2000 }).toBeUndefined();
  });

  it('goes back month by month, to January 2015', async () => {
    const { calendar } = await startAgain();
    const months = () => useHabitCalendarStore.getState().scrollableCalendarData;
    network.addFault({ path: SUMMARIES, times: 1, refusal: 'Not now.' });
    const first = calendar.loadMorePreviousMonth();
    expect(await calendar.loadMorePreviousMonth()).toEqual({ isSuccessful: false });
    expect(await first).toEqual({ isSuccessful: false, errorMessage: 'Not now.' });
    expect([months().length, months().at(-1)]).toEqual([6, { month: 6, year: 2026 }]);
    expect(useHabitCalendarStore.getState().habitData['2026_9_25']).toBeDefined();
    expect(useHabitCalendarStore.getState().loadError).toBe('Not now.');
    await expect.poll(() => useHabitCalendarStore.getState().loadError).toBeUndefined();

    useHabitCalendarStore.setState({ scrollableCalendarData: [{ month: 1, year: 2015 }] });
    network.requests.length = 0;
    expect(await calendar.loadMorePreviousMonth()).toEqual({ isSuccessful: true });
    expect(await calendar.loadMorePreviousMonth()).toEqual({ isSuccessful: false });
    expect(months().at(-1)).toEqual({ month: 0, year: 2015 });
    expect(network.requests.map(({ path }) => path.split('?')[0])).toEqual([
      `${SUMMARIES}/2014-12-31T23:00:00.000Z/2015-01-31T22:59:59.000Z`,
    ]);
  });
});

it.each([
  [ResetUserDataType.HABIT, undefined, ['RESET_HABITS_DATA']],
  [ResetUserDataType.ALL, undefined, ['RESET_HABITS_AND_PERSONAL_DATA']],
  [ResetUserDataType.ALL, 'Down.', ['RESET_HABITS_AND_PERSONAL_DATA', 'RESET_HABITS_DATA']],
])('forgets "%s" on every screen (summary refused: %s)', async (dataType, refusal, expected) => {
  const { commandBus } = await startAgain();
  const messages: string[] = [];
  for (const topic of ['RESET_HABITS_DATA', 'RESET_HABITS_AND_PERSONAL_DATA']) {
    LumetraPubSub.subscribe(topic, () => void messages.push(topic));
  }
  if (refusal) network.addFault({ path: USER_SUMMARY, times: 1, refusal });
  const command = new ResetUserDataCommand(dataType);
  await commandBus.sendAsync(command);
  await untilIdle();
  expect([command.result, messages]).toEqual([true, expected]);
});
