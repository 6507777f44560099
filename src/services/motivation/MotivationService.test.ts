import { dayOf } from '@orlenta/contract';
import { container } from 'tsyringe';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { type MotivationConfig, MotivationConfigDefaults } from '#/config/AppConfigIndex';
import {
  INITIAL_MOTIVATION_STORE_STATE,
  useAppStore,
  useCalendarDayStore,
  useMotivationStore,
} from '#/stores';

import { MotivationService } from './MotivationService';

const fetchImage = vi.hoisted(() => vi.fn(async (_url: string) => true));
vi.mock('expo-image', () => ({ Image: { prefetch: fetchImage } }));

const [firstTheme, secondTheme] = MotivationConfigDefaults.themeImageData;
let stored: string | undefined;
const subscriptions = [vi.spyOn(useAppStore, 'subscribe'), vi.spyOn(useCalendarDayStore, 'subscribe')];

const endSubscriptions = () =>
  subscriptions.forEach(({ mock }) => mock.results.forEach(({ value }) => value()));

/** Restarts the app on the same storage, at a local time. */
async function start(time: string, changes: Partial<MotivationConfig> = {}) {
  endSubscriptions();
  vi.setSystemTime(new Date(time));
  useMotivationStore.setState(INITIAL_MOTIVATION_STORE_STATE);
  container.registerInstance('IRemoteConfigJsonGetter', {
    get: () => ({ ...MotivationConfigDefaults, ...changes }),
  });
  const service = new MotivationService();
  await service.init();
  return service;
}

const quoteNumbers = (service: MotivationService) =>
  service.getMotivationCarouselData().map((key) => Number(key.replace('affirmation_opt_', '')));

beforeEach(() => {
  vi.useFakeTimers();
  fetchImage.mockReset();
  stored = undefined;
  useAppStore.setState({ isSplashClosed: false });
  container.registerInstance('IDeviceStorage', {
    getItem: () => JSON.parse(stored ?? 'null'),
    setItem: (_key: string, value: object) => (stored = JSON.stringify(value)),
  });
});

afterEach(() => void vi.useRealTimers());

it.each([
  ['later the same day', '2026-03-10T23:59:59', [133, 167, 120]],
  ['with the clock set back', '2026-03-08T12:00', [133, 167, 120]],
  ['at midnight', '2026-03-11T00:00', [116, 74, 114]],
  ['weeks later', '2026-04-02T08:00', [116, 74, 114]],
])('two more starts %s', async (_name, time, numbers) => {
  await start('2026-03-10T00:00');
  await start(time);
  expect(quoteNumbers(await start(time))).toEqual(numbers);
});

it('changes every day again after a clock that was fast by years', async () => {
  await start('2030-01-01T09:00');
  await start('2026-03-10T09:00');
  expect(quoteNumbers(await start('2026-03-11T09:00'))).toEqual([116, 74, 114]);
});

it('advances when the day changes while the app runs, and keeps what the user chose', async () => {
  const service = await start('2026-03-10T09:00');
  service.setSelectedMotivationTheme(secondTheme!);
  service.setisBannerActive(false);
  vi.setSystemTime(new Date('2026-03-11T09:00'));
  useCalendarDayStore.setState({ today: dayOf(new Date()) });
  expect(quoteNumbers(service)).toEqual([116, 74, 114]);

  await start('2026-03-11T10:00', { themeImageData: [firstTheme!] });
  expect(useMotivationStore.getState()).toMatchObject({
    dailyTextItem: 'affirmation_opt_116',
    selectedItem: secondTheme,
    isBannerActive: false,
  });
});

it.each([
  [7, 'affirmation_opt_147', [147, 193, 67, 20, 159, 133, 167], 'affirmation_opt_120'],
  [3, 'affirmation_opt_187', [187, 105, 73], 'affirmation_opt_119'],
  [3, 'unknown', [133, 167, 120], 'affirmation_opt_116'],
  [2.5, 'affirmation_opt_133', [133, 167], 'affirmation_opt_120'],
  [0, 'affirmation_opt_133', [133], 'affirmation_opt_167'],
])('%d quotes a day from %s', async (howManyTextWillDisplayEachDay, dailyTextItem, numbers, next) => {
  const service = await start('2026-03-10T09:00', { howManyTextWillDisplayEachDay });
  useMotivationStore.setState({ dailyTextItem });
  expect(quoteNumbers(service)).toEqual(numbers);
  expect(service.updateDailyMotivationText(dailyTextItem, service.getMotivationConfig())).toBe(next);
});

it('while switched off remotely, shows no banner and stores only what a setter changes', async () => {
  await start('2026-03-09T09:00', { enabled: false });
  expect(stored).toBeUndefined();
  (await start('2026-03-10T09:00')).setSelectedMotivationTheme(secondTheme!);
  const before = JSON.parse(stored!);

  const service = await start('2026-03-12T09:00', { enabled: false });
  expect(service.getMotivationBannerVisibilityByScreen('TODAY')).toBe(false);
  service.setisBannerActive(false);
  expect(JSON.parse(stored!)).toEqual({ ...before, isBannerActive: false });
});

it('keeps what another tab has stored since this one started', async () => {
  const service = await start('2026-03-10T09:00');
  const elsewhere = { ...JSON.parse(stored!), selectedItem: secondTheme, isSwipeAnimationDisplayed: true };
  stored = JSON.stringify(elsewhere);
  service.setisBannerActive(false);
  expect(JSON.parse(stored)).toEqual({ ...elsewhere, isBannerActive: false });
});

it('starts without themes, and takes the first one that the configuration lists later', async () => {
  await start('2026-03-10T09:00', { themeImageData: [] });
  await start('2026-03-10T10:00');
  expect(useMotivationStore.getState().selectedItem).toEqual(firstTheme);
});

it('prefetches only after the splash, and later only the picture that failed', async () => {
  fetchImage.mockImplementation(async (url) => url !== secondTheme!.image);
  const service = await start('2026-03-10T09:00');
  await vi.runAllTimersAsync();
  expect(fetchImage).not.toHaveBeenCalled();

  useAppStore.setState({ isSplashClosed: true });
  await vi.waitFor(() => expect(fetchImage).toHaveBeenCalledTimes(50), 30_000);
  await vi.runAllTimersAsync();

  fetchImage.mockClear();
  await expect(service.cacheThemeImages()).rejects.toThrow();
  expect(fetchImage.mock.calls.map(([url]) => url)).toEqual([secondTheme!.image]);
});
