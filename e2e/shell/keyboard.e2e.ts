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

/** The names of the controls whose focus ring does not fit into what surrounds them. */
async function findCutOffRings(page: Page) {
  // Controls that get the focus without a key have no ring.
  await page.keyboard.press('Tab');
  return page.evaluate(() => {
    const controls = document.querySelectorAll<HTMLElement>('[tabindex="0"]');
    const isCutOff = (control: HTMLElement) => {
      control.focus();
      const { outlineOffset, outlineWidth } = getComputedStyle(control);
      const reach = parseFloat(outlineOffset) + parseFloat(outlineWidth);
      const ring = control.getBoundingClientRect();
      for (let parent = control.parentElement; parent; parent = parent.parentElement) {
        const { overflowX, overflowY } = getComputedStyle(parent);
        const { left, right, top } = parent.getBoundingClientRect();
        if (overflowY !== 'visible' && ring.top - reach < top - 0.5) return true;
        if (overflowX !== 'visible' && (ring.left - reach < left - 0.5 || ring.right + reach > right + 0.5))
          return true;
      }
      return false;
    };
    return [...controls]
      .filter((control) => control.checkVisibility({ visibilityProperty: true }) && isCutOff(control))
      .map((control) => control.ariaLabel ?? control.textContent);
  });
}

for (const path of ['/today', '/settings']) {
  test(`no focus ring is cut off on ${path}`, async ({ page, ann }) => {
    await ann.openApp(page, path);
    await expect(page.getByRole(path === '/today' ? 'tab' : 'button').last()).toBeVisible();
    // The first key can come before there is anything to move to.
    await expect.poll(() => findCutOffRings(page)).toEqual([]);
  });
}

/** Keys that change "Read" from its row, and the card that has the focus afterwards. */
const ROW_KEYS: [name: string, keys: string, card: string][] = [
  ['a cancelled choice of a sticker', 'ArrowRight Tab Enter Escape', 'Read'],
  ['a cancelled removal', 'ArrowLeft Tab Tab Enter Escape', 'Read'],
  ['a cancelled removal in the sheet', 'Enter Tab Tab Tab Enter Escape', 'Read'],
  ['a removal', 'ArrowLeft Tab Tab Enter Tab Enter', 'Swim'],
];

for (const [name, keys, next] of ROW_KEYS) {
  test(`after ${name} the focus is on a habit`, async ({ page, ann }) => {
    await ann.addHabits('Cook', 'Read', 'Swim');
    await ann.openApp(page);
    const card = (title: string) => page.getByRole('button', { name: new RegExp(`^${title}`) });
    await expect(card('Read')).toBeVisible();
    const isOnCard = () => card('Read').evaluate((button) => button === document.activeElement);
    while (!(await isOnCard())) await page.keyboard.press('Tab');
    for (const key of keys.split(' ')) {
      await page.keyboard.press(key);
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
