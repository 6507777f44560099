import { WALKTHROUGH_ROUTINES_CATEGORY_ID } from '@orlenta/contract';
import { expect, type Locator, type Page, type Route, test } from '@playwright/test';

import { expectAccessible } from './support/expectAccessible';
import { startWith } from './support/onboarding';
import { Person } from './support/Person';
import { serveRemoteConfig } from './support/serveRemoteConfig';
import { type Step, STEPS, Tour } from './support/Tour';
import withoutPopUps from './support/withoutPopUps.json' with { type: 'json' };

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const quoteBanner = (page: Page) => page.getByTestId('motivation-banner');

/** Opens the app for somebody who has not seen the tour, with the developer menu's switch on. */
async function openTour(page: Page, serverUrl: string, { habits = ['Read'], path = '/' } = {}) {
  const ann = await Person.signUp(serverUrl);
  if (habits.length > 0) await ann.addHabits(...habits);
  await ann.signIn(page);
  await page.evaluate(() => {
    localStorage.removeItem('WalkthroughTutorialEntry');
    localStorage.setItem('WalkthroughConfig', '{"enabled":true}');
    localStorage.setItem('skipSplash', 'true');
  });
  await page.goto(path);
  return new Tour(page);
}

/** The first and the last of the elements that a step points at, as they lie beneath the overlay. */
function elementsOf(step: Step, page: Page, { texts }: Tour): Locator[] | undefined {
  const beneath = (name: string) => button(page, name).and(page.locator(':not([data-testid=walkthrough] *)'));
  const cards = page.getByTestId('categoryCards').getByRole('button');
  const elements: Partial<Record<Step, Locator[]>> = {
    discover: [tab(page, texts.tabBar_discover_text_UC)],
    routines: [cards.nth(0), cards.nth(3)],
    article: [beneath(texts.discoverScreen_article_addToRoutineButton_text)],
    save: [beneath(texts.editRoutineSheet_saveButton_text)],
    swipe: [
      beneath(texts.todayScreen_taskList_edit_text_UC),
      beneath(texts.todayScreen_taskList_remove_text_UC),
    ],
    calendar: [tab(page, texts.tabBar_calendar_text_UC)],
  };
  return elements[step];
}

/** The cut-out surrounds the elements closely, with the same margin left and right, and takes the tap. */
async function expectCutOut(step: Step, page: Page, tour: Tour) {
  const elements = elementsOf(step, page, tour);
  if (!elements) return;
  await expect(async () => {
    const hole = await tour.cutOut();
    const boxes = await Promise.all(elements.map(async (element) => (await element.boundingBox())!));
    const margins = {
      left: Math.min(...boxes.map(({ x }) => x - hole.x)),
      right: Math.min(...boxes.map(({ x, width }) => hole.x + hole.width - x - width)),
      top: Math.min(...boxes.map(({ y }) => y - hole.y)),
      bottom: Math.min(...boxes.map(({ y, height }) => hole.y + hole.height - y - height)),
    };
    for (const [side, margin] of Object.entries(margins)) {
      expect(margin, `${step}, ${side}`).toBeGreaterThan(-1);
      expect(margin, `${step}, ${side}`).toBeLessThan(14);
    }
    expect(Math.abs(margins.left - margins.right), step).toBeLessThan(1);
    if (step === 'routines') return;
    const target = (await tour.overlay.getByRole('button').first().boundingBox())!;
    expect(target.x + target.width / 2, step).toBeCloseTo(hole.x + hole.width / 2, 0);
    expect(target.y + target.height / 2, step).toBeCloseTo(hole.y + hole.height / 2, 0);
  }).toPass();
}

/** The tour is over, and the app takes taps. */
async function expectFree(page: Page, tour: Tour, control: Locator) {
  // Sooner than the timeout of 10 seconds after which the tour gives up by itself.
  await expect(tour.overlay).toBeHidden({ timeout: 9000 });
  await control.last().click({ trial: true });
}

for (const locale of ['en', 'ar']) {
  test.describe(locale, () => {
    test.use({ locale });

    test('a new user is led through the app once, and pop-ups wait for the end', async ({ page }) => {
      const tour = new Tour(page, locale);
      const { texts } = tour;
      await page.addInitScript(() => localStorage.setItem('skipSplash', 'true'));
      await startWith(page, ['VALUE_TODAY', 'GREETINGS'], {}, texts.welcomeScreen_button_text);
      await button(page, texts.onboardingScreen_continueButton_text).click();
      await expect(page.getByText(texts.onboardingScreen_welcome_title_text)).toBeInViewport();
      await button(page, texts.onboardingScreen_continueButton_text).click();

      const rating = page.getByText(texts.rateUsModal_title_text);
      for (const step of STEPS) {
        if (step === 'swipe') await page.getByTestId('walkthroughConfetti').waitFor();
        await tour.see(step);
        await expect(quoteBanner(page)).toHaveCount(0);
        await expectCutOut(step, page, tour);
        if (locale === 'en') await expectAccessible(page);
        if (step === 'thanks') {
          await expect(
            page.getByRole('radio', { name: texts.journalScreen_toggle_journal_text }),
          ).toBeChecked();
          await expect(rating).toBeHidden();
        }
        await tour.pass(step);
      }
      // The saved routine has earned a badge and the rating dialog; they have the same priority.
      await expect(async () => {
        expect((await rating.isVisible()) || page.url().includes('badge_earned')).toBe(true);
      }).toPass();

      await page.goto('/');
      await expect(page.getByRole('checkbox', { includeHidden: true }).first()).toBeAttached();
      await expect(page.getByText(texts.todayScreen_addReflection_title_text)).toBeAttached();
      await expect(tour.overlay).toHaveCount(0);
    });
  });
}

for (const { name, viewport, os } of [
  { name: 'a small iPhone', viewport: { width: 320, height: 568 }, os: 'ios' },
  { name: 'a large phone', viewport: { width: 430, height: 932 }, os: 'android' },
  { name: 'the desktop frame', viewport: { width: 1280, height: 800 }, os: 'android' },
  { name: 'a phone on its side', viewport: { width: 812, height: 375 }, os: 'android' },
]) {
  test.describe(name, () => {
    test.use({ viewport, screen: viewport });

    test('every cut-out lies on its element, which the keyboard reaches', async ({ page, baseURL }) => {
      const tour = await openTour(page, baseURL!, { path: `/?os=${os}` });
      for (const step of STEPS) {
        const dialog = await tour.see(step);
        await expectCutOut(step, page, tour);
        for (const control of await dialog.getByRole('button').filter({ hasText: /./ }).all())
          await expect(control).toBeInViewport({ ratio: 1 });
        await page.keyboard.press('Tab');
        if (step === 'save') {
          await page.keyboard.press('Tab');
          await expect(button(page, 'Skip for now')).toBeFocused();
          const skip = (await button(page, 'Skip for now').boundingBox())!;
          const headline = (await page.getByText(tour.texts.editRoutineSheet_title_text).boundingBox())!;
          expect(skip.y + skip.height).toBeLessThanOrEqual(headline.y);
        }
        await page.keyboard.press('Enter');
      }
      await expectFree(page, tour, tab(page, 'TODAY'));
      await tab(page, 'TODAY').click();
      await expect(page.getByRole('checkbox')).toHaveCount(1);
      await expect(button(page, 'REMOVE')).toBeHidden();
      await expect(quoteBanner(page)).toBeVisible();
    });
  });
}

test('on Android a tap anywhere leads on, except beside the cards and above the save button', async ({
  page,
  baseURL,
}) => {
  const tour = await openTour(page, baseURL!);
  const taps: [Step, ignored: [number, number][], counted: [number, number]][] = [
    ['welcome', [], [330, 220]],
    ['discover', [], [330, 220]],
    [
      'routines',
      [
        [38, 28],
        [100, 700],
      ],
      [100, 200],
    ],
    ['article', [], [38, 28]],
    ['save', [[335, 42]], [100, 450]],
  ];
  for (const [step, ignored, counted] of taps) {
    const dialog = await tour.see(step);
    await expectCutOut(step, page, tour);
    for (const point of ignored) await page.touchscreen.tap(...point);
    await expect(dialog).toBeVisible();
    // Sooner, it would be the second tap of a double tap.
    await page.waitForTimeout(500);
    await page.touchscreen.tap(...counted);
  }
  await tour.see('swipe');
  // The routine was saved, and the first tap did not reach the check box beneath it.
  await expect(page.getByRole('checkbox', { checked: false })).toHaveCount(5);
});

const fail = (route: Route) => route.fulfill({ status: 500, json: {} });
const change =
  <Body>(edit: (body: Body) => unknown) =>
  async (route: Route) =>
    route.fulfill({ json: edit(await (await route.fetch()).json()) });
const withoutRoutines = change<{ id: string }[]>((feed) =>
  feed.filter(({ id }) => id !== WALKTHROUGH_ROUTINES_CATEGORY_ID),
);
const withoutRoutine = change<object>((article) => ({ ...article, routineId: null }));

const BAD_RESPONSES: [string, Step, RegExp, (route: Route) => Promise<void>, string][] = [
  ['the feed fails', 'discover', /discover\/feed/, fail, 'Read'],
  ['the category is missing', 'discover', /discover\/feed/, withoutRoutines, 'Read'],
  ['the article fails', 'routines', /v1\/article\//, fail, 'Retry'],
  ['the article has no routine', 'routines', /v1\/article\//, withoutRoutine, 'Back'],
  ['the routine fails', 'article', /v1\/routine\//, fail, 'Retry'],
];

for (const [name, step, url, answer, control] of BAD_RESPONSES) {
  test(`the tour ends when ${name}`, async ({ page, baseURL }) => {
    await page.route(url, answer);
    const answered = page.waitForRequest(url);
    const tour = await openTour(page, baseURL!);
    await tour.goTo(step);
    await tour.pass(step);
    await answered;
    await expectFree(page, tour, page.getByRole('button', { name: control }));
  });
}

test('Today hides its reflection card until the tour is over, also when its download fails', async ({
  page,
  baseURL,
}) => {
  let failDownload = () => {};
  const failure = new Promise<void>((resolve) => (failDownload = resolve));
  await page.route(/WalkthroughTour-/, (route) => failure.then(() => route.abort()));
  const { texts } = await openTour(page, baseURL!);
  const card = page.getByText(texts.todayScreen_addReflection_title_text);
  await expect(page.getByRole('checkbox', { name: 'Read' })).toBeVisible();
  // Otherwise the list would move up at the start of the tour.
  await expect(card).toBeHidden();
  failDownload();
  await expect(card).toBeVisible();
});

test('the tour goes on after a failed save, without any habit, and to a calendar that was open before', async ({
  page,
  baseURL,
}) => {
  const tour = await openTour(page, baseURL!, { habits: [], path: '/calendar?os=ios' });
  await page.getByRole('radio', { name: 'Calendar' }).click();
  await tab(page, 'TODAY').click();
  await page.route(/v1\/habit$/, fail);
  await tour.goTo('save');
  await tour.pass('save');
  await expect(page.getByRole('alert')).toBeVisible();
  await button(page, 'Skip for now').click();
  // The card swings, and a click would wait for it to stand still.
  await (await tour.see('swipe')).getByRole('button', { name: 'Got it!' }).press('Enter');
  for (const step of ['calendar', 'thanks'] as const) await tour.pass(step);
  await expect(page.getByRole('radio', { name: 'Journal' })).toBeChecked();
  await expectFree(page, tour, tab(page, 'TODAY'));
});

test('the back button does nothing on Today, and ends the tour on other screens', async ({
  page,
  baseURL,
}) => {
  const tour = await openTour(page, baseURL!);
  await tour.goTo('discover');
  await page.goBack();
  for (const step of ['discover', 'routines'] as const) await tour.pass(step);
  await tour.see('article');
  await page.goBack();
  await expectFree(page, tour, page.getByTestId('categoryCards').getByRole('button').first());
});

test('going offline ends the tour and closes the swiped card', async ({ page, context, baseURL }) => {
  const tour = await openTour(page, baseURL!);
  await tour.goTo('swipe');
  await context.setOffline(true);
  await expectFree(page, tour, button(page, 'Retry'));
  await context.setOffline(false);
  await button(page, 'Retry').click();
  await expectFree(page, tour, tab(page, 'PROFILE'));
  await expect(button(page, 'REMOVE')).toBeHidden();
});

test('a reload ends the tour; the developer menu brings it back, and banners wait', async ({
  page,
  baseURL,
}) => {
  const image = { en: '/media/Achievement+Images/More.png' };
  const plus = {
    enabled: true,
    image,
    button: { textKey: 'go', color: '#21106F', tapColor: '#000', textColor: '#fff' },
    deeplink: 'velora.habit.test://profile',
  };
  const config = {
    ...withoutPopUps,
    banner_config: { bannerConfigId: 'test', plus },
    localizations_config: { en: { go: 'Go' } },
  };
  await serveRemoteConfig(page, config);
  const tour = await openTour(page, baseURL!);
  await tour.goTo('routines');
  await page.reload();
  await button(page, 'SEE ALL: Routines').click({ trial: true });
  await tab(page, 'TODAY').click();
  await tab(page, 'PROFILE').click();
  const banner = page.getByRole('button', { name: 'Go', exact: true, includeHidden: true });
  await expect(banner.last()).toBeAttached();

  await page.keyboard.press('F2');
  await button(page, 'Reset walkthrough tutorial').click();
  await page.goBack();
  await tab(page, 'TODAY').click();
  await tour.see('welcome');
  await expect(banner).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expectFree(page, tour, tab(page, 'PROFILE'));
  await expect(banner.last()).toBeAttached();
});
