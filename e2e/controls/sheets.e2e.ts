import { expect, test, type Locator, type Page } from '@playwright/test';

import { dragByMouse, dragByTouch, openGallery } from './gallery';

const button = (page: Page | Locator, name: string) => page.getByRole('button', { name, exact: true });
const events = (page: Page) => page.getByTestId('events');

async function openModal(page: Page, name: string): Promise<Locator> {
  await button(page, name).click();
  await expect(events(page)).toHaveText(/ ?will-show show$/);
  // Until then, a touch at the place of the button could be the second half of a double press.
  await page.waitForTimeout(500);
  return page.getByRole('dialog', { name, exact: true });
}

test.beforeEach(({ page }) => openGallery(page, 'sheets'));

const pressBackdrop = (page: Page) => page.mouse.click(187, 40);

const dismissals: Record<string, (page: Page, modal: Locator) => Promise<unknown>> = {
  'its own button': (_, modal) => button(modal, 'Done').click(),
  'the close button': (_, modal) => button(modal, 'Close').click(),
  'the backdrop': pressBackdrop,
  'a finger': (_, modal) => dragByTouch(modal.getByText('Small steps'), { y: 160 }),
  'a mouse that drags a button': (_, modal) => dragByMouse(button(modal, 'Done'), { y: 160 }),
  Escape: (page) => page.keyboard.press('Escape'),
  'Escape while a finger holds it': (page, modal) =>
    dragByTouch(modal.getByText('Small steps'), { y: 60, halfway: () => page.keyboard.press('Escape') }),
  "the browser's back button": (page) => page.goBack(),
};
for (const [way, leave] of Object.entries(dismissals)) {
  test(`a sheet closed by ${way} reports it and leaves the screen open`, async ({ page }) => {
    const sheet = await openModal(page, 'Sheet');
    await leave(page, sheet);
    await expect(sheet).toBeHidden();
    const backdrop = way === 'the backdrop' ? 'backdrop ' : '';
    await expect(events(page)).toHaveText(`will-show show ${backdrop}will-hide hide`);
    await expect(button(page, 'Sheet')).toBeFocused();
  });
}

test('a sheet with swiping disabled stays open', async ({ page }) => {
  const sheet = await openModal(page, 'Sheet without swipe');
  await dragByTouch(sheet.getByText('Small steps'), { y: 200 });
  await pressBackdrop(page);
  await expect(events(page)).toHaveText('will-show show backdrop');
  await expect(sheet).toBeVisible();
});

test('a sheet goes back to its place after half a swipe, which presses nothing', async ({ page }) => {
  const sheet = await openModal(page, 'Sheet');
  const done = button(sheet, 'Done');
  const place = await done.boundingBox();
  for (const drag of [dragByTouch, dragByMouse]) {
    await drag(done, { y: 60, steps: 30 });
    await expect.poll(() => done.boundingBox()).toEqual(place);
  }
  await expect(events(page)).toHaveText('will-show show');
});

test('a list in a sheet scrolls under the finger, and moves the sheet when it is at its top', async ({
  page,
}) => {
  const sheet = await openModal(page, 'Long sheet');
  const firstLine = sheet.getByText('Line 1', { exact: true });
  const top = await firstLine.boundingBox();
  const from = { x: 187, y: 600 };
  await dragByTouch(sheet, { from, y: -250 });
  await expect(firstLine).not.toBeInViewport();
  await expect(async () => {
    await dragByTouch(sheet, { from, y: 150 });
    await expect.poll(() => firstLine.boundingBox(), { timeout: 1000 }).toEqual(top);
  }).toPass();
  await expect(sheet).toBeVisible();

  await dragByTouch(sheet, { from, y: 200 });
  await expect(sheet).toBeHidden();
});

test('a press on the backdrop of a card closes nothing, a swipe does', async ({ page }) => {
  const card = await openModal(page, 'Card');
  await pressBackdrop(page);
  await expect(card).toBeVisible();
  await dragByTouch(card.getByText('Small steps'), { y: 160 });
  await expect(events(page)).toHaveText('will-show show backdrop will-hide hide');
});

test('the focus is trapped inside a modal, and Escape closes only the upper one', async ({ page }) => {
  const lower = await openModal(page, 'Card without backdrop');
  for (const name of ['Close', 'Card on a card', 'Done', 'Close']) {
    await page.keyboard.press('Tab');
    await expect(button(lower, name)).toBeFocused();
  }
  await page.keyboard.press('Shift+Tab');
  await expect(button(lower, 'Done')).toBeFocused();

  const upper = await openModal(page, 'Card on a card');
  await page.keyboard.press('Escape');
  await expect(upper).toBeHidden();
  await expect(lower).toBeVisible();
});

test('a field that takes the focus at once neither pushes the rising sheet nor swallows Escape', async ({
  page,
}) => {
  const sheet = await openModal(page, 'Sheet with a field');
  await expect(sheet.getByRole('textbox', { name: 'Name' })).toBeFocused();
  const { y, height } = (await sheet.boundingBox())!;
  expect([y, height]).toEqual([0, 812]);
  const done = (await button(sheet, 'Done').boundingBox())!;
  expect(done.y + done.height).toBeLessThan(812);
  await page.keyboard.press('Escape');
  await expect(sheet).toBeHidden();
});
