import { expect, type Page } from '@playwright/test';
import sharp from 'sharp';

import en from '../src/localization/tables/en';
import { dragByTouch } from './controls/gallery';
import { expectAccessible } from './support/expectAccessible';
import { recordEvents } from './support/recordEvents';
import { serveRemoteConfig } from './support/serveRemoteConfig';
import { test as base } from './support/test';
import withoutPopUps from './support/withoutPopUps.json';

const test = base.extend<{ events: object[] }>({
  events: async ({ page }, use) => use(recordEvents(page, /motivation/)),
});

const [FIRST, SECOND, THIRD] = [en.affirmation_opt_133, en.affirmation_opt_167, en.affirmation_opt_120];

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
/** The carousel is named by the quote in view. */
const carousel = (page: Page, quote: string) => page.getByRole('group', { name: quote });

/** Events are sent in batches, two seconds after they were logged. */
const expectEvents = (events: object[], expected: Record<string, unknown>[]) =>
  expect.poll(() => events).toMatchObject(expected);

test('the banner moves on with the day, stays closed, and returns by its switch', async ({
  page,
  ann,
  events,
}) => {
  await ann.openApp(page);
  await expect(button(page, FIRST)).toBeVisible();
  await expectAccessible(page);

  await page.clock.setFixedTime(Date.now() + 3 * 86_400_000);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  const banner = button(page, en.affirmation_opt_116);
  await expect(banner).toBeVisible();
  await page.clock.setSystemTime(Date.now());

  await button(page, 'Hide daily motivation').click();
  await expect(page.getByText('You can re-enable motivation via settings.').first()).toBeVisible();
  await expect(banner).toBeHidden();

  await page.goto('/motivation_preferences_screen');
  await expect(page.getByRole('switch')).not.toBeChecked();
  await expectAccessible(page);
  await page.getByRole('switch').click();
  await page.goto('/discover');
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await expect(banner).toBeVisible();
  await expectEvents(events, [
    { name: 'motivation_banner_closed', page: 'TODAY' },
    { name: 'motivation_banner_toggle_change', toggleStatus: true },
  ]);
});

test('the carousel loops both ways, and shares the quote in view as a picture', async ({
  page,
  ann,
  events,
}) => {
  await ann.openApp(page);
  await button(page, FIRST).click();
  await expect(page.getByText('Swipe for others')).toBeVisible();
  await button(page, 'Close').click({ trial: true });
  await expectAccessible(page);

  await dragByTouch(carousel(page, FIRST), { x: 300, from: { x: 40, y: 400 } });
  await expect(page.getByText('Swipe for others')).toBeHidden();
  for (const [quote, key] of [
    [THIRD, 'ArrowRight'],
    [FIRST, 'ArrowRight'],
  ] as const)
    await carousel(page, quote).press(key);
  await expect(carousel(page, SECOND).getByText(SECOND)).toBeInViewport({ ratio: 1 });
  await carousel(page, SECOND).getByText(SECOND).click({ trial: true });

  await button(page, 'Share quote').click();
  await expect(page).toHaveURL(/affirmation_opt_167/);
  await expect(button(page, 'Instagram')).toBeDisabled();
  await expectAccessible(page);
  const download = page.waitForEvent('download');
  await button(page, 'Other').click();
  const picture = sharp(await (await download).path());
  const { width, height } = await picture.metadata();
  const colorAt = async (left: number, top: number) => [
    ...(await picture.clone().extract({ left, top, width: 1, height: 1 }).raw().toBuffer()),
  ];
  const [red, , blue] = await colorAt(5, 5);
  expect(blue! - red!, 'the violet sky of the theme').toBeGreaterThan(60);
  expect(Math.min(...(await colorAt(width / 2, height - 62))), 'the white pill').toBeGreaterThan(180);

  await button(page, 'Close').click();
  await expect(button(page, 'Other')).toBeHidden();
  await button(page, 'Close').click();
  await expectEvents(events, [
    { name: 'motivation_caroursel_displayed' },
    {
      name: 'motivation_shared',
      page: 'MOTIVATION_CAROUSEL_SCREEN',
      platform: 'OTHER',
      affirmationKey: 'affirmation_opt_167',
      imageId: 'AffirmationsImage',
    },
    { name: 'motivation_caroursel_closed', duration: expect.any(Number) },
  ]);

  await page.goto('/motivation_carousel_screen');
  await expect(carousel(page, FIRST)).toBeVisible();
  await expect(page.getByText('Swipe for others')).toBeHidden();
});

test('a theme is saved although other pictures fail or hang', async ({ page, ann, events }) => {
  await page.route('**/motivation/Silk*', (route) => route.abort());
  await page.route('**/motivation/Ice*', () => {});
  await ann.openApp(page);
  await button(page, 'Change theme').click();
  await expect(page.getByRole('radio', { name: 'Theme 1', exact: true })).toBeChecked();
  await expectAccessible(page);
  await page.getByRole('radio', { name: 'Theme 25' }).click();
  await button(page, 'Save').dblclick();
  await expect(page.getByRole('radiogroup', { name: 'Change theme' })).toBeHidden();
  await expect(button(page, FIRST).locator('img').last()).toHaveAttribute('src', /FallImage\+Background/);

  await button(page, 'Change theme').click();
  await expect(page.getByRole('radio', { name: 'Theme 25', checked: true })).toBeInViewport();
  await expectEvents(events, [{ name: 'change_motivation_theme', themeId: 'FallImage' }]);
});

test('a second press on a closing screen leaves the carousel beneath it open', async ({ page, ann }) => {
  await ann.openApp(page, '/motivation_carousel_screen');
  for (const [opener, content, closer] of [
    ['Share quote', 'Other', 'Close'],
    ['Change theme', 'Save', 'Back'],
  ] as const) {
    await button(page, opener).click();
    await button(page, content).click({ trial: true });
    await button(page, closer).evaluate((element: HTMLElement) => {
      element.click();
      element.click();
    });
    await expect(button(page, content)).toBeHidden();
    await expect(page).toHaveURL(/motivation_carousel_screen/);
  }
});

test('one quote, no theme and a nonsense link leave every screen usable', async ({ page, ann }) => {
  const motivation_config = {
    motivationConfigId: 'test',
    enabled: true,
    plusUserSpaces: ['TODAY'],
    howManyTextWillDisplayEachDay: 1.5,
    themeImageData: [],
  };
  await serveRemoteConfig(page, { ...withoutPopUps, motivation_config });
  await ann.openApp(page, '/motivation_share_screen?motivationTitle=changeTheme_title_text');
  await expect(page.getByText(FIRST).last()).toBeVisible();
  await expect(page.getByText('Change theme')).toBeHidden();
  const download = page.waitForEvent('download');
  await button(page, 'Other').click();
  await download;
  await button(page, 'Close').click();

  await button(page, FIRST).click();
  await carousel(page, FIRST).press('ArrowRight');
  await expect(page.getByText('Swipe for others')).toBeHidden();
  await expect(carousel(page, FIRST).getByText(FIRST).nth(1)).toBeInViewport({ ratio: 1 });
});
