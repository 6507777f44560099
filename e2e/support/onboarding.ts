import type { Page } from '@playwright/test';

import { serveRemoteConfig } from './serveRemoteConfig';

/** Serves an onboarding document with these pages, and opens the first one. All else has its default configuration. */
export async function startWith(page: Page, tabIds: string[], handOffs = {}, startText = 'Get started') {
  const document = {
    id: 'test',
    tabs: tabIds.map((id) => ({ id })),
    firstHabitStartCloseButtonEnabled: true,
    ...handOffs,
  };
  await serveRemoteConfig(page.context(), { onboarding_config: document });
  await page.goto('/');
  await page.getByRole('button', { name: startText, exact: true }).click();
}
