import type { TelemetryBatch } from '@orlenta/contract';
import { expect, test } from '@playwright/test';

import { Person } from './support/Person';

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
