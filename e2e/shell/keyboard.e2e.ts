import { expect, type Page } from '@playwright/test';

import { startWith } from '../support/onboarding';
import { test } from '../support/test';

test('the space bar presses a tab', async ({ page, ann }) => {
  await ann.openApp(page);
  const calendar = page.getByRole('tab', { name: 'CALENDAR' });
  await calendar.focus();
  await page.keyboard.press('Space');
  await expect(calendar).toHaveAttribute('aria-selected', 'true');
});

test('"Next" follows the chosen preset', async ({ page, ann }) => {
  await ann.openApp(page, '/logging_stack');
  await page.getByRole('radio', { name: 'Take a shower' }).press('Space');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Next' })).toBeFocused();
});

test('the whole page can be selected after a press in a row that scrolls sideways', async ({ page, ann }) => {
  await ann.openApp(page, '/all_habit_list_screen');
  await page.getByRole('radio', { name: 'All' }).click();
  await page.keyboard.press('Control+A');
  expect(await page.evaluate(() => String(getSelection()))).toContain('Habit list');
});

/** Walks through the whole page with the Tab key. Of each control it tells whether it is visible with all of its focus ring. */
async function walk(page: Page) {
  const stops: { name: string; isWhole: boolean }[] = [];
  const seen = await page.evaluateHandle(() => new Set<Element>());
  for (;;) {
    await page.keyboard.press('Tab');
    const stop = await seen.evaluate(async (known) => {
      // Lists scroll in the next frame.
      await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
      const control = document.activeElement as HTMLElement;
      // After the last control, the focus leaves the page before it comes to the first one.
      if (control === document.body) return 'outside';
      if (known.has(control)) return 'end';
      known.add(control);
      const { outlineOffset, outlineWidth } = getComputedStyle(control);
      const reach = parseFloat(outlineOffset) + parseFloat(outlineWidth) - 0.5;
      const { left, right, top, bottom } = control.getBoundingClientRect();
      let isWhole = true;
      for (let parent = control.parentElement; parent; parent = parent.parentElement) {
        const { overflowX, overflowY } = getComputedStyle(parent);
        const area = parent.getBoundingClientRect();
        if (overflowX !== 'visible') isWhole &&= left - reach >= area.left && right + reach <= area.right;
        if (overflowY !== 'visible') isWhole &&= top - reach >= area.top && bottom + reach <= area.bottom;
      }
      return { name: control.ariaLabel ?? control.textContent, isWhole };
    });
    if (stop === 'end') return stops;
    if (stop !== 'outside') stops.push(stop);
  }
}

/** A control that is there once the screen has loaded, and is a single stop of the Tab key. */
const WALKS: [path: string, control: RegExp, pressedBefore?: string][] = [
  ['/today', /^Add reflection/],
  // A day
  ['/calendar?tab=0', /, 20\d\d$/],
  ['/discover', /^SEE ALL: Everyday life$/],
  ['/discover', /^A home that stays tidy$/, 'SEE ALL'],
  ['/profile', /^Settings$/],
  ['/settings', /^Create account$/],
  ['/settings', /^Continue with E-mail$/, 'Create account'],
  ['/logging_stack?screen=TODAY_MOOD_SCREEN', /^Next$/, 'Great'],
];

for (const [path, control, pressedBefore] of WALKS) {
  const place = pressedBefore ? `${path} after "${pressedBefore}"` : path;
  test(`Tab shows each control of ${place} with all of its ring`, async ({ page, ann }) => {
    await ann.openApp(page, path);
    if (pressedBefore) await page.getByText(pressedBefore, { exact: true }).first().click();
    await page.getByRole('button', { name: control }).last().click({ trial: true });
    const stops = await walk(page);
    expect(stops.filter(({ isWhole }) => !isWhole)).toEqual([]);
    expect(stops.filter(({ name }) => control.test(name!))).toHaveLength(1);
  });
}

/** Keys that change "Read" from its row, and the card that has the focus afterwards. */
const ROW_KEYS: [name: string, keys: string, card: string][] = [
  ['a cancelled choice of a sticker', 'ArrowRight Tab Enter Escape', 'Read'],
  ['a cancelled removal', 'ArrowLeft Tab Tab Enter Escape', 'Read'],
  ['a cancelled removal in the sheet', 'Enter Tab Tab Tab Enter Escape', 'Read'],
  ['a removal', 'ArrowLeft Tab Tab Enter Tab Enter', 'Swim'],
  ['a removal and Tab while the list loads', 'ArrowLeft Tab Tab Enter Tab Enter,Tab,Tab,Tab', 'Swim'],
];

for (const [name, keys, next] of ROW_KEYS) {
  test(`after ${name} the focus is on a habit`, async ({ page, ann }) => {
    await ann.addHabits('Cook', 'Read', 'Swim');
    await ann.openApp(page);
    const card = (title: string) => page.getByRole('button', { name: new RegExp(`^${title}`) });
    await expect(card('Read')).toBeVisible();
    const isOnCard = () => card('Read').evaluate((button) => button === document.activeElement);
    while (!(await isOnCard())) await page.keyboard.press('Tab');
    for (const quickKeys of keys.split(' ')) {
      for (const key of quickKeys.split(',')) {
        await page.keyboard.press(key);
        await page.waitForTimeout(200);
      }
      // The focus is always on something that can be seen.
      await expect(page.locator(':focus')).toBeInViewport({ ratio: 0.6 });
      // What opens or closes takes no second key press for half a second.
      await page.waitForTimeout(600);
    }
    await expect(card(next)).toBeFocused();
    await page.keyboard.press('Tab');
    await expect(page.getByRole('checkbox', { name: next })).toBeFocused();
  });
}

test("Tab leads from a question's title to its answers", async ({ page }) => {
  await startWith(page, ['AGE', 'GENDER']);
  await expect(page.getByRole('heading', { name: 'How old are you?' })).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('radio').first()).toBeFocused();
});
