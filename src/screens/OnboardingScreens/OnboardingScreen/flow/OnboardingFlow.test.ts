import { type Command, LumetraPubSub } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import type { OnboardingConfig } from '#/config/AppConfigIndex';
import { PubSubToken, Screens } from '#/constants/AppConstantsIndex';
import { OnboardingTabId as Tab } from '#/constants/onboarding';
import { NotificationPermissionStatus } from '#/services/notifications/INotificationPermissionController';
import { INITIAL_APP_STORE_STATE, useAppStore } from '#/stores';

import { OnboardingFlow } from './OnboardingFlow';

const PROGRESS = 'OnboardingLastSessionEntry';
const CONFIG: OnboardingConfig = {
  id: 'test',
  tabs: [Tab.CHAR_INTRO, Tab.AGE, Tab.GENDER, Tab.PERSONAL_SUMMARY].map((id) => ({ id })),
  createPlanTabId: Tab.PERSONAL_SUMMARY,
  allowNotificationsFlowTabId: Tab.GENDER,
  firstHabitStartCloseButtonEnabled: true,
};
const BLUR_TIMEOUT_MS = 200;
const PAGE_CHANGE_GUARD_MS = 300;

let storage: Map<string, object>;
let userId: string | undefined;
let opened: string[];
let commands: string[];
let close: (() => void) | undefined;
let answerPermission: (status: NotificationPermissionStatus) => void;

const wait = (time: number) => vi.advanceTimersByTimeAsync(time);

async function start() {
  const flow = new OnboardingFlow({
    config: CONFIG,
    openScreen: (name) => opened.push(name),
    leave: () => opened.push('back'),
    showErrorMessage: () => {},
  });
  close = flow.open();
  await wait(PAGE_CHANGE_GUARD_MS);
  const currentTabId = () => CONFIG.tabs[flow.view.getState().tabIndex]!.id;
  return {
    flow,
    currentTabId,
    async goToNextPage() {
      void flow.next(currentTabId());
      await wait(BLUR_TIMEOUT_MS + PAGE_CHANGE_GUARD_MS);
    },
  };
}

beforeEach(() => {
  vi.useFakeTimers();
  storage = new Map();
  userId = 'ann';
  opened = [];
  commands = [];
  useAppStore.setState(INITIAL_APP_STORE_STATE);
  container.reset();
  container.registerInstance('IDeviceStorage', {
    getItem: (key: string) => storage.get(key) ?? null,
    setItem: (key: string, data: object) => void storage.set(key, structuredClone(data)),
    removeItem: (key: string) => void storage.delete(key),
  });
  container.registerInstance('ILocalizationService', { localize: () => '' });
  container.registerInstance('IdentityApiService', { getCredentials: () => ({ userId }) });
  container.registerInstance('ICommandBus', {
    sendAsync: async (command: Command) => {
      commands.push(command.identifier);
      command.result = true;
    },
  });
  container.registerInstance('INotificationPermissionController', {
    getPermissionStatus: () => new Promise((resolve) => (answerPermission = resolve)),
  });
});
afterEach(() => {
  close?.();
  vi.useRealTimers();
});

it('moves one page for each request, and only from the page in view', async () => {
  const { flow, currentTabId } = await start();
  void flow.next(Tab.CHAR_INTRO);
  void flow.next(Tab.CHAR_INTRO);
  void flow.back();
  await wait(0);
  expect(currentTabId()).toBe(Tab.AGE);

  void flow.next(Tab.AGE);
  await wait(PAGE_CHANGE_GUARD_MS);
  expect(currentTabId()).toBe(Tab.AGE);

  // A timer of the page before.
  void flow.next(Tab.CHAR_INTRO);
  await wait(BLUR_TIMEOUT_MS);
  expect(currentTabId()).toBe(Tab.AGE);

  void flow.next(Tab.AGE);
  await wait(BLUR_TIMEOUT_MS - 1);
  expect(currentTabId()).toBe(Tab.AGE);
  await wait(1);
  expect(currentTabId()).toBe(Tab.GENDER);
});

it('keeps the answers that were given in another tab of the browser', async () => {
  const tabs = [await start(), await start()] as const;
  for (const tab of tabs) await tab.goToNextPage();
  tabs[0].flow.answer(Tab.AGE, { age: 1 });
  await tabs[0].goToNextPage();
  await tabs[1].goToNextPage();
  tabs[1].flow.answer(Tab.GENDER, { gender: 2 });
  await tabs[1].goToNextPage();
  expect(storage.get(PROGRESS)).toMatchObject({
    tabId: Tab.PERSONAL_SUMMARY,
    tabState: { AGE: { age: 1 }, GENDER: { gender: 2 } },
  });
});

it('stores a deferred answer at once, renders it later, and never over a newer one', async () => {
  const { flow } = await start();
  const rendered = () => flow.view.getState().onboardingState.AGE;
  flow.answer(Tab.AGE, { age: 1 }, true);
  expect(flow.getOnboardingState().AGE).toEqual({ age: 1 });
  await wait(99);
  expect(rendered()).toEqual({});
  await wait(1);
  expect(rendered()).toEqual({ age: 1 });

  flow.answer(Tab.AGE, { age: 2 }, true);
  flow.answer(Tab.AGE, { age: 3 });
  await wait(100);
  expect(rendered()).toEqual({ age: 3 });
});

it('reports the direction before the page is left', async () => {
  const { flow } = await start();
  const heard: unknown[] = [];
  const note = (topic: string, { data }: { data?: unknown }) => heard.push(topic, data);
  LumetraPubSub.subscribe(PubSubToken.ONBOARDING_TAB_WILL_BLUR, note);
  LumetraPubSub.subscribe(PubSubToken.ONBOARDING_PAGER_DIRECTION_CHANGED, note);
  void flow.back();
  await wait(0);
  LumetraPubSub.unsubscribe(note);
  expect(heard).toEqual([
    ...['ONBOARDING_PAGER_DIRECTION_CHANGED', { direction: 'backward', incomingTabId: null }],
    ...['ONBOARDING_TAB_WILL_BLUR', Tab.CHAR_INTRO],
  ]);
  expect(opened).toEqual(['back']);
});

it('resumes where the app ended', async () => {
  const first = await start();
  await first.goToNextPage();
  first.flow.answer(Tab.AGE, { age: 0 });
  await first.goToNextPage();
  const saved = storage.get(PROGRESS)!;
  close!();
  expect(storage.has(PROGRESS)).toBe(false);

  storage.set(PROGRESS, saved);
  const { flow, currentTabId } = await start();
  expect(currentTabId()).toBe(Tab.GENDER);
  expect(flow.getOnboardingState()).toMatchObject({ AGE: { age: 0 }, GENDER: {} });
});

it('begins at the first page when the saved one is no longer shown, and keeps the answers', async () => {
  storage.set(PROGRESS, { tabId: Tab.STREAKS, tabState: { AGE: { age: 3 } } });
  const { flow, currentTabId } = await start();
  expect(currentTabId()).toBe(Tab.CHAR_INTRO);
  expect(flow.getOnboardingState().AGE).toEqual({ age: 3 });
});

it('opens each screen over the pager once, on the way forward', async () => {
  const { flow, goToNextPage } = await start();
  answerPermission(NotificationPermissionStatus.NOT_DETERMINED);
  await goToNextPage();
  await goToNextPage();
  expect(opened).toEqual([Screens.ONBOARDING_NOTIFICATION_PERMISSION]);
  useAppStore.setState({ shouldShowOnboardingNotificationScreen: false });
  await goToNextPage();
  expect(opened).toEqual([Screens.ONBOARDING_NOTIFICATION_PERMISSION, Screens.ONBOARDING_CREATE_PLAN]);
  useAppStore.setState({ shouldShowCreatePlanScreen: false });
  void flow.back();
  await wait(PAGE_CHANGE_GUARD_MS);
  await goToNextPage();
  expect(opened).toHaveLength(2);
  expect(storage.get(PROGRESS)).toMatchObject({ hasNavigatedCreatePlan: true });
});

it('does not wait for a notification question that was never asked', async () => {
  const isPending = () => useAppStore.getState().shouldShowOnboardingNotificationScreen;
  await start();
  answerPermission(NotificationPermissionStatus.NOT_DETERMINED);
  await wait(0);
  expect(isPending()).toBe(true);
  close!();
  expect(isPending()).toBe(false);

  await start();
  close!();
  answerPermission(NotificationPermissionStatus.NOT_DETERMINED);
  await wait(0);
  expect(isPending()).toBe(false);

  const { goToNextPage } = await start();
  useAppStore.setState({ screenAfterSignIn: 'ONBOARDING' });
  for (let page = 1; page < CONFIG.tabs.length; page++) await goToNextPage();
  answerPermission(NotificationPermissionStatus.NOT_DETERMINED);
  await goToNextPage();
  expect(commands.at(-1)).toBe('SyncUserStoreCommand');
  const after = { hasOnboardedCurrentSession: true, screenAfterSignIn: undefined };
  expect(useAppStore.getState()).toMatchObject(after);
  expect(isPending()).toBe(false);
});

it.each([
  ['a page change that has begun', 1, true],
  ['the completion', CONFIG.tabs.length - 1, false],
])('saves nothing for a user who has signed in over the questions: %s', async (_, page, hasBegun) => {
  const { flow, currentTabId, goToNextPage } = await start();
  for (let index = 0; index < page; index++) await goToNextPage();
  if (hasBegun) void flow.next(currentTabId());
  userId = 'bob';
  storage.clear();
  if (!hasBegun) void flow.next(currentTabId());
  await wait(BLUR_TIMEOUT_MS + PAGE_CHANGE_GUARD_MS);
  expect([[...storage], commands]).toEqual([[], []]);
});

it('lets the user go back to the welcome screen after the server has ended the session', async () => {
  const { flow, goToNextPage } = await start();
  await goToNextPage();
  userId = undefined;
  for (let press = 0; press < 2; press++) {
    void flow.back();
    await wait(BLUR_TIMEOUT_MS + PAGE_CHANGE_GUARD_MS);
  }
  expect(opened).toEqual(['back']);
});
