import type { Browser, Page } from '@playwright/test';

import { countDownload } from '../e2e/support/countDownload';
import { Person } from '../e2e/support/Person';
import { type Figure, median } from './figure';
import { PHONE, SLOWER_PROCESSOR, withApp } from './withApp';

const RUNS = 5;
const SLOW_4G = {
  offline: false,
  latency: 150,
  downloadThroughput: 1_600_000 / 8,
  uploadThroughput: 750_000 / 8,
};

/** The glare and the fade; Today's list is shown when they have ended. */
const SPLASH_ANIMATION_MS = 1700;

const WELCOME_TEXT = 'Get started';
const HABIT = 'Water the plants';
/** Each tab, with a text that it shows only when its data has arrived. */
const TABS = { CALENDAR: '1/4 DONE', DISCOVER: 'SEE ALL', PROFILE: 'TOTAL DAYS' };

/** Milliseconds from the start of the navigation to the first frame that has the text. */
const timeOf = (page: Page, text: string) =>
  page.evaluate(async (text) => {
    const deadline = performance.now() + 20_000;
    while (!document.getElementById('root')?.textContent.includes(text)) {
      if (performance.now() > deadline) throw new Error(`"${text}" did not appear.`);
      await new Promise(requestAnimationFrame);
    }
    await new Promise((resolve) => setTimeout(resolve));
    return performance.now();
  }, text);

async function open(page: Page, url: string, text: string): Promise<number> {
  await page.goto(url, { waitUntil: 'commit' });
  return timeOf(page, text);
}

async function firstVisit(browser: Browser, url: string) {
  const page = await browser.newPage(PHONE);
  const downloadedKb = await countDownload(page);
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Network.enable');
  await devTools.send('Network.emulateNetworkConditions', SLOW_4G);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER_PROCESSOR });
  const visit = { ms: await open(page, url, WELCOME_TEXT), kb: downloadedKb() };
  await page.close();
  return visit;
}

async function returningUser(browser: Browser, url: string) {
  const page = await browser.newPage(PHONE);
  const person = await Person.signUp(url);
  const [read] = await person.addHabits('Read', 'Walk', 'Stretch', HABIT);
  await person.post('/api/v1/habit/complete', { habitId: read!.id, completionDate: new Date() });
  await person.signIn(page);
  const downloadedKb = await countDownload(page);
  await open(page, url, HABIT);
  const kb = downloadedKb();

  const starts: number[] = [];
  for (let run = 0; run < RUNS; run++) starts.push(await open(page, url, HABIT));

  // Until the splash has gone and the tabs have been preloaded.
  await page.waitForTimeout(5000);
  const tabs: Figure[] = [];
  for (const [name, text] of Object.entries(TABS)) {
    const pressedAt = await page.getByRole('tab', { name }).evaluate((tab: HTMLElement) => {
      const now = performance.now();
      tab.click();
      return now;
    });
    const value = (await timeOf(page, text)) - pressedAt;
    tabs.push({ what: `First opening of ${name} to its content`, value, unit: 'ms', atMost: 300 });
    await page.waitForTimeout(1000);
  }
  return { kb, ms: median(starts), tabs };
}

/** What the first screens download and how long they take, without the splash's own animation. */
export const measureStart = () =>
  withApp(async ({ url }, browser): Promise<Figure[]> => {
    const visits = [];
    for (let run = 0; run < RUNS; run++) visits.push(await firstVisit(browser, url));
    const today = await returningUser(browser, url);
    return [
      { what: 'Download before the welcome screen', value: visits[0]!.kb, unit: 'kB', atMost: 600 },
      { what: 'Download before Today', value: today.kb, unit: 'kB', atMost: 650 },
      {
        what: `Fresh browser to the welcome screen, without the splash's animation, slow 4G, processor slowed ${SLOWER_PROCESSOR} times`,
        value: median(visits.map(({ ms }) => ms)),
        unit: 'ms',
        atMost: 4500,
      },
      {
        what: "Warm start to a usable Today, beyond the splash's animation",
        value: today.ms - SPLASH_ANIMATION_MS,
        unit: 'ms',
        atMost: 1000,
      },
      ...today.tabs,
    ];
  });
