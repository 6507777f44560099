import { expect, type Page, type Route } from '@playwright/test';

import { expectAccessible } from '../support/expectAccessible';
import { Person } from '../support/Person';
import { test } from '../support/test';
import { button, fill } from './steps';

const habit = (page: Page, title: string) => page.getByRole('checkbox', { name: new RegExp(title) });

async function typeNewHabit(page: Page, title: string) {
  await button(page, 'Add habit').click();
  await page.getByText('Add a new routine to your life').click();
  await button(page, 'Create a custom habit').click();
  await page.getByRole('textbox', { name: 'Add a name to your habit' }).fill(title);
}

test('a member who signs in after a guest finds nothing of the guest', async ({ page, baseURL, ann }) => {
  const guest = await Person.signUp(baseURL!);
  const { email, password } = await ann.register();
  await ann.addHabits('Read');
  await guest.addHabits('Swim');
  await guest.openApp(page, '/today');
  await expect(habit(page, 'Swim')).toBeVisible();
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
  await expect(button(page, 'Retry').last()).toBeVisible();
  await expect(habit(page, 'Swim')).toHaveCount(0);
  await page.unrouteAll();
  // The list loads again by itself, at any moment.
  await expect(habit(page, 'Read')).toBeVisible();
  await button(page, /^Add reflection/).click();
  await expect(page.getByRole('radio', { name: 'Bad' })).not.toBeChecked();
});

test('a second window goes on with the account to which the guest takes everything', async ({
  page,
  context,
  baseURL,
  ann,
}) => {
  const guest = await Person.signUp(baseURL!);
  const { email, password } = await ann.register();
  await ann.addHabits('Read');
  await guest.addHabits('Swim');
  await guest.openApp(page, '/sign_in_internal?returnScreen=TODAY');
  // As if a member had signed out here.
  await page.evaluate(() => localStorage.setItem('DeviceMembers', '{"ids":["member"]}'));
  const second = await context.newPage();
  await second.goto('/today');
  await typeNewHabit(second, 'Draw');

  await fill(page, { 'E-MAIL': email, PASSWORD: password });
  await button(page, 'Sign in').click();
  await expect(button(page, 'Add to my account')).toBeVisible();
  // The server merges the accounts long before its response arrives.
  const merged = new Promise<() => Promise<void>>((resolve) => {
    void page.route('**/auth/token', async (route: Route) => {
      const response = await route.fetch();
      resolve(() => route.fulfill({ response }));
    });
  });
  await button(page, 'Add to my account').click();
  const answer = await merged;
  // The second window finds out first that the guest's session has ended.
  const isRefused = second.waitForResponse(
    (response) => response.url().endsWith('/auth/token') && response.status() === 401,
  );
  await button(second, 'Save changes').click();
  await isRefused;
  await answer();

  const titles = ['Read', 'Swim', 'Draw'];
  for (const title of titles) await expect(habit(second, title)).toBeVisible();
  await expect(habit(page, 'Read')).toBeVisible();
  // As on the return to this window, whose list may have loaded before the second one has saved.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  for (const title of titles) await expect(habit(page, title)).toBeVisible();
  await second.getByRole('tab', { name: 'PROFILE' }).click();
  await expect(button(second, /Create your Orlenta account/)).toHaveCount(0);
});

test('a guest is asked about a habit that another window is still saving', async ({
  page,
  context,
  baseURL,
  ann,
}) => {
  const guest = await Person.signUp(baseURL!);
  const { email, password } = await ann.register();
  await guest.openApp(page, '/sign_in_internal?returnScreen=TODAY');
  const second = await context.newPage();
  await second.goto('/today');
  await typeNewHabit(second, 'Draw');
  const isSaving = new Promise<void>((resolve) => {
    void second.route('**/api/v1/habit', async (route) => {
      resolve();
      await new Promise((onTime) => setTimeout(onTime, 2000));
      await route.continue();
    });
  });
  await button(second, 'Save changes').click();
  await isSaving;
  await fill(page, { 'E-MAIL': email, PASSWORD: password });
  await button(page, 'Sign in').click();
  await button(page, 'Add to my account').click();
  await expect(habit(page, 'Draw')).toBeVisible();
});

const NEW_MEMBER = { 'FIRST NAME': 'Ann', 'LAST NAME': 'Berg', PASSWORD: 'long enough' };

test('other windows offer no account to a guest who has signed up in the first one', async ({
  page,
  context,
  baseURL,
}) => {
  const guest = await Person.signUp(baseURL!);
  await guest.openApp(page, '/sign_up');
  const [second, form] = [await context.newPage(), await context.newPage()];
  await second.goto('/profile');
  await expect(button(second, /Create your Orlenta account/)).toBeVisible();
  await form.goto('/sign_up');
  await fill(form, { ...NEW_MEMBER, 'E-MAIL': 'third.window@example.org' });
  await fill(page, { ...NEW_MEMBER, 'E-MAIL': 'second.window@example.org' });
  await button(page, 'Next').click();
  await expect(page.getByRole('heading', { name: 'Confirm email' })).toBeVisible();
  await expect(button(second, /Create your Orlenta account/)).toHaveCount(0);
  await button(form, 'Next').click();
  await expect(button(form, 'Next')).toHaveCount(0);
});

test('whoever creates an account on a shared browser is asked about the habits that are there', async ({
  page,
  baseURL,
}) => {
  const child = await Person.signUp(baseURL!);
  await child.addHabits('Swim');
  await child.openApp(page, '/sign_up');
  // As if a member had signed out here.
  await page.evaluate(() => localStorage.setItem('DeviceMembers', '{}'));
  await fill(page, { ...NEW_MEMBER, 'E-MAIL': 'father@example.org' });
  await button(page, 'Next').click();
  await expect(button(page, 'Create account without them')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Cancel').click();
  await expect(button(page, 'Create account without them')).toHaveCount(0);
  expect(await child.get('/api/v1/user')).toMatchObject({ isRegistered: false });

  await button(page, 'Next').click();
  await button(page, 'Create account without them').click();
  await expect(page.getByRole('heading', { name: 'Confirm email' })).toBeVisible();
  await page.reload();
  await button(page, 'Continue').click();
  await expect(page).toHaveURL(/\/onboarding$/);
  await expect(child.get('/api/v1/user')).rejects.toThrow('401');
});

test('the first step back from the questions leads to the welcome screen, also after a reload of the sign-in page', async ({
  page,
  baseURL,
}) => {
  const newcomer = await Person.signUp(baseURL!, { isOnboarded: false });
  const { email, password } = await newcomer.register();
  await page.goto('/');
  await page.getByText('Sign in.').click();
  await expect(button(page, 'Sign in')).toBeVisible();
  await page.reload();
  await fill(page, { 'E-MAIL': email, PASSWORD: password });
  await button(page, 'Sign in').click();
  await expect(button(page, 'Continue')).toBeVisible();
  // A page of the questions ignores presses while it moves in.
  await page.waitForTimeout(1000);
  await page.goBack();
  await expect(button(page, 'Get started')).toBeVisible();
  // Long enough for the questions to open again, if they did.
  await page.waitForTimeout(1000);
  await expect(page).not.toHaveURL(/\/onboarding$/);
});

test('whoever comes back to an emptied browser keeps the language, and has seen the tour', async ({
  page,
  baseURL,
}) => {
  const guest = await Person.signUp(baseURL!);
  await guest.addHabits('Swim');
  await guest.post('/api/v1/user/language', { language: 'de' });
  await guest.signIn(page);
  const { refreshToken } = JSON.parse(guest.keychainEntry.password) as { refreshToken: string };
  // The app's own requests get the cookie in the same way.
  await page.evaluate(async (refresh_token) => {
    const fields = { grant_type: 'refresh_token', refresh_token };
    const body = new URLSearchParams({ client_id: 'app', timezone: 'UTC', ui_locales: 'en', ...fields });
    await fetch('/auth/token', { method: 'POST', body });
    localStorage.clear();
    localStorage.setItem('WalkthroughConfig', '{"enabled":true}');
    localStorage.setItem('skipSplash', 'true');
  }, refreshToken);
  await page.goto('/today');
  await expect(habit(page, 'Swim')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'HEUTE' })).toBeVisible();
  const entry = await page.evaluate(() => localStorage.getItem('WalkthroughTutorialEntry'));
  expect(JSON.parse(entry!)).toMatchObject({ isCompleted: true });
  await expect(page.getByTestId('walkthrough')).toHaveCount(0);
});

test('the way back from Today leads a member to no form for guests', async ({ page, baseURL, ann }) => {
  const guest = await Person.signUp(baseURL!);
  const { email, password } = await ann.register();
  await guest.openApp(page, '/profile');
  await button(page, /Create your Orlenta account/).click();
  await page.getByText('Sign in.').last().click();
  await page.reload();
  await fill(page, { 'E-MAIL': email, PASSWORD: password });
  // The way back is faster than the account's record.
  await page.route('**/api/v1/user', async (route) => {
    await page.waitForTimeout(2000);
    await route.continue();
  });
  await button(page, 'Sign in').click();
  await expect(button(page, 'Sign in')).toHaveCount(0);
  for (let steps = 0; steps < 3; steps++) {
    await page.goBack();
    // Long enough for the screen of that address to open, if it did.
    await page.waitForTimeout(500);
    await expect(page.getByText('Let’s create your account')).toHaveCount(0);
  }
});
