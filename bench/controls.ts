import type { CDPSession, Page } from '@playwright/test';

import type { Figure } from './figure';
import { PHONE, SLOWER_PROCESSOR, withApp } from './withApp';

const ROUNDS = 5;

/** A frame every 16.7 ms, with a margin for timer jitter. */
export const MAX_FRAME_MS = 18;

/** A string, because a compiled function would call helpers that the browser does not have. */
export const RECORD_FRAMES = `(function note(time) {
  (window.frameTimes ??= []).push(time);
  requestAnimationFrame(note);
})()`;

/** Times between the frames that the page shows while something moves. */
export async function framesOf(page: Page, move: () => Promise<unknown>): Promise<number[]> {
  await page.evaluate('window.frameTimes = []');
  await move();
  const times = await page.evaluate<number[]>('window.frameTimes');
  return times.slice(1).map((time, index) => time - times[index]!);
}

/** A finger that moves once a frame. */
export async function swipe(browser: CDPSession, from: [number, number], x: number, y: number) {
  const steps = 24;
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', step?: number) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints:
        step === undefined ? [] : [{ x: from[0] + (x * step) / steps, y: from[1] + (y * step) / steps }],
    });
  await touch('touchStart', 0);
  for (let step = 1; step <= steps; step++) {
    await touch('touchMove', step);
    await new Promise((resolve) => setTimeout(resolve, 16));
  }
  await touch('touchEnd');
}

export const slowest5Percent = (frames: number[]) =>
  frames.sort((a, b) => a - b)[Math.floor(frames.length * 0.95)] ?? 0;

/** Whether sheets, carousels and rulers follow the finger. Needs the gallery beside the built app. */
export const measureControls = () =>
  withApp(async ({ url }, browser) => measureGallery(await browser.newPage(PHONE), url));

async function measureGallery(page: Page, url: string): Promise<Figure[]> {
  const devTools = await page.context().newCDPSession(page);
  const slowDown = () => devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER_PROCESSOR });
  const settle = () => page.waitForTimeout(500);

  await page.goto(`${url}/gallery/?page=sheets`);
  const opener = page.getByRole('button', { name: 'Sheet', exact: true });
  await opener.waitFor();
  await settle();
  await page.evaluate(RECORD_FRAMES);
  await slowDown();
  const sheet: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    await opener.tap();
    await settle();
    sheet.push(...(await framesOf(page, () => swipe(devTools, [187, 620], 0, 180))));
    await settle();
  }

  await page.goto(`${url}/gallery/?page=swipers`);
  await page.getByText('Card 1').first().waitFor();
  await settle();
  await page.evaluate(RECORD_FRAMES);
  await slowDown();
  const carousel: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    carousel.push(
      ...(await framesOf(page, async () => {
        await swipe(devTools, [250, 80], round % 2 ? 200 : -200, 0);
        await page.waitForTimeout(250);
      })),
    );
    await settle();
  }

  await page.goto(`${url}/gallery/?page=rulers`);
  await page.getByRole('button', { name: 'Switch units' }).tap();
  await page.getByText('lbs').waitFor();
  await settle();
  await page.evaluate(RECORD_FRAMES);
  await slowDown();
  const ruler: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    ruler.push(...(await framesOf(page, () => swipe(devTools, [350, 200], -330, 0))));
    await settle();
  }

  return [
    {
      what: 'Frame of a ruler of 3,521 ticks under the finger, processor slowed 4 times, 95th percentile',
      value: slowest5Percent(ruler),
    },
    {
      what: 'Frame of a sheet under the finger, processor slowed 4 times, 95th percentile',
      value: slowest5Percent(sheet),
    },
    {
      what: 'Frame of a carousel under the finger, processor slowed 4 times, 95th percentile',
      value: slowest5Percent(carousel),
    },
  ].map((figure) => ({ ...figure, unit: 'ms', atMost: MAX_FRAME_MS }));
}
