import type { HabitItem } from '@orlenta/contract';
import { expect, type Page, test } from '@playwright/test';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const answers = (page: Page) => page.getByRole('radio');
const question = (page: Page, name: string | RegExp) => page.getByRole('radiogroup', { name });
const progress = (page: Page) => page.getByRole('progressbar');

/** From the welcome screen to the first question. */
async function getStarted(page: Page) {
  await page.goto('/');
  await button(page, 'Get started').click();
  await button(page, 'Continue').click();
  await expect(page.getByText('Come on,')).toBeInViewport();
  await button(page, 'Continue').click();
  await expect(question(page, /How old are you/)).toBeVisible();
}

for (const [locale, direction] of Object.entries({ 'en-US': 'ltr', ar: 'rtl' })) {
  test.describe(locale, () => {
    test.use({ locale });

    test('a new user goes from the first start to the first habit', async ({ page }) => {
      test.setTimeout(120_000);
      /** The button that leads on, in any language. */
      const lastButton = page.getByTestId('buttonComponent').and(page.getByRole('button')).last();
      const onboarded = page.waitForRequest(/user\/onboard$/);
      const list = page.waitForResponse(/habit\/details/);

      await page.goto('/');
      await expect(page.locator('html')).toHaveAttribute('dir', direction);
      await lastButton.click();
      await page.waitForURL(/onboarding$/);
      await lastButton.click();
      await lastButton.click();
      for (let asked = 1; asked <= 12; asked++) {
        await expect(progress(page)).toHaveAttribute('aria-valuenow', String(asked));
        await answers(page).nth(2).click();
      }
      for (let statement = 1; statement <= 3; statement++) await lastButton.click();
      await page.waitForURL(/create_plan$/);
      await page.waitForURL(/onboarding$/);
      for (let wish = 0; wish <= 3; wish++) await lastButton.click();

      await expect(page.getByRole('checkbox')).toBeChecked();
      expect((await onboarded).postDataJSON()).toMatchObject({ ageGroup: 2, statementBusy: true });
      const [habit] = (await (await list).json()) as HabitItem[];
      expect(habit).toMatchObject({ startTimeSeconds: (12 * 60 + 45) * 60, isCompleted: true });
    });
  });
}

test('every press counts once, and a second thought wins', async ({ page }) => {
  await getStarted(page);
  await answers(page).nth(0).click();
  await answers(page).nth(2).click();
  await expect(question(page, /gender/)).toBeVisible();
  await expect(progress(page)).toHaveAttribute('aria-valuenow', '2');

  await answers(page).nth(1).dblclick();
  await expect(question(page, /sleep/)).toBeVisible();
  await button(page, 'Back').hover();
  await page.goBack();
  await expect(question(page, /gender/)).toBeVisible();
  await expect(answers(page).nth(1)).toBeChecked();
  await button(page, 'Back').dblclick();
  await expect(question(page, /How old/)).toBeVisible();
  await expect(answers(page).nth(2)).toBeChecked();
  await expect(progress(page)).toHaveAttribute('aria-valuenow', '1');
});

test('the app ends in the middle, and goes on there', async ({ page, context }) => {
  await getStarted(page);
  await answers(page).nth(3).click();
  await expect(question(page, /gender/)).toBeVisible();
  await page.close();

  const restarted = await context.newPage();
  await restarted.goto('/');
  await expect(question(restarted, /gender/)).toBeVisible();
  await button(restarted, 'Back').click();
  await expect(answers(restarted).nth(3)).toBeChecked();

  await button(restarted, 'Back').click();
  await button(restarted, 'Back').click();
  await expect(button(restarted, 'Get started')).toBeVisible();
  await restarted.reload();
  await expect(button(restarted, 'Get started')).toBeVisible();
});

test('without an account, the link to the questions leads to the welcome screen', async ({ page }) => {
  await page.goto('/onboarding');
  await expect(page).toHaveURL(/onboarding_welcome$/);

  await page.route(/\/(api|auth)\//, (route) => route.abort());
  await button(page, 'Get started').click();
  await page.getByRole('link', { name: 'Sign in.' }).click();
  await expect(page.getByText('Server connection lost')).toBeVisible();
  await expect(page).toHaveURL(/onboarding_welcome$/);

  await page.unroute(/\/(api|auth)\//);
  await button(page, 'Get started').click();
  await expect(button(page, 'Continue')).toBeVisible();
});
