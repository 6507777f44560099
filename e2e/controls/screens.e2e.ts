import { expect, test } from '@playwright/test';

import { button, fill } from '../accounts/steps';
import { expectAccessible } from '../support/expectAccessible';
import { openGallery } from './gallery';

test('the preferences connect the health store and invite a friend', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openGallery(page, 'preferences');
  const toggle = page.getByRole('switch', { name: /Health Connect/ }).first();
  await toggle.click();
  await button(page, 'Got it').click();
  await expect(toggle).not.toBeChecked();
  await toggle.click();
  await expect(toggle).toBeChecked();
  await expect(toggle).toBeDisabled();
  await expect(button(page, 'Hidden')).toHaveCount(0);
  await expectAccessible(page);

  // This row's dialog is suppressed; it would cover the next button.
  await button(page, /Health Connect/).click();
  await page.getByTestId('versionBoxRight').click();
  await button(page, 'Invite').click();
  await button(page, 'Invite friends').click();
  await expect(page.getByTestId('reports')).toHaveText('Reported: PERMISSIONS_DENIED, right, copied, hidden');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('Join me in Orlenta!');
});

test('the sign-up for users from the web site registers an account', async ({ page }) => {
  await openGallery(page, 'webSignUp');
  await expect(page.getByTestId('reports')).toContainText('anonymous');
  await page.getByText('Privacy Policy', { exact: true }).click();
  const email = `${crypto.randomUUID()}@example.com`;
  await fill(page, { 'FIRST NAME': 'Ann', 'LAST NAME': 'Berg', 'E-MAIL': email, PASSWORD: 'secret' });
  await button(page, 'Next').click();
  await expect(page.getByTestId('reports')).toHaveText('Reported: anonymous, privacy, registered');
});

test('the server error screen reports itself once, however often it is retried', async ({ page }) => {
  // Reports stay in the storage until they have been sent.
  await page.route('**/api/v1/telemetry', (route) => route.abort());
  await openGallery(page, 'serverError');
  await button(page, 'Retry').click();
  await expect(button(page, 'Retry')).toHaveAttribute('aria-busy', 'true');
  await expectAccessible(page);
  const waitingReports = await page.evaluate(() => JSON.stringify({ ...localStorage }));
  expect(waitingReports.match(/tag\W+ServerConnectionErrorScreen/g)).toHaveLength(1);
});
