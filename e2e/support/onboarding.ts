import type { Page } from '@playwright/test';

/** Serves an onboarding document with these pages, and opens the first one. All else has its default configuration. */
export async function startWith(page: Page, tabIds: string[], handOffs = {}, startText = 'Get started') {
  const document = {
    id: 'test',
    tabs: tabIds.map((id) => ({ id })),
    firstHabitStartCloseButtonEnabled: true,
    ...handOffs,
  };
  await page
    .context()
    .route('**/api/v1/remote-config', (route) =>
      route.fulfill({ json: { onboarding_config: JSON.stringify(document) } }),
    );
  await page.goto('/');
  await page.getByRole('button', { name: startText, exact: true }).click();
}
