import type { Habit } from '@orlenta/contract';
import { expect, type Locator, type Page } from '@playwright/test';

import { refuseOnce } from './accounts/steps';
import { expectAccessible } from './support/expectAccessible';
import { test } from './support/test';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const frameOf = (page: Page) => page.frameLocator('iframe');
/** Resolves to where an element was when it left the page. */
const lastBoundsOf = (element: Locator) =>
  element.evaluate(
    (node) =>
      new Promise<DOMRect>((resolve) => {
        let bounds = node.getBoundingClientRect();
        const watch = () => {
          if (!node.isConnected) return resolve(bounds);
          bounds = node.getBoundingClientRect();
          requestAnimationFrame(watch);
        };
        watch();
      }),
  );
const FAILURE = { status: 400, json: { errorMessage: 'Not now' } };

function bodiesSentTo<Body>(page: Page, path: string) {
  const bodies: Body[] = [];
  page.on('request', (request) => request.url().endsWith(path) && bodies.push(request.postDataJSON()));
  return bodies;
}

test('a routine goes from the feed to Today, with one habit dropped and one changed', async ({
  page,
  ann,
}) => {
  const feeds = bodiesSentTo(page, '/discover/feed');
  const saves = bodiesSentTo<Habit[]>(page, '/api/v1/habit');
  await ann.openApp(page, '/discover');
  await button(page, 'SEE ALL: Routines').click({ trial: true });
  await expectAccessible(page);

  // A mouse drags a row of cards, and presses none of them.
  const card = button(page, 'Wind down for the night');
  const before = (await card.boundingBox())!;
  await page.mouse.move(before.x + 100, before.y + 50);
  await page.mouse.down();
  await page.mouse.move(before.x, before.y + 50, { steps: 5 });
  await page.mouse.up();
  expect((await card.boundingBox())!.x).toBeCloseTo(before.x - 100, 0);
  await expect(page).toHaveURL(/\/discover$/);

  await button(page, 'SEE ALL: Routines').click();
  await button(page, 'A gentle start to the day').last().click();

  const lastParagraph = frameOf(page).getByText('If four steps feel like too many');
  await lastParagraph.scrollIntoViewIfNeeded();
  await expect(lastParagraph).toBeInViewport({ ratio: 0.9 });
  await expectAccessible(page);
  await button(page, 'Add to my routine').click();

  await page.getByRole('checkbox', { name: 'Drink water' }).press('Space');
  await page.getByRole('checkbox', { name: 'Stretch' }).click();
  await expectAccessible(page);
  await button(page, /^Stretch/).click();
  await button(page, /^Repeat/).click();
  await page.getByRole('dialog').getByText('Weekly', { exact: true }).click();
  await page.getByRole('dialog').getByText(/^mon$/i).click();
  await button(page, 'Apply').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await button(page, 'Save').last().click();
  const moved = page.getByRole('group', { name: 'Weekly tasks' }).getByRole('checkbox', { name: 'Stretch' });
  await expect(moved).not.toBeChecked();
  await moved.click();

  await page.route('**/api/v1/habit', (route) => route.fulfill(FAILURE), { times: 1 });
  await button(page, 'Save').click();
  await expect(page.getByText('Not now')).toBeVisible();
  await button(page, 'Save').click();

  await expect(page).toHaveURL(/\/today/);
  await expect(page.getByRole('checkbox', { name: 'Get some sunlight' })).toBeVisible();
  expect(saves).toHaveLength(2);
  expect(
    saves[1]!.map(({ presetId, routineId, repeatFrequency }) => [presetId, routineId, repeatFrequency]),
  ).toEqual([
    ['makeBed', 'morning', 0],
    ['getSunlight', 'morning', 0],
    ['stretch', 'morning', 1],
  ]);
  expect(feeds).toHaveLength(1);
});

test('a routine begins today, whatever day is picked in the week strip', async ({ page, ann }) => {
  await page.clock.setSystemTime('2027-03-09T10:00:00+01:00');
  await ann.openApp(page);
  await page.getByRole('radio', { name: 'Friday, 12' }).click();
  await page.getByRole('tab', { name: 'DISCOVER' }).click();
  await button(page, 'A gentle start to the day').click();
  await button(page, 'Add to my routine').click();

  // A habit of the routine that is done once, and only changes its colour afterwards.
  await button(page, /^Stretch/).click();
  await button(page, /^Repeat/).click();
  await page.getByRole('switch', { name: /^Repeat/ }).click();
  const chosen = page.getByRole('dialog').getByRole('radio', { checked: true });
  await expect(chosen).toHaveAccessibleName('March 9, 2027');
  await button(page, 'Apply').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await button(page, 'Save changes').click();
  await button(page, /^Stretch/).click();
  await page.getByRole('radio', { name: 'Blue' }).click();
  await button(page, 'Save changes').click();

  await button(page, 'Save').click();
  await expect(page.getByRole('radio', { name: 'Tuesday, 9, Today' })).toBeChecked();
  await expect(page.getByRole('checkbox', { name: 'Stretch' })).toBeVisible();
  await expect(page.getByRole('checkbox')).toHaveCount(4);
});

test('a card that is alone in its row uses the width', async ({ page, ann }) => {
  await page.route('**/discover/feed', async (route) => {
    const feed: { entities: unknown[] }[] = await (await route.fetch()).json();
    await route.fulfill({
      json: feed.map((category) => ({ ...category, entities: category.entities.slice(0, 1) })),
    });
  });
  await ann.openApp(page, '/discover');
  const card = await button(page, 'A gentle start to the day').boundingBox();
  expect(card!.width).toBeCloseTo(327, 0);
});

test('a category opens once on a double tap, and a reload there shows the feed', async ({ page, ann }) => {
  const seeAll = button(page, 'SEE ALL: Routines');
  await ann.openApp(page, '/discover');
  await seeAll.click({ trial: true });
  await seeAll.evaluate((link: HTMLElement) => [link.click(), link.click()]);
  await expect(page.getByTestId('categoryCards')).toHaveCount(1);
  await page.reload();
  await seeAll.click({ trial: true });
});

test('a linked article runs no script of its own and opens only safe links, outside', async ({
  page,
  ann,
}) => {
  const attack = `parent.postMessage(JSON.stringify({ action: 'HyperlinkClick', payload: 'https://evil.example' }), '*')`;
  const content = `<meta http-equiv="refresh" content="0; url=/health"><script>${attack}</script>
    <img src="x" alt="" onerror="${attack}"><p><a href="javascript:${attack}">Script</a></p>
    <p><a href="velora.habit://calendar">App</a></p><p><a href="https://example.org/more"><b>More</b></a></p>`;
  await page.route('**/api/v1/article/a%2Fb', (route) =>
    route.fulfill({ json: { id: 'a/b', title: 'Odd', content } }),
  );
  // The text must not wait for its fonts.
  await page.route('**/fonts.css', () => {});
  await page.addInitScript('window.opened = []; window.open = (url) => opened.push(url)');
  await ann.openApp(page, '/discover?articleIdToBeOpened=a%2Fb');

  for (const name of ['Script', 'App', 'More']) await frameOf(page).getByRole('link', { name }).click();
  await expect.poll(() => page.evaluate('opened')).toEqual(['https://example.org/more']);
  await expect(page).toHaveURL(/article_detail/);
  await expect(button(page, 'Share')).toBeDisabled();
  await button(page, 'Back').click();
  await expect(page).toHaveURL(/\/discover$/);
});

test('the feed leaves its skeleton after a failure, and with pictures that never load', async ({
  page,
  ann,
}) => {
  await page.route('**/discover/feed', (route) => route.fulfill(FAILURE), { times: 1 });
  await page.route('**/content/pictures/*', () => {});
  await ann.openApp(page, '/discover');
  await button(page, /Try again|Retry/i).click();
  await button(page, 'A gentle start to the day').click({ trial: true });
});

test('a quiz is answered, obeys the back button, and leads to its routine', async ({ page, ann }) => {
  const quiz = frameOf(page);
  await ann.openApp(page, '/discover');
  await button(page, /What kind of morning/).click();
  // Before that, another indicator may stand for the code of the screen.
  await page.locator('iframe').waitFor({ state: 'attached' });
  expect(await lastBoundsOf(page.getByRole('progressbar'))).toMatchObject({ x: 0, y: 0, width: 375 });
  await expect(quiz.getByRole('button', { name: 'Start the test' })).toBeVisible();
  await expect(button(page, 'Close')).toBeHidden();
  await quiz.getByRole('button', { name: 'Start the test' }).click();
  await quiz.getByRole('button', { name: 'I snooze until the last moment' }).click();
  await page.goBack();
  await expect(quiz.getByRole('heading', { name: /The alarm rings/ })).toBeVisible();

  await page.evaluate(() => window.postMessage('{"message":"close"}', '*'));
  for (let question = 0; question < 5; question++)
    await quiz.locator('.answer:visible').last().press('Enter');
  await expect(quiz.getByRole('heading', { name: 'The steady starter' })).toBeVisible();
  await expectAccessible(page);

  await page.route('**/api/v1/routine/*', (route) => route.fulfill(FAILURE));
  await quiz.getByRole('button', { name: 'See the suggested routine' }).click();
  await expect(page.getByText('Edit routine')).toBeVisible();
  await button(page, 'Close').click();
  await quiz.getByRole('button', { name: 'Close' }).press('Enter');
  await expect(page).toHaveURL(/\/discover$/);
});

test('a quiz without a record or a page can be left', async ({ page, ann }) => {
  await ann.openApp(page, '/discover');
  await page.route('**/api/v1/quiz/*', () => {}, { times: 1 });
  await button(page, /What kind of morning/).click();
  await expect(button(page, 'Close')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Close')).toBeHidden();

  await page.route('**/overview*', (route) => route.fulfill({ status: 502 }));
  await button(page, /What kind of morning/).click();
  await expect(button(page, /Try again|Retry/i)).toBeVisible();
  await button(page, 'Close').press('Enter');
  await expect(page).toHaveURL(/\/discover$/);
});

test('links to content that does not exist go back', async ({ page, ann }) => {
  await ann.openApp(page, '/discover_category_detail_list_screen');
  await expect(page).toHaveURL(/\/today$/);
  for (const path of ['/article_detail?id=gone', '/quiz?id=gone', '/routine_screen?routineId=gone']) {
    await page.goto(path);
    await expect(page.getByRole('alert')).toBeVisible();
    await expect(page).toHaveURL(/\/today$/);
  }
});

test.describe('stories', () => {
  const pageNamed = (page: Page, name: string) => page.getByRole('dialog').getByRole('img', { name });
  const isPlaying = (page: Page, name: string) =>
    expect
      .poll(() =>
        pageNamed(page, name).evaluateAll((images) => images.some((image) => !image.closest('[inert]'))),
      )
      .toBe(true);

  async function drag(page: Page, x: number, y: number) {
    await page.mouse.move(250, 300);
    await page.mouse.down();
    await page.mouse.move(250 + x, 300 + y, { steps: 16 });
    await page.mouse.up();
  }

  test.beforeEach(async ({ page }) => {
    // Of more than five unseen stories the row would choose at random.
    const shown = ['tiny-steps', 'back-on-track', 'easier-mornings'];
    await page.route('**/story/list*', async (route) => {
      const stories: { id: string }[] = await (await route.fetch()).json();
      await route.fulfill({ json: stories.filter(({ id }) => shown.includes(id)) });
    });
  });

  test('turn by tap, key and drag, and each one left is reported once', async ({ page, ann }) => {
    const views = bodiesSentTo<{ storyId: string; isWatchComplete: boolean }>(page, '/story/analytic');
    await ann.openApp(page, '/discover');
    await button(page, 'Make it tiny').click();
    await isPlaying(page, 'Make it tiny');
    // A tap misses the page while the player slides in.
    await expect(pageNamed(page, 'Make it tiny')).toBeInViewport({ ratio: 0.99 });
    await page.getByRole('dialog').click({ position: { x: 300, y: 400 } });
    await isPlaying(page, 'One page counts');
    await expectAccessible(page);
    await page.keyboard.press('ArrowRight');
    await page.keyboard.press('ArrowRight');
    await isPlaying(page, 'It rains on everyone');

    await expect(page.getByRole('img', { name: 'It rains on everyone' })).toBeInViewport({ ratio: 0.99 });
    await drag(page, -200, 0);
    await isPlaying(page, 'Stand up to stop it');
    await drag(page, 0, 64);
    await page.keyboard.press('ArrowRight');
    await isPlaying(page, 'Water before news');
    await drag(page, 0, 65);
    await page.keyboard.press('Escape');
    await expect(page.getByRole('dialog')).toBeHidden();

    expect(views.map(({ storyId, isWatchComplete }) => [storyId, isWatchComplete])).toEqual([
      ['tiny-steps', true],
      ['back-on-track', false],
      ['easier-mornings', false],
    ]);
    await expect(button(page, /^(Make it tiny|After a missed day|Easier mornings)$/)).toHaveText([
      'After a missed day',
      'Easier mornings',
      'Make it tiny',
    ]);
  });

  test('keep the focus in the one that plays', async ({ page, ann }) => {
    await ann.openApp(page, '/discover');
    await button(page, 'Make it tiny').click();
    await isPlaying(page, 'Make it tiny');
    for (let press = 1; press <= 3; press++) await page.keyboard.press('ArrowRight');
    await isPlaying(page, 'It rains on everyone');
    for (const name of ['Previous page', 'Next page', 'Pause', 'Close', 'Previous page']) {
      await page.keyboard.press('Tab');
      await expect(page.locator(':focus')).toHaveAccessibleName(name);
    }
    await page.keyboard.press('Shift+Tab');
    await expect(page.locator(':focus')).toHaveAccessibleName('Close');
  });

  test('turn by Enter, held down or not, and leave the focus on the one that comes next', async ({
    page,
    ann,
  }) => {
    await ann.openApp(page, '/discover');
    await button(page, 'Make it tiny').press('Enter');
    await isPlaying(page, 'Make it tiny');
    for (const key of ['Tab', 'Tab', 'Enter']) await page.keyboard.press(key);
    for (let repeats = 0; repeats < 5; repeats++) await page.keyboard.down('Enter');
    await page.keyboard.up('Enter');
    await page.keyboard.press('Enter');
    await isPlaying(page, 'It rains on everyone');
    await expect(page.locator(':focus')).toHaveAccessibleName('Next page');
    await page.keyboard.press('Escape');
    await expect(button(page, 'After a missed day')).toBeFocused();
  });

  test('do not open over the screen that the user went to while they loaded', async ({ page, ann }) => {
    let release!: () => void;
    const isReleased = new Promise<void>((resolve) => (release = resolve));
    await page.route('**/story/items/*', (route) => isReleased.then(() => route.continue()));
    await ann.openApp(page, '/discover');
    await button(page, 'Make it tiny').click();
    await button(page, 'SEE ALL: Routines').click();
    await expect(page.getByTestId('categoryCards')).toBeVisible();
    release();
    await expect(page.locator('[aria-busy=true]')).toHaveCount(0);
    await expect(page.getByRole('dialog')).toBeHidden();
  });

  test('can be closed while a message shows', async ({ page, ann }) => {
    await refuseOnce(page, '/story/seen', 'Not now');
    await ann.openApp(page, '/discover');
    await button(page, 'Make it tiny').click();
    await isPlaying(page, 'Make it tiny');
    for (let press = 1; press <= 3; press++) await page.keyboard.press('ArrowRight');
    await expect(page.getByRole('img', { name: 'It rains on everyone' })).toBeInViewport({ ratio: 0.99 });
    await expect(page.getByText('Not now')).toBeInViewport({ ratio: 1 });
    // Unlike `locator.click`, the mouse does not wait until the message has gone.
    const { x, y } = (await button(page, 'Close').nth(1).boundingBox())!;
    await page.mouse.click(x + 8, y + 8);
    await expect(page.getByRole('dialog')).toBeHidden();
  });

  test('show a page for 15 seconds, and wait while they are held or paused', async ({ page, ann }) => {
    await page.clock.install();
    await ann.openApp(page, '/discover');
    await button(page, 'Make it tiny').click();
    await expect(page.getByRole('img', { name: 'Make it tiny' })).toBeInViewport({ ratio: 0.99 });
    await page.mouse.move(250, 300);
    await page.mouse.down();
    await page.clock.runFor(1000);
    await page.clock.fastForward(60_000);
    await page.mouse.up();
    await page.getByRole('dialog').getByRole('button', { name: 'Pause' }).first().click();
    await page.clock.runFor(100);
    await page.clock.fastForward(60_000);
    await page.getByRole('dialog').getByRole('button', { name: 'Play' }).click();
    await page.clock.runFor(100);
    await page.clock.fastForward(10_000);
    await isPlaying(page, 'Make it tiny');
    await page.clock.fastForward(5_000);
    await isPlaying(page, 'One page counts');
  });
});
