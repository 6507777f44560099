import { expect, type Page } from '@playwright/test';

import { Person } from '../support/Person';
import { test } from '../support/test';
import { button, fill } from './steps';

const habit = (page: Page, title: string) => page.getByRole('checkbox', { name: new RegExp(title) });

test('a member who signs in after a guest finds nothing of the guest', async ({ page, baseURL, ann }) => {
  const guest = await Person.signUp(baseURL!);
  const { email, password } = await ann.register();
  await ann.addHabits('Read');
  await guest.addHabits('Swim');
  await guest.openApp(page, '/today');
  await expect(habit(page, 'Swim')).toBeVisible();
  // As if a member had signed out here.
  await page.evaluate(() => localStorage.setItem('DeviceMembers', '{"ids":["member"]}'));
  await button(page, /^Add reflection/).click();
  await page.getByRole('radio', { name: 'Bad' }).click();
  await expect(page.getByRole('checkbox', { name: 'Family' })).toBeVisible();
  await button(page, 'Close').last().click();

  await page.getByRole('tab', { name: 'PROFILE' }).click();
  await button(page, /Create your Orlenta account/).click();
  await page.getByText('Sign in.').last().click();
  await fill(page, { 'E-MAIL': email, PASSWORD: password });
  await button(page, 'Sign in').click();
  // A list that fails to load must not keep the guest's habits either.
  await page.route('**/api/v1/habit/**', (route) => route.fulfill({ status: 500, json: {} }));
  await button(page, 'Sign in without them').click();
  await expect(button(page, 'Retry')).toBeVisible();
  await expect(habit(page, 'Swim')).toHaveCount(0);
  await page.unrouteAll();
  await button(page, 'Retry').click();
  await expect(habit(page, 'Read')).toBeVisible();
  await button(page, /^Add reflection/).click();
  await expect(page.getByRole('radio', { name: 'Bad' })).not.toBeChecked();
});
