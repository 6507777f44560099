import { expect, type Page, test } from '@playwright/test';

import { expectAccessible } from '../support/expectAccessible';
import { dragByTouch, openGallery, USER_AGENTS } from './gallery';

const GENERAL_ERROR = 'Oops! Something went wrong. Please try again.';

function controlsOf(page: Page) {
  // The queries would also find the controls of the pages beside the visible one.
  const byRole = (role: 'button' | 'checkbox' | 'radio') => (name: string | RegExp) =>
    page.getByRole(role, { name, exact: true }).and(page.locator(':not([inert] *)'));
  const [button, checkbox] = [byRole('button'), byRole('checkbox')];
  return {
    button,
    checkbox,
    radio: byRole('radio'),
    /** Chip, page and log button all stand on this tab. */
    async expectTab(chip: string, question: string, log: string) {
      await expect(checkbox(chip)).toBeChecked();
      await expect(checkbox(chip)).toBeInViewport({ ratio: 1 });
      await expect(page.getByText(question)).toBeInViewport({ ratio: 1 });
      await expect(button(log)).toBeInViewport({ ratio: 1 });
    },
    async expectClosings(closings: string, changes: string) {
      await expect(page.getByTestId('closings')).toHaveText(`Reported: ${closings}`);
      await expect(page.getByTestId('changes')).toHaveText(`Changes: ${changes}`);
      await expect(page.getByRole('dialog')).toHaveCount(0);
    },
  };
}

for (const os of ['android', 'ios'] as const) {
  test.describe(os, () => {
    test.use({ userAgent: USER_AGENTS[os] });

    test('logs are staged tab by tab and saved once, when the sheet closes', async ({ page }) => {
      test.slow();
      const { button, checkbox, radio, expectTab, expectClosings } = controlsOf(page);
      const weight = page.getByRole(os === 'ios' ? 'slider' : 'spinbutton', { name: 'Weight' });
      await openGallery(page, 'logging');
      await button('Switch units').click();
      await button('Connect').click();
      await button('OK').click();
      await button('Open today').click();
      await expect(button('Period')).toBeInViewport();
      await expectAccessible(page);

      await button('Period').click();
      await expect(button('Log period')).toBeDisabled();
      await expect(button('Done')).toBeDisabled();
      await radio('No flow').click();
      await button('Log period').click();
      await expectTab('Discharge', 'How is your vaginal discharge looking?', 'Log discharge');
      // Left without logging, so it is dropped.
      await checkbox('Sticky').click();

      await checkbox('Weight').click();
      await expectTab('Weight', 'How much do you weigh today?', 'Log weight');
      // The health store's 61.44 kg.
      await expect(weight).toHaveAttribute('aria-valuetext', /^135\.5/);
      await weight.press('Home');
      await expect(weight).toHaveAttribute('aria-valuetext', /^88/);
      await button('Log weight').click();

      await expectTab('Sex', 'Have you been sexually active?', 'Log sex');
      for (const option of ['Protected', 'Masturbation', 'No sex']) await checkbox(option).click();
      await expect(checkbox('Protected')).not.toBeChecked();
      await expectAccessible(page);
      await button('Log sex').click();
      await expectTab('Ovulation test', 'Have you taken an ovulation test today?', 'Log ovulation test');

      await checkbox('Notes').click();
      await page.getByRole('textbox').fill('0');
      await button('Log notes').click();
      await expectTab('Pill', 'Did you take your birth control pill today?', 'Log pill');
      await expect(page.getByTestId('changes')).toHaveText('Changes: none');

      await button('Done').click();
      await expectClosings('closed', 'POST log, POST period');
      await expect(page.getByTestId('today')).toHaveText('Today: period 0, weight 39.92, sex 3+2, note 0');

      // The second opening still shows pounds. The host closes it, which saves nothing.
      await button('Open today').click();
      await button('Weight 88 lbs').click();
      await checkbox('Symptoms').click();
      await checkbox('Cramps').click();
      await button('Log symptoms').click();
      await expect(button('Log weight')).toBeVisible();
      await button('Back').click();
      await button(/^Discard/).click();
      await expectClosings('closed, hidden', 'POST log, POST period');
    });

    test('a weight logged before the picker has come to rest is the one that it shows', async ({ page }) => {
      const { button } = controlsOf(page);
      const weight = page.getByRole(os === 'ios' ? 'slider' : 'spinbutton', { name: 'Weight' });
      await openGallery(page, 'logging');
      await button('Open at the weight').click();
      await weight.press('Home');
      await weight.hover();
      // The mouse button stays down, so the picker never rests.
      const { x, y, width, height } = (await weight.boundingBox())!;
      await page.mouse.down();
      await page.mouse.move(x + width / 2 - 30, y + height / 2 - 80);
      await button('Log weight').press('Enter');
      await page.mouse.up();
      await button('Done').click();
      await expect(page.getByTestId('today')).toHaveText('Today: weight 40.2');
    });
  });
}

test('a stored log is deleted only after a question, and stays when the request fails', async ({ page }) => {
  const { button, checkbox, radio, expectClosings } = controlsOf(page);
  const question = page.getByText('This logging will be deleted. Are you sure?');
  const switchApi = () => page.getByText(/the API$/).dispatchEvent('click');
  await openGallery(page, 'logging');
  await button('Open yesterday').click();
  await button('EDIT').click();
  await expect(button('Symptoms +2')).toBeDisabled();
  await button('Birth control pill').click();

  await expect(radio('Taken')).toBeChecked();
  await radio('Late').click();
  await expect(button('Log pill')).toBeEnabled();
  await radio('Taken').click();
  await expect(button('Log pill')).toBeDisabled();

  await button('Delete this log').click();
  await expect(question).toBeInViewport({ ratio: 1 });
  await expectAccessible(page);
  await dragByTouch(question, { y: 400 });
  await expect(question).toBeHidden();

  await switchApi();
  await button('Delete this log').click();
  await button('Delete log').click();
  await expect(page.getByText(GENERAL_ERROR)).toBeVisible();
  await expect(radio('Taken')).toBeChecked();

  await switchApi();
  await button('Delete this log').click();
  await button('Delete log').click();
  await expect(radio('Taken')).not.toBeChecked();
  await expect(button('Delete this log')).toBeHidden();

  // Deleting on the last tab closes the sheet.
  await checkbox('Weight').click();
  await button('Delete this log').click();
  await button('Delete log').click();
  await expectClosings('closed', 'DELETE log, DELETE log');
});

test.describe('ios', () => {
  test.use({ userAgent: USER_AGENTS.ios });

  test('the sheet rests at two heights, and saves when it is swiped away', async ({ page }) => {
    const { button, expectClosings } = controlsOf(page);
    const handle = button('Expand');
    const expectHeight = (percent: number) =>
      expect.poll(async () => Math.round(100 - (await handle.boundingBox())!.y / 8.12)).toBe(percent);
    await openGallery(page, 'logging');
    await button('Open at the weight').click();
    await expectHeight(69);
    await button('Log weight').click();
    await expect(button('Log sex')).toBeVisible();

    await dragByTouch(handle, { y: -180 });
    await expectHeight(94);
    await expect(handle).toHaveAttribute('aria-expanded', 'true');
    await dragByTouch(handle, { y: 700 });
    await expectClosings('closed', 'POST log');
    await expect(page.getByTestId('today')).toHaveText('Today: weight 61.4');

    // A finger on the list scrolls it and leaves the sheet where it is.
    await button('Open today').click();
    await expectHeight(69);
    await dragByTouch(button('Symptoms'), { y: -300 });
    await expect(button('Notes')).toBeInViewport();
    await expectHeight(69);
  });
});
