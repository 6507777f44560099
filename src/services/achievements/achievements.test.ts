import { LumetraModalService, LumetraPubSub, PopUpQueue, sleep } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { rateUsModalRef } from '#/components/RateUsModal/rateUs';
import {
  BadgeEarnedScreenUnmountedPubSubData,
  RateUsModalClosedPubSubData,
  WalkthroughTutorialFinishedPubSubData,
  WalkthroughTutorialStartPubsubData,
} from '#/messages';

import { RateUsModalPopUpItem } from '../popUpQueue/RateUsModalPopUpItem';
import { WalkthroughTutorialPopUpItem } from '../popUpQueue/WalkthroughTutorialPopUpItem';
import { AchievementsService } from './AchievementsService';
import type { BadgeItem } from './BadgeItem';

const app = vi.hoisted(() => ({
  stack: '',
  state: '',
  route: '',
  canNavigate: true,
  tourDownload: Promise.resolve(),
  shown: [] as string[],
}));
vi.mock('#/components/WalkthroughTutorial/loadTour', () => ({ loadTour: () => app.tourDownload }));
vi.mock('#/components/RateUsModal/rateUs', async (original) => ({
  ...(await original<object>()),
  CAN_RATE: true,
}));
vi.mock('#/navigation/activeNavigationStack', () => ({ getActiveNavigationStack: () => app.stack }));
vi.mock('@orlenta/platform', async (original) => ({
  ...(await original<object>()),
  getAppState: () => app.state,
}));
vi.mock('#/navigation/NavigationFunctions', () => ({
  getCurrentRouteName: () => app.route,
  navigate(route: string, { badgeData }: { badgeData: BadgeItem[] }) {
    if (!app.canNavigate) return;
    app.route = route;
    app.shown.push(badgeData.map(({ id }) => id).join());
  },
}));

const PERIOD_MS = 10_000;
const answer = (data: unknown) => ({ isSuccessful: true, data });
const earned = (...ids: string[]) => answer(ids.map((achievementId) => ({ achievementId })));
const FAILURE = { isSuccessful: false, error: {} };

const api = { getBadgesNotification: vi.fn(), getBadgesSummary: vi.fn() };
const recordError = vi.fn();
let config: Record<string, object>;
let language: string;
let isTourActive: boolean;
let queue: PopUpQueue;
let service: AchievementsService;

const sheet = { isOpen: false, hide() {} };
LumetraModalService.attachModal({ current: sheet });

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const closeBadges = () => {
  app.route = 'TODAY';
  LumetraPubSub.publishSync(new BadgeEarnedScreenUnmountedPubSubData({}));
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.resetAllMocks();
  Object.assign(app, {
    stack: 'INTERNAL_STACK',
    state: 'active',
    route: 'TODAY',
    canNavigate: true,
    tourDownload: Promise.resolve(),
    shown: [],
  });
  config = {
    achievements_config: { enabled: true, badgeEarnedControlFrequency: PERIOD_MS },
    rate_us_config: { isEnabled: true, triggerAction: ['AfterFirstHabitCreation'] },
  };
  [language, isTourActive] = ['en', false];
  api.getBadgesNotification.mockResolvedValue(earned());
  rateUsModalRef.current = { show: () => app.shown.push('rating'), hide() {} };
  const records = new Map<string, object>();
  const services = {
    AchievementsApiService: api,
    ICrashlyticsService: { log() {}, recordError },
    IDeviceStorage: { getItem: (key: string) => records.get(key), setItem: records.set.bind(records) },
    ILocalizationService: {
      getLanguage: () => language,
      localize: (key: string) => `${language} ${/\d/.exec(key)}`,
    },
    IRemoteConfigJsonGetter: { get: (key: string) => config[key] },
    IWalkthroughTutorialService: {
      getIsWalkthroughActive: () => isTourActive,
      shouldSeeWalkthrough: () => isTourActive,
    },
  };
  for (const [token, instance] of Object.entries(services)) container.registerInstance(token, instance);
  queue = new PopUpQueue();
  container.registerInstance('IPopUpQueue', queue);
  service = new AchievementsService();
});

afterEach(async () => {
  service.reset();
  // Ends whatever pop-up is still open, so that its listener does not fire in the next test.
  LumetraPubSub.publishSync(new BadgeEarnedScreenUnmountedPubSubData({}));
  LumetraPubSub.publishSync(new RateUsModalClosedPubSubData());
  vi.useRealTimers();
});

it.each<[string, () => void, number]>([
  ['started twice', () => service.init(), 3],
  ['signed out', () => service.reset(), 0],
  ['in the background', () => void (app.state = 'background'), 0],
])('polls in three periods when %s', async (_name, change, requests) => {
  service.init();
  change();
  await pass(3 * PERIOD_MS);
  expect(api.getBadgesNotification).toHaveBeenCalledTimes(requests);
});

it('polls at most once a second, also when the configuration names seconds in place of milliseconds', async () => {
  Object.assign(config.achievements_config!, { badgeEarnedControlFrequency: 60 });
  service.init();
  await pass(PERIOD_MS);
  expect(api.getBadgesNotification).toHaveBeenCalledTimes(PERIOD_MS / 1000);
});

it.each<[string, () => void]>([
  ['during the onboarding', () => void (app.stack = 'EXTERNAL_STACK')],
  ['when switched off', () => void Object.assign(config.achievements_config!, { enabled: false })],
  [
    'with a period of 30 days',
    () => void Object.assign(config.achievements_config!, { badgeEarnedControlFrequency: 2_592_000_000 }),
  ],
  [
    'with a period of 0',
    () => void Object.assign(config.achievements_config!, { badgeEarnedControlFrequency: 0 }),
  ],
])('does not poll in the first seconds %s', async (_name, change) => {
  change();
  service.init();
  await pass(PERIOD_MS);
  expect(api.getBadgesNotification).not.toHaveBeenCalled();
});

it('records one error for each outage', async () => {
  for (const response of [FAILURE, FAILURE, FAILURE, earned(), FAILURE])
    api.getBadgesNotification.mockResolvedValueOnce(response);
  service.init();
  await pass(5 * PERIOD_MS);
  expect(recordError).toHaveBeenCalledTimes(2);
});

it('shows tour, rating and badges one after the other, and the rating only once', async () => {
  isTourActive = true;
  api.getBadgesNotification.mockResolvedValueOnce(earned('a', 'b'));
  service.init();
  queue.pushItems([
    new RateUsModalPopUpItem(),
    new RateUsModalPopUpItem(),
    new WalkthroughTutorialPopUpItem(),
  ]);
  await pass(2 * PERIOD_MS);
  expect(app.shown).toEqual([]);

  isTourActive = false;
  LumetraPubSub.publishSync(new WalkthroughTutorialFinishedPubSubData());
  await pass(PERIOD_MS);
  expect(app.shown).toEqual(['rating']);
  LumetraPubSub.publishSync(new RateUsModalClosedPubSubData());
  await pass(PERIOD_MS);
  expect(app.shown).toEqual(['rating', 'a,b']);
});

it.each<[string, (isBlocked: boolean) => void]>([
  ['the tour runs outside the queue', (isBlocked) => void (isTourActive = isBlocked)],
  ['their screen cannot open', (isBlocked) => void (app.canNavigate = !isBlocked)],
  ['the user writes in a form', (isBlocked) => void (app.route = isBlocked ? 'CUSTOM_HABIT' : 'TODAY')],
  ['a sheet is open', (isBlocked) => void (sheet.isOpen = isBlocked)],
])('keeps badges while %s, and shows them together afterwards', async (_name, block) => {
  block(true);
  api.getBadgesNotification.mockResolvedValueOnce(earned('a')).mockResolvedValueOnce(earned('b'));
  service.init();
  await pass(2.5 * PERIOD_MS);
  expect(app.shown).toEqual([]);
  block(false);
  await pass(PERIOD_MS);
  closeBadges();
  await pass(PERIOD_MS);
  expect(app.shown).toEqual(['a,b']);
});

it('shows badges of the tour on one page, also those that no poll has found yet', async () => {
  isTourActive = true;
  api.getBadgesNotification.mockResolvedValueOnce(earned('a')).mockResolvedValueOnce(earned('b'));
  service.init();
  queue.pushItem(new WalkthroughTutorialPopUpItem());
  await pass(1.5 * PERIOD_MS);
  isTourActive = false;
  LumetraPubSub.publishSync(new WalkthroughTutorialFinishedPubSubData());
  await pass(1000);
  expect(app.shown).toEqual(['a,b']);
});

it('starts the tour on Today as soon as a sheet has closed that was opened during its download', async () => {
  isTourActive = true;
  const start = vi.fn();
  LumetraPubSub.subscribe(WalkthroughTutorialStartPubsubData.token, start);
  app.tourDownload = sleep(PERIOD_MS);
  queue.pushItem(new WalkthroughTutorialPopUpItem());
  await pass(PERIOD_MS / 2);
  sheet.isOpen = true;
  await pass(PERIOD_MS);
  expect(start).not.toHaveBeenCalled();
  sheet.isOpen = false;
  await pass(PERIOD_MS);
  expect(start).toHaveBeenCalledTimes(1);
  LumetraPubSub.unsubscribe(start);
  LumetraPubSub.publishSync(new WalkthroughTutorialFinishedPubSubData());
});

it('opens nothing in the moment between a sheet and the form that it opens', async () => {
  app.route = 'EDIT_HABIT';
  queue.pushItem(new RateUsModalPopUpItem());
  await pass(PERIOD_MS);
  app.route = 'TODAY';
  await pass(400);
  app.route = 'EDIT_HABIT';
  await pass(PERIOD_MS);
  expect(app.shown).toEqual([]);
});

it("never shows one user's badges to the next", async () => {
  let answerLate = (_response: unknown) => {};
  api.getBadgesNotification
    .mockResolvedValueOnce(earned('queued'))
    .mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  queue.pushItem(new RateUsModalPopUpItem());
  service.init();
  await pass(2 * PERIOD_MS);

  service.reset();
  service.init();
  answerLate(earned('late'));
  LumetraPubSub.publishSync(new RateUsModalClosedPubSubData());
  await pass(2 * PERIOD_MS);
  expect(app.shown).toEqual(['rating']);
});

it.each([{ isEnabled: false }, { triggerAction: [] }])(
  'asks for no rating with %j, but still can later',
  async (change) => {
    const usual = config.rate_us_config!;
    config.rate_us_config = { ...usual, ...change };
    queue.pushItem(new RateUsModalPopUpItem());
    await pass(PERIOD_MS);
    expect(app.shown).toEqual([]);
    config.rate_us_config = usual;
    queue.pushItem(new RateUsModalPopUpItem());
    await pass(PERIOD_MS);
    expect(app.shown).toEqual(['rating']);
  },
);

it.each([
  [undefined, ['de 0', 'de 1', 'de 2']],
  [['a'], ['a', 'de 1', 'de 2']],
  [
    ['a', 'b', 'c', 'd'],
    ['a', 'b', 'c', 'd'],
  ],
])('fills the summary %j in the current language', async (names, expected) => {
  api.getBadgesSummary.mockResolvedValue(
    answer(names && { badges: names.map((badgeName) => ({ badgeName })) }),
  );
  language = 'de';
  const { data } = await service.getAchievementsSummary();
  expect(data?.badges.map(({ badgeName }) => badgeName)).toEqual(expected);
});
