import type { HabitItem } from '@orlenta/contract';
import { expect, type Page, type Route } from '@playwright/test';

import { dragByTouch } from './controls/gallery';
import { expectAccessible } from './support/expectAccessible';
import { test } from './support/test';

const HOUR = 3600;

const check = (page: Page, name: string) => page.getByRole('checkbox', { name });
const card = (page: Page, name: string) => page.getByRole('button', { name });
/** From top to bottom. */
function titlesOf(page: Page) {
  return page.getByRole('checkbox').evaluateAll((checks) =>
    checks
      .map((check) => ({ title: check.ariaLabel, y: check.getBoundingClientRect().y }))
      .sort((one, other) => one.y - other.y)
      .map(({ title }) => title),
  );
}
const countRequests = (page: Page, path: string) => {
  const bodies: unknown[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith(path)) bodies.push(request.postDataJSON());
  });
  return bodies;
};

test('a morning', async ({ page, ann }) => {
  await ann.addHabits(
    { title: 'Drink water', startTimeSeconds: 8 * HOUR },
    { title: 'Swim', startTimeSeconds: 9 * HOUR },
    { title: 'Read', startTimeSeconds: 10 * HOUR },
    { title: 'Walk', startTimeSeconds: 13 * HOUR },
    'Stretch',
  );
  await ann.openApp(page);

  for (const title of ['Drink water', 'Swim', 'Read']) await check(page, title).click();
  await expect(page.getByText('3/3 completed')).toBeVisible();
  await check(page, 'Swim').click();
  await expect(page.getByText('2/3 completed')).toBeVisible();
  await expect.poll(() => titlesOf(page)).toEqual(['Swim', 'Drink water', 'Read', 'Walk', 'Stretch']);

  await card(page, 'Walk').evaluate((row) => row.scrollIntoView({ block: 'center' }));
  // Rows that still move can't be dragged.
  await card(page, 'Walk').click({ trial: true });
  await dragByTouch(card(page, 'Walk'), { x: -200 });
  await card(page, 'REMOVE').click();
  await card(page, 'Only today').click();
  await expect(check(page, 'Walk')).toBeHidden();
  await card(page, 'Swim').evaluate((row) => row.scrollIntoView({ block: 'center' }));
  await dragByTouch(card(page, 'Swim'), { x: 200 });
  await card(page, 'STICKER').click();
  const saved = page.waitForResponse(/habit\/sticker/);
  await page.getByRole('radio', { name: 'Rocket' }).click();
  await saved;

  await page.reload();
  await expect(page.getByText('2/3 completed')).toBeVisible();
  await expect.poll(() => titlesOf(page)).toEqual(['Swim', 'Drink water', 'Read', 'Stretch']);
  await expect(card(page, 'Swim').getByAltText('Rocket')).toBeVisible();
  await page.getByRole('radio').nth(4).click();
  await expect(check(page, 'Walk')).toBeVisible();
});

test('the day changes at midnight', async ({ page, ann }) => {
  await page.clock.install({ time: '2027-03-09T23:58:00+01:00' });
  await ann.addHabits('Read');
  await ann.openApp(page);
  await check(page, 'Read').click();
  const celebration = page.locator('svg[viewBox="0 0 375 220"]');
  await expect(celebration).toBeVisible();
  await expect(celebration).toBeHidden();

  await page.clock.fastForward('05:00');
  const days = page.getByRole('radio');
  await expect(days.nth(3)).toHaveAccessibleName('Wednesday, 10, Today');
  await expect(days.nth(3)).toBeChecked();
  await expect(page.getByText('Today', { exact: true })).toBeVisible();
  await check(page, 'Read').click();
  await expect(page.getByText('1/1 completed')).toBeVisible();

  const bothDays = '2027-03-08T23:00:00.000Z/2027-03-10T22:59:59.000Z';
  const items = await ann.get<HabitItem[]>(`/api/v1/habit/details/${bothDays}`);
  expect(items.map(({ isCompleted }) => isCompleted)).toEqual([true, true]);
});

test('a tick that the server refuses', async ({ page, ann }) => {
  await ann.addHabits('Read', 'Swim');
  await ann.openApp(page);
  const request = new Promise<Route>((resolve) => void page.route('**/habit/complete', resolve));
  await check(page, 'Read').click();
  await expect(check(page, 'Read')).toBeChecked();
  await (await request).fulfill({ status: 409, json: { errorMessage: 'Not today' } });
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(check(page, 'Read')).not.toBeChecked();
  await expect.poll(() => titlesOf(page)).toEqual(['Read', 'Swim']);
});

test('a habit that is ticked by a key stays until the focus has left the boxes', async ({ page, ann }) => {
  await page.clock.install();
  await ann.addHabits('Read', 'Swim');
  await ann.openApp(page);
  await expect(check(page, 'Read')).toBeVisible();
  const hasFocus = () => check(page, 'Read').evaluate((box) => box === document.activeElement);
  while (!(await hasFocus())) await page.keyboard.press('Tab');
  await page.keyboard.press('Space');
  await expect(check(page, 'Read')).toBeChecked();
  await page.clock.runFor(10_000);
  expect(await titlesOf(page)).toEqual(['Read', 'Swim']);
  await page.keyboard.press('Tab');
  await expect(card(page, 'Swim')).toBeFocused();
  await page.clock.runFor(5_000);
  await expect.poll(() => titlesOf(page)).toEqual(['Swim', 'Read']);
  await expect(card(page, 'Swim')).toBeFocused();
});

test('a tick in the sheet shows on the card before the server responds', async ({ page, ann }) => {
  await ann.addHabits('Read', 'Swim');
  await ann.openApp(page);
  const sent = countRequests(page, '/habit/complete');
  const request = new Promise<Route>(
    (resolve) => void page.route('**/habit/complete', resolve, { times: 1 }),
  );
  await card(page, 'Read').click();
  await page.getByRole('dialog').getByRole('checkbox', { name: 'Read' }).click();
  const late = await request;
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(check(page, 'Read')).toBeChecked();

  // The response is lost, and the card looks open again until the list has loaded.
  await late.fetch();
  await page.route('**/habit/details/**', (route) => route.abort());
  await late.fulfill({ status: 502, json: {} });
  await expect(check(page, 'Read')).not.toBeChecked();
  await check(page, 'Read').click();
  await expect.poll(() => sent).toMatchObject([{ isCompleted: true }, { isCompleted: true }]);
  const now = new Date().toISOString();
  await expect
    .poll(async () => (await ann.get<HabitItem[]>(`/api/v1/habit/details/${now}/${now}`))[0]?.isCompleted)
    .toBe(true);
});

test('sub-tasks, sent when their sheet closes', async ({ page, ann }) => {
  await ann.addHabits({ title: 'Swim', subhabits: ['Pack the bag', 'Goggles', 'Towel'] });
  await ann.openApp(page);
  const sent = countRequests(page, '/habit/subhabit/complete');
  const sheet = page.getByRole('dialog');

  await card(page, 'Swim').click();
  for (const title of ['Goggles', 'Towel', 'Pack the bag', 'Goggles']) await check(page, title).click();
  await dragByTouch(sheet.getByText('Subtasks'), { y: 200 });
  await expect(sheet).toBeHidden();
  await expect.poll(() => sent).toEqual([[expect.anything(), expect.anything()]]);

  await card(page, 'Swim').click();
  await expect(check(page, 'Towel')).toBeChecked();
  await check(page, 'Towel').click();
  await card(page, 'Edit habit').click();
  await expect.poll(() => sent.length).toBe(2);
});

test('sub-task ticks survive a reload with the sheet open', async ({ page, ann }) => {
  await ann.addHabits({ title: 'Swim', subhabits: ['Towel'] });
  await ann.openApp(page);
  await card(page, 'Swim').click();
  await check(page, 'Towel').click();
  await expectAccessible(page);
  await page.reload();

  await card(page, 'Swim').click();
  await expect(check(page, 'Towel')).toBeChecked();
  const now = new Date().toISOString();
  await expect
    .poll(async () => {
      const [{ id }] = await ann.get<[HabitItem]>('/api/v1/habit/list');
      return (await ann.get<HabitItem>(`/api/v1/habit/${id}/${now}`)).subhabits;
    })
    .toMatchObject([{ isCompleted: true }]);
});

test('one open row, one delete, and layers that trap the focus', async ({ page, ann }) => {
  await ann.addHabits('Read', 'Swim');
  await ann.openApp(page);
  await dragByTouch(card(page, 'Read'), { x: 150 });
  await card(page, 'Sticker').click();
  await expect(page.getByRole('dialog').locator('[role=radio][tabindex="0"]')).toHaveCount(1);
  await expectAccessible(page);
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();

  await dragByTouch(card(page, 'Read'), { x: -250 });
  await card(page, 'Swim').evaluate((row) => row.scrollIntoView({ block: 'center' }));
  await dragByTouch(card(page, 'Swim'), { x: -250 });
  await expect(card(page, 'REMOVE')).toHaveCount(1);
  await card(page, 'REMOVE').click();
  const skips = countRequests(page, '/habit/skip');
  const skipped = page.waitForResponse('**/habit/skip');
  const button = await page.getByRole('dialog').getByRole('button', { name: 'today' }).elementHandle();
  await button!.click();
  await skipped;
  await page.evaluate(() => new Promise(requestAnimationFrame));
  await button!.evaluate((element: HTMLElement) => element.click());
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(skips).toHaveLength(1);
  await expectAccessible(page);

  await card(page, 'Add habit').click();
  const menu = page.getByRole('dialog', { name: 'Add habit' });
  await expect(menu).toBeFocused();
  await expectAccessible(page);
  for (let stop = 0; stop < 5; stop++) await page.keyboard.press('Tab');
  await expect(menu.locator(':focus')).toHaveCount(1);
  await page.keyboard.press('Escape');
  await expect(menu).toBeHidden();
});

test('the list stays where it is when a habit far down is skipped', async ({ page, ann }) => {
  await ann.addHabits(
    ...Array.from({ length: 14 }, (_, index) => `Habit ${String.fromCharCode(65 + index)}`),
  );
  await ann.openApp(page);
  const row = card(page, 'Habit M');
  await row.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  const before = (await row.boundingBox())!.y;
  await dragByTouch(card(page, 'Habit L'), { x: -250 });
  await card(page, 'REMOVE').click();
  await page.getByRole('dialog').getByRole('button', { name: 'today' }).click();
  await expect(card(page, 'Habit L')).toHaveCount(0);
  await expect(row).toBeInViewport({ ratio: 1 });
  // It moves up by the row that has gone.
  expect(before - (await row.boundingBox())!.y).toBeLessThan(120);
});
