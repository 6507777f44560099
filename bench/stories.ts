import { Person } from '../e2e/support/Person';
import { framesOf, RECORD_FRAMES, slowest5Percent, MAX_FRAME_MS, swipe } from './controls';
import type { Figure } from './figure';
import { PHONE, SLOWER_PROCESSOR, withApp } from './withApp';

const ROUNDS = 6;

/** Whether the story player's cube follows the finger. */
export const measureStories = () =>
  withApp(async (server, browser): Promise<Figure[]> => {
    const page = await browser.newPage(PHONE);
    await (await Person.signUp(server.url)).openApp(page, '/discover');
    // Until the other screens and the quote themes have been preloaded.
    await page.waitForTimeout(15_000);
    await page
      .getByRole('button', { name: /tiny|missed day|mornings|quiet evening|your focus|minute tidy/ })
      .first()
      .tap();
    await page.getByRole('dialog').waitFor();
    await page.waitForTimeout(1000);

    const devTools = await page.context().newCDPSession(page);
    await page.evaluate(RECORD_FRAMES);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER_PROCESSOR });
    const frames: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      const [from, travel] = round % 2 ? [40, 290] : [335, -290];
      frames.push(...(await framesOf(page, () => swipe(devTools, [from, 400], travel, 0))));
      await page.waitForTimeout(1000);
    }
    const what = 'Frame of the story cube under the finger, processor slowed 4 times, 95th percentile';
    return [{ what, value: slowest5Percent(frames), unit: 'ms', atMost: MAX_FRAME_MS }];
  });
