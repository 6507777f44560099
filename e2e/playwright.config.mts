import { defineConfig } from '@playwright/test';

import { launchOptions } from '../scripts/lib/chromium.mjs';

const port = process.env.E2E_PORT ?? '4390';
const baseURL = `http://localhost:${port}`;

/** A phone in a browser, the built app, and the real back end with an empty database in memory. */
export default defineConfig({
  testDir: '.',
  testMatch: '**/*.e2e.ts',
  outputDir: '../test-results/browser',
  fullyParallel: true,
  workers: 6,
  // Only guards against a hang: a busy machine can make any step slow.
  timeout: 600_000,
  expect: { timeout: 60_000 },
  // A busy machine can make a test stumble. The summary names those that passed at the second try.
  retries: 1,
  reporter: [['list'], ['json']],
  use: {
    baseURL,
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    locale: 'en-US',
    timezoneId: 'Europe/Berlin',
    screenshot: 'only-on-failure',
    actionTimeout: 60_000,
    navigationTimeout: 60_000,
    launchOptions: launchOptions(),
  },
  webServer: {
    command: `"${process.execPath}" --import tsx e2e/serve.mts`,
    cwd: '..',
    env: { PORT: port },
    url: `${baseURL}/health`,
    reuseExistingServer: false,
    gracefulShutdown: { signal: 'SIGTERM', timeout: 3000 },
  },
});
