import { expect, test } from '@playwright/test';

import { dragByMouse, dragByTouch, openGallery } from './gallery';

test.beforeEach(({ page }) => openGallery(page, 'swipers'));

test('a carousel moves by one for every swipe, however strong, and its dots follow', async ({ page }) => {
  const carousel = page.getByTestId('swiper').getByRole('group');
  const status = page.getByText(/^Snapped to/);
  const fling = () => dragByTouch(carousel, { x: -300, steps: 3 });
  const steps: [() => Promise<unknown>, number][] = [
    [fling, 1],
    [() => dragByTouch(carousel, { x: -30, steps: 20 }), 1],
    [() => fling().then(fling), 3], // the second while the first still moves the cards
    [() => dragByMouse(carousel, { x: 200 }), 2],
    [() => page.keyboard.press('ArrowRight'), 3],
    [() => dragByTouch(carousel, { x: 250 }), 2],
    [() => page.getByTestId('swiper').getByRole('button', { name: 'Previous page' }).click(), 1],
    [() => page.getByTestId('swiper').getByRole('button', { name: 'Next page' }).click(), 2],
  ];
  await carousel.focus();
  for (const [move, index] of steps) {
    await move();
    await expect(status).toHaveText(`Snapped to ${index}, presses 0`);
  }

  await carousel.hover();
  await page.mouse.wheel(80, 0);
  await expect(status).toHaveText('Snapped to 3, presses 0');
  await page.getByRole('button', { name: 'Press Card 4' }).click();
  await expect(status).toHaveText('Snapped to 3, presses 1');
});

test('the button that turns to the last page keeps the focus', async ({ page }) => {
  const next = page.getByTestId('swiper').getByRole('button', { name: 'Next page' });
  await next.focus();
  const pages = page.getByTestId('swiper').getByRole('img', { name: /^Page / });
  const count = Number(/\d+$/.exec((await pages.getAttribute('aria-label'))!)![0]);
  for (let turned = 1; turned < count; turned++) await page.keyboard.press('Enter');
  await expect(pages).toHaveAttribute('aria-label', new RegExp(`${count}.*${count}`));
  await expect(next).toBeFocused();
  await next.blur();
  await expect(next).toBeDisabled();
});

test('the pager renders a page when it is sent there, and ignores swipes', async ({ page }) => {
  const pageAt = (index: number) => page.getByTestId(`page ${index}`);
  const arrivals = (count: number) => expect(page.getByText(`Arrivals: ${count}`)).toBeVisible();
  await expect(pageAt(0)).toBeInViewport();
  await expect(pageAt(1)).toHaveCount(0);

  await dragByTouch(pageAt(0), { x: -300, steps: 3 });
  await arrivals(0);
  await page.getByRole('button', { name: 'Next', exact: true }).click();
  await arrivals(1);
  await expect(pageAt(1)).toBeInViewport({ ratio: 1 });

  // A second call before the first has finished: the pager ends on the page requested last.
  const back = await page.getByRole('button', { name: 'Back' }).elementHandle();
  await page.getByRole('button', { name: 'Last' }).evaluate((last: HTMLElement, before) => {
    last.click();
    requestAnimationFrame(() => (before as HTMLElement).click());
  }, back);
  await expect(pageAt(3)).toBeInViewport({ ratio: 1 });
  await arrivals(2);
  await expect(pageAt(1)).toHaveCount(0);
});

test('the drawing pad records the path of the finger', async ({ page }) => {
  const pad = page.getByText('Sign here').locator('..');
  const paths = pad.locator('path');
  const from = { x: 10.4, y: 20.6 };
  await pad.scrollIntoViewIfNeeded();
  await dragByTouch(pad, { from, x: 30, y: 15, steps: 3 });
  await expect(paths.nth(1)).toHaveAttribute('d', 'M10,21 20,26 30,31 40,36 ');
  await dragByTouch(pad, { from, x: -30, steps: 6 });
  await expect(paths.nth(2)).toHaveAttribute('d', /^M10,21 .*-20,21 $/);
  await expect(page.getByText('Strokes: 2')).toBeVisible();

  await page.getByRole('button', { name: 'Wipe' }).click();
  await expect(paths).toHaveCount(1);
});
