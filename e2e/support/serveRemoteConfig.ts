import type { BrowserContext, Page } from '@playwright/test';

/** Replaces the test server's remote configuration, which is `withoutPopUps.json`. */
export function serveRemoteConfig(target: Page | BrowserContext, documents: Record<string, object | string>) {
  const texts = Object.entries(documents).map(([key, value]) => [
    key,
    typeof value === 'string' ? value : JSON.stringify(value),
  ]);
  return target.route('**/api/v1/remote-config', (route) =>
    route.fulfill({ json: Object.fromEntries(texts) }),
  );
}
