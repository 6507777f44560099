import { expect } from '@playwright/test';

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
