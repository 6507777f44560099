import { expect, type Page, test } from '@playwright/test';

import { expectAccessible } from '../support/expectAccessible';
import { Person } from '../support/Person';
import { button } from './steps';

async function pressFiveTimes(page: Page) {
  for (let press = 0; press < 5; press++) await page.getByTestId('developerMenuArea').click();
}

test('a simulated server failure outlasts a restart, and can be ended from the maintenance screen', async ({
  page,
  baseURL,
}) => {
  const ann = await Person.signUp(baseURL!);
  await ann.addHabits('Read');
  await ann.openApp(page, '/profile_edit');
  await pressFiveTimes(page);
  const failAll = page.getByRole('switch', { name: /for All API Calls/ });
  await failAll.click();
  await expectAccessible(page);

  await page.goto('/');
  await expect(page.getByText(/back up shortly/)).toBeVisible();
  await pressFiveTimes(page);
  await expect(failAll).toBeChecked();
  await failAll.click();
  await page.goto('/');
  await expect(page.getByRole('checkbox', { name: /Read/ })).toBeVisible();
});

test('F2 opens the menu, which changes the language and brings the tour back', async ({ page, baseURL }) => {
  const ann = await Person.signUp(baseURL!);
  await ann.addHabits('Read');
  await ann.openApp(page, '/settings');
  await button(page, 'Language').waitFor();
  await page.keyboard.press('F2');
  await button(page, 'Change language to DE').click();
  await expect(button(page, 'Change language to DE')).toHaveCount(0);
  await button(page, 'Change language to EN').click();
  await button(page, 'Reset walkthrough tutorial').click();
  await button(page, 'Walkthrough tutorial: Enabled').click();
  await button(page, 'Close').click();
  await button(page, 'Back').last().click();
  await expect(page.getByRole('dialog')).toBeVisible();
});
