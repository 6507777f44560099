import type { TelemetryBatch, TelemetryEvent } from '@orlenta/contract';
import { expect, test } from '@playwright/test';

import { Person } from './support/Person';
import { serveRemoteConfig } from './support/serveRemoteConfig';
import withoutPopUps from './support/withoutPopUps.json' with { type: 'json' };

test('a campaign link opens its screen, and the device is registered once with its campaign', async ({
  page,
  baseURL,
}) => {
  const devices: { id?: string; adjustNetwork?: string }[] = [];
  const screens: unknown[] = [];
  page.on('response', (response) => {
    if (!response.ok()) return;
    const body = () => response.request().postDataJSON();
    if (response.url().endsWith('/api/v1/device')) devices.push(body());
    if (response.url().endsWith('/api/v1/telemetry')) {
      const views = (body() as TelemetryBatch).events.filter(({ name }) => name === 'screen_view');
      screens.push(...views.map(({ parameters }) => parameters?.screen_name));
    }
  });

  const ann = await Person.signUp(baseURL!);
  await ann.openApp(
    page,
    '/?utm_source=ads&utm_campaign=spring&deep_link_value=velora.habit.test://calendar',
  );
  await expect(page.getByRole('tab', { name: 'Calendar', selected: true }).first()).toBeVisible();
  await expect.poll(() => screens).toContain('CALENDAR');
  await expect.poll(() => devices[0]).toMatchObject({ adjustNetwork: 'ads', adjustTrackerName: 'spring' });
  expect(devices[0]).not.toHaveProperty('id');

  devices.length = 0;
  await page.goto('/?utm_source=search&utm_medium=organic');
  await expect.poll(() => devices[0]).toMatchObject({ id: expect.any(String), adjustNetwork: 'ads' });
});

test("a new user's first steps reach their channels, and the campaign link waits for the end of onboarding", async ({
  page,
}) => {
  const onboarding = { id: 'test', tabs: [{ id: 'AGE' }], firstHabitStartCloseButtonEnabled: true };
  await serveRemoteConfig(page, { ...withoutPopUps, onboarding_config: onboarding });
  await page.addInitScript(() => {
    localStorage.setItem('skipSplash', 'true');
    localStorage.setItem('AmplitudeEntry', JSON.stringify({ enableForTest: true }));
  });
  const events: TelemetryEvent[] = [];
  page.on('response', (response) => {
    if (response.ok() && response.url().endsWith('/api/v1/telemetry'))
      events.push(...(response.request().postDataJSON() as TelemetryBatch).events);
  });
  const channelsOf = (name: string) =>
    events
      .flatMap((event) => (event.name === name ? [event.channel] : []))
      .sort()
      .join(' ');
  const profileCreated = page.waitForResponse('**/api/v1/user/braze');

  await page.goto('/?utm_source=ads&deep_link_value=velora.habit.test://calendar');
  await page.getByRole('button', { name: 'Get started' }).click();
  await page.getByRole('radio').nth(1).click();
  await expect(page).toHaveURL(/\/calendar$/);

  expect((await profileCreated).ok()).toBe(true);
  await expect
    .poll(() => ['first_open', 'sign_in', 'onboarding_complete'].map(channelsOf))
    .toEqual([
      'amplitude appsflyer',
      'amplitude facebook firebase',
      'amplitude appsflyer braze facebook firebase',
    ]);
});
