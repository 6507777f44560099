import type { HabitItem } from '@orlenta/contract';
import { expect, type Page, type Response, test } from '@playwright/test';

import ar from '../src/localization/tables/ar';
import en from '../src/localization/tables/en';
import { refuseOnce } from './accounts/steps';
import { expectAccessible } from './support/expectAccessible';
import { startWith } from './support/onboarding';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const answers = (page: Page) => page.getByRole('radio');
const question = (page: Page, name: string | RegExp) => page.getByRole('radiogroup', { name });
const progress = (page: Page) => page.getByRole('progressbar');

/** From the welcome screen to the first question. */
async function getStarted(page: Page) {
  await startWith(page, ['CHAR_INTRO', 'AGE', 'GENDER', 'SLEEP_DURATION']);
  await button(page, 'Continue').click();
  await expect(page.getByText('Come on,')).toBeInViewport();
  await button(page, 'Continue').click();
  await expect(question(page, /How old are you/)).toBeVisible();
}

test.beforeEach(({ context }) =>
  context.addInitScript(() => {
    localStorage.setItem('skipSplash', 'true');
    // A headless browser denies notifications by default.
    Object.defineProperty(Notification, 'permission', { value: 'default' });
    Notification.requestPermission = async () => 'denied';
  }),
);

for (const { locale, texts, direction } of [
  { locale: 'en', texts: en, direction: 'ltr' },
  { locale: 'ar', texts: ar, direction: 'rtl' },
]) {
  test.describe(locale, () => {
    test.use({ locale });

    test('a new user goes from the first start to the first habit', async ({ page, context }) => {
      type Key = keyof typeof en;
      const see = (key: Key) =>
        expect(page.getByText(texts[key].replaceAll('*', ''), { exact: true })).toBeInViewport();
      const press = (key: Key) => page.getByRole('button', { name: texts[key] }).click();
      /** A screen reader starts with the title of a new page or screen. */
      const arriveAt = async (key: Key) => {
        await see(key);
        await expect(page.locator('h1:focus')).toBeAttached();
      };
      const pass = async (key: Key, way: Key = 'onboardingScreen_continueButton_text') => {
        await arriveAt(key);
        await press(way);
      };
      const answer = async (...numbers: number[]) => {
        for (const number of numbers) {
          await expect(progress(page)).toHaveAttribute('aria-valuenow', String(number));
          await answers(page).nth(2).click();
        }
      };
      // They come near the end, which a busy machine reaches late.
      const onboarded = page.waitForRequest(/user\/onboard$/, { timeout: 0 });
      // On a busy machine, the widget has asked for today before there is a habit.
      const isListWithHabit = async (response: Response) =>
        /habit\/details/.test(response.url()) && ((await response.json()) as HabitItem[]).length > 0;
      const list = page.waitForResponse(isListWithHabit, { timeout: 0 });
      const animationLanguages = new Set<string>();
      page.on('request', (request) => {
        const [, language] = /(?:value\w+Animation|bestStreak)(\w\w)\b/.exec(request.url()) ?? [];
        if (language) animationLanguages.add(language.toLowerCase());
      });

      await page.clock.install();
      await page.goto('/');
      await expect(page.locator('html')).toHaveAttribute('dir', direction);
      await press('welcomeScreen_button_text');
      await pass('onboardingScreen_justification_secretOfFuture_title_text');
      await pass('onboardingScreen_justification_success_title_text');
      await pass('onboardingScreen_justification_science_title_text');
      await pass('onboardingScreen_value_structuredRoutines_title_text');
      await pass('onboardingScreen_value_plans_title_text');
      await pass('onboardingScreen_value_journaling_title_text');
      await pass('onboardingScreen_mascot_greeting_text');
      // The second line of the same page leaves the focus on the button.
      await see('onboardingScreen_mascot_CTA_text');
      await press('onboardingScreen_continueButton_text');

      await arriveAt('rateUsModal_title_text');
      await expectAccessible(page);
      const storePage = page.waitForEvent('popup');
      await press('rateUsModal_rateUsButton_text');
      await (await storePage).close();
      await answer(1, 2, 3);
      expect(context.pages()).toHaveLength(1);
      await pass('onboardingScreen_justification_enoughSleep_title_text');
      await answer(4, 5, 6, 7, 8);
      await pass('onboardingScreen_justification_withYou_title_text');
      await answer(9, 10);
      await pass('onboardingScreen_justification_focus_title_text');
      await answer(11, 12);
      await pass(
        'onboardingScreen_statement_procrastination_description_text',
        'onboardingScreen_statement_opt_yes_text',
      );
      await pass(
        'onboardingScreen_statement_motivation_description_text',
        'onboardingScreen_statement_opt_yes_text',
      );
      await pass(
        'onboardingScreen_statement_busy_description_text',
        'onboardingScreen_statement_opt_yes_text',
      );
      await arriveAt('loadingScreen_title_text');
      await pass('onboardingScreen_summary_title_text');

      await arriveAt('onboardingScreen_allowNotifications_title_text');
      await expectAccessible(page);
      await press('onboardingScreen_allowNotifications_acceptButton_text');
      await pass(
        'onboardingScreen_statement_routine_description_text',
        'onboardingScreen_statement_opt_cta_text',
      );
      await pass(
        'onboardingScreen_statement_productive_description_text',
        'onboardingScreen_statement_opt_cta_text',
      );
      await pass(
        'onboardingScreen_statement_dedication_description_text',
        'onboardingScreen_statement_opt_cta_text',
      );

      await see('signContractScreen_title_text');
      await expectAccessible(page);
      const pad = button(page, texts.signContractScreen_signBox_text);
      const confirm = button(page, texts.signContractScreen_confirmButton_text);
      await expect(confirm).toBeDisabled();
      // The pad ignores strokes during the demonstration.
      await expect(async () => {
        await pad.click({ force: true });
        await expect(confirm).toBeEnabled({ timeout: 500 });
      }).toPass();
      await confirm.click();

      await pass('onboardingScreen_firstHabit_title_text', 'onboardingScreen_buildHabit_ctaButton_text');
      await see('onboardingScreen_firstHabit_getReady_text');
      await see('onboardingScreen_firstHabit_hold_text');
      await expectAccessible(page);
      await page.clock.fastForward(38_000);
      await see('onboardingScreen_firstHabit_conclusion_title_text');
      await expect(page.getByText(texts.onboardingScreen_habitCard_breath_text)).toHaveCSS(
        'text-decoration-line',
        'line-through',
      );
      await expectAccessible(page);
      await press('onboardingScreen_continueButton_text');
      await pass('onboardingScreen_buildHabit_title_text');
      await pass('onboardingScreen_welcome_title_text');

      expect((await onboarded).postDataJSON()).toMatchObject({ ageGroup: 2, statementBusy: true });
      const [habit] = (await (await list).json()) as HabitItem[];
      expect(habit).toMatchObject({ startTimeSeconds: (12 * 60 + 45) * 60, isCompleted: true });
      await expect(page.getByRole('checkbox', { includeHidden: true })).toBeChecked();
      expect([...animationLanguages]).toEqual([locale]);
    });
  });
}

test('the contract can be signed by keyboard, and is blank again after going back', async ({ page }) => {
  await startWith(page, ['VALUE_TODAY', 'SIGN_CONTRACT', 'FIRST_HABIT_INTRODUCTION']);
  const signAndConfirm = async () => {
    await button(page, 'Continue').click();
    await expect(button(page, 'Confirm')).toBeDisabled();
    // A new page first gives the focus to its heading.
    await expect(page.getByRole('heading', { name: "Let's make a contract" })).toBeFocused();
    await button(page, 'Sign here with your finger').press('Enter');
    await button(page, 'Confirm').click();
  };
  await signAndConfirm();
  await button(page, 'Back').click();
  await expect(page.getByText("Let's make a contract")).toBeHidden();
  await expect(page.getByText('Get more structured routines')).toBeInViewport();

  await signAndConfirm();
  await expect(page.getByText('your first personalized habit')).toBeInViewport();
  await expect(button(page, 'Back')).toBeHidden();
});

for (const { lastPage, finish } of [
  {
    lastPage: 'SIGN_CONTRACT',
    finish: async (page: Page) => {
      await button(page, 'Sign here with your finger').press('Enter');
      await button(page, 'Confirm').click();
    },
  },
  { lastPage: 'FIRST_HABIT_START', finish: (page: Page) => page.clock.fastForward(45_000) },
]) {
  test(`${lastPage} as the last page offers a second try when the answers cannot be saved`, async ({
    page,
  }) => {
    await page.clock.install();
    await refuseOnce(page, '/user/onboard', 'Not now.');
    await startWith(page, ['VALUE_TODAY', lastPage], { firstHabitStartCloseButtonEnabled: false });
    await button(page, 'Continue').click();
    await expect(button(page, 'Continue')).toBeHidden();
    await finish(page);
    await expect(page.getByText('Not now.')).toBeVisible();
    await button(page, 'Continue').click();
    await expect(page.getByRole('tab', { name: 'TODAY' })).toBeVisible();
  });
}

test('the pages that only a remote document lists can be passed', async ({ page }) => {
  // On a small screen these pages scroll, which the keyboard must be able to do too.
  await page.setViewportSize({ width: 320, height: 568 });
  const pages = {
    BALANCE_JUSTIFICATION: 'EXHAUSTED',
    ADHD_JUSTIFICATION: 'Non-ADHD Brain',
    HABIT_LOOP_JUSTIFICATION: 'Craving',
    BETTER_YOU_JUSTIFICATION: 'Next year',
    JUSTIFICATION_SCIENCE: 'Just science, not magic! Built with CBT techniques.',
  };
  await startWith(page, [...Object.keys(pages), 'GREETINGS']);
  for (const text of Object.values(pages)) {
    await expect(page.getByText(text, { exact: true })).toBeInViewport();
    await expectAccessible(page);
    await page.getByRole('button', { name: /Great, let's go|Continue/ }).click();
  }
  await expect(page.getByText('Welcome aboard!')).toBeInViewport();
});

test('a reload on the rating prompt leads back to the pages, and it does not come again', async ({
  page,
}) => {
  await startWith(page, ['VALUE_TODAY', 'AGE', 'GENDER'], { rateUsFlowTabId: 'AGE' });
  await button(page, 'Continue').click();
  await expect(button(page, 'Maybe later')).toBeVisible();
  await page.reload();
  await button(page, 'Maybe later').click();
  await expect(question(page, /How old/)).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Continue').click();
  await answers(page).nth(1).click();
  await expect(question(page, /gender/)).toBeVisible();
});

test('every press counts once, and a changed answer wins', async ({ page }) => {
  await page.clock.install();
  await getStarted(page);
  // The question closes half a second after a choice, and a busy machine needs longer for the second press.
  await page.clock.pauseAt(Date.now() + 1000);
  await answers(page).nth(0).click();
  await answers(page).nth(2).click();
  await page.clock.resume();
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

test('a double press selects no text', async ({ page }) => {
  await page.goto('/');
  await button(page, 'Get started').click();
  await button(page, 'Continue').dblclick();
  const selection = await page.evaluate(() => String(getSelection()));
  expect(selection.trim()).toBe('');
});

test('onboarding resumes where the app was closed', async ({ page, context }) => {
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
  await expect(restarted.getByText('Come on,')).toBeInViewport();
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
