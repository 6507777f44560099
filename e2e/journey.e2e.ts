import type { HabitItem } from '@orlenta/contract';
import { expect, type Page } from '@playwright/test';

import { launchOptions } from '../scripts/lib/chromium.mjs';
import { test } from './support/test';
import { watchNotifications } from './support/watchNotifications';

const day = (page: Page, name: string) => page.getByRole('radio', { name });
const habit = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });

// Playwright's own setting can't change while a page is open.
test.use({
  timezoneId: ({}, use) => use(undefined),
  launchOptions: { ...launchOptions(), env: { ...process.env, TZ: 'Europe/Berlin' } },
});

test('a tab that stays in front shows the new day, and reminds by the new clock', async ({
  page,
  context,
  ann,
}) => {
  const notifications = await watchNotifications(context, 'granted');
  await context.addInitScript(`localStorage.permission = 'granted'`);
  await ann.addHabits({
    title: 'Read',
    startDate: '2027-03-08T11:00:00Z',
    startTimeSeconds: 5 * 3600,
    isReminderEnabled: true,
  });
  await page.clock.install({ time: '2027-03-09T20:00:00+01:00' });
  await ann.openApp(page);
  await habit(page, 'Read').click();
  await expect(habit(page, 'Read')).toBeChecked();

  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setTimezoneOverride', { timezoneId: 'Asia/Tokyo' });
  const reminders = page.waitForResponse('**/habit/reminders');
  await page.clock.fastForward('01:00');
  await expect(day(page, 'Wednesday, 10, Today')).toBeChecked();
  await expect(habit(page, 'Read')).not.toBeChecked();
  await reminders;
  await page.clock.fastForward('01:00:00');
  await expect.poll(() => notifications).toEqual(['Read: Time for your task.']);

  const saved = page.waitForResponse('**/habit/complete');
  await habit(page, 'Read').click();
  await saved;
  const bothDays = '2027-03-08T15:00:00.000Z/2027-03-10T14:59:59.000Z';
  const items = await ann.get<HabitItem[]>(`/api/v1/habit/details/${bothDays}`);
  expect(items.map(({ isCompleted }) => isCompleted)).toEqual([true, true]);
});
