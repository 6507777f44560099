import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtemp, readdir, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { expect, type Page, type Route, test } from '@playwright/test';

import { expectAccessible } from '../support/expectAccessible';
import { Person } from '../support/Person';
import { button, expectToastBelowHeader, field, fill, refuseOnce } from './steps';

// These tests share one back end of their own.
test.describe.configure({ mode: 'default' });
let dataDir: string;
let server: ChildProcess;
let url: string;

test.beforeAll(async () => {
  dataDir = await mkdtemp(join(tmpdir(), 'orlenta-accounts-'));
  server = spawn(process.execPath, ['--import', 'tsx', 'e2e/accounts/serve.mts'], {
    env: { ...process.env, DATA_DIR: dataDir },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  url = String(await once(server.stdout!, 'data')).trim();
});
test.afterAll(async () => {
  server.kill();
  await once(server, 'exit');
  await rm(dataDir, { recursive: true });
});

/** The link to this path in a mail. A password mail is written only after the response. */
async function mailedLink(to: string, path: string): Promise<string> {
  const outbox = join(dataDir, 'outbox');
  const find = async () => {
    const names = (await readdir(outbox)).filter((name) => name.endsWith('.eml'));
    const mails = await Promise.all(names.map((name) => readFile(join(outbox, name), 'utf8')));
    const links = mails.filter((mail) => mail.includes(`To: ${to}`)).map((mail) => /http:\S+/.exec(mail)![0]);
    return links.find((link) => link.includes(path)) ?? '';
  };
  await expect.poll(find).not.toBe('');
  return find();
}

async function signIn(page: Page, email: string, password: string) {
  await fill(page, { 'E-MAIL': email, PASSWORD: password });
  await button(page, 'Sign in').click();
}

const habit = (page: Page, title: string) => page.getByRole('checkbox', { name: new RegExp(title) });

test('a new account brings its habits to a second browser', async ({ page, browser }) => {
  const ann = await Person.signUp(url);
  await ann.addHabits('Read');
  await ann.openApp(page, '/settings');
  await button(page, 'Create account').click();
  await expect(button(page, 'Continue with Google')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Continue with E-mail').click();

  const [email, password] = ['ann@example.com', ' with blanks '];
  const problems = page.getByText(/This isn't a valid e-mail address|This password is too short/);
  await fill(page, { 'E-MAIL': 'ann@', PASSWORD: 'five5' });
  await expect(problems).toHaveCount(1);
  await field(page, 'FIRST NAME').focus();
  await expect(problems).toHaveCount(2);
  await expectAccessible(page);
  // Phone keyboards add a space after an address that they suggest.
  await fill(page, { 'FIRST NAME': 'Ann', 'LAST NAME': 'Berg', 'E-MAIL': `${email} `, PASSWORD: password });
  await expect(problems).toHaveCount(0);
  await expect(field(page, 'PASSWORD')).toHaveAttribute('autocomplete', 'new-password');
  await expectAccessible(page);
  await refuseOnce(page, '/auth/token', 'Not now.');
  await field(page, 'PASSWORD').press('Enter');
  await expect(page.getByText('Not now.')).toBeVisible();
  // The account exists now: a second registration would fail the test.
  await refuseOnce(page, '/register/match');
  await button(page, 'Next').click();
  await expect(page.getByRole('heading', { name: 'Confirm email' })).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Continue').click();
  await expect(page).toHaveURL(/\/profile$/);

  const second = await (await browser.newContext()).newPage();
  await second.goto(url);
  await second.getByText('Sign in.').click();
  await signIn(second, email, password.trim());
  await expect(second.getByText('The e-mail address or the password is wrong.')).toBeVisible();
  await expectToastBelowHeader(second);
  await expect(field(second, 'E-MAIL')).toHaveValue(email);
  await expectAccessible(second);
  await signIn(second, email, password);
  await expect(habit(second, 'Read')).toBeVisible();

  await second.goto(await mailedLink(email, '/auth/email/confirm'));
  await expect(second.getByRole('heading')).toHaveText('Your e-mail address is confirmed');
  await second.context().close();
});

test('a sign-up that is being sent is not left for a sign-in to the account that it creates', async ({
  page,
}) => {
  const guest = await Person.signUp(url);
  await guest.openApp(page, '/settings');
  await button(page, 'Create account').click();
  await button(page, 'Continue with E-mail').click();
  const [email, password] = ['bea@example.com', 'long enough'];
  await fill(page, { 'FIRST NAME': 'Bea', 'LAST NAME': 'Berg', 'E-MAIL': email, PASSWORD: password });
  const registration = new Promise<Route>(
    (resolve) => void page.route('**/register/match', resolve, { times: 1 }),
  );
  await button(page, 'Next').click();
  const slow = await registration;
  await page.getByText('Sign in.').last().click();
  await page.waitForTimeout(300);
  expect(page.url()).toContain('/sign_up');
  await slow.continue();
  await expect(page.getByRole('heading', { name: 'Confirm email' })).toBeVisible();
});

test('a refused password can be typed again at once', async ({ browser }) => {
  const { email, password } = await (await Person.signUp(url)).register();
  // The keyboard of a touch screen would cover the message.
  const page = await browser.newPage({ hasTouch: false });
  await page.goto(url);
  await page.getByText('Sign in.').click();
  await field(page, 'E-MAIL').fill(email);
  await field(page, 'PASSWORD').press('x');
  await page.keyboard.press('Enter');
  await expect(page.getByText('The e-mail address or the password is wrong.')).toBeVisible();
  await page.keyboard.press('Backspace');
  await page.keyboard.type(password);
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(/\/today$/);
  await page.close();
});

test('a reload does not open the account of a slow sign-in that the user has left', async ({ page }) => {
  const { email, password } = await (await Person.signUp(url)).register();
  await page.goto(url);
  await page.getByText('Sign in.').click();
  const signInRequest = new Promise<Route>(
    (resolve) => void page.route('**/auth/token', resolve, { times: 1 }),
  );
  await signIn(page, email, password);
  const slow = await signInRequest;
  await page.goBack();
  await page.getByText('Sign in.').click();
  await signIn(page, email, 'not the password');
  await slow.continue();
  await expect(page.getByText('The e-mail address or the password is wrong.')).toBeVisible();
  await page.reload();
  await expect(field(page, 'PASSWORD')).toBeVisible();
});

test('a forgotten password is replaced, and the sign-in brings the anonymous habits along', async ({
  page,
  context,
}) => {
  const [member, anonymous] = [await Person.signUp(url), await Person.signUp(url)];
  const { email } = await member.register();
  await member.addHabits('Read');
  await anonymous.addHabits('Swim');
  await anonymous.openApp(page, '/sign_up?returnScreen=TODAY');
  await field(page, 'E-MAIL').fill(email);
  await page.getByText('Sign in.').click();
  await expect(page).toHaveURL(/sign_in_internal\?returnScreen=TODAY/);
  const address = page.getByRole('textbox', { name: 'E-MAIL' });
  await expect(address).toHaveValue(email);
  await address.fill('');
  await button(page, 'Forgot password?').click();
  await expect(button(page, 'Send reset link')).toBeDisabled();
  await field(page, 'E-MAIL').press('Enter');
  await page.goBack();
  await field(page, 'E-MAIL').fill(email);
  await button(page, 'Forgot password?').click();
  await expect(field(page, 'E-MAIL')).toHaveValue(email);
  await expectAccessible(page);
  await button(page, 'Send reset link').click();
  await button(page, 'Back to home').click();
  await expect(habit(page, 'Swim')).toBeVisible();
  await expect(page).toHaveURL(/\/today$/);

  const mailTab = await context.newPage();
  await mailTab.goto(await mailedLink(email, '/auth/password/reset'));
  await mailTab.getByLabel('New password').fill('a new one');
  await button(mailTab, 'Save').dblclick({ delay: 50 });
  await expect(mailTab.getByRole('heading')).toHaveText('Your new password is saved');
  await mailTab.reload();
  await expect(mailTab.getByRole('heading')).toHaveText('Your new password is saved');
  await mailTab.close();

  await expect(button(page, 'Back to home')).toHaveCount(0);
  await page.goto(`${url}/sign_in_internal?returnScreen=TODAY`);
  await signIn(page, email, 'a new one');
  await expect(button(page, 'Sign in without them')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Cancel').click();
  await button(page, 'Sign in').click();
  await button(page, 'Add to my account').click();
  await expect(habit(page, 'Read')).toBeVisible();
  await expect(habit(page, 'Swim')).toBeVisible();
});

test('Google signs in through a pop-up, and cancelling shows nothing', async ({ page }) => {
  const ann = await Person.signUp(url);
  await ann.openApp(page, '/settings');
  await button(page, 'Create account').click();
  const google = button(page, 'Continue with Google');
  const openPopUp = async () => (await Promise.all([page.waitForEvent('popup'), google.click()]))[0];

  await (await openPopUp()).close();
  await (await openPopUp()).getByText('Deny').click({ noWaitAfter: true });
  await expect(google).toBeEnabled();
  await expect(page.getByText(/went wrong/)).toHaveCount(0);

  await (await openPopUp()).getByText('Allow').click({ noWaitAfter: true });
  await expect(button(page, 'Sign out')).toBeVisible();
  await button(page, 'Edit profile').click();
  await expect(page.getByText('Gil Berg')).toBeVisible();
  await expect(button(page, 'Change password')).toHaveCount(0);
});

test("a provider's answer does not stay in the address, where the browser would keep it", async ({
  page,
}) => {
  await page.goto(`${url}/auth/callback?from=provider#state=1&id_token=secret`);
  await expect(page).toHaveURL(`${url}/auth/callback`);
  expect(await page.evaluate(() => history.length)).toBeLessThan(3);
});

for (const failures of [0, 4])
  test(`a guest who signs in to a new Google account without the habits goes on to the questions, also after ${failures} failures to load it`, async ({
    page,
  }) => {
    const guest = await Person.signUp(url);
    await guest.addHabits('Read');
    await guest.openApp(page, '/sign_in_internal');
    // As if a member had signed out here. Otherwise a new account gets the habits without a question.
    await page.evaluate(() => localStorage.setItem('DeviceMembers', '{}'));
    const openPopUp = page.waitForEvent('popup');
    await button(page, 'Continue with Google').click();
    await (await openPopUp).getByText('Use another account').click({ noWaitAfter: true });
    let left = failures;
    await page.route('**/api/v1/user/summary', (route) =>
      left-- > 0 ? route.fulfill({ status: 500, json: {} }) : route.continue(),
    );
    await button(page, 'Sign in without them').click();
    await expect(page).toHaveURL(/\/onboarding$/);
    await expect(button(page, 'Continue')).toBeVisible();
  });
