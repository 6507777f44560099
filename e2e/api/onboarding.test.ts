import type { UserDetail } from '@orlenta/contract';
import { LumetraPubSub } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';

import { NavigationStack, PubSubToken } from '#/constants/AppConstantsIndex';
import { QelActivity, QelAge } from '#/constants/onboardingAnswers';
import { NavigationStackUpdatedPubSubData } from '#/messages';
import { OnboardingCompletion } from '#/screens/OnboardingScreens/OnboardingScreen/flow/OnboardingCompletion';
import { SyncUserStoreCommand, UpdateHabitCompletionStatusCommand } from '#/services/cqrs/CommandsIndex';
import { GetHabitDataQuery } from '#/services/cqrs/QueriesIndex';
import { OnboardingRecoveryService } from '#/services/onboarding/OnboardingRecoveryService';
import { emptyOnboardingState } from '#/services/onboarding/OnboardingState';
import { useUserStore } from '#/stores';

import { Account } from '../support/Account';
import { startApp } from './startApp';
import { runUnreliableNetwork } from './unreliableNetwork';

/** A Sunday on which the clocks go back. */
const now = new Date('2026-10-25T17:42:07.500Z');
const PATHS = {
  detail: '/api/v1/user/detail',
  answers: '/api/v1/user/onboard',
  habit: '/api/v1/habit',
  completion: '/api/v1/habit/complete',
  summary: '/api/v1/user/summary',
};

vi.stubEnv('TZ', 'Europe/Berlin');

const network = runUnreliableNetwork();
let app: Awaited<ReturnType<typeof startApp>>;
let errors: string[];
let completion: OnboardingCompletion;

beforeAll(() => void vi.useFakeTimers({ toFake: ['Date'], now }));
afterAll(() => void vi.useRealTimers());

beforeEach(async () => {
  app = await startApp(network.url);
  await app.authentication.authWithSilentUser();
  container.registerInstance('ILocalizationService', { localize: () => 'Take a deep breath' });
  errors = [];
  completion = new OnboardingCompletion((message) => errors.push(message));
  network.requests.length = 0;
});

const answers = {
  ...emptyOnboardingState(),
  AGE: { age: QelAge.EighteenTwentyNine },
  STATEMENT_BUSY: { statementBusy: false },
};
const today = async () => {
  const day = [new Date('2026-10-25T00:00:00+02:00'), new Date('2026-10-25T23:59:59+01:00')] as const;
  const { data = [] } = await app.queryProcessor.processAsync(new GetHabitDataQuery(...day));
  return data.flatMap((group) => group.data);
};

it('saves the answers, makes a habit, ticks it and lets the user in, in this order', async () => {
  await app.appApi.post(PATHS.answers, { nickname: 'Ann', activityLevel: QelActivity.VeryActive });
  network.requests.length = 0;

  expect(await completion.run(answers)).toBe(true);
  expect(network.requests.map(({ path }) => path)).toEqual(Object.values(PATHS));
  const { body } = network.requests.find(({ path }) => path === PATHS.answers)!;
  expect(body).toMatchObject({ nickname: 'Ann', ageGroup: 0, statementBusy: false });
  expect(body).not.toHaveProperty('activityLevel');
  expect(useUserStore.getState().userSummary?.onboardingCompleted).toBe(true);
  expect(await today()).toMatchObject([{ isCompleted: true, startTimeSeconds: 45_900 }]);
});

it.each([PATHS.answers, PATHS.habit, PATHS.completion, PATHS.summary])(
  'continues after a rejection and after a lost response of %s',
  async (path) => {
    const attempts = 3;
    network.addFault({ path, times: 1, refusal: 'Not now' });
    network.addFault({ path, times: attempts, losesResponse: true });
    expect(await completion.run(answers)).toBe(false);
    expect(await completion.run(answers)).toBe(false);
    expect(errors).toHaveLength(2);
    expect(await completion.run(answers)).toBe(true);
    expect(await today()).toMatchObject([{ isCompleted: true }]);
  },
);

it('saves an answer that was changed after a failure', async () => {
  network.addFault({ path: PATHS.habit, times: 1, refusal: 'Not now' });
  await completion.run(answers);
  await completion.run({ ...answers, STATEMENT_BUSY: { statementBusy: true } });
  const { data } = await app.appApi.get<UserDetail>(PATHS.detail);
  expect(data).toMatchObject({ statementBusy: true });
  expect(await today()).toHaveLength(1);
});

it.each([
  ['at once', (runs: (() => Promise<boolean>)[]) => Promise.all(runs.map((run) => run()))],
  [
    'one after the other',
    async ([first, second]: (() => Promise<boolean>)[]) => [await first!(), await second!()],
  ],
])('makes one habit when two browser tabs complete the onboarding %s', async (_, complete) => {
  const otherTab = new OnboardingCompletion((message) => errors.push(message));
  expect(await complete([() => completion.run(answers), () => otherTab.run(answers)])).toEqual([true, true]);
  expect(await today()).toMatchObject([{ isCompleted: true }]);
});

it('makes one habit when the questions open in another tab while the answers are on their way', async () => {
  const { arrived, release } = network.holdResponse(PATHS.answers);
  const first = completion.run(answers);
  await arrived;
  vi.setSystemTime(now.getTime() + 1000);
  const otherTab = new OnboardingCompletion((message) => errors.push(message));
  expect(await otherTab.run(answers)).toBe(true);
  release();
  expect(await first).toBe(true);
  vi.setSystemTime(now);
  expect(await today()).toMatchObject([{ isCompleted: true }]);
});

/** Starts the app again on the same device. The second `init` is that of a retry after a connection error. */
async function restart() {
  app = await startApp(network.url, app.device);
  const recovery = new OnboardingRecoveryService();
  await Promise.all([recovery.init(), recovery.init()]);
}

it.each([
  { path: PATHS.answers, times: 3, losesResponse: true },
  { path: PATHS.habit, times: 1, refusal: 'Not now' },
  { path: PATHS.habit, times: 3, losesResponse: true },
  { path: PATHS.completion, times: 1, refusal: 'Not now' },
  { path: PATHS.completion, times: 3, losesResponse: true },
])('finishes the first habit at the next start, once, when the app ended after %o', async (failure) => {
  network.addFault(failure);
  expect(await completion.run(answers)).toBe(false);
  await restart();
  expect(await today()).toMatchObject([{ title: 'Take a deep breath', isCompleted: true }]);

  network.requests.length = 0;
  await restart();
  expect(network.requests.filter(({ path }) => path.startsWith(PATHS.habit))).toEqual([]);
});

it('finishes the first habit in the account that a guest has signed in to', async () => {
  const member = await Account.signUp(network.url, { timeZone: 'Europe/Berlin' });
  const { email: username, password } = await member.register();
  network.addFault({ path: PATHS.habit, times: 1, refusal: 'Not now' });
  expect(await completion.run(answers)).toBe(false);
  expect(await app.authentication.authWithPassword({ username, password })).toEqual({ isSuccessful: true });
  await restart();
  expect(await today()).toMatchObject([{ title: 'Take a deep breath', isCompleted: true }]);
});

it('finishes the first habit when the app opens Today after a failure', async () => {
  new OnboardingRecoveryService();
  network.addFault({ path: PATHS.habit, times: 1, refusal: 'Not now' });
  expect(await completion.run(answers)).toBe(false);
  // As after a return from the settings, or after any change whose outcome is unknown.
  await app.commandBus.sendAsync(new SyncUserStoreCommand());
  LumetraPubSub.publish(new NavigationStackUpdatedPubSubData({ stack: NavigationStack.INTERNAL_STACK }));
  await vi.waitFor(async () => expect(await today()).toMatchObject([{ isCompleted: true }]));
});

it.each([PATHS.habit, PATHS.completion])(
  'finishes the first habit while Today is open, without a message, when the server fails for longer at %s',
  async (path) => {
    const onFailureMessage = vi.fn();
    LumetraPubSub.subscribe(PubSubToken.HABIT_ITEM_UPDATE_FAIL, onFailureMessage);
    const recovery = new OnboardingRecoveryService();
    network.addFault({ path, method: 'POST', times: 2, refusal: 'Not now' });
    expect(await completion.run(answers)).toBe(false);
    await app.commandBus.sendAsync(new SyncUserStoreCommand());
    vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'], now });
    await recovery.init();
    await vi.advanceTimersByTimeAsync(5_000);
    vi.useFakeTimers({ toFake: ['Date'], now });
    await vi.waitFor(async () => expect(await today()).toMatchObject([{ isCompleted: true }]));
    expect(onFailureMessage).not.toHaveBeenCalled();
  },
);

it('does not untick a first habit that the user ticked before the next start', async () => {
  network.addFault({ path: PATHS.completion, times: 1, refusal: 'Not now' });
  await completion.run(answers);
  const [habitData] = await today();
  const tick = { habitData: habitData!, completionDate: now.toISOString(), isCompleted: true };
  await app.commandBus.sendAsync(new UpdateHabitCompletionStatusCommand(tick));
  await restart();
  expect(await today()).toMatchObject([{ isCompleted: true }]);
});

it('adds no habit at the next start when the answers were never saved', async () => {
  network.addFault({ path: PATHS.answers, times: 1, refusal: 'Not now' });
  await completion.run(answers);
  await restart();
  expect(await today()).toEqual([]);
});
