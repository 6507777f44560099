import { expect, type Locator, test } from '@playwright/test';

import { expectAccessible } from '../support/expectAccessible';
import { middlesOf, openGallery } from './gallery';

const button = (within: Locator, name: string) => within.getByRole('button', { name });

test('the column chart draws the last seven values to scale, with one tooltip at a time', async ({
  page,
}) => {
  await openGallery(page, 'barCharts');
  const chart = page.getByTestId('week');
  const labels = chart.getByTestId('chartYAxis').locator('> *');
  const tooltip = chart.getByTestId('chartTooltip');
  await expect(labels).toHaveText(['0', '12', '25', '37', '50', '62', '75', '87', '100']);
  const heights = await chart
    .getByTestId('chartBar')
    .evaluateAll((bars) => bars.map((bar) => bar.getBoundingClientRect().height));
  const full = heights[1]!;
  // The value 1 is raised to the minimum height.
  expect(heights).toEqual(
    [0.4 * full, full, 0, 0.5 * full, 6, 0.75 * full, 0.62 * full].map((height) => expect.closeTo(height, 0)),
  );

  await button(chart, 'Thu 100').click();
  await button(chart, 'Sat 50').click();
  await expect(tooltip).toHaveText(['50 min']);
  await expectAccessible(page);
  await button(chart, 'Sat 50').click();
  await expect(tooltip).toHaveCount(0);

  const back = page.getByRole('button', { name: 'Back' });
  await back.click();
  await back.click();
  await expect(back).toBeDisabled();
  await expect(labels).toHaveText(Array(9).fill('_ _'));
  await expect(chart.getByText('Nothing logged yet')).toBeVisible();
  await expect(chart.getByRole('button', { disabled: false })).toHaveCount(0);
  await expect(page.getByText(/^(This|Last) week|^Before that/)).toHaveText(['Before that']);
});

test('a week card is pressed as a whole, except while it loads', async ({ page }) => {
  await openGallery(page, 'weekCards');
  await expect(page.getByTestId('chartYAxis').first()).toHaveText('0min3min5min8min10min');
  await page.getByTestId('loading card').click();
  await page.getByTestId('chartBar').first().click();
  await expect(page.getByTestId('presses')).toHaveText('Reported: card');
  await expectAccessible(page);
});

test.describe('west of Greenwich', () => {
  test.use({ timezoneId: 'America/New_York' });

  test('the month history starts at the bottom and reaches back to a date that came late', async ({
    page,
  }) => {
    await page.clock.setFixedTime('2026-03-20T12:00:00Z');
    await openGallery(page, 'monthHistory');
    await expect(page.getByText('5 Read', { exact: true })).toBeInViewport();
    await page.getByRole('button', { name: 'Load the history' }).click();
    await expect(page.getByText('February 2026')).toBeAttached();
    await expect(page.getByText('March 2026')).toBeInViewport();
    await expectAccessible(page);

    await page.mouse.move(180, 400);
    await expect(async () => {
      await page.mouse.wheel(0, -500);
      await expect(page.getByText('November 2025')).toBeInViewport({ timeout: 300 });
    }).toPass({ intervals: [50] });
    await expect(page.getByText('October 2025')).toHaveCount(0);
  });
});

for (const viewport of [
  { width: 375, height: 812 },
  { width: 320, height: 568 },
]) {
  test(`the weight line matches its axis on a screen ${viewport.height} high`, async ({ page }) => {
    await page.setViewportSize(viewport);
    await openGallery(page, 'weightCharts');
    const card = page.getByTestId('card');
    await expect(card.getByText(/^\d+kg$/)).toHaveText(['76kg', '74kg', '72kg', '70kg', '68kg']);
    const marks = await middlesOf(card.getByTestId('weightRulerMark'));
    const [first, inPounds, , last, ...others] = await middlesOf(card.locator('circle'));
    const [goal] = await middlesOf(card.getByTestId('weightGoalLine'));
    expect([first, inPounds, last, goal, ...others]).toEqual(
      [0, 10, 15, 20].map((mark) => expect.closeTo(marks[mark]!, 0)),
    );

    const layers = page.getByTestId('layers');
    const tooltip = layers.getByTestId('weightTooltip').filter({ hasText: '160.0 lbs' });
    await button(layers, '160.0 lbs').click();
    await expect(tooltip).toHaveCSS('opacity', '1');
    await layers.click({ position: { x: 5, y: 100 } });
    await expect(tooltip).toHaveCSS('opacity', '0');
    await expectAccessible(page);
  });
}
