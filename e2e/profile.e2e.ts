import { expect, type Page } from '@playwright/test';

import { dragByTouch, openGallery } from './controls/gallery';
import { expectAccessible } from './support/expectAccessible';
import { serveRemoteConfig } from './support/serveRemoteConfig';
import { test } from './support/test';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();
const FAILURE = { status: 500, json: {} };

const badgePolling = (enabled = true) => ({
  achievements_config: { achievementsConfigId: 'test', enabled, badgeEarnedControlFrequency: 300 },
});

test.describe('around noon', () => {
  // The back end has a real clock. In this time zone its day does not end during the test.
  const hoursToNoon = 12 - new Date().getUTCHours();
  test.use({ timezoneId: `Etc/GMT${hoursToNoon > 0 ? '-' : '+'}${Math.abs(hoursToNoon)}` });

  test('a tick shows on the profile and in the streak calendar', async ({ page, ann }) => {
    const [read] = await ann.addHabits({ title: 'Read', startDate: daysAgo(5) });
    await ann.post('/api/v1/habit/complete', { habitId: read!.id, completionDate: daysAgo(1) });
    await page.clock.install();
    await ann.openApp(page, '/profile');
    await expect(button(page, /Create your Orlenta account/)).toBeVisible();
    await expect(button(page, '2 awards')).toBeVisible();
    await expect(page.getByText(/^BEST HABITS/).locator('xpath=../../..')).toContainText(/Read\s*1$/);
    await expectAccessible(page);

    await page.getByRole('tab', { name: 'TODAY' }).click();
    await page.getByRole('checkbox', { name: 'Read' }).click();
    await page.getByRole('tab', { name: 'PROFILE' }).click();
    await expect(page.getByText(/^BEST HABITS/).locator('xpath=../../..')).toContainText(/Read\s*2$/);
    await expect(page.getByText('TOTAL DAYS').locator('..')).toContainText('1 day');

    const storePage = page.waitForEvent('popup');
    await expect(button(page, /^Get: /)).toHaveCount(1);
    await button(page, /^Get: Strondo/).click();
    expect((await storePage).url()).toContain('store=strondo');

    await button(page, 'SEE ALL').first().click();
    await button(page, /^Read\s*2$/).click();
    await expect(page.getByText('TOTAL COMPLETED').locator('..')).toContainText('2');
    await expect(page.getByRole('img', { name: /, COMPLETED/ }).last()).toBeVisible();
    await expectAccessible(page);

    // A new day can end a streak, so the profile's card asks again.
    await Promise.all([page.waitForRequest('**/habitStreak/3/1'), page.clock.fastForward('24:00:00')]);
    await expect(page.getByText('TOTAL DAYS').locator('..')).toContainText('2 days');
  });
});

test.describe('in German', () => {
  test.use({ locale: 'de' });

  test('switched-off parts send nothing, and the banner leads on', async ({ page, ann }) => {
    const image = { en: '/en.png', de: '/media/Achievement+Images/More.png' };
    const button = { textKey: 'go', color: '#21106F', tapColor: '#000', textColor: '#fff' };
    await serveRemoteConfig(page, {
      ...badgePolling(false),
      habit_streaks_config: { habitStreaksConfigId: 'test', enabled: false },
      banner_config: {
        bannerConfigId: 'test',
        plus: { enabled: true, image, button, deeplink: 'velora.habit.test://all_habit_list_screen' },
      },
      localizations_config: { de: { go: 'Los geht’s' } },
    });
    const paths: string[] = [];
    page.on('request', (request) => paths.push(new URL(request.url()).pathname));
    await ann.openApp(page, '/profile');
    await page.getByRole('button', { name: 'Los geht’s' }).click();
    await expect(page).toHaveURL(/all_habit_list_screen/);
    expect(
      paths.filter((path) => /api\/v1\/badge|habitStreak|\.png$/.test(path) && !path.startsWith('/assets')),
    ).toEqual([image.de]);
  });

  test('on 31 March the month before is February, and weeks start on Monday', async ({ page, ann }) => {
    const [read] = await ann.addHabits('Read');
    await page.clock.install({ time: new Date('2025-03-31T10:00:00Z') });
    await ann.openApp(page, `/habit_item_streak_detail?habitId=${read!.id}`);
    await button(page, 'Vorheriger Monat').click();
    await expect(page.getByText('Februar 2025').locator('xpath=../../..')).toContainText(/2025MO\.?DI/);
  });
});

test('45 streaks come in three pages, and a failed page keeps the rows', async ({ page, ann }) => {
  await ann.addHabits(...Array.from({ length: 45 }, (_, index) => `Habit ${index + 1}`));
  const loadedPages: string[] = [];
  let isBroken = true;
  await page.route('**/habitStreak/20/*', (route) => {
    if (isBroken) return route.fulfill(FAILURE);
    loadedPages.push(route.request().url().at(-1)!);
    return route.continue();
  });
  const retry = async () => {
    await expect(button(page, /^Retry$/)).toBeInViewport();
    isBroken = false;
    await button(page, /^Retry$/).click();
  };
  const scrollTo = (name: RegExp) =>
    expect(async () => {
      await page.mouse.move(180, 400);
      await page.mouse.wheel(0, 600);
      await expect(button(page, name)).toBeInViewport({ timeout: 300 });
    }).toPass();

  await ann.openApp(page, '/habit_streaks_list');
  await retry();
  await expect(button(page, /^Habit 1\s*0$/)).toBeVisible();
  isBroken = true;
  await scrollTo(/^Retry$/);
  await expect(button(page, /^Habit 20\s*0$/)).toBeVisible();
  await expectAccessible(page);
  await retry();
  await scrollTo(/^Habit 45\s*0$/);
  expect(loadedPages).toEqual(['1', '2', '3']);
});

test('all habits are filtered, edited and removed', async ({ page, ann }) => {
  await ann.addHabits('Read', { title: 'Swim', startDate: daysAgo(9), endDate: daysAgo(2) });
  await ann.openApp(page, '/all_habit_list_screen');
  await expect(button(page, /^Swim\s*Stopped on/)).toBeVisible();
  await expectAccessible(page);

  // The edge of the screen cuts this one off. Unlike a click, the event does not scroll to it.
  const monthly = page.getByRole('radio', { name: 'Monthly' });
  await expect(monthly).not.toBeInViewport({ ratio: 1 });
  await monthly.dispatchEvent('click');
  await expect(monthly).toBeInViewport({ ratio: 1 });

  await page.getByRole('radio', { name: 'Daily' }).click();
  await expect(button(page, /^Swim/)).toBeHidden();
  await dragByTouch(button(page, /^Read\s*Every day/), { x: -200 });
  await button(page, 'REMOVE').click();
  await button(page, 'Delete').click();
  await expect(page.getByText('Nothing to see here')).toBeVisible();

  await page.getByRole('radio', { name: 'All' }).click();
  // Shortly after the deletion, rows that may have moved take no touch.
  await button(page, /^Swim/).click({ trial: true });
  await dragByTouch(button(page, /^Swim/), { x: -200 });
  await button(page, 'EDIT').click();
  await expect(page).toHaveURL(/edit_habit/);
});

test('new badges and the rating dialog open one after the other', async ({ page, ann }) => {
  await serveRemoteConfig(page, badgePolling());
  await ann.openApp(page);
  await page.getByRole('button', { name: 'Add habit' }).click();
  await page.getByText('Add a new routine to your life').click();
  await page.getByText('Take a shower').click();
  await button(page, 'Next').click();
  await button(page, 'Save changes').click();

  const rating = page.getByRole('dialog', { name: 'Enjoying Orlenta?' });
  await expect(rating).toBeVisible();
  const summary = () => ann.get<{ totalBadgeCount: number }>('/api/v1/badge/summary');
  await expect.poll(summary).toMatchObject({ totalBadgeCount: 1 });
  await expect(page).not.toHaveURL(/badge_earned/);
  const storePage = page.waitForEvent('popup');
  await button(page, 'Rate us').click();
  expect((await storePage).url()).toContain('store=orlenta');
  await (await storePage).close();

  await expect(page.getByText(/For starting your first habit/)).toBeVisible();
  await expectAccessible(page);
  // These two arrive while the first is open, and wait for it.
  const poll = page.waitForResponse(
    async (response) => /notification$/.test(response.url()) && (await response.text()).includes('Habit-10'),
  );
  await ann.addHabits(...'ABCDEFGHI');
  await poll;
  await page.waitForTimeout(1500);
  await expect(page.getByText(/For starting your first habit/)).toBeVisible();
  await button(page, 'Close').last().click();

  const first = page.getByText('5 habits', { exact: true });
  await expect(first).toBeInViewport();
  await dragByTouch(first, { x: -220 });
  await expect(page.getByText('10 habits', { exact: true })).toBeInViewport({ ratio: 1 });
  await button(page, 'Close').last().click();
  await expect(page).toHaveURL(/today|\/$/);
});

test('the awards end in a retry when they cannot be shown, and stand three in a row', async ({
  page,
  ann,
}) => {
  await page.setViewportSize({ width: 333, height: 568 });
  const answers = [FAILURE, { json: [] }, { json: [{ badgeId: 'a', badgeName: 'No picture' }] }];
  await page.route('**/api/v1/badge', (route) =>
    answers.length ? route.fulfill(answers.shift()) : route.continue(),
  );
  await ann.addHabits('Read');
  await ann.openApp(page, '/achievements');
  for (const left of [2, 1, 0]) {
    await expect.poll(() => answers.length).toBe(left);
    await expect(page.getByText('The awards could not be loaded.')).toBeVisible();
    await button(page, /^Retry$/).click();
  }
  await expect(page.getByText('1/5 achieved')).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  const tops = await Promise.all(
    [/^1 habit/, '5 habits', '10 habits', '25 habits'].map(
      async (name) => (await button(page, name).first().boundingBox())!.y,
    ),
  );
  expect(tops.map((top) => top === tops[0])).toEqual([true, true, true, false]);
  await expectAccessible(page);

  await button(page, '10 habits').click();
  await expect(page.getByText("You haven't achieved this badge yet.")).toBeVisible();
});

test('links without their badge or habit go back', async ({ page, ann }) => {
  await ann.openApp(page);
  for (const path of [
    '/badge_earned?badgeData=x',
    '/achievement_share?badgeData=x',
    '/habit_item_streak_detail',
  ]) {
    await page.goto(path);
    await expect(page.getByRole('tab', { name: 'TODAY' })).toBeVisible();
    await expect(page).toHaveURL(/today|\/$/);
  }
});

test('without a share sheet, a shared card is downloaded with its badge on it', async ({ page }) => {
  await openGallery(page, 'badges');
  await expect(button(page, 'Instagram')).toBeDisabled();
  const download = page.waitForEvent('download');
  await button(page, 'Other').click();
  const colors = await page.evaluate(
    async (url) => {
      const picture = Object.assign(new Image(), { src: url });
      await picture.decode();
      const canvas = new OffscreenCanvas(picture.width, picture.height).getContext('2d')!;
      canvas.drawImage(picture, 0, 0);
      const at = (x: number, y: number) => canvas.getImageData(x, y, 1, 1).data.slice(0, 3).join();
      return { size: [picture.width, picture.height], corner: at(5, 5), ribbon: at(430, 515) };
    },
    (await download).url(),
  );
  expect(colors).toEqual({ size: [1080, 1080], corner: '92,29,16', ribbon: '242,81,46' });
});
