import { expect, test } from '@playwright/test';

import { fill } from '../accounts/steps';
import { expectAccessible } from '../support/expectAccessible';
import { Person } from '../support/Person';
import { serveRemoteConfig } from '../support/serveRemoteConfig';

const SCRIPTS = /\/_expo\/.*\.js/;

test('shows the splash as soon as the page is there, and a retry when the scripts never load', async ({
  page,
}) => {
  await page.route(SCRIPTS, (route) => route.abort());
  await page.goto('/');
  const splash = page.locator('#boot-splash');
  await expect(splash).toBeVisible();

  await page.unroute(SCRIPTS);
  await splash.getByRole('button', { name: 'Try again' }).click();
  await expect(splash).toBeHidden();
});

test('leads to the welcome screen, whatever the address says, and opens it after the sign-in', async ({
  page,
  baseURL,
}) => {
  const ann = await Person.signUp(baseURL!);
  const { email, password } = await ann.register();
  await page.goto('/settings');
  await expect(page).toHaveURL('/onboarding_welcome');

  await page.getByRole('link', { name: 'Sign in.' }).click();
  await fill(page, { 'E-MAIL': email, PASSWORD: password });
  await page.getByRole('button', { name: 'Sign in' }).click();
  await expect(page).toHaveURL('/settings');
});

for (const { missing, file, sign, retry } of [
  { missing: 'a translation', file: /\/en-\w+\.js/, sign: 'Orlenta', retry: 'Try again' },
  {
    missing: 'the code of a screen',
    file: /\/OnboardingWelcomeScreen-\w+\.js/,
    sign: 'Loading',
    retry: 'Retry',
  },
]) {
  test(`offers another try when ${missing} does not arrive`, async ({ page }) => {
    await page.clock.install();
    await page.route(file, () => {});
    await page.goto('/', { waitUntil: 'commit' });
    await expect(page.getByLabel(sign)).toBeVisible();
    const button = page.getByRole('button', { name: retry });
    // The app itself tries once more when the first download began before the screen was drawn.
    await expect(async () => {
      await page.clock.fastForward(30_000);
      await expect(button).toBeVisible({ timeout: 1000 });
    }).toPass();
    // Otherwise a further try of the app itself could take the button away before the press.
    await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
    await page.unroute(file);
    await button.click();
    await page.clock.resume();
    await expect(page.getByRole('button', { name: 'Get started' })).toBeVisible();
  });
}

test('opens each address over the tabs, and follows the browser back and forth', async ({
  page,
  baseURL,
}) => {
  const ann = await Person.signUp(baseURL!);
  await ann.openApp(page, '/settings');
  await expect(page.getByText('Settings', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).first().click();
  await expect(page.getByRole('tab', { name: 'TODAY' })).toHaveAttribute('aria-selected', 'true');

  await page.getByRole('tab', { name: 'PROFILE' }).click();
  await expect(page).toHaveURL('/profile');
  await page.goBack();
  await expect(page).toHaveURL('/today');
  await page.goForward();
  await expect(page.getByRole('tab', { name: 'PROFILE' })).toHaveAttribute('aria-selected', 'true');

  await page.getByRole('tab', { name: 'CALENDAR' }).click();
  await page.getByRole('radio', { name: 'Calendar' }).click();
  await page.getByRole('button', { name: 'Add habit' }).click();
  await expect(page).toHaveURL('/logging_main_screen');

  // An open sheet would cover the screen that the forward button opens.
  await page.goBack();
  await page.locator('[aria-current=date]:visible').click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.goForward();
  await expect(page).toHaveURL('/logging_main_screen');
  // The menu of this screen is a dialog too.
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await page.reload();
  await expect(page).toHaveURL('/logging_main_screen');
});

for (const system of ['android', 'ios']) {
  test(`lays articles over the tabs of ${system}`, async ({ page, baseURL }) => {
    const ann = await Person.signUp(baseURL!);
    await ann.openApp(page, `/article_detail?id=start-small&os=${system}`);
    await expect(page).toHaveURL(/article_detail/);
    await expect(page.locator('#boot-splash')).toBeHidden();
    await page.getByRole('button', { name: 'Back' }).first().click();
    await expect(page.getByRole('tab', { name: 'TODAY' })).toBeVisible();
  });
}

test('survives any link parameters, and opens no developer menu', async ({ page, baseURL }) => {
  const ann = await Person.signUp(baseURL!);
  await ann.signIn(page);
  for (const [address, opened] of [
    ['/logging_stack?state=x&params=y&initial=z', /logging_stack$/],
    ['/logging_stack?screen=DEVELOPER_MENU', /logging_stack/],
    ['/developer_menu', /today$/],
    ['/active_stack?screen=DEVELOPER_MENU', /today$/],
    ['/nowhere/at/all', /today$/],
  ] as const) {
    await page.goto(address);
    await expect(page).toHaveURL(opened);
    await expect(page.locator('#boot-splash')).toBeHidden();
    await expect(page.getByText(/DeveloperMenuScreen|Oops/)).toBeHidden();
  }
});

test('covers the app while there is no network, and keeps what was open', async ({
  page,
  context,
  baseURL,
}) => {
  const ann = await Person.signUp(baseURL!);
  await ann.openApp(page, '/profile');
  await expect(page.getByRole('tab', { name: 'PROFILE' })).toBeVisible();
  const layer = page.getByText('No internet connection');

  // A drop this short shows nothing, not even later.
  await context.setOffline(true);
  await context.setOffline(false);
  await page.waitForTimeout(2500);
  await expect(layer).toBeHidden();

  await context.setOffline(true);
  await expect(layer).toBeVisible();
  await expect(page.getByRole('dialog', { name: 'No internet connection' })).toBeFocused();
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByText('Oops! Something went wrong. Please try again.')).toBeVisible();

  await context.setOffline(false);
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(layer).toBeHidden();
  await expect(page).toHaveURL('/profile');
});

test('starts without a network, and opens once there is one', async ({ page, baseURL }) => {
  const ann = await Person.signUp(baseURL!);
  await ann.signIn(page);
  // The page and its scripts load; every other request fails.
  await page.route(/\/(api|auth)\//, (route) => route.abort());
  await page.addInitScript(() => {
    Object.defineProperty(navigator, 'onLine', { get: () => sessionStorage.getItem('online') !== null });
    const { fetch } = window;
    window.fetch = (...request) =>
      navigator.onLine ? fetch(...request) : Promise.reject(new TypeError('offline'));
  });
  await page.goto('/');
  await expect(page.getByText('No internet connection')).toBeVisible();

  await page.unroute(/\/(api|auth)\//);
  await page.evaluate(() => sessionStorage.setItem('online', 'yes'));
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByRole('tab', { name: 'TODAY' })).toBeVisible();
});

test('opens in a browser whatever version the phone apps must have', async ({ page }) => {
  await serveRemoteConfig(page, { min_app_version: '99.0.0' });
  await page.goto('/');
  await page.getByRole('button', { name: 'Get started' }).click();
  await expect(page.getByText('New version available')).toBeHidden();
});

test('waits for a back end that is out of service', async ({ page, baseURL }) => {
  const ann = await Person.signUp(baseURL!);
  await ann.signIn(page);
  await page.route('**/api/v1/user/summary', (route) => route.fulfill({ status: 503, json: {} }));
  await page.goto('/profile');
  await expect(page.getByText('We’re making some updates')).toBeVisible();

  await page.unroute('**/api/v1/user/summary');
  await expect(page.getByRole('tab', { name: 'PROFILE' })).toHaveAttribute('aria-selected', 'true');
});

test('does not take a user for a new one when the tokens cannot be renewed', async ({ page, baseURL }) => {
  const ann = await Person.signUp(baseURL!);
  await ann.addHabits('Read');
  await ann.signIn(page);
  await page.route('**/auth/token', (route) => route.fulfill({ status: 503, json: {} }));
  await page.route(/\/api\/v1\/user/, (route) => route.fulfill({ status: 401, json: {} }));
  await page.goto('/');
  await page.getByRole('button', { name: 'Get started' }).click();
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await expect(page).toHaveURL(/onboarding_welcome$/);

  await page.unrouteAll();
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByRole('checkbox', { name: /Read/ })).toBeVisible();
});

test('starts although other pages of the domain have given the browser too many cookies', async ({
  page,
  context,
  baseURL,
}) => {
  const { hostname } = new URL(baseURL!);
  const cookies = Array.from({ length: 30 }, (_, index) => ({
    name: `filler${index}`,
    value: 'x'.repeat(4000),
    domain: hostname,
    path: '/auth/token',
  }));
  await context.addCookies(cookies);
  await page.goto('/');
  await page.getByRole('button', { name: 'Get started' }).click();
  await expect(page).toHaveURL('/onboarding');
});

test('a change of stacks leaves no screen of the old one', async ({ page, baseURL }) => {
  const ann = await Person.signUp(baseURL!);
  await ann.openApp(page, '/forgot_password');
  await expect(page.getByRole('button', { name: 'Back' }).first()).toBeVisible();
  await ann.post('/api/v1/user/reset?dataType=all', {});
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByRole('button', { name: 'Get started' })).toBeVisible();
  await expectAccessible(page);
});

test('shows pictures whose download failed once the network is back', async ({ page, context }) => {
  await page.route('**/*.svg*', (route) => route.abort('internetdisconnected'));
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Get started' })).toBeVisible();
  await expect(page.locator('img')).toHaveCount(0);

  await page.unroute('**/*.svg*');
  await context.setOffline(true);
  await context.setOffline(false);
  await expect(page.locator('img')).toHaveJSProperty('complete', true);
  await expect(page.locator('img')).not.toHaveJSProperty('naturalWidth', 0);
});
