import { chromium } from '@playwright/test';

import { startServer } from '@orlenta/server';

import { countDownload } from '../e2e/support/countDownload';
import { findChromium } from '../scripts/lib/chromium.mjs';
import { type Figure, median } from './figure';

const PHONE = { viewport: { width: 375, height: 812 } };
const RUNS = 5;

/** What a first visit downloads, and how long a later start takes, until the first screen can be used. */
export async function measureStart(): Promise<Figure[]> {
  const server = await startServer({ host: 'localhost', port: 0, dataDir: 'memory', staticDir: 'dist/web' });
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const context = await browser.newContext(PHONE);
    const page = await context.newPage();
    const downloadedKb = await countDownload(page);

    const usable = () => page.getByRole('button').first().waitFor();
    await page.goto(server.url);
    await usable();
    const firstVisit = downloadedKb();

    const starts: number[] = [];
    for (let run = 0; run < RUNS; run++) {
      const began = performance.now();
      await page.reload();
      await usable();
      starts.push(performance.now() - began);
    }
    return [
      { what: 'Download before the first screen can be used', value: firstVisit, unit: 'kB', atMost: 600 },
      { what: 'Start to a usable first screen, warm', value: median(starts), unit: 'ms', atMost: 1000 },
    ];
  } finally {
    await browser.close();
    await server.close();
  }
}
