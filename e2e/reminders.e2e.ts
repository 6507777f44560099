import { expect, type Page, test } from '@playwright/test';

import { expectAccessible } from './support/expectAccessible';
import { Person } from './support/Person';
import { serveRemoteConfig } from './support/serveRemoteConfig';
import { watchNotifications } from './support/watchNotifications';

const toggle = (page: Page, name: string) => page.getByRole('switch', { name });

const pendingCount = (page: Page) =>
  page.evaluate(async () => {
    const result = <Value>(request: IDBRequest<Value>) =>
      new Promise<Value>((resolve) => (request.onsuccess = () => resolve(request.result)));
    const database = await result(indexedDB.open('orlenta-notifications'));
    return (await result(database.transaction('schedule').objectStore('schedule').get('pending')))?.length;
  });

/** The reminder is due in five minutes. */
async function personWithReminder(serverUrl: string) {
  const due = new Date(Date.now() + 5 * 60_000);
  const [hour, minute] = due
    .toLocaleTimeString('en-GB', { timeZone: 'Europe/Berlin' })
    .split(':')
    .map(Number);
  const ann = await Person.signUp(serverUrl);
  await ann.addHabits({
    title: 'Read',
    isReminderEnabled: true,
    startTimeSeconds: hour! * 3600 + minute! * 60 + 1,
  });
  return ann;
}

test('a reminder survives a reload and is shown once with two tabs open', async ({
  page,
  context,
  baseURL,
}) => {
  const shown = await watchNotifications(context, 'granted');
  const ann = await personWithReminder(baseURL!);
  await context.clock.install();
  await ann.openApp(page, '/notification');

  await expect(toggle(page, 'Get reminders')).not.toBeChecked();
  await expectAccessible(page);
  await toggle(page, 'All notifications').click();
  await expect(toggle(page, 'Get reminders')).toBeChecked();
  await expect.poll(() => pendingCount(page)).toBe(7);
  await toggle(page, 'Receive personalized').click();
  await expect(toggle(page, 'All notifications')).not.toBeChecked();
  await expect.poll(() => pendingCount(page)).toBe(1);

  // From here on no tab can load the reminders again.
  await context.route('**/habit/reminders', (route) => route.fulfill({ status: 500, json: {} }));
  const otherTab = await context.newPage();
  for (const tab of [page, otherTab]) {
    const started = tab.waitForResponse('**/habit/reminders');
    await tab.goto('/');
    await started;
  }
  await context.clock.fastForward('06:00');
  await expect.poll(() => shown).toEqual(['Read: Time for your task.']);
  await context.clock.fastForward('01:00');
  expect([await pendingCount(page), await pendingCount(otherTab)]).toEqual([1, 1]);
  expect(shown).toHaveLength(1);
});

test('a mobile browser shows a reminder through the service worker', async ({ page, context, baseURL }) => {
  const shown = await watchNotifications(context, 'granted');
  // The worker itself is real, so the content security policy has to allow it.
  await context.addInitScript(`
    window.Notification = new Proxy(Notification, { construct() { throw new TypeError('Illegal constructor'); } });
    ServiceWorkerRegistration.prototype.showNotification = (title) => reportNotification(title);`);
  const ann = await personWithReminder(baseURL!);
  await context.clock.install();
  await ann.openApp(page, '/notification');
  await toggle(page, 'All notifications').click();
  await expect.poll(() => pendingCount(page)).toBe(7);

  await context.clock.fastForward('06:00');
  await expect.poll(() => shown).toContain('Read');
});

test("the editor's switch says how to allow notifications after a refusal", async ({
  page,
  context,
  baseURL,
}) => {
  await watchNotifications(context, 'denied');
  const ann = await Person.signUp(baseURL!);
  const [habit] = await ann.addHabits('Read');
  await ann.openApp(page, `/edit_habit?habitId=${habit!.id}`);

  await toggle(page, 'Reminder').click();
  await page.waitForFunction(() => Notification.permission === 'denied');
  await toggle(page, 'Reminder').click();
  await expect(page.getByRole('dialog')).toContainText('allow them for this site');
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(toggle(page, 'Reminder')).not.toBeChecked();
});

test.describe(() => {
  test.use({ locale: 'ar' });

  test("the widget's record has the digits and the direction of the language", async ({ page, baseURL }) => {
    const ann = await Person.signUp(baseURL!);
    await ann.addHabits('Read', 'Swim');
    await ann.openApp(page);
    const key = 'SharedPreferences/HABIT_TRACKER_WIDGET_DATA/HabitTrackerWidget';
    // The first start in Arabic reloads the page.
    await expect(async () => {
      const record = JSON.parse(await page.evaluate((key) => localStorage[key], key));
      // The Arabic text has the total first, so that it reads from right to left.
      expect(record).toMatchObject([{ rateText: '٢/٠', isRTL: true }]);
    }).toPass();
  });
});

test('the favicon is the seasonal icon during its period', async ({ page, request }) => {
  const period = { startDate: '2020-01-01 00:00', endDate: '2099-01-01 00:00' };
  const app_icon_config = {
    appIconConfigId: 'test',
    enabled: true,
    iconName: 'Xmas',
    ...period,
  };
  await serveRemoteConfig(page, { app_icon_config });
  await page.goto('/');
  await expect(page.locator('link[rel=icon]')).toHaveAttribute('href', '/faviconXmas.ico');
  expect((await request.get('/faviconXmas.ico')).ok()).toBe(true);
});

test('editing a habit where notifications are refused keeps its reminder for other devices', async ({
  page,
  context,
  baseURL,
}) => {
  await watchNotifications(context, 'denied');
  const ann = await Person.signUp(baseURL!);
  const [habit] = await ann.addHabits({ title: 'Read', isReminderEnabled: true });
  await ann.openApp(page, `/edit_habit?habitId=${habit!.id}`);
  await toggle(page, 'Reminder').click();
  await page.waitForFunction(() => Notification.permission === 'denied');
  await expect(toggle(page, 'Reminder')).not.toBeChecked();

  const save = page.waitForRequest('**/api/v1/habit');
  await page.getByRole('button', { name: 'Save' }).click();
  expect((await save).postDataJSON()).toMatchObject([{ id: habit!.id, isReminderEnabled: true }]);
});
