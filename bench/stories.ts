import { chromium } from '@playwright/test';

import { startServer } from '@orlenta/server';

import { Person } from '../e2e/support/Person';
import { findChromium } from '../scripts/lib/chromium.mjs';
import { framesOf, NOTE_FRAMES, PHONE, SLOWER_PROCESSOR, slowest5Percent, SMOOTH, swipe } from './controls';
import type { Figure } from './figure';

const ROUNDS = 6;

/** Whether the story player's cube follows the finger. */
export async function measureStories(staticDir = 'dist/web'): Promise<Figure[]> {
  const server = await startServer({ host: 'localhost', port: 0, dataDir: 'memory', staticDir });
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const page = await (await browser.newContext(PHONE)).newPage();
    await (await Person.signUp(server.url)).openApp(page, '/discover');
    await page
      .getByRole('button', { name: /tiny|missed day|mornings|quiet evening|your focus|minute tidy/ })
      .first()
      .tap();
    await page.getByRole('dialog').waitFor();
    await page.waitForTimeout(1000);

    const devTools = await page.context().newCDPSession(page);
    await page.evaluate(NOTE_FRAMES);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER_PROCESSOR });
    const frames: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      const [from, travel] = round % 2 ? [40, 290] : [335, -290];
      frames.push(...(await framesOf(page, () => swipe(devTools, [from, 400], travel, 0))));
      await page.waitForTimeout(1000);
    }
    const what = 'Frame of the story cube under the finger, processor slowed 4 times, 95th percentile';
    return [{ what, value: slowest5Percent(frames), unit: 'ms', atMost: SMOOTH }];
  } finally {
    await browser.close();
    await server.close();
  }
}
