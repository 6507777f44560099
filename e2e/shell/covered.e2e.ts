import { expect, type Page, type Route } from '@playwright/test';

import { button, fill } from '../accounts/steps';
import type { Person } from '../support/Person';
import { serveRemoteConfig } from '../support/serveRemoteConfig';
import { test } from '../support/test';

const POLLING = {
  achievements_config: { achievementsConfigId: 'test', enabled: true, badgeEarnedControlFrequency: 300 },
};
const BADGE = /For starting your first habit/;

/** Holds the next request that saves something until the returned function lets it go on. */
async function holdSave(page: Page, path: string) {
  const held = new Promise<Route>((resolve) =>
    page.route(`**${path}`, (route) =>
      route.request().method() === 'POST' ? resolve(route) : route.fallback(),
    ),
  );
  return async () => {
    const answered = page.waitForResponse(`**${path}`);
    await (await held).continue();
    await answered;
  };
}

const earnBadge = (ann: Person) => ann.addHabits('Read');

test.describe('a form that is saved beneath another screen has gone when that one closes', () => {
  const writeReflection = async (page: Page) => {
    await button(page, /^Add reflection/).click();
    await page.getByRole('radio', { name: 'Great', exact: true }).click();
    await page.getByRole('checkbox', { name: 'Proud' }).click();
    await button(page, 'Next').last().click();
    await button(page, 'Add reflection').last().click();
  };
  const changeNames = async (page: Page) => {
    await page.goto('/account_information');
    await fill(page, { 'FIRST NAME': 'Ann', 'LAST NAME': 'Berg', NICKNAME: 'Annie' });
    await button(page, 'Save').click();
  };

  for (const { name, path, save } of [
    { name: 'a reflection', path: '/api/v1/log', save: writeReflection },
    { name: 'the account form', path: '/api/v1/user/onboard', save: changeNames },
  ]) {
    test(name, async ({ page, ann }) => {
      await ann.openApp(page);
      const answer = await holdSave(page, path);
      await save(page);
      await page.keyboard.press('F2');
      const cover = page.getByText('Reset walkthrough tutorial');
      await expect(cover).toBeVisible();
      await answer();
      await page.waitForTimeout(500);

      await page.goBack();
      await expect(page.getByRole('tab', { name: 'TODAY' })).toBeVisible();
      await expect(cover).toBeHidden();
      await page.waitForTimeout(1000);
      await expect(page).toHaveURL(/\/(today)?$/);
      await expect(button(page, 'Add habit')).toBeInViewport();
      await button(page, 'Add habit').click({ trial: true });
    });
  }
});

test('a new badge waits for the add menu and the form after it', async ({ page, ann }) => {
  await serveRemoteConfig(page, POLLING);
  await ann.openApp(page);
  await button(page, 'Add habit').click();
  const poll = page.waitForResponse(
    async (response) => /notification$/.test(response.url()) && (await response.text()).includes('Habit'),
  );
  await earnBadge(ann);
  await poll;
  await page.waitForTimeout(2000);
  await page.getByText('Add a new routine to your life').click();
  await button(page, 'Create a custom habit').click();
  const name = page.getByRole('textbox', { name: 'Add a name to your habit' });
  await name.pressSequentially('Half a name', { delay: 150 });
  await expect(name).toHaveValue('Half a name');
  await expect(name).toBeFocused();
  await page.goBack();
  await page.goBack();
  await expect(page.getByText(BADGE)).toBeVisible();
});

test('without a network, Back and the keyboard leave a half-filled form as it is', async ({
  page,
  context,
  ann,
}) => {
  await ann.openApp(page);
  await button(page, 'Add habit').click();
  await page.getByText('Add a new routine to your life').click();
  await button(page, 'Create a custom habit').click();
  const name = page.getByRole('textbox', { name: 'Add a name to your habit' });
  await name.fill('Half a name');

  await context.setOffline(true);
  const layer = page.getByRole('dialog', { name: 'No internet connection' });
  await expect(layer).toBeFocused();
  await page.goBack().catch(() => {});
  await page.goBack().catch(() => {});
  for (const key of ['Escape', 'Tab', 'Tab', 'Tab']) await page.keyboard.press(key);
  await page.keyboard.type('x');
  await expect(button(page, 'Retry')).toBeFocused();
  const failure = page.getByText('Oops! Something went wrong');
  for (let times = 0; times < 3; times++) {
    await button(page, 'Retry').click();
    await expect(failure.first()).toBeVisible();
  }

  await context.setOffline(false);
  await button(page, 'Retry').click();
  await expect(layer).toBeHidden();
  // One message after the other would take 17 seconds.
  await expect(failure).toHaveCount(0, { timeout: 8000 });
  await expect(name).toHaveValue('Half a name');
  await expect(name).toBeFocused();
});
