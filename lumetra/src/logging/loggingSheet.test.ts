/*
 * Drives loading, saving, deleting and closing of the logging sheet through the command bus, the
 * query processor and the API client, against a local HTTP server. A test arranges `replies`, acts
 * through the short helpers, then checks the received requests, the sheet's store and the toasts.
 * The store, the server and the container are shared by all tests, so the first `beforeEach` must
 * restore the state that a test may have changed.
 */
import { container } from 'tsyringe';
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';

import { LumetraPubSub } from '../bus';
import { CommandBus } from '../services/commandBus';
import { LumetraIdentityAPIService } from '../services/identity/LumetraIdentityAPIService';
import { PeriodApiService } from '../services/periodApi';
import { QueryProcessor } from '../services/queryProcessor';
import { type ReceivedRequest, type Reply, startLocalServer } from '../services/testing/localServer';
import { bindFakes } from '../services/testing/fakes';
import * as handlers from './data/commandHandlers';
import { InsertLogCommand } from './data/commands';
import { deleteLog, insertMultipleLog, loadDay } from './data/dayLogs';
import { LumetraLoggingId } from './data/LumetraLoggingId';
import * as executors from './data/queryExecutors';
import { sendCommand } from './data/sendCommand';
import {
  resetLoggingSheetStore,
  stageRecord,
  textsOf,
  toRecord,
  useLoggingSheetStore,
} from './data/useLoggingSheetStore';
import { LoggingSheetController } from './sheet/LoggingSheetController';
import { useLoggingBottomSheetPropsStore } from './sheet/useLoggingBottomSheetPropsStore';

// The code under test works with local days, so `START` and `END` hold only in a fixed time zone.
vi.stubEnv('TZ', 'Europe/Berlin');

const { Emotion, Menstruation, Pill, Weight } = LumetraLoggingId;
const TYPES = [Menstruation, Pill, Emotion, Weight];

/** Daylight saving time starts on this day, so it has 23 hours. */
const DAY = new Date('2024-03-31T10:00Z');
/**
 * Local midnight is still at UTC+1, hence 23:00Z on the day before. The last second, 23:59:59, is
 * already at UTC+2, hence 21:59:59Z.
 */
const [START, END] = ['2024-03-30T23:00:00.000Z', '2024-03-31T21:59:59.000Z'];

const GENERAL_ERROR = 'localized global_iapErrorMessage_text';

type Route = `${'GET' | 'POST' | 'DELETE'} ${'period' | 'log'}`;

let server: Awaited<ReturnType<typeof startLocalServer>>;
let fakes: ReturnType<typeof bindFakes>;
let replies: Partial<Record<Route, Reply | Promise<Reply>>>;
const showError = vi.fn();

/**
 * Splitting `/api/v2/log/multiple` gives '', 'api', 'v2', 'log', 'multiple', so index 3 is the
 * resource. The API version and the rest of the path are ignored: 'POST log' covers the single and
 * the multiple save.
 */
const routeOf = ({ method, path }: ReceivedRequest) => `${method} ${path.split('/')[3]}` as Route;
const writes = () => server.requests.filter(({ method }) => method !== 'GET');
const bodiesOf = (route: Route) =>
  server.requests.filter((request) => routeOf(request) === route).map(({ body }) => body);

let lastUser = 0;
/**
 * Reads `lastUser` at each call, so raising the number is enough to act as another user.
 */
const identity = { getCredentials: () => ({ userId: String(lastUser) }) };
const signInAnotherUser = () => void lastUser++;

const load = () => loadDay(DAY, TYPES, showError);
const save = () => insertMultipleLog(DAY, showError);
const stage = (type: LumetraLoggingId, ...values: string[]) => stageRecord(toRecord(type, DAY, values));
/**
 * Maps each type in the store to its texts, such as `{ pill: ['0'] }`. A store without data gives
 * an empty object.
 */
const shown = () =>
  Object.fromEntries(useLoggingSheetStore.getState().data?.map((log) => [log.type, textsOf(log)]) ?? []);

const until = (condition: () => boolean) => expect.poll(condition, { interval: 5 }).toBe(true);

/** Keeps a route waiting until the returned function is called. */
function hold(route: Route) {
  // The reply is taken now, so a test that wants a special one must set it before it calls `hold`.
  const reply = replies[route] ?? { status: 200 };
  // The promise below runs its callback at once, so this placeholder has been replaced by the time
  // `release` is returned.
  let release = () => {};
  replies[route] = new Promise((resolve) => (release = () => resolve(reply)));
  return release;
}

// Once, because the buses keep their handlers.
beforeAll(async () => {
  // Looks the reply up for each request, so a test can change `replies` while the server runs. A
  // route without an entry succeeds with an empty answer.
  server = await startLocalServer((request) => replies[routeOf(request)] ?? { status: 200 });
  fakes = bindFakes(server.url);
  const client = new LumetraIdentityAPIService();
  container.registerInstance('IdentityApiService', Object.assign(client, identity));
  container.registerSingleton('IPeriodApiService', PeriodApiService);
  container.registerSingleton('ICommandBus', CommandBus);
  container.registerSingleton('IQueryProcessor', QueryProcessor);
  // Takes every export of the module, so a new handler joins these tests by being exported. An
  // export that is not a handler would be registered too.
  for (const Handler of Object.values(handlers)) container.register<unknown>('IAsyncCommandHandler', Handler);
  for (const Executor of Object.values(executors))
    container.register<unknown>('IAsyncQueryExecutor', Executor);
});

afterAll(() => server.stop());

beforeEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  showError.mockClear();
  // Unsaved logs are kept in a module variable that outlives a test. With a new user,
  // `takeUnsavedLogs` discards what an earlier test has left there.
  signInAnotherUser();
  resetLoggingSheetStore();
  fakes.storage.clear();
  // Emptied in place, because the array belongs to the server.
  server.requests.length = 0;
  // A new object for each test, so a changed reply does not leak into the next one. By default the
  // server holds a pill log and a period entry, but no emotion or weight.
  replies = {
    'GET period': { status: 200, body: [{ id: 'p1', periodDate: START, periodType: 0 }] },
    'GET log': { status: 200, body: [{ type: Pill, date: END, data: [{ data: '0', dataType: null }] }] },
  };
});

describe('loading', () => {
  it('requests the local day and keeps values of 0', async () => {
    await load();
    expect(server.requests.map(({ path }) => path)).toEqual([
      `/api/v1/period/${START}/${END}`,
      `/api/v1/log/${START}/${END}/pill,emotion,weight`,
    ]);
    // Both values are zero, one as a text and one as the number `periodType`. A check for
    // truthiness on the way would lose them.
    expect(shown()).toEqual({ pill: ['0'], period: ['0'] });
  });

  it('converts a weight that the server holds in pounds', async () => {
    // 154 pounds are about 69.853 kilograms, which is rounded to two decimals.
    const data = [{ data: '154', dataType: '1' }];
    replies['GET log'] = { status: 200, body: [{ type: Weight, date: END, data }] };
    await load();
    expect(shown().weight).toEqual(['69.85']);
  });

  // The last column is the expected toast. A reply without an `errorMessage` leads to the general
  // text of `sendCommand`.
  it.each<[string, () => unknown, string]>([
    ['the period read', () => (replies['GET period'] = { status: 500 }), GENERAL_ERROR],
    ['the log read', () => (replies['GET log'] = { status: 400, body: { errorMessage: 'No' } }), 'No'],
    [
      'the developer switch',
      () => fakes.storage.set('APIFailSimulator', { enabled: true }),
      'Simulated Internal Server Error (500)',
    ],
  ])('fails through %s', async (_, arrange, message) => {
    arrange();
    await load();
    expect(showError.mock.calls).toEqual([[message]]);
    expect(shown()).toEqual({});
  });

  it('drops a response that arrives after a reset', async () => {
    const release = hold('GET log');
    const loading = load();
    // `loadDay` has already run up to its first wait and begun to watch for resets, so this reset
    // makes its response outdated.
    resetLoggingSheetStore();
    release();
    await loading;
    expect(shown()).toEqual({});
  });
});

describe('saving', () => {
  // 15:00Z is 17:00 on the day itself, so the save carries the present time. 22:00:01Z is 00:00:01
  // on the next day, so it carries the last second of `DAY`.
  it.each([
    ['on the day itself', '2024-03-31T15:00:00.000Z', '2024-03-31T15:00:00.000Z'],
    ['just after midnight', '2024-03-31T22:00:01.000Z', END],
  ])('sends all logs at once and updates the period entry, %s', async (_, now, date) => {
    // Only `Date` is faked. Timers stay real, so that the requests to the server can proceed.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(now) });
    await load();
    stage(Emotion, '1');
    // Staging a type again replaces its record, so the save below must send 5 and 0 without the
    // earlier 1.
    stage(Emotion, '5', '0');
    await save();

    const logData = [
      { type: 'pill', data: ['0'] },
      { type: 'emotion', data: ['5', '0'] },
    ];
    // Sorted, so that the test does not depend on which write arrives first.
    expect(
      writes()
        .map(({ path }) => path)
        .sort(),
    ).toEqual(['/api/v2/log/multiple', '/api/v2/period']);
    expect(bodiesOf('POST log')).toEqual([{ logData, date, startDate: START, endDate: END }]);
    // The id comes from the load and makes this an update of the stored entry.
    expect(bodiesOf('POST period')).toEqual([
      { periodHistories: [{ id: 'p1', periodDate: START, periodType: 0 }] },
    ]);
  });

  // The save counts as one: if either request fails, the user sees a single toast and no update
  // message is published.
  it.each(['POST log', 'POST period'] as const)('fails when %s does', async (route) => {
    replies[route] = { status: 400 };
    await load();
    stage(Emotion, '1');
    const publish = vi.spyOn(LumetraPubSub, 'publish');
    await save();
    expect(showError.mock.calls).toEqual([[GENERAL_ERROR]]);
    expect(publish).not.toHaveBeenCalled();
  });

  it('stages logs again that were not saved, for their own day and user', async () => {
    replies['POST log'] = { status: 500 };
    await load();
    stage(Emotion, '1');
    await save();
    resetLoggingSheetStore();

    // `END` is a different instant from `DAY` on the same local day, so the unsaved logs must be
    // matched by day.
    await loadDay(new Date(END), TYPES, showError);
    expect(shown()).toEqual({ pill: ['0'], period: ['0'], emotion: ['1'] });
    // The route still fails, so this save puts the emotion back among the unsaved logs. The change
    // of user then makes the next load drop it.
    await save();
    signInAnotherUser();
    await load();
    expect(shown()).toEqual({ pill: ['0'], period: ['0'] });
  });

  // `errors` counts toasts: one from the failed load, and a second when the save cannot read the
  // period either.
  it.each([
    ['answers again', true, [{ periodHistories: [{ id: 'p1', periodDate: START, periodType: 3 }] }], 1],
    ['still fails', false, [], 2],
  ])('adds no second period entry after a failed load, when the read %s', async (_, isBack, sent, errors) => {
    const stored = replies['GET period'];
    replies['GET period'] = { status: 500 };
    await load();
    stage(Menstruation, '3');
    stage(Emotion, '1');
    if (isBack) replies['GET period'] = stored;
    await save();
    // The failed load left no `periodId` in the store. The save therefore has to find `p1` first,
    // and sends no flow at all when it cannot.
    expect(bodiesOf('POST period')).toEqual(sent);
    // The other logs are sent in both cases, without the flow, which has its own route.
    expect(bodiesOf('POST log')).toMatchObject([{ logData: [{ type: 'emotion', data: ['1'] }] }]);
    expect(showError).toHaveBeenCalledTimes(errors);
  });

  it('ends the day of a single log at its last millisecond', async () => {
    await sendCommand(new InsertLogCommand({ type: Pill, data: ['0'], date: DAY }), showError);
    expect(writes()).toMatchObject([
      { path: '/api/v2/log', body: { data: ['0'], startDate: START, endDate: '2024-03-31T21:59:59.999Z' } },
    ]);
  });
});

describe('deleting', () => {
  // Runs after the outer `beforeEach`. Pill and flow are now stored on the server, while the
  // emotion is only staged.
  beforeEach(async () => {
    await load();
    stage(Emotion, '1');
  });

  // The flow is deleted by the id of its entry, other stored types by day and type. The emotion is
  // missing from `tabIdsWithData`, so it only leaves the store.
  it.each([
    [Pill, [{ method: 'DELETE', path: `/api/v2/log/${START}/${END}/pill` }]],
    [Menstruation, [{ method: 'DELETE', path: '/api/v2/period', body: { ids: ['p1'] } }]],
    [Emotion, []],
  ])('removes the %s log, with a request only if it is stored', async (type, requests) => {
    expect(await deleteLog(type, DAY, showError)).toBe(true);
    expect(writes()).toMatchObject(requests);
    // The computed key overrides the deleted type with undefined, which `toEqual` treats like a
    // missing key.
    expect(shown()).toEqual({ pill: ['0'], period: ['0'], emotion: ['1'], [type]: undefined });
  });

  it('clears nothing when the request fails', async () => {
    replies['DELETE period'] = { status: 400 };
    const before = useLoggingSheetStore.getState();
    expect(await deleteLog(Menstruation, DAY, showError)).toBe(false);
    expect(useLoggingSheetStore.getState()).toEqual(before);
    expect(showError.mock.calls).toEqual([[GENERAL_ERROR]]);
  });

  it('saves a flow that is logged after the delete as a new entry', async () => {
    await deleteLog(Menstruation, DAY, showError);
    stage(Menstruation, '1');
    await save();
    // Deleting the flow also clears `periodId`, so the new entry goes out without the id of the
    // deleted one.
    expect(bodiesOf('POST period')).toEqual([{ periodHistories: [{ periodDate: START, periodType: 1 }] }]);
  });

  it('keeps what is staged meanwhile, and a save does not bring the deleted log back', async () => {
    const release = hold('DELETE log');
    void deleteLog(Pill, DAY, showError);
    stage(Weight, '70');
    // The save waits for the pending delete. Awaiting it here, before `release`, would block the
    // test forever.
    const saving = save();
    release();
    await saving;
    // `toMatchObject` compares the length of arrays, so a pill entry in the save would fail the
    // test.
    expect(bodiesOf('POST log')).toMatchObject([{ logData: [{ type: 'emotion' }, { type: 'weight' }] }]);
  });
});

// The two platforms differ here only in whether the sheet can be dragged.
describe.each([
  ['Android', false],
  ['iOS', true],
])('closing on %s', (_, isDraggable) => {
  // Kept as one object, because later tests compare the current config with it by identity.
  const config = { date: DAY, availableLoggingTabIds: TYPES, customLoggingTabIds: null };
  const onClose = vi.fn();
  let sheet: LoggingSheetController;

  beforeEach(async () => {
    onClose.mockClear();
    sheet = new LoggingSheetController(isDraggable, showError);
    useLoggingBottomSheetPropsStore.getState().set({ onClose });
    sheet.hostHandle.show(config);
    await load();
  });

  /** Waits for the sheet to start leaving, then reports the end of its animation. */
  async function slideDown() {
    await until(() => !sheet.state.getState().isVisible);
    sheet.onHidden();
    // Saving may outlast the animation, so a check made before this could miss the request.
    await until(() => !sheet.state.getState().isSaving);
  }

  // `saves` counts the log requests, and `isHidden` is the second argument of `onClose`, true only
  // when the host closes the sheet. In that case nothing is saved, even with a staged log.
  it.each<[string, boolean, () => void, number, boolean]>([
    ['a screen', true, () => sheet.screenHandle.hide(), 1, false],
    ['a screen, with nothing staged', false, () => sheet.screenHandle.hide(), 0, false],
    ['a swipe', true, () => sheet.slideOut(), 1, false],
    ['the host', true, () => sheet.hostHandle.hide(), 0, true],
  ])('runs once when asked twice by %s', async (_, isStaged, close, saves, isHidden) => {
    if (isStaged) stage(Emotion, '1');
    close();
    close();
    await slideDown();
    expect(bodiesOf('POST log')).toHaveLength(saves);
    expect(onClose.mock.calls).toEqual([[DAY, isHidden]]);
  });

  it('saves again after a closing by the host', async () => {
    stage(Emotion, '1');
    sheet.hostHandle.hide();
    await slideDown();
    sheet.hostHandle.show(config);
    // The staged emotion is still in the store, so `loadDay` returns early and keeps it.
    await load();
    sheet.screenHandle.hide();
    await slideDown();
    expect(bodiesOf('POST log')).toMatchObject([{ logData: [{ type: 'pill' }, { type: 'emotion' }] }]);
    expect(onClose).toHaveBeenLastCalledWith(DAY, false);
  });

  it('saves the staged logs before it shows another day', async () => {
    stage(Emotion, '1');
    // `DAY` lies in the past, so the present time always belongs to another day.
    sheet.hostHandle.show({ ...config, date: new Date() });
    await until(() => sheet.hostHandle.getCurrentConfig() !== config);
    // The request carries the last second of `DAY`, not the time of the newly requested day.
    expect(bodiesOf('POST log')).toMatchObject([
      { date: END, logData: [{ type: 'pill' }, { type: 'emotion' }] },
    ]);
  });

  it('opens no other day before the save has ended', async () => {
    const showToday = () => sheet.hostHandle.show({ ...config, date: new Date() });
    stage(Emotion, '1');
    sheet.slideOut();
    // A move to a snap point may end while the sheet is on its way down.
    sheet.setMoving(false);
    showToday();
    sheet.onHidden();
    showToday();
    // Nothing has been awaited since `slideOut`, so the save cannot have ended. Both attempts,
    // before and after the end of the animation, must leave the config as it was.
    expect(sheet.hostHandle.getCurrentConfig()).toBe(config);

    // `onClose` marks the end of the save, after which another day may be shown.
    await until(() => onClose.mock.calls.length > 0);
    showToday();
    expect(sheet.hostHandle.getCurrentConfig()).not.toBe(config);
  });
});
