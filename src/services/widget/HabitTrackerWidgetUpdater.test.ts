import { dayOf } from '@orlenta/contract';
import type { HabitTrackerWidgetData } from '@orlenta/platform';
import { container } from 'tsyringe';
import { expect, it, vi } from 'vitest';

import { useAppStore, useAuthenticationStore } from '#/stores';

import { HabitTrackerWidgetUpdater } from './HabitTrackerWidgetUpdater';

const today = dayOf(new Date());
const items = [
  { title: 'Read', isCompleted: true },
  { title: 'Swim', isCompleted: false },
];
const FREE_DAY = 'widgets_emptyState_text';

it.each([
  ["keeps today's items", { items, day: today }, true, { items, rateText: '1/2' }],
  ['keeps a free day', { items: [], day: today }, true, { items: [], emptyStateText: FREE_DAY }],
  ["drops yesterday's items", { items, day: today - 1 }, true, { items: [], emptyStateText: '' }],
  ['does not know the day', undefined, true, { items: [], emptyStateText: '' }],
  ['shows nothing of the last user', { items, day: today }, false, { items: [], emptyStateText: FREE_DAY }],
])('while the habits do not load, the widget %s', async (_name, record, isAuthenticated, expected) => {
  let stored = record && [record as HabitTrackerWidgetData];
  container.registerInstance('ISharedPreferences', {
    getItem: async () => stored,
    setItem: async (_key: string, value: HabitTrackerWidgetData[]) => void (stored = value),
  });
  container.registerInstance('ILocalizationService', {
    localize: (key: string, values?: string[]) => values?.join('/') ?? key,
    localizeNum: String,
  });
  container.registerInstance('IQueryProcessor', { processAsync: () => new Promise(() => {}) });
  container.registerInstance('ICrashlyticsService', { recordError: vi.fn(), log: vi.fn() });
  useAppStore.setState({ isSplashClosed: true });
  useAuthenticationStore.setState({ isAuthenticated });

  await new HabitTrackerWidgetUpdater().init();
  expect(stored).toMatchObject([expected]);
});
