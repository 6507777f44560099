import { expect, test } from '@playwright/test';

import { countDownload } from '../support/countDownload';
import { Person } from '../support/Person';

test('the welcome screen needs at most 600 kB', async ({ page }) => {
  const downloadedKb = await countDownload(page);
  await page.goto('/');
  await page.getByRole('button', { name: 'Get started' }).waitFor();
  expect(downloadedKb()).toBeLessThanOrEqual(600);
});

test('Today needs at most 650 kB', async ({ page, baseURL }) => {
  const ann = await Person.signUp(baseURL!);
  await ann.signIn(page);
  const downloadedKb = await countDownload(page);
  await page.goto('/');
  await page.getByText('How are you feeling today?').first().waitFor();
  expect(downloadedKb()).toBeLessThanOrEqual(650);
});
