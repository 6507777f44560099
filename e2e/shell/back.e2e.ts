import { expect, test } from '@playwright/test';

import { button } from '../accounts/steps';
import { dragByTouch } from '../controls/gallery';
import { Person } from '../support/Person';

test('two presses before the next frame close one screen, not the one beneath too', async ({
  page,
  baseURL,
}) => {
  const ann = await Person.signUp(baseURL!);
  await ann.register();
  await ann.openApp(page, '/settings');
  await button(page, 'Edit profile').click();
  await button(page, 'EDIT').click();

  for (const { control, beneath } of [
    { control: 'Close', beneath: /\/profile_edit$/ },
    { control: 'Back', beneath: /\/settings$/ },
  ]) {
    const leave = button(page, control).last();
    await leave.click({ trial: true });
    const closing = (await leave.elementHandle())!;
    await closing.evaluate((element: HTMLElement) => [element.click(), element.click()]);
    await closing.waitForElementState('hidden');
    await expect(page).toHaveURL(beneath);
  }
});

test('a swipe to the right does not leave the app', async ({ page, baseURL }) => {
  const ann = await Person.signUp(baseURL!);
  await ann.openApp(page);
  const reflection = page.getByRole('button', { name: 'Add reflection' });
  await reflection.click({ trial: true });
  await dragByTouch(reflection, { from: { x: 30, y: 20 }, x: 300, steps: 5 });
  await reflection.click();
  await expect(page.getByRole('radio', { name: 'Great', exact: true })).toBeVisible();
});
