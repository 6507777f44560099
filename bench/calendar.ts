import type { Locator, Page } from '@playwright/test';

import { Person } from '../e2e/support/Person';
import { DAYS, tick } from './backEnd';
import { type Figure, median } from './figure';
import { HABITS } from './server';
import { PHONE, SLOWER_PROCESSOR, withApp } from './withApp';

const FRAME_MS = 1000 / 60;
const STEPS = 240;
/** 1800 points a second: a brisk swipe. */
const STEP_POINTS = 30;
const OPENINGS = 5;

/** Scrolls the list around an element upwards, one step in each frame. Returns the 90th percentile. */
async function framesPerStep(inList: Locator): Promise<number> {
  const times = await inList.evaluate(
    async (element, [steps, points]) => {
      let list = element;
      while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement!;
      const frameTimes: number[] = [];
      for (let step = 0; step <= steps; step++) {
        frameTimes.push(await new Promise(requestAnimationFrame));
        list.scrollTop -= points;
      }
      if (-list.scrollTop < (steps * points) / 2)
        throw new Error(`The list stopped at ${list.scrollTop} of ${list.scrollHeight}.`);
      return frameTimes;
    },
    [STEPS, STEP_POINTS] as const,
  );
  const frames = times.slice(1).map((time, step) => Math.round((time - times[step]!) / FRAME_MS));
  return frames.sort((a, b) => a - b)[Math.floor(STEPS * 0.9)]!;
}

/** Scrolls back through two years and returns to the current month. */
async function listOlderMonths(page: Page): Promise<void> {
  await page.locator('[aria-current=date]').hover();
  const oldest = page.getByRole('heading', { name: `January ${new Date().getFullYear() - 2}` });
  while ((await oldest.count()) === 0) await page.mouse.wheel(0, -400);
  await page.getByRole('tab', { selected: true }).click();
}

/** From the end of the journal's response to the frame with its first day. */
const timeToContent = (page: Page) =>
  page.getByRole('radio', { name: 'Journal' }).evaluate(async (tab) => {
    performance.clearResourceTimings();
    (tab as HTMLElement).click();
    while (!document.querySelector('[role=heading][aria-level="3"]'))
      await new Promise(requestAnimationFrame);
    await new Promise((resolve) => setTimeout(resolve));
    const answer = performance.getEntriesByType('resource').find(({ name }) => name.includes('/journal/'));
    return performance.now() - (answer as PerformanceResourceTiming).responseEnd;
  });

/** The journal and the month list of a long history on a slow phone. */
export function measureCalendar(): Promise<Figure[]> {
  return withApp(async (server, browser) => {
    const page = await browser.newPage(PHONE);
    const person = await Person.signUp(server.url);
    const startDate = new Date(Date.now() - DAYS * 86_400_000).toISOString();
    const sketches = Array.from({ length: HABITS }, (_, index) => ({ title: `Habit ${index}`, startDate }));
    await tick(server, await person.addHabits(...sketches), DAYS);
    // Such a history earns badges, whose screen would cover the calendar.
    await page.route(/\/api\/v1\/badge/, (route) => route.abort());
    await person.openApp(page, '/calendar?tab=0');
    await listOlderMonths(page);
    // Until the other screens have been preloaded.
    await page.waitForTimeout(10_000);
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER_PROCESSOR });

    const months = await framesPerStep(page.locator('[aria-current=date]'));
    const openings: number[] = [];
    for (let opening = 0; opening < OPENINGS; opening++) {
      await page.getByRole('radio', { name: 'Calendar' }).click();
      await page.waitForTimeout(500);
      openings.push(await timeToContent(page));
    }
    await page.waitForTimeout(1000);
    const journal = await framesPerStep(page.getByRole('heading', { level: 3 }).last());

    const load = `${HABITS} habits, processor slowed ${SLOWER_PROCESSOR} times`;
    return [
      { what: `A scroll step of the month list, ${load}`, value: months, unit: 'frames', atMost: 1 },
      { what: `A scroll step of the journal, ${load}`, value: journal, unit: 'frames', atMost: 1 },
      { what: `Answer to a visible journal, ${load}`, value: median(openings), unit: 'ms', atMost: 300 },
    ];
  });
}
