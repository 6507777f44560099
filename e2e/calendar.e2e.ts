import { expect, type Page, type Route, test as base } from '@playwright/test';

import { clickAtRest, waitForRest } from './support/clickAtRest';
import { expectAccessible } from './support/expectAccessible';
import { reflect, tick } from './support/journal';
import { Person } from './support/Person';

const test = base.extend<{ ann: Person }>({
  ann: async ({ baseURL, page }, use) => {
    await page.clock.install({ time: '2026-10-31T20:00:00+01:00' });
    await use(await Person.signUp(baseURL!));
  },
});

const noon = (day: string) => `${day}T11:00:00Z`;
const button = (page: Page, name: string) => page.getByRole('button', { name });
const next = (page: Page) => page.getByRole('button', { name: 'Next', exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const refuse = (route: Route) => route.fulfill({ status: 400, json: { errorMessage: 'Not now.' } });

async function wheel(page: Page, deltaY: number) {
  await page.mouse.move(180, 400);
  await page.mouse.wheel(0, deltaY);
}

async function closeSheet(page: Page) {
  await page.mouse.click(180, 20);
  await expect(page.getByRole('dialog')).toBeHidden();
}

test('the month list follows ticks, its tab and the end of the month', async ({ page, ann }) => {
  await ann.addHabits('Read');
  await ann.openApp(page, '/calendar?tab=0');
  await expect(button(page, 'October 31, 2026')).toBeInViewport();
  await expect(heading(page, 'November 2026')).not.toBeInViewport();
  await expectAccessible(page);

  await expect(async () => {
    await wheel(page, -2000);
    await expect(heading(page, 'May 2026')).toBeAttached({ timeout: 500 });
  }).toPass();
  const { y } = (await heading(page, 'May 2026').boundingBox())!;
  await page.getByRole('radio', { name: 'Journal' }).click();
  await expect(page.getByText('There are no habits to show')).toBeVisible();
  await page.getByRole('radio', { name: 'Calendar' }).click();
  await expect.poll(async () => (await heading(page, 'May 2026').boundingBox())?.y).toBe(y);

  await tab(page, 'CALENDAR').click();
  await expect(button(page, 'October 31, 2026')).toBeInViewport();
  await tab(page, 'TODAY').click();
  await page.getByRole('checkbox', { name: 'Read' }).click();
  await tab(page, 'CALENDAR').click();
  await expect(button(page, 'October 31, 2026, ALL DONE')).toBeInViewport();

  await page.clock.fastForward('05:00:00');
  await expect(button(page, 'November 1, 2026')).toHaveAttribute('aria-current', 'date');
  await expect(button(page, 'November 30, 2026')).toBeInViewport();
});

test('the arrow keys lead through the days, which are one stop of the Tab key', async ({ page, ann }) => {
  await ann.openApp(page, '/calendar?tab=0');
  await expect(button(page, 'October 31, 2026')).toBeInViewport();
  const press = async (key: string) => {
    await page.keyboard.press(key);
    return page.evaluate(() => document.activeElement?.ariaLabel);
  };
  const pressUntil = (key: string, name: RegExp) =>
    expect.poll(() => press(key), { intervals: [100] }).toMatch(name);

  await pressUntil('Tab', /^October 31/);
  expect(await press('ArrowUp')).toBe('October 24, 2026');
  expect(await press('ArrowRight')).toBe('October 25, 2026');
  expect(await press('ArrowLeft')).toBe('October 24, 2026');
  // On the way, earlier months load.
  await pressUntil('ArrowUp', /^July/);
  await expect(page.locator(':focus')).toBeInViewport({ ratio: 1 });
  await press('Tab');
  await expect(tab(page, 'TODAY')).toBeFocused();
  expect(await press('Shift+Tab')).toMatch(/^July/);
  await press('Shift+Tab');
  await expect(page.getByRole('radio', { name: 'Calendar' })).toBeFocused();
});

test('only the pictures of the months that are drawn are downloaded', async ({ page, ann }) => {
  const pictures: string[] = [];
  page.on('request', (request) => {
    const name = /\/((April|September|October)\w*)-/.exec(request.url())?.[1];
    if (name) pictures.push(name);
  });
  await tick(ann, await ann.addHabits('Read'), noon('2026-10-30'));
  await ann.openApp(page, '/calendar?tab=1');
  await expect.poll(() => pictures).toEqual(['October']);
  await page.getByRole('radio', { name: 'Calendar' }).click();
  await button(page, 'October 20, 2026').click();
  await expect.poll(() => pictures).toEqual(['October', 'September', 'OctoberBackground']);
});

test('the sheet of a day', async ({ page, ann }) => {
  const startDate = noon('2026-10-10');
  const habits = await ann.addHabits(...['Read', 'Swim', 'Walk'].map((title) => ({ title, startDate })));
  await tick(ann, habits, noon('2026-10-20'));
  await tick(ann, habits.slice(1), noon('2026-10-21'));
  await page.clock.setSystemTime('2026-10-28T00:30:00+01:00');
  await ann.openApp(page, '/calendar?tab=0');
  const sheet = page.getByRole('dialog');

  await button(page, 'October 20, 2026, ALL DONE').click();
  await expect(sheet).toContainText(/all of them.*100%.*Read/s);
  await expect(page.getByTestId('successFlame')).toBeAttached();
  await expect(page.getByTestId('successFlame')).not.toBeAttached();
  await expectAccessible(page);
  await closeSheet(page);

  await page.route('**/habit/details/**', refuse, { times: 1 });
  await button(page, 'October 21, 2026').click();
  await expect(page.getByText('Not now.')).toBeVisible();
  await sheet.getByRole('button', { name: 'Retry' }).click();
  await expect(sheet).toContainText(/completed 2 of them.*67%.*Read/s);
  await page.keyboard.press('Escape');

  await button(page, 'October 28, 2026').click();
  await expect(page.getByTestId('snowflake')).toBeVisible();
  await page.keyboard.press('Escape');

  await button(page, 'October 29, 2026').click();
  await expect(sheet).toContainText(/You have 3 habit.*Read/s);
  await expect(sheet).not.toContainText('Daily stats');
  await page.keyboard.press('Escape');

  await button(page, 'October 5, 2026').click();
  await button(page, "Let's add a habit").click();
  await page.getByRole('radio', { name: 'Take a shower' }).click();
  await next(page).click();
  await button(page, 'Save changes').click();
  await expect(button(page, 'Save changes')).toBeHidden();
  await tab(page, 'CALENDAR').click();
  await button(page, 'October 5, 2026').click();
  await expect(sheet).toContainText(/You had 1 habit.*Take a shower/s);
});

test('the journal opens on a linked day and grows into the past without moving', async ({ page, ann }) => {
  const habits = await ann.addHabits('Read', 'Swim');
  for (const day of ['03-02', '05-20', '06-16', '06-17', '10-29', '10-30'])
    await tick(ann, habits, noon(`2026-${day}`));
  await tick(ann, habits.slice(1), noon('2026-06-15'));
  await reflect(ann, noon('2026-06-15'), { mood: ['9'], feeling: ['99', '0'] });
  const olderMonths = new Promise<Route>((resolve) => void page.route('**/journal/2026-01-*/**', resolve));

  await ann.openApp(page, '/journal_today_screen?selectedDate=2026-06-15');
  await expect(heading(page, '15 Monday')).toBeInViewport();
  await expect(page.getByText('1/2 DONE')).toBeInViewport();
  await expect(button(page, 'Feelings')).toHaveText('FeelingsHappy');
  await expectAccessible(page);

  await wheel(page, -2000);
  const request = await olderMonths;
  await expect(heading(page, 'May 2026')).toBeInViewport({ ratio: 1 });
  const day = (await heading(page, '20 Wednesday').elementHandle())!;
  await day.waitForElementState('stable');
  const place = await day.boundingBox();
  await request.continue();
  await expect(heading(page, 'March 2026')).toBeAttached();
  expect(await heading(page, '20 Wednesday').boundingBox()).toEqual(place);
});

test('a stored reflection survives a step opened by a link, and a day that failed to load', async ({
  page,
  ann,
}) => {
  await reflect(ann, noon('2026-10-31'), { mood: ['1'], note: ['Keep me'] });
  await ann.openApp(page, '/note_screen');
  await expect(page).toHaveURL(/today$/);
  await page.goto('/logging_stack?screen=FEELING_SELECTION_SCREEN');
  await expect(page).toHaveURL(/today$/);

  await page.route('**/journal/**', refuse);
  await page.goto('/logging_stack?screen=TODAY_MOOD_SCREEN');
  await expect(page.getByText('Not now.')).toHaveCount(1);
  await expect(page.getByRole('radio', { name: 'Bad' })).toHaveCount(0);
  await page.unroute('**/journal/**');
  await page.clock.fastForward('01:00');
  await expect(page.getByRole('radio', { name: 'Good' })).toBeChecked();
  await page.getByRole('radio', { name: 'Bad' }).click();
  await next(page).click();
  const save = page.getByRole('button', { name: 'Add reflection', exact: true });

  // Going back while the save runs must not leave an earlier step open without its draft.
  const slowSave = new Promise<Route>((resolve) => void page.route('**/api/v1/log', resolve));
  await save.click();
  await button(page, 'Back').last().click();
  await expect(page.getByText('get it off your chest')).not.toBeAttached();
  await (await slowSave).continue();
  await expect(button(page, 'Mood Bad')).toBeVisible();
  await expect(button(page, 'Diary')).toContainText('Keep me');

  await page.unroute('**/api/v1/log');
  // Another device adds a feeling, which this one has not shown when it deletes the reflection.
  await reflect(ann, noon('2026-10-31'), { mood: ['4'], feeling: ['24'], note: ['Keep me'] });
  await button(page, 'Mood Bad').click();
  await button(page, 'Delete').click();
  const dialog = page.getByRole('dialog', { name: 'Delete daily reflection' });
  await dialog.getByText('Delete', { exact: true }).click();
  await expect(button(page, 'Feelings')).toContainText('Angry');
  await expect(button(page, 'Diary')).toBeHidden();
});

test('what is typed is added to the end of a stored note', async ({ page, ann }) => {
  await reflect(ann, noon('2026-10-31'), { mood: ['1'], note: ['A long'] });
  await ann.openApp(page, '/calendar?tab=1');
  await button(page, 'Mood Good').click();
  await button(page, 'Edit').click();
  await page.getByRole('radio', { name: 'Good' }).click();
  await next(page).click();
  await button(page, 'ADD NOTE').click();
  await expect(page.getByRole('textbox')).toBeFocused();
  // The library's text field puts the caret back once, soon after it has appeared.
  await waitForRest(page.getByRole('textbox'));
  await page.keyboard.type(' day');
  await expect(page.getByRole('textbox')).toHaveValue('A long day');

  // A browser reports another window's turn like this, and the way back.
  await page.keyboard.press('Home');
  await page.getByRole('textbox').evaluate((note) => {
    note.blur();
    note.focus();
  });
  await page.keyboard.type('Not ');
  await expect(page.getByRole('textbox')).toHaveValue('Not A long day');
});

for (const { name, stored, open } of [
  {
    name: 'a new reflection, from the add menu',
    async open(page: Page) {
      await button(page, 'Add habit').click();
      await page.getByText('Reflect on your day').click();
    },
  },
  {
    name: 'a correction, from the journal',
    stored: { mood: ['1'] },
    async open(page: Page) {
      await button(page, 'Mood Good').click();
      await button(page, 'Edit').click();
    },
  },
]) {
  test(`opens again what could not be saved: ${name}`, async ({ page, ann }) => {
    if (stored) await reflect(ann, noon('2026-10-31'), stored);
    await ann.openApp(page, '/calendar?tab=1');
    await open(page);
    const bad = page.getByRole('radio', { name: 'Bad' });
    await bad.click();
    await next(page).click();
    await page.route('**/api/v1/log', refuse, { times: 1 });
    await page.getByRole('button', { name: 'Add reflection', exact: true }).click();
    await expect(page.getByText('Not now.')).toBeVisible();
    await button(page, 'Close').last().click();
    await open(page);
    await expect(bad).toBeChecked();
  });
}

for (const os of ['android', 'ios']) {
  test(`a reflection is written, edited and deleted on ${os}`, async ({ page, ann }) => {
    const mood = (name: string) => page.getByRole('radio', { name, exact: true });
    const chip = (name: string) => page.getByRole('checkbox', { name });
    await ann.openApp(page, `/calendar?tab=0&os=${os}`);
    await tab(page, 'TODAY').click();

    await button(page, 'Add reflection').click();
    await clickAtRest(mood('Great'));
    await expect(chip('Happy')).toBeVisible();
    for (const name of ['Proud', 'Happy', 'Joyful', 'Excited', 'Family']) await chip(name).click();
    await expect(chip('Excited')).not.toBeChecked();
    await expectAccessible(page);
    await next(page).click();
    await button(page, 'ADD NOTE').click();
    await page.getByRole('textbox').fill('a'.repeat(801));
    await expectAccessible(page);
    await page.getByRole('button', { name: 'Add note', exact: true }).click();

    await page.route('**/api/v1/log', refuse, { times: 1 });
    const save = page.getByRole('button', { name: 'Add reflection', exact: true });
    await save.click();
    await expect(page.getByText('Not now.')).toBeVisible();
    const saved = page.waitForRequest('**/api/v1/log');
    await save.click();
    expect((await saved).postDataJSON().logData).toEqual([
      { type: 'mood', data: ['0'] },
      { type: 'feeling', data: ['3', '0', '2'] },
      { type: 'feeling_influencer', data: ['1'] },
      { type: 'note', data: ['a'.repeat(800)] },
    ]);
    await expect(button(page, 'Mood Great')).toBeInViewport();
    await expect(page.getByText('successfully added')).toBeVisible();
    await page.goBack();
    await expect(page).toHaveURL(/today$/);
    await page.goForward();

    await button(page, 'Diary').click();
    await button(page, 'Delete').click();
    await expect(button(page, 'Diary')).toBeHidden();
    await button(page, 'Mood Great').click();
    await button(page, 'See summary').click();
    await expect(page.getByText('Your feelings', { exact: true })).toBeVisible();
    await expectAccessible(page);
    // Beside the sheet, and below a toast.
    await page.mouse.click(180, 250);
    await expect(page.getByRole('dialog')).toHaveCount(0);

    await button(page, 'Mood Great').click();
    await button(page, 'Edit').click();
    await mood('Bad').click();
    await expect(chip('Family')).toBeChecked();
    await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(1);
    await button(page, 'Close').last().click();

    await tab(page, 'TODAY').click();
    await expect(page.getByText("It's shining bright today!")).toBeVisible();
    await tab(page, 'CALENDAR').click();
    await button(page, 'Mood Great').click();
    await button(page, 'Delete').click();
    await page
      .getByRole('dialog', { name: 'Delete daily reflection' })
      .getByText('Delete', { exact: true })
      .click();
    await expect(page.getByText("You don't have any habits yet.").last()).toBeVisible();
    await tab(page, 'TODAY').click();
    await button(page, 'Add reflection').click();
    await expect(mood('Bad')).not.toBeChecked();

    // Closed within the pause after a pick, the wizard must not come back with its next step.
    await mood('Good').evaluate((face: HTMLElement) => {
      face.click();
      face.ownerDocument.querySelector<HTMLElement>('[aria-label=Close]')!.click();
    });
    await page.clock.runFor(1500);
    await expect(page.getByText("Today's reflection")).toHaveCount(0);
  });
}
