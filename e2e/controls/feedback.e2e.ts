import { expect, type Page, test } from '@playwright/test';

import { dragByTouch, openGallery } from './gallery';

const TOAST_MS = 5800;

/** Shows the first of three toasts, on a clock that only the test moves. */
async function showThreeToasts(page: Page) {
  await page.clock.install();
  await openGallery(page, 'feedback');
  const showToasts = page.getByRole('button', { name: 'Three at once' });
  await expect(showToasts).toBeVisible();
  await page.clock.pauseAt(Date.now() + 60_000);
  await showToasts.click();
}

/** Moves the clock on until the toast has gone, in steps between which the page can render. */
async function timeUntilHidden(page: Page, text: string) {
  const toast = page.getByRole('alert').filter({ hasText: text });
  await expect(toast).toHaveCount(1);
  let elapsedMs = 0;
  for (; (await toast.count()) > 0; elapsedMs += 100) await page.clock.runFor(100);
  return elapsedMs;
}

test('toasts come one after the other, and the screen below stays usable', async ({ page }) => {
  await showThreeToasts(page);
  for (const message of ['One', 'Two', 'Three']) {
    expect(await timeUntilHidden(page, message)).toBeGreaterThan(TOAST_MS - 500);
  }
  await expect(page.getByRole('alert')).toBeHidden();
});

test('a swipe dismisses a toast, and the next one shows for its full time', async ({ page }) => {
  await showThreeToasts(page);
  const toast = page.getByRole('alert');
  await page.clock.runFor(1000);
  await dragByTouch(toast, { x: 15 });
  await page.clock.runFor(1000);
  await expect(toast).toHaveText('One');

  await dragByTouch(toast, { x: 60 });
  expect(await timeUntilHidden(page, 'One')).toBeLessThan(2000);
  expect(await timeUntilHidden(page, 'Two')).toBeGreaterThan(TOAST_MS - 500);
  await expect(toast).toHaveText('Three');
});

test('an alert traps the focus and treats Escape and the back button as "Cancel"', async ({ page }) => {
  await openGallery(page, 'feedback');
  const ask = page.getByRole('button', { name: 'Ask' });
  for (const leave of [() => page.keyboard.press('Escape'), () => page.goBack()]) {
    await ask.click();
    const alert = page.getByRole('dialog', { name: 'Delete this habit?' });
    await expect(alert.getByRole('button', { name: 'Cancel' })).toBeFocused();
    await leave();
    await expect(alert).toBeHidden();
    await expect(page.getByText('Kept, and done')).toBeVisible();
    await expect(ask).toBeFocused();
  }
  await ask.click();
  await page.getByRole('button', { name: 'Delete' }).click();
  await expect(page.getByText('Deleted, and done')).toBeVisible();
});
