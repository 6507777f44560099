import type { TelemetryBatch, UserInfo } from '@orlenta/contract';
import { expect, type Route, test } from '@playwright/test';

import { expectAccessible } from '../support/expectAccessible';
import { Person } from '../support/Person';
import { button, expectToastBelowHeader, field, fill, refuseOnce } from './steps';

const GENERAL_ERROR = 'Oops! Something went wrong. Please try again.';

/** Runs in the page. Safari opens a file dialog only while it handles the press, without a word otherwise. */
function openFileDialogsAsSafari() {
  let isPress = false;
  const watch = () => {
    isPress = true;
    setTimeout(() => (isPress = false));
  };
  document.addEventListener('click', watch, { capture: true });
  const open = HTMLInputElement.prototype.click;
  HTMLInputElement.prototype.click = function click() {
    if (isPress) open.call(this);
  };
}

test('the language changes only when the server agrees: to German at once, to Arabic with one restart', async ({
  page,
  baseURL,
}) => {
  const ann = await Person.signUp(baseURL!);
  await ann.openApp(page, '/settings');
  await expect(page.getByText(/^v\d.* - BETA$/)).toBeVisible();
  await expectAccessible(page);
  let starts = 0;
  page.on('load', () => starts++);
  const logged = new Set<unknown>();
  page.on('request', (request) => {
    if (!request.url().endsWith('/telemetry')) return;
    for (const { name, parameters } of (request.postDataJSON() as TelemetryBatch).events) {
      if (name === 'change_language') logged.add(parameters?.language);
    }
  });

  await button(page, 'Language').click();
  await expect(button(page, 'Save')).toBeDisabled();
  await page.getByRole('radio', { name: 'Deutsch' }).click();
  await expectAccessible(page);
  await refuseOnce(page, '/user/language');
  await button(page, 'Save').click();
  await expect(page.getByText(GENERAL_ERROR)).toBeVisible();
  await expectToastBelowHeader(page);
  await button(page, 'Save').click();

  await button(page, 'Sprache').click();
  await page.getByRole('radio', { name: 'العربية' }).click();
  await button(page, 'Speichern').click();
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
  await expect(page).toHaveURL(/\/today$/);
  await expect.poll(() => [...logged]).toEqual(['de', 'ar']);
  expect(starts).toBe(1);
});

test('the legal pages open, and their spinner also ends without a response', async ({ page, baseURL }) => {
  await (await Person.signUp(baseURL!)).openApp(page, '/settings');
  await button(page, 'Privacy Policy').click();
  await expect(page.frameLocator('iframe').getByText(/This server stores/)).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Back').last().click();
  await expect(page.locator('iframe')).toHaveCount(0);

  await button(page, 'Terms & Conditions').click();
  const notices = page.waitForEvent('popup');
  await page.frameLocator('iframe').getByRole('link', { name: 'Open-source licences' }).click();
  await expect((await notices).getByRole('heading', { name: 'Libraries and fonts' })).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(page.locator('iframe')).toHaveCount(0);

  await page.route('**/terms?*', (route) => route.abort());
  await button(page, 'Terms & Conditions').click();
  await expect(page.getByTitle('Terms & Conditions')).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
});

test('Escape closes the rating dialog, which a press beside it does not', async ({ page, baseURL }) => {
  await (await Person.signUp(baseURL!)).openApp(page, '/settings');
  await button(page, 'Rate us').click();
  await button(page, 'Maybe later').click({ trial: true });
  await page.mouse.click(5, 5);
  await button(page, 'Maybe later').click({ trial: true });
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a member changes names, photo and password, and signs out', async ({ page, baseURL }) => {
  const ann = await Person.signUp(baseURL!);
  const { password } = await ann.register();
  await ann.openApp(page, '/settings');
  await button(page, 'Edit profile').click();
  await button(page, 'EDIT').click();
  await fill(page, { 'FIRST NAME': '  ', NICKNAME: ' Annie ' });
  await expect(button(page, 'Save')).toBeDisabled();
  await field(page, 'FIRST NAME').fill(' Anna ');
  await expectAccessible(page);
  await refuseOnce(page, '/user/onboard', 'No nickname today.');
  await button(page, 'Save').click();
  await expect(page.getByText('No nickname today.')).toBeVisible();
  await button(page, 'Save').click();
  await expect(page.getByText('Annie', { exact: true })).toBeVisible();
  await expect(page.getByText('Anna Berg')).toBeVisible();

  await button(page, 'PROFILE PICTURE').click();
  await expectAccessible(page);
  await page.evaluate(openFileDialogsAsSafari);
  const upload = page.waitForRequest((request) => request.method() === 'PUT');
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    button(page, 'Select a photo').click(),
  ]);
  await chooser.setFiles('src/assets/images/appIcon.png');
  const headers = await (await upload).allHeaders();
  expect([headers['content-type'], headers.authorization]).toEqual(['image/jpg', undefined]);
  await expect(button(page, 'PROFILE PICTURE').locator('img[src*="/photos/"]')).toHaveJSProperty(
    'naturalWidth',
    500,
  );
  await expect(button(page, 'PROFILE PICTURE')).toHaveAttribute('aria-busy', 'false');
  await button(page, 'PROFILE PICTURE').click();
  await button(page, 'Remove').click();
  await expect.poll(async () => (await ann.get<UserInfo>('/api/v1/user')).imageUrl).toBeNull();

  await button(page, 'Change password').click();
  await fill(page, {
    'CURRENT PASSWORD': 'a wrong one',
    'NEW PASSWORD': 'a new one',
    'VERIFY NEW PASSWORD': 'another one',
  });
  await expectAccessible(page);
  // Beside an open keyboard, the landscape would cover the fields.
  const landscapes = page.locator('img[src*="formGround"]');
  await expect(landscapes).not.toHaveCount(0);
  await page.setViewportSize({ width: 375, height: 480 });
  await expect(landscapes).toHaveCount(0);
  await page.setViewportSize({ width: 375, height: 812 });
  await button(page, 'Save').click();
  await expect(page.getByText(/passwords do not match/)).toBeVisible();
  await field(page, 'VERIFY NEW PASSWORD').fill('a new one');
  await button(page, 'Save').click();
  await expect(page.getByText('Your current password is wrong.')).toBeVisible();
  await expect(page.getByRole('alert')).toHaveCount(0);
  await field(page, 'CURRENT PASSWORD').fill(password);
  await button(page, 'Save').click();
  await expect(button(page, 'Save')).toHaveCount(0);

  await button(page, 'Back').last().click();
  await button(page, 'Sign out').click();
  await expect(page.getByText('Sign in.')).toBeVisible();
});

test('the habits are reset at once, everything after a second question', async ({ page, baseURL }) => {
  const ann = await Person.signUp(baseURL!);
  await ann.addHabits('Read');
  await ann.openApp(page, '/profile_edit');
  await button(page, 'RESET DATA').click();
  await expect(button(page, 'Reset')).toBeDisabled();
  await page.getByRole('radio', { name: 'Habits', exact: true }).click();
  await expectAccessible(page);
  await button(page, 'Reset').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByText('Your data has been reset.')).toBeVisible();
  expect(await ann.get('/api/v1/habit/list')).toEqual([]);

  await button(page, 'RESET DATA').click();
  await expect(button(page, 'Reset')).toBeDisabled();
  await page.getByRole('radio', { name: 'Habits and personal data' }).click();
  // The radios are one stop of the Tab key, so the dialog's last button comes before them.
  await page.keyboard.press('Shift+Tab');
  await expect(button(page, 'Cancel')).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('radio', { checked: true })).toBeFocused();
  await button(page, 'Reset').click();
  await button(page, 'Yes, I’m sure').click();
  await expect(page.getByText('Sign in.')).toBeVisible();
});

test('the typed word deletes the account, and the dialog stays until then', async ({ page, baseURL }) => {
  const ann = await Person.signUp(baseURL!);
  await ann.openApp(page, '/profile_edit');
  await button(page, 'DELETE ACCOUNT').click();
  await field(page, 'Type here...').fill('DELETE');
  await button(page, 'Cancel').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'DELETE ACCOUNT').click();
  await expect(button(page, 'Confirm')).toBeDisabled();
  await field(page, 'Type here...').fill('DELETE ');
  await expectAccessible(page);
  const deletion = new Promise<Route>((resolve) => {
    const hold = (route: Route) =>
      route.request().method() === 'DELETE' ? resolve(route) : route.fallback();
    void page.route('**/api/v1/user', hold);
  });
  await button(page, 'Confirm').click();
  const request = await deletion;
  await page.goBack();
  await page.keyboard.press('Escape');
  await page.mouse.click(5, 5);
  // A closed dialog is still visible while it fades out.
  await page.waitForTimeout(500);
  await expect(page.getByRole('dialog')).toBeVisible();
  await request.continue();
  await expect(page.getByText('Sign in.')).toBeVisible();
  await expect(ann.get('/api/v1/user')).rejects.toThrow('401');
});

test('without providers there is only the e-mail button, and the confirmation leaves all forms behind', async ({
  page,
  baseURL,
}) => {
  await (await Person.signUp(baseURL!)).openApp(page, '/auth?returnScreen=DEVELOPER_MENU');
  await expect(button(page, /^Continue with/)).toHaveText(['Continue with E-mail']);
  await button(page, 'Continue with E-mail').click();
  const email = `${crypto.randomUUID()}@example.com`;
  await fill(page, { 'FIRST NAME': 'Ann', 'LAST NAME': 'Berg', 'E-MAIL': email, PASSWORD: 'secret' });
  await button(page, 'Next').click();
  await button(page, 'Continue').click();
  await expect(page).toHaveURL(/\/today$/);
  await expect(page.getByText('Developer Menu')).toHaveCount(0);

  await page.goto('/sign_up');
  await expect(page).toHaveURL(/\/today$/);
});
