import { expect, test } from '@playwright/test';

import { Person } from '../support/Person';

test('shows the same person in every tab, and what another tab has changed', async ({
  page,
  context,
  baseURL,
}) => {
  const [ann, bea] = await Promise.all([Person.signUp(baseURL!), Person.signUp(baseURL!)]);
  await Promise.all([ann.addHabits('Read'), bea.addHabits('Swim')]);
  await ann.openApp(page);
  await expect(page.getByText('Read')).toBeVisible();

  await bea.openApp(await context.newPage());
  await expect(page.getByText('Swim')).toBeVisible();

  await Promise.all([bea.addHabits('Run'), bea.register()]);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('Run')).toBeVisible();
  await page.getByRole('tab', { name: 'PROFILE' }).click();
  await page.getByRole('button', { name: /settings/i }).click();
  await expect(page.getByRole('button', { name: 'Sign out' })).toBeVisible();
});
