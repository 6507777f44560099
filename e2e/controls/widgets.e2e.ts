import { expect, type Page, test } from '@playwright/test';

import { expectAccessible } from '../support/expectAccessible';
import { middlesOf, openGallery } from './gallery';

// A sandboxed frame in a process of its own would request the survey's script before the routes below apply.
test.use({
  launchOptions: ({ launchOptions }, use) =>
    use({ ...launchOptions, args: [...(launchOptions.args ?? []), '--disable-site-isolation-trials'] }),
});

const press = (page: Page, name: string) => page.getByRole('button', { name }).first().click();

test('one dotted line runs through a journey, and a completed step ignores presses', async ({ page }) => {
  await openGallery(page, 'journey');
  await expect(page.getByTestId('pictures')).toHaveText('Reported: own picture');
  const journey = page.getByTestId('journey');
  const dots = await middlesOf(journey.getByTestId('journeyDot'));
  // Five dots between two circles, 22 apart; the gap of 64 holds a circle.
  const gaps = dots.slice(1).map((middle, index) => middle - dots[index]!);
  expect(gaps.join(' ')).toBe(Array(4).fill('22 22 22 22').join(' 64 '));

  await journey.getByText('Wake up').click({ force: true });
  await press(page, 'Breathe');
  await expect(page.getByTestId('presses')).toHaveText('Reported: Breathe');
  await expectAccessible(page);
});

test("the what's-new modal scrolls clear of its buttons and knows when it was hidden from outside", async ({
  page,
}) => {
  await openGallery(page, 'widgets');
  await page.getByRole('searchbox').waitFor();
  await expectAccessible(page);
  await press(page, 'Many changes');
  const displaying = page.getByTestId('displaying');
  await expect(displaying).toHaveText('Reported: true');
  await page.mouse.click(5, 5);
  await page.getByText('We have been busy.').hover();
  await page.mouse.wheel(0, 1000);
  const buttonTop = (await page.getByRole('button', { name: 'Hide every modal' }).boundingBox())!.y;
  const lastLineEnd = () =>
    page.getByText(/^Badges open/).evaluate((line) => line.getBoundingClientRect().bottom);
  await expect.poll(lastLineEnd).toBeLessThan(buttonTop);
  await expectAccessible(page);

  await press(page, 'Hide every modal');
  await expect(displaying).toHaveText('Reported: true, false');
});

/** Stands in for the survey service's library: a frame with the survey, which tells when it is submitted. */
const EMBED_SCRIPT = `window.typeformEmbed = { makePopup: (address, { onReady, onSubmit }) => ({ open() {
  document.body.insertAdjacentHTML('beforeend', '<button data-qa="close-button-mobile">X</button>');
  document.body.append(Object.assign(document.createElement('iframe'), { src: address, onload: onReady }));
  addEventListener('message', ({ data }) => data === 'submitted' && onSubmit());
} }) };`;
const SURVEY_PAGE = `<button onclick="parent.postMessage('submitted', '*')">Send</button>`;

test.describe('the survey', () => {
  test.use({ serviceWorkers: 'block' });

  const openSurvey = async (page: Page) => {
    const address = `https://forms.example/survey?name=");</script>`;
    await openGallery(page, `survey&survey=${encodeURIComponent(address)}`);
    await press(page, 'How do you like the app?');
  };

  test('opens at its address and reports when it is submitted', async ({ page, context }) => {
    await context.route('**/embed.js', (route) =>
      route.fulfill({ contentType: 'text/javascript', body: EMBED_SCRIPT }),
    );
    await context.route('https://forms.example/**', (route) =>
      route.fulfill({ contentType: 'text/html', body: SURVEY_PAGE }),
    );
    await openSurvey(page);
    const popUp = page.frameLocator('iframe');
    await expect(page.getByRole('progressbar')).toHaveCount(0);
    await expect(popUp.getByText('X')).toBeHidden();
    await popUp.frameLocator('iframe').getByText('Send').click();
    await expect(page.getByTestId('reports')).toHaveText('Reported: completed');
    await expectAccessible(page);
  });

  test('can be closed while it loads, and shows an error when it never loads', async ({ page, context }) => {
    await context.route('**/embed.js', (route) => route.abort());
    await page.clock.install();
    await openSurvey(page);
    await expect(page.getByRole('progressbar')).toBeVisible();
    await press(page, 'Close');
    await expect(page.getByTestId('reports')).toHaveText('Reported: closed');

    await press(page, 'How do you like the app?');
    await expect(page.getByRole('progressbar')).toBeVisible();
    await page.clock.fastForward(20_000);
    await expect(page.getByRole('alert')).toHaveText(/Something went wrong/);
  });
});
