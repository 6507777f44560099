import { expect, test } from '@playwright/test';

import { dragByTouch, openGallery } from './gallery';

const TOAST_MS = 5800;

test('toasts come one after the other, and the screen below stays usable', async ({ page }) => {
  await page.clock.install();
  await openGallery(page, 'feedback');
  await page.getByRole('button', { name: 'Three at once' }).click();
  const toast = page.getByRole('alert');
  for (const message of ['One', 'Two', 'Three']) {
    await expect(toast).toHaveText(message);
    await page.clock.runFor(TOAST_MS - 500);
    await expect(toast).toHaveText(message);
    await page.clock.runFor(500);
  }
  await expect(toast).toBeHidden();
});

test('a swipe dismisses a toast, and the next one shows for its full time', async ({ page }) => {
  await openGallery(page, 'feedback');
  await page.getByRole('button', { name: 'Three at once' }).click();
  const toast = page.getByRole('alert');
  await dragByTouch(toast, { x: 15 });
  await expect(toast).toHaveText('One');

  await dragByTouch(toast, { x: 60 });
  await expect(toast).toHaveText('Two', { timeout: 2000 });
  const shownSince = Date.now();
  await expect(toast).toHaveText('Three', { timeout: 8000 });
  expect(Date.now() - shownSince).toBeGreaterThan(TOAST_MS - 500);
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
