import { type Browser, chromium } from '@playwright/test';

import { type RunningServer, startServer } from '@orlenta/server';

import withoutPopUps from '../e2e/support/withoutPopUps.json';
import { launchOptions } from '../scripts/lib/chromium.mjs';

export const PHONE = { viewport: { width: 375, height: 812 }, hasTouch: true, timezoneId: 'Europe/Berlin' };
export const SLOWER_PROCESSOR = 4;

/** Runs a measurement with a browser and an empty back end that serves the built app. */
export async function withApp<Result>(
  measure: (server: RunningServer, browser: Browser) => Promise<Result>,
): Promise<Result> {
  const server = await startServer({
    host: 'localhost',
    port: 0,
    dataDir: 'memory',
    staticDir: process.env.BENCH_APP ?? 'dist/web',
    remoteConfig: withoutPopUps,
  });
  const browser = await chromium.launch(launchOptions());
  try {
    return await measure(server, browser);
  } finally {
    await browser.close();
    await server.close();
  }
}
