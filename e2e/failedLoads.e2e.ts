import { expect, type Locator, type Page, type Route } from '@playwright/test';

import { expectAccessible } from './support/expectAccessible';
import { reflect, tick } from './support/journal';
import type { Person } from './support/Person';
import { test } from './support/test';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const retry = (page: Page) => page.getByRole('button', { name: 'Retry', exact: true });
/** The app may already have loaded again by itself. */
const pressRetry = (page: Page) =>
  retry(page).evaluateAll((links) => links.forEach((link) => (link as HTMLElement).click()));
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();
const FAILURE = { status: 500, json: {} };

/** Holds the responses until `fail`, which fails them and all later ones until `recover`. */
async function holdLoads(page: Page, url: string) {
  const held: Route[] = [];
  let hasFailed = false;
  await page.route(url, (route) => {
    if (route.request().method() !== 'GET') return route.continue();
    if (hasFailed) return route.fulfill(FAILURE);
    held.push(route);
  });
  return {
    arrived: () => expect.poll(() => held.length).toBeGreaterThan(0),
    async fail() {
      hasFailed = true;
      await Promise.all(held.map((route) => route.fulfill(FAILURE)));
    },
    recover: () => page.unroute(url),
  };
}

interface Case {
  screen: string;
  path: string;
  /** The endpoint that responds late, and then with a failure. */
  endpoint: string;
  /** What the screen must not say meanwhile. */
  untrue: (page: Page) => Locator;
  known: (page: Page) => Locator;
}

const CASES: Case[] = [
  {
    screen: 'the reflection on Today',
    path: '/today',
    endpoint: '**/journal/**',
    untrue: (page) => button(page, 'Add reflection'),
    known: (page) => button(page, 'Good'),
  },
  {
    screen: 'the mood step',
    path: '/logging_stack?screen=TODAY_MOOD_SCREEN',
    endpoint: '**/journal/**',
    untrue: (page) => page.getByRole('radio', { name: 'Bad' }),
    known: (page) => page.getByRole('radio', { name: 'Good', checked: true }),
  },
  {
    screen: 'the week strip',
    path: '/today',
    endpoint: '**/habit/summary/**',
    untrue: (page) => page.getByRole('radio', { name: 'Completed' }),
    known: (page) => page.getByRole('radio', { name: 'Completed' }).first(),
  },
  {
    screen: 'the calendar',
    path: '/calendar?tab=0',
    endpoint: '**/habit/summary/**',
    untrue: (page) => button(page, 'ALL DONE'),
    known: (page) => button(page, 'ALL DONE').first(),
  },
  {
    screen: 'the statistics',
    path: '/profile',
    endpoint: '**/user/detail',
    untrue: (page) => page.getByText(/^0 /),
    known: (page) => page.getByText('2 habits'),
  },
  {
    screen: 'the awards',
    path: '/profile',
    endpoint: '**/badge/summary',
    untrue: (page) => button(page, 'Earn awards'),
    known: (page) => button(page, /\d awards/),
  },
  {
    screen: 'the list of habits',
    path: '/all_habit_list_screen',
    endpoint: '**/habit/list',
    untrue: (page) => page.getByText('Nothing to see here'),
    known: (page) => button(page, 'Read'),
  },
];

for (const { screen, path, endpoint, untrue, known } of CASES) {
  test(`${screen}: no "none" before the server has said so`, async ({ page, ann }) => {
    const habits = await ann.addHabits(
      { title: 'Read', startDate: daysAgo(5) },
      { title: 'Swim', startDate: daysAgo(5) },
    );
    for (const day of [2, 1]) await tick(ann, habits, daysAgo(day));
    await reflect(ann, new Date().toISOString(), { mood: ['1'] });
    await ann.signIn(page);
    const loads = await holdLoads(page, endpoint);
    await ann.openApp(page, path);
    await loads.arrived();
    await expect(page.getByRole('heading').first()).toBeVisible();
    await expect(untrue(page)).toHaveCount(0);

    await loads.fail();
    await expect(retry(page)).toBeVisible();
    await expect(untrue(page)).toHaveCount(0);
    await expect(page.getByTestId('lumetraToasterModal')).toHaveCount(0);
    await expectAccessible(page);
    await loads.recover();
    await pressRetry(page);
    await expect(known(page)).toBeVisible();
    await expect(retry(page)).toHaveCount(0);
  });
}

const NO_HABITS = "You don't have any habits yet.";

async function addPreset(page: Page, title: string) {
  await button(page, 'Add habit').click();
  await page.getByText('Add a new routine to your life').click();
  await page.getByRole('radio', { name: title }).click();
  await page.getByRole('button', { name: 'Next', exact: true }).click();
  await button(page, 'Save changes').click();
  await expect(button(page, 'Save changes')).toBeHidden();
}

test('the first habit, and its end, when the reload after them fails', async ({ page, ann }) => {
  await ann.openApp(page);
  await expect(page.getByText(NO_HABITS)).toBeVisible();
  const details = '**/habit/details/**';
  await page.route(details, (route) => route.fulfill(FAILURE));
  await addPreset(page, 'Take a shower');
  await expect(retry(page)).toBeVisible();
  await expect(page.getByText(NO_HABITS)).toHaveCount(0);
  await page.unroute(details);
  await pressRetry(page);
  const habit = page.getByRole('checkbox', { name: 'Take a shower' });
  await expect(habit).toBeVisible();

  await page.route(details, (route) => route.fulfill(FAILURE));
  await button(page, 'Take a shower').click();
  await button(page, 'Remove').click();
  await button(page, 'All days').click();
  await expect(retry(page)).toBeVisible();
  await expect(habit).toHaveCount(0);
});

test('the journal of somebody who has a habit', async ({ page, ann }) => {
  await ann.addHabits('Read');
  await page.route('**/user/detail', (route) => route.fulfill(FAILURE));
  await ann.openApp(page, '/calendar?tab=1');
  await expect(retry(page)).toBeVisible();
  await expect(page.getByText(NO_HABITS)).toHaveCount(0);
  await page.unroute('**/user/detail');
  await pressRetry(page);
  await expect(page.getByText("It's time to complete your first habit!")).toBeVisible();

  await page.getByRole('tab', { name: 'TODAY' }).click();
  await page.getByRole('checkbox', { name: 'Read' }).click();
  const loads = await holdLoads(page, '**/journal/**');
  await page.getByRole('tab', { name: 'CALENDAR' }).click();
  await loads.arrived();
  await expect(page.getByText("It's time to complete your first habit!")).toHaveCount(0);
});

test('a member stays a member while the account fails to load', async ({ page, ann }) => {
  await ann.register();
  await ann.openApp(page, '/profile');
  const invitation = button(page, /Create your Orlenta account/);
  const signOut = button(page, 'Sign out');
  const openSettings = (person: Person) => person.openApp(page, '/settings');
  await expect(button(page, 'Settings')).toBeVisible();
  await expect(invitation).toHaveCount(0);

  await page.route('**/api/v1/user', (route) => route.fulfill(FAILURE));
  await page.reload();
  await expect(button(page, 'Settings')).toBeVisible();
  await expect(invitation).toHaveCount(0);
  await openSettings(ann);
  await expect(signOut).toBeVisible();
  await page.goto('/sign_up');
  await expect(page).toHaveURL(/\/today$/);

  await page.goto('/account_information');
  await expect(retry(page)).toBeVisible();
  await expect(page.getByRole('textbox')).toHaveCount(0);
  await page.unroute('**/api/v1/user');
  await pressRetry(page);
  await expect(page.getByRole('textbox', { name: 'FIRST NAME' })).toHaveValue('Ann');
});
