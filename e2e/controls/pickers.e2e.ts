import { expect, type Locator, test } from '@playwright/test';

import { expectAccessible } from '../support/expectAccessible';
import { dragByMouse, dragByTouch, openGallery, USER_AGENTS } from './gallery';

const expectReports = (line: Locator, ...values: (string | number)[]) =>
  expect(line).toHaveText(`Reported: ${values.join(', ')}`);

test('a ruler reports once at rest, whether moved by finger, mouse, wheel or keys', async ({ page }) => {
  await openGallery(page, 'rulers');
  const ruler = page.getByRole('slider', { name: 'Weight' });
  const reports = page.getByTestId('weights');
  await expect(ruler).toHaveAttribute('aria-valuetext', '65.3 kg');

  await dragByMouse(ruler, { x: -109 });
  await expectReports(reports, 66);
  // At rest on a whole kilogram, a long tick stands on the middle line.
  const longTicksInView = () =>
    ruler.getByTestId('stepView').evaluateAll((ticks) =>
      ticks
        .map((tick) => tick.getBoundingClientRect())
        .filter(({ x, height }) => x >= 0 && x < 375 && height === 32)
        .map(({ x }) => x),
    );
  await expect.poll(longTicksInView).toEqual([37, 187, 337]);

  await page.mouse.wheel(0, 100);
  await expectReports(reports, 66, 66.1);
  await ruler.press('ArrowLeft');
  await ruler.press('Home');
  await expectReports(reports, 66, 66.1, 66, 40);
  await expect.poll(longTicksInView).toEqual([187, 337]);

  // A pause in the middle of the drag must not count as its end.
  await dragByTouch(ruler, { x: -120, steps: 12, halfway: () => page.waitForTimeout(400) });
  await expect(reports).toHaveText(/66, 40, 4\d(\.\d)?$/);
  const value = await ruler.getAttribute('aria-valuenow');
  await expectReports(reports, 66, 66.1, 66, 40, value!);
});

test('rulers convert their value when the units change, and stay within their lists', async ({ page }) => {
  await openGallery(page, 'rulers');
  const switchUnits = () => page.getByRole('button', { name: 'Switch units' }).click();
  await switchUnits();
  await expect(page.getByRole('slider', { name: 'Weight' })).toHaveAttribute('aria-valuetext', '144 lbs');
  await expect(page.getByRole('slider', { name: 'Height' })).toHaveAttribute('aria-valuetext', `5'0" ft`);
  await switchUnits();
  await page.getByRole('button', { name: 'Set 200' }).click();
  await switchUnits();
  await switchUnits();
  await expectReports(page.getByTestId('weights'), 144, 65, 200, 440, 200);
  await expectReports(page.getByTestId('heights'), 500, 152, 500, 152);
  await expectAccessible(page);
});

test('the long wheel draws a few rows and converts its weight', async ({ page }) => {
  await openGallery(page, 'wheels');
  const wheel = page.getByRole('spinbutton', { name: 'Weight' });
  await page.getByRole('button', { name: 'Switch units' }).click();
  await expect(wheel.getByText('143.3')).toBeInViewport({ ratio: 1 });
  expect(await wheel.getByText(/\d/).count()).toBeLessThan(20);
  await wheel.press('End');
  await expect(wheel.getByText('440')).toBeInViewport({ ratio: 1 });
  await dragByMouse(wheel, { y: 85 });
  await expectReports(page.getByTestId('single'), 143.3, 440, 439.8);
  await expectAccessible(page);
});

for (const [os, weights, heights] of [
  ['android', [65.8, 144], [511]],
  ['ios', [65.9, 65.8, 143, 144], [180, 510, 511]],
] as const) {
  test.describe(() => {
    test.use({ userAgent: USER_AGENTS[os] });

    test(`weight and height wheels report as they do on ${os}`, async ({ page }) => {
      await openGallery(page, 'wheels');
      const wheel = (name: string) => page.getByRole('spinbutton', { name, exact: true });
      await wheel('0.1 kg').press('ArrowUp');
      await page.getByRole('button', { name: 'Switch units' }).click();
      await wheel('lbs').press('ArrowDown');
      await wheel('in').press('ArrowDown');
      await expectReports(page.getByTestId('weights'), ...weights);
      await expectReports(page.getByTestId('heights'), ...heights);
    });
  });
}
