import { test as base, expect, type Page } from '@playwright/test';

import { button, field, fill } from './accounts/steps';
import { clickAtRest } from './support/clickAtRest';
import { TestEnvironment } from './support/fakeClock/TestEnvironment';
import { STEPS, Tour } from './support/Tour';
import { watchNotifications } from './support/watchNotifications';

/** Day 1 is Monday, 22 March 2027. The clocks go forward in the night before day 7. */
const at = (day: number, time: string) =>
  new Date(`2027-03-${21 + day}T${time}:00${day < 7 ? '+01:00' : '+02:00'}`);
const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
const BADGES: Record<number, RegExp> = { 1: /For looking back on your day/, 4: /3 times in a row/ };
const ACCOUNT = { 'E-MAIL': 'ann@example.com', PASSWORD: 'the password' };

const REMOTE_CONFIG = {
  onboarding_config: {
    id: 'test',
    tabs: [{ id: 'VALUE_TODAY' }, { id: 'GREETINGS' }],
    firstHabitStartCloseButtonEnabled: true,
  },
  // With four minutes between polls, new badges open only when the test skips time.
  achievements_config: { achievementsConfigId: 'test', enabled: true, badgeEarnedControlFrequency: 240_000 },
};

const test = base.extend<{ environment: TestEnvironment }>({
  environment: async ({ page }, provide) => {
    const environment = await TestEnvironment.start(at(1, '08:50'), REMOTE_CONFIG);
    await provide(environment);
    await page.close();
    await environment.stop();
  },
});

const habit = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
const radio = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const toggle = (page: Page, name: string | RegExp) => page.getByRole('switch', { name });
const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

/** Presses buttons one after the other. Screens beneath the front one stay in the page, so the last match counts. */
async function press(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) await clickAtRest(button(page, name).last());
}

async function applySheet(page: Page) {
  await press(page, 'Apply');
  await expect(page.getByRole('dialog')).toBeHidden();
}

async function closeBadge(page: Page, text: RegExp) {
  await expect(page.getByText(text).first()).toBeVisible();
  await button(page, 'Close').first().click();
  await expect(page).not.toHaveURL(/badge_earned/);
}

test('a first week has no dead end, console error or crash report', async ({
  page,
  browser,
  environment,
}) => {
  const notifications = await watchNotifications(page.context(), 'granted');
  const faults = await environment.addDevice(page);

  await test.step('onboarding and tour', async () => {
    await press(page, 'Get started', 'Continue');
    await expect(page.getByText('Welcome aboard!')).toBeInViewport();
    await press(page, 'Continue');
    const tour = new Tour(page);
    for (const step of STEPS) await tour.pass(step);
    await press(page, 'Maybe later');
    await closeBadge(page, /For starting your first habit/);
  });

  await test.step('a daily habit with a reminder at 09:00', async () => {
    await openTab(page, 'TODAY');
    await press(page, /^Add habit/);
    await page.getByText('Add a new routine to your life').click();
    await press(page, 'Create a custom habit');
    await page.getByRole('textbox', { name: 'Add a name to your habit' }).fill('Swim');
    await press(page, /^Time/);
    await toggle(page, 'Set specific time').click();
    await page.getByRole('spinbutton').nth(0).press('ArrowDown');
    await page.getByRole('spinbutton').nth(1).press('Home');
    await applySheet(page);
    await expect(button(page, /^Time/)).toContainText('09:00');
    await press(page, /^Repeat/);
    await toggle(page, /^Repeat/).click();
    await applySheet(page);
    await toggle(page, 'Reminder').click();
    await expect(toggle(page, 'Reminder')).toBeChecked();
    await press(page, 'Save changes');
    await expect(button(page, 'Save changes')).toBeHidden();
  });

  await test.step('a reflection', async () => {
    await press(page, /Add reflection/);
    await clickAtRest(radio(page, 'Great'));
    await page.getByRole('checkbox', { name: 'Family' }).click();
    await press(page, /Next/, 'Add reflection');
    await expect(button(page, /Mood Great/).last()).toBeVisible();
    await openTab(page, 'TODAY');
  });

  for (const [index, weekday] of WEEKDAYS.entries()) {
    const day = index + 1;
    await test.step(`${weekday} in the same tab: the reminder and a tick`, async () => {
      await environment.skipTo(at(day, '09:00'));
      await expect.poll(() => notifications.filter((text) => text.startsWith('Swim'))).toHaveLength(day);
      if (BADGES[day]) await closeBadge(page, BADGES[day]);
      await expect(radio(page, `${weekday}, ${21 + day}, Today`)).toBeChecked();
      await expect(habit(page, 'Swim')).not.toBeChecked();
      await habit(page, 'Swim').click();
      await expect(habit(page, 'Swim')).toBeChecked();
    });
  }

  // The nudges after 24 and 48 hours were due just before a reminder. The second asks for a first habit.
  expect(notifications.filter((text) => !text.startsWith('Swim'))).toEqual([
    expect.stringContaining('a brand new day'),
  ]);

  await test.step('the week in the calendar and the profile', async () => {
    await openTab(page, 'CALENDAR');
    await radio(page, 'Calendar').click();
    await press(page, /March 24, 2027/);
    await expect(page.getByRole('dialog')).toContainText('Swim');
    await page.keyboard.press('Escape');
    await openTab(page, 'PROFILE');
    await expect(page.locator('body')).toContainText(/TOTAL DAYS7 days.*CURRENT STREAK7 days.*Swim7/);
  });

  await test.step("an article's routine", async () => {
    await openTab(page, 'DISCOVER');
    await press(page, 'SEE ALL: Routines');
    await page.getByTestId('categoryCards').getByRole('button').nth(2).click();
    await press(page, 'Add to my routine', 'Save');
    await expect(page).toHaveURL(/today/);
  });

  await test.step('an account', async () => {
    await openTab(page, 'PROFILE');
    await press(page, /Create your Orlenta account/, 'Continue with E-mail');
    await fill(page, { 'FIRST NAME': 'Ann', 'LAST NAME': 'Berg', ...ACCOUNT });
    await press(page, 'Next', 'Continue');
  });

  const second = await browser.newPage();
  const faultsOfSecond = await environment.addDevice(second);

  await test.step('a second device', async () => {
    await second.getByText('Sign in.').click();
    await fill(second, ACCOUNT);
    await press(second, 'Sign in');
    await new Tour(second).see('welcome');
    await second.keyboard.press('Escape');
    // The account has a reminder that is on. The question waits for the end of the tour.
    await press(second, 'Not now');
    await closeBadge(second, /7 times in a row/);
    await expect(habit(second, 'Swim')).toBeChecked();
  });

  await test.step('another language and back', async () => {
    await openTab(page, 'PROFILE');
    await press(page, /settings/i, 'Language');
    await radio(page, 'Deutsch').click();
    await press(page, 'Save', 'Sprache');
    await radio(page, 'English').click();
    await press(page, 'Speichern');
  });

  await test.step('a reset of the habits reaches the second device', async () => {
    await press(page, 'Edit profile', 'RESET DATA');
    await radio(page, 'Habits').click();
    await press(page, 'Reset');
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await environment.skipTo(at(8, '08:00'));
    await expect(radio(second, 'Monday, 29, Today')).toBeChecked();
    await expect(habit(second, 'Swim')).toHaveCount(0);
    expect(faultsOfSecond).toEqual([]);
  });

  await test.step('deleting the account signs out both devices', async () => {
    await press(page, 'DELETE ACCOUNT');
    await field(page, 'Type here...').fill('DELETE');
    await press(page, 'Confirm');
    await expect(button(page, 'Get started')).toBeVisible();
    await environment.skipTo(at(9, '08:00'));
    await expect(button(second, 'Get started')).toBeVisible();
  });

  // Makes the devices send the crash reports that are still queued.
  await environment.skipTo(at(9, '08:10'));
  expect(faults).toEqual([]);
  // The second device can only learn of the deletion from a 401, and a browser logs each of those.
  expect(faultsOfSecond.filter((fault) => !/^Console: .* status of 401/.test(fault))).toEqual([]);
  await second.close();
});
