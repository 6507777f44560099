import { expect, type Page } from '@playwright/test';

import { test } from '../support/test';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();
const title = (page: Page, name: string) => page.getByRole('heading', { level: 1, name, exact: true });

/** What a screen reader must find on a screen, besides its title. */
const SCREENS: [path: string, title: string, tree: string][] = [
  [
    'today',
    'Today',
    `
    - radiogroup "December 2026":
      - radio "Sunday, 27, Today" [checked]
    - heading "Morning" [level=2]
    - heading "Anytime" [level=2]
    `,
  ],
  [
    'calendar',
    'Journal',
    `
    - radiogroup "Calendar":
      - radio "Journal" [checked]
    `,
  ],
  [
    'profile',
    'Hello! Ann',
    `
    - heading "Stats" [level=2]
    - heading "Awards" [level=2]
    `,
  ],
  [
    'logging_stack',
    'Add habit',
    `
    - radiogroup /Select one habit/:
      - heading "Self-care" [level=3]
      - radio "Take a shower"
    `,
  ],
  [
    'all_habit_list_screen',
    'Habit list',
    `
    - radiogroup "Habit list":
      - radio "All" [checked]
    `,
  ],
  ['routine_screen?routineId=morning', 'Edit routine', '- group "Daily tasks"'],
  ['terms_web_view', 'Terms & Conditions', '- iframe'],
];

test('every screen has a title, headings and named groups', async ({ ann, page }) => {
  await page.clock.setSystemTime('2026-12-27T10:00:00+01:00');
  await ann.addHabits({ title: 'Read', startTimeSeconds: 8 * 3600 }, 'Swim');
  await ann.openApp(page);
  for (const [path, name, tree] of SCREENS) {
    await page.goto(`/${path}`);
    await expect(title(page, name)).toBeVisible();
    await expect(page).toHaveTitle(`${name} – Orlenta`);
    await expect(page.locator('body')).toMatchAriaSnapshot(tree);
  }
});

test('a new screen takes the focus, and Back returns to the control that opened it', async ({
  ann,
  page,
}) => {
  let download!: () => void;
  const isDownloaded = new Promise<void>((resolve) => (download = resolve));
  await page.route(/\/CalendarScreen-/, (route) => isDownloaded.then(() => route.continue()));
  await ann.openApp(page, '/profile');
  const settings = button(page, 'Settings');
  await settings.click();
  await expect(title(page, 'Settings')).toBeFocused();
  await expect(page).toHaveTitle('Settings – Orlenta');
  await button(page, 'Edit profile').click();
  await expect(title(page, 'Edit profile')).toBeFocused();

  await page.goBack();
  await expect(button(page, 'Edit profile')).toBeFocused();
  await button(page, 'Back').click();
  await expect(settings).toBeFocused();
  expect(await settings.evaluate((control) => control.matches(':focus-visible'))).toBe(false);

  // The focus stays where the user works, also when the screen comes late.
  await page.getByRole('tab', { name: 'CALENDAR' }).click();
  await expect(page).toHaveTitle('Orlenta');
  download();
  await expect(page).toHaveTitle('Journal – Orlenta');
  await expect(page.getByRole('tab', { name: 'CALENDAR' })).toBeFocused();
});

test('a habit is removed and gets a sticker without a swipe', async ({ ann, page }) => {
  await ann.addHabits('Read');
  await ann.openApp(page);
  const card = button(page, /^Read/);
  const dialog = page.getByRole('dialog');
  await card.click();
  await dialog.getByRole('button', { name: 'Sticker' }).click();
  await page.getByRole('radio', { name: 'Rocket' }).click();
  await expect(dialog).toBeHidden();
  await card.click();
  await dialog.getByRole('button', { name: 'Remove' }).click();
  await dialog.getByRole('button', { name: 'All days' }).click();
  await expect(card).toBeHidden();
});

test.describe('on a turned phone', () => {
  test.use({ viewport: { width: 667, height: 375 } });

  test('the sheets of the habit editor can be applied', async ({ ann, page }) => {
    await ann.openApp(page, '/logging_stack');
    await button(page, 'Create a custom habit').click();
    const dialog = page.getByRole('dialog');
    for (const [row, option] of [
      [/^Time/, 'Time period'],
      [/^Goal/, undefined],
    ] as const) {
      await button(page, row).click();
      await dialog.getByRole('switch').click();
      if (option) await dialog.getByRole('radio', { name: option }).click();
      await expect(dialog.getByRole('button', { name: 'Apply' })).toBeInViewport({ ratio: 1 });
      await dialog.getByRole('spinbutton').last().scrollIntoViewIfNeeded();
      await expect(dialog.getByRole('spinbutton').last()).toBeInViewport();
      await dialog.getByRole('button', { name: 'Apply' }).click();
      await expect(dialog).toBeHidden();
    }
  });
});
