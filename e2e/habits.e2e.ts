import type { Habit } from '@orlenta/contract';
import { expect, type Page, type Route } from '@playwright/test';

import { dragByTouch } from './controls/gallery';
import { expectAccessible } from './support/expectAccessible';
import type { Person } from './support/Person';
import { test } from './support/test';

const HOUR = 3600;

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const card = (page: Page, title: string) => page.getByRole('checkbox', { name: title, exact: true });
const preset = (page: Page, title: string) => page.getByRole('radio', { name: title, exact: true });
const sheet = (page: Page) => page.getByRole('dialog');
const habitsOf = (ann: Person) => ann.get<Habit[]>('/api/v1/habit/list');

async function openSelection(page: Page) {
  await page.getByRole('button', { name: 'Add habit' }).click();
  await page.getByText('Add a new routine to your life').click();
}

async function startOwnHabit(page: Page) {
  await openSelection(page);
  await button(page, 'Create a custom habit').click();
}

async function apply(page: Page) {
  await sheet(page).getByRole('button', { name: 'Apply' }).click();
  await expect(sheet(page)).toBeHidden();
}

async function turn(page: Page, wheel: string, ...keys: string[]) {
  await sheet(page).getByRole('spinbutton', { name: wheel, exact: true }).focus();
  for (const key of keys) await page.keyboard.press(key);
}

test('two presets, one after the other, on the day that was chosen', async ({ page, ann }) => {
  await page.clock.setSystemTime('2027-03-09T10:00:00+01:00');
  await ann.openApp(page);
  await page.getByRole('radio', { name: 'Thursday, 11' }).click();

  for (const title of ['Do the laundry', 'Pay the bills']) {
    await openSelection(page);
    await preset(page, title).click();
    await button(page, 'Next').click();
    await button(page, 'Save changes').click();
    await expect(button(page, 'Save changes')).toBeHidden();
    await expect(card(page, title)).toBeVisible();
    await expect(page.getByText('Thursday, 11')).toBeVisible();
  }
  const habits = await habitsOf(ann);
  expect(habits.map(({ startDate }) => startDate.slice(0, 10))).toEqual(['2027-03-11', '2027-03-11']);
});

test('a habit of one’s own, with everything that can be set', async ({ page, ann }) => {
  await ann.openApp(page);
  await startOwnHabit(page);

  await button(page, 'Save changes').click();
  await expect(page.getByText('Title not valid!')).toBeVisible();
  const name = page.getByRole('textbox', { name: 'Add a name to your habit' });
  await expect(name).toBeFocused();
  await expect(name).toHaveAttribute('aria-invalid', 'true');
  expect(await habitsOf(ann)).toEqual([]);
  await page.keyboard.type('Swim');
  await expect(name).not.toHaveAttribute('aria-invalid', 'true');

  await button(page, /^Icon/).click();
  await sheet(page).getByRole('radio', { name: 'Star-struck' }).click();
  await apply(page);
  await page.getByRole('radio', { name: 'Blue' }).click();

  await button(page, /^Goal/).click();
  await page.getByRole('switch', { name: 'Set specific goal' }).click();
  await turn(page, 'Set specific goal', 'Home');
  await turn(page, 'Goal', 'ArrowDown');
  await apply(page);
  await expect(button(page, /^Goal/)).toContainText('2 liter');

  await button(page, /^Repeat/).click();
  await expect(sheet(page).getByRole('radio', { checked: true }).first()).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('switch', { name: /^Repeat/ }).click();
  await page.getByRole('radio', { name: 'Weekly' }).click();
  await expect(button(page, 'Apply')).toBeDisabled();
  for (const day of ['Monday', 'Wednesday']) await page.getByRole('checkbox', { name: day }).click();
  await turn(page, 'week', 'ArrowDown', 'ArrowDown');
  await expect(page.getByText('Repeats every 3 weeks on selected days.')).toBeVisible();
  await apply(page);

  await button(page, /^Time/).click();
  await page.getByRole('switch', { name: 'Set specific time' }).click();
  await page.getByRole('radio', { name: 'Time period' }).click();
  await apply(page);
  await expect(button(page, /^Time/)).toContainText('Anytime');

  await page.getByRole('textbox', { name: 'Add a new subtask' }).fill(' Goggles ');
  await page.keyboard.press('Enter');
  await page.keyboard.type('Towel');
  await button(page, 'Save changes').click();
  await expect(button(page, 'Save changes')).toBeHidden();

  const [habit] = await habitsOf(ann);
  expect(habit).toMatchObject({
    title: 'Swim',
    isCustom: true,
    symbol: 'smileysStarEyes',
    primaryColor: '#1CB0F6',
    secondaryColor: '#BAE7FC',
    goalUnit: 0,
    goalAmount: 2,
    repeatFrequency: 1,
    repeatInterval: 3,
    repeatDays: [1, 3],
    endDate: null,
    subhabits: [{ title: 'Goggles' }, { title: 'Towel' }],
  });
});

test('a save whose response is lost, and its retry', async ({ page, ann }) => {
  await ann.openApp(page);
  await startOwnHabit(page);
  await page.getByRole('textbox', { name: 'Add a name to your habit' }).fill('Read');
  let requests = 0;
  await page.route('**/api/v1/habit', async (route) => {
    requests += 1;
    if (requests > 1) return route.continue();
    // The back end has saved the habit, but its response is lost.
    await route.fetch();
    await route.fulfill({ status: 502, json: {} });
  });

  await button(page, 'Save changes').click();
  await expect(page.getByText('Oops! Something went wrong. Please try again.')).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Add a name to your habit' })).toHaveValue('Read');
  await button(page, 'Save changes').dblclick();
  await expect(card(page, 'Read')).toBeVisible();
  expect(requests).toBe(2);
  expect(await habitsOf(ann)).toHaveLength(1);
});

test('a save that fails after the user has gone back, and its retry', async ({ page, ann }) => {
  await ann.openApp(page);
  await startOwnHabit(page);
  const name = page.getByRole('textbox', { name: 'Add a name to your habit' });
  await name.fill('Read');
  await page.getByRole('radio', { name: 'Blue' }).click();
  await page.getByRole('textbox', { name: 'Add a new subtask' }).fill('Lamp');
  const save = new Promise<Route>((resolve) => void page.route('**/api/v1/habit', resolve, { times: 1 }));
  await button(page, 'Save changes').click();
  const request = await save;
  await page.goBack();
  await expect(name).toBeHidden();
  // The back end has saved the habit, but its response is lost.
  await request.fetch();
  await request.fulfill({ status: 502, json: {} });
  await expect(page.getByText('Oops! Something went wrong. Please try again.')).toBeVisible();

  await button(page, 'Create a custom habit').click();
  await expect(name).toHaveValue('Read');
  await name.fill('Read more');
  await button(page, 'Save changes').click();
  await expect(card(page, 'Read more')).toBeVisible();
  expect(await habitsOf(ann)).toMatchObject([
    { title: 'Read more', primaryColor: '#1CB0F6', subhabits: [{ title: 'Lamp' }] },
  ]);

  await startOwnHabit(page);
  await expect(name).toHaveValue('');

  await name.fill('Swim');
  await page.route(
    '**/api/v1/habit',
    async (route) => {
      await route.fetch();
      await route.fulfill({ status: 502, json: {} });
    },
    { times: 1 },
  );
  await button(page, 'Save changes').click();
  await expect(page.getByText('Oops! Something went wrong. Please try again.')).toBeVisible();
  await page.goBack();
  await page.goBack();
  await expect(card(page, 'Swim')).toBeVisible();
  // Today shows that it has been saved.
  await startOwnHabit(page);
  await expect(name).toHaveValue('');
});

test('a save whose response is lost, with changes before the next press', async ({ page, ann }) => {
  await ann.openApp(page);
  const loseResponse = () =>
    page.route(
      '**/api/v1/habit',
      async (route) => {
        await route.fetch();
        await route.fulfill({ status: 502, json: {} });
      },
      { times: 1 },
    );
  const saveTwice = async (title: string, change: () => Promise<void>) => {
    await loseResponse();
    await button(page, 'Save changes').click();
    await expect(page.getByText('Oops! Something went wrong. Please try again.')).toBeVisible();
    await change();
    await button(page, 'Save changes').click();
    await expect(button(page, 'Save changes')).toBeHidden();
    await expect(card(page, title)).toBeVisible();
  };
  const name = page.getByRole('textbox', { name: 'Add a name to your habit' });
  const newSubtask = page.getByRole('textbox', { name: 'Add a new subtask' });

  await startOwnHabit(page);
  await name.fill('Red');
  await newSubtask.fill('Glasses');
  await saveTwice('Read', () => name.fill('Read'));
  const [habit, ...others] = await habitsOf(ann);
  expect([habit, others]).toMatchObject([{ title: 'Read', subhabits: [{ title: 'Glasses' }] }, []]);

  // Another device renames the habit and adds a sub-task while this one has the editor open.
  await page.getByRole('button', { name: 'Read' }).click();
  await button(page, 'Edit habit').click();
  await newSubtask.fill('Lamp');
  const [glasses] = habit!.subhabits!;
  const tea = { id: null, habitId: habit!.id, title: 'Tea', isCompleted: false };
  await ann.post('/api/v1/habit', [{ ...habit, title: 'Read more', subhabits: [glasses, tea] }]);
  await saveTwice('Read more', () => newSubtask.fill('Book'));
  const [edited] = await habitsOf(ann);
  expect(edited!.subhabits!.map(({ title }) => title)).toEqual(['Glasses', 'Tea', 'Lamp', 'Book']);
});

test('editing a habit that repeats', async ({ page, ann }) => {
  const [stored] = await ann.addHabits({
    title: 'Swim',
    startTimeSeconds: 8.5 * HOUR,
    endTimeSeconds: 9.5 * HOUR,
    subhabits: ['Goggles', 'Towel'],
  });
  await ann.openApp(page, `/edit_habit?habitId=${stored!.id}`);
  await expect(button(page, /^Time/)).toContainText('08:30 AM - 09:30 AM');

  await button(page, /^Time/).click();
  await page.getByRole('radio', { name: 'Point in time' }).click();
  await page.mouse.click(100, 50);
  await expect(sheet(page)).toBeHidden();
  await expect(button(page, /^Time/)).toContainText('08:30 AM - 09:30 AM');

  await page.getByRole('textbox', { name: 'Subtasks' }).first().fill('  ');
  await button(page, 'Save changes').click();
  await expect(card(page, 'Swim')).toBeVisible();
  const [habit] = await habitsOf(ann);
  expect(habit).toMatchObject({
    startDate: stored!.startDate,
    startTimeSeconds: 8.5 * HOUR,
    subhabits: [{ id: stored!.subhabits![1]!.id, title: 'Towel' }],
  });
});

test('a period that is switched off and on again leaves no end without a start', async ({ page, ann }) => {
  const [swim] = await ann.addHabits({
    title: 'Swim',
    startTimeSeconds: 8.5 * HOUR,
    endTimeSeconds: 9.5 * HOUR,
  });
  await ann.openApp(page, `/edit_habit?habitId=${swim!.id}`);
  await button(page, /^Time/).click();
  const toggle = sheet(page).getByRole('switch');
  await toggle.click();
  await toggle.click();
  await apply(page);
  await expect(button(page, /^Time/)).toContainText('Anytime');
  await button(page, 'Save changes').click();
  await expect(button(page, 'Save changes')).toBeHidden();
  expect(await habitsOf(ann)).toMatchObject([{ startTimeSeconds: null, endTimeSeconds: null }]);
});

test('wheels turn by finger and mouse, without dragging their sheet', async ({ page, ann }) => {
  await ann.openApp(page);
  await startOwnHabit(page);
  await button(page, /^Goal/).click();
  await page.getByRole('switch', { name: 'Set specific goal' }).click();
  const amount = sheet(page).getByRole('spinbutton', { name: 'Goal', exact: true });
  const shown = (text: string) => expect(amount).toHaveAttribute('aria-valuetext', text);
  await shown('30');

  await amount.hover();
  await page.mouse.wheel(0, 100);
  await shown('31');
  await dragByTouch(amount, { y: -80 });
  await expect(amount).not.toHaveAttribute('aria-valuetext', '31');
  await turn(page, 'Goal', 'Home');
  await shown('1');
  const { y } = (await amount.boundingBox())!;
  await dragByTouch(amount, { y: 180, halfway: async () => expect((await amount.boundingBox())!.y).toBe(y) });
  await expect(sheet(page)).toBeVisible();
});

test('an edit from a past day starts from the newest plan', async ({ page, ann }) => {
  const [old] = await ann.addHabits('Read');
  await ann.post('/api/v1/habit', [{ ...old, title: 'Read aloud' }]);
  await ann.openApp(page);
  await page.getByRole('radio').nth(2).click();
  await page.getByRole('button', { name: 'Read' }).click();
  await button(page, 'Edit habit').click();
  const saved = page.waitForResponse('**/api/v1/habit');
  await button(page, 'Save changes').click();
  await saved;
  expect(await habitsOf(ann)).toMatchObject([{ title: 'Read aloud' }]);
});

test('an end before the start and a single day in the past are not offered', async ({ page, ann }) => {
  await page.clock.setSystemTime('2027-03-09T10:15:00+01:00');
  const [later] = await ann.addHabits(
    { title: 'Swim', startDate: '2027-03-18T09:00:00Z' },
    { title: 'Read', startDate: '2027-03-01T09:00:00Z', endDate: '2027-03-10T09:00:00Z' },
  );
  const day = (date: string) => sheet(page).getByRole('radio', { name: `March ${date}, 2027`, exact: true });

  await ann.openApp(page, `/edit_habit?habitId=${later!.id}`);
  await button(page, /^Repeat/).click();
  await page.getByRole('switch', { name: 'End date' }).click();
  await expect(day('17')).toBeDisabled();
  await expect(day('18')).toBeChecked();
  await apply(page);
  await button(page, 'Save changes').click();
  await expect(button(page, 'Save changes')).toBeHidden();

  await page.getByRole('radio', { name: 'Sunday, 7' }).click();
  await page.getByRole('button', { name: 'Read' }).click();
  await button(page, 'Edit habit').click();
  await button(page, /^Repeat/).click();
  await page.getByRole('switch', { name: /^Repeat/ }).click();
  await expect(day('9')).toBeChecked();
  await apply(page);
  await button(page, 'Save changes').click();
  await expect(button(page, 'Save changes')).toBeHidden();

  const [swim, read] = await habitsOf(ann);
  expect(swim!.endDate).toBe('2027-03-17T23:00:00.000Z');
  expect(read).toMatchObject({
    isRepeated: false,
    startDate: expect.stringMatching(/^2027-03-09/),
    endDate: null,
  });
});

test('the calendars open on the month of the chosen day', async ({ page, ann }) => {
  await page.clock.setSystemTime('2027-03-09T10:15:00+01:00');
  const [once, ending] = await ann.addHabits(
    { title: 'Swim', startDate: '2027-05-18T09:00:00Z', isRepeated: false, repeatFrequency: null },
    { title: 'Read', endDate: '2027-06-10T09:00:00Z' },
  );
  for (const [habit, day] of [
    [once, 'May 18, 2027'],
    [ending, 'June 10, 2027'],
  ] as const) {
    await ann.openApp(page, `/edit_habit?habitId=${habit!.id}`);
    await button(page, /^Repeat/).click();
    const chosen = sheet(page).getByRole('radio', { name: day, exact: true });
    await chosen.scrollIntoViewIfNeeded();
    await expect(chosen).toBeChecked();
  }
});

test('a habit that is added around midnight starts on the new day', async ({ page, ann }) => {
  await page.clock.install({ time: '2027-03-09T23:57:00+01:00' });
  await ann.openApp(page, '/calendar?tab=0');
  await page.getByRole('button', { name: 'March 9, 2027' }).click();
  await button(page, "Let's add a habit").click();
  await button(page, 'Create a custom habit').click();
  await page.getByRole('textbox', { name: 'Add a name to your habit' }).fill('Read');
  await button(page, /^Repeat/).click();
  await expect(sheet(page)).toBeVisible();
  await page.clock.fastForward('05:00');
  await apply(page);
  await button(page, 'Save changes').click();
  await expect(button(page, 'Save changes')).toBeHidden();
  expect(await habitsOf(ann)).toMatchObject([{ startDate: expect.stringMatching(/^2027-03-09T23:/) }]);
});

test('a reload while a habit is added from the calendar keeps the chosen day', async ({ page, ann }) => {
  await page.clock.setSystemTime('2027-03-09T10:00:00+01:00');
  await ann.openApp(page, '/calendar?tab=0');
  await page.getByRole('button', { name: 'March 20, 2027' }).click();
  await button(page, "Let's add a habit").click();
  await button(page, 'Create a custom habit').click();
  await page.getByRole('textbox', { name: 'Add a name to your habit' }).fill('Read');
  await page.reload();
  await button(page, 'Create a custom habit').click();
  await page.getByRole('textbox', { name: 'Add a name to your habit' }).fill('Read');
  await button(page, 'Save changes').click();
  await expect(button(page, 'Save changes')).toBeHidden();
  expect(await habitsOf(ann)).toMatchObject([{ startDate: expect.stringMatching(/^2027-03-20/) }]);
});

test('a period by its end alone, many sub-tasks, and the icons by keyboard', async ({ page, ann }) => {
  await page.clock.setFixedTime('2027-03-09T10:15:00+01:00');
  await ann.openApp(page);
  await openSelection(page);
  await expect(button(page, 'Take a shower').or(preset(page, 'Take a shower'))).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Create a custom habit').click();
  await button(page, /^Time/).click();
  await sheet(page).getByRole('switch').click();
  await page.getByRole('radio', { name: 'Time period' }).click();
  await sheet(page).getByRole('spinbutton', { name: 'hour' }).last().focus();
  await page.keyboard.press('ArrowDown');
  await expect(sheet(page)).toContainText('10:15 AM - 11:15 AM');
  // Moving the start past the end leaves the end, and its wheel, as they were.
  const hours = sheet(page).getByRole('spinbutton', { name: 'hour' });
  await sheet(page).getByRole('spinbutton', { name: 'AM / PM' }).first().press('ArrowDown');
  await expect(sheet(page)).toContainText('10:15 PM - 11:15 AM');
  await expect(hours.last()).toHaveAttribute('aria-valuetext', '11');
  await expectAccessible(page);
  await apply(page);

  const newSubtask = page.getByRole('textbox').last();
  for (let count = 0; count < 8; count++) {
    await newSubtask.fill(`Step ${count}`);
    await newSubtask.press('Enter');
  }
  await expect(newSubtask).toBeInViewport({ ratio: 1 });
  await expectAccessible(page);

  await button(page, /icon/i).click();
  await expect(sheet(page).getByRole('radio', { name: 'Nerd face' })).toBeVisible();
  await expect(sheet(page).locator('[role=radio][tabindex="0"]')).toHaveCount(1);
  await expectAccessible(page);
});

test('the keyboard moves by row through the icons and the days of a calendar', async ({ page, ann }) => {
  await page.clock.setFixedTime('2027-03-09T10:15:00+01:00');
  await ann.openApp(page, '/logging_stack?screen=CUSTOM_HABIT');
  const press = async (key: string, focused: string) => {
    await page.keyboard.press(key);
    const control = sheet(page).locator(`[aria-label="${focused}"], button:has-text("${focused}")`);
    await expect(control, key).toBeFocused();
  };
  await button(page, /^Icon/).click();
  await expect(sheet(page).getByRole('radio', { name: 'Sparkles' })).toBeVisible();
  await press('Tab', 'Sparkles');
  await press('ArrowDown', 'Airplane');
  await press('ArrowUp', 'Sparkles');
  await press('ArrowRight', 'Glowing star');
  await press('Home', 'Nerd face');
  await press('Tab', 'Apply');
  await apply(page);

  await button(page, /^Repeat/).click();
  await sheet(page).getByRole('switch').click();
  await sheet(page).getByRole('switch', { name: 'End date' }).click();
  await press('Tab', 'Next month');
  await press('Tab', 'March 9, 2027');
  await press('ArrowDown', 'March 16, 2027');
  await press('ArrowRight', 'March 17, 2027');
  await press('End', 'March 31, 2027');
  await press('Tab', 'Apply');
  await expect(sheet(page)).toContainText("until Mar 31, '27");
});

test('a link with a malformed id says that there is no such habit', async ({ page, ann }) => {
  await ann.openApp(page, '/edit_habit?habitId=nonsense');
  await expect(page.getByText('There is nothing here any more.')).toBeVisible();
});
