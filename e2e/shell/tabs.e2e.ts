import { expect, test } from '@playwright/test';
import { build } from 'esbuild';

import { launchOptions } from '../../scripts/lib/chromium.mjs';
import { Person } from '../support/Person';

test('shows the same person in every tab, and what another tab has changed', async ({
  page,
  context,
  baseURL,
}) => {
  const [ann, bea] = await Promise.all([Person.signUp(baseURL!), Person.signUp(baseURL!)]);
  await Promise.all([ann.addHabits('Read'), bea.addHabits('Swim')]);
  await ann.openApp(page);
  await expect(page.getByText('Read')).toBeVisible();

  await bea.openApp(await context.newPage());
  await expect(page.getByText('Swim')).toBeVisible();

  await Promise.all([bea.addHabits('Run'), bea.register()]);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('Run')).toBeVisible();
  await page.getByRole('tab', { name: 'PROFILE' }).click();
  await page.getByRole('button', { name: /settings/i }).click();
  await expect(page.getByRole('button', { name: 'Sign out' })).toBeVisible();
});

for (const browserName of ['Chrome', 'Safari'])
  test(`after a sign-out, Back does not bring the former person's list out of the cache of ${browserName}`, async ({
    playwright,
    baseURL,
  }) => {
    // Playwright switches this cache off. It does not notice either when a page comes out of it, so `goBack` would hang.
    const ignoreDefaultArgs = ['--disable-back-forward-cache'];
    const browser = await playwright.chromium.launch({ ...launchOptions(), ignoreDefaultArgs });
    const context = await browser.newContext({ baseURL, viewport: { width: 375, height: 812 } });
    // Safari keeps a page in the cache that gets a message there.
    if (browserName === 'Safari')
      await context.addInitScript(() => Object.assign(globalThis, { BroadcastChannel: undefined }));
    const [page, other] = [await context.newPage(), await context.newPage()];
    const ann = await Person.signUp(baseURL!);
    await ann.register();
    await ann.openApp(page, '/today');
    await expect(page.getByText('Add reflection')).toBeVisible();
    await page.evaluate(() =>
      addEventListener('pageshow', () =>
        localStorage.setItem('wasShown', String(document.body.offsetHeight > 0)),
      ),
    );
    await other.goto('/health');
    const wasShown = () => other.evaluate(() => localStorage.getItem('wasShown'));
    const goBack = () => page.evaluate(() => void setTimeout(() => history.back()));

    await page.goto('/health');
    await goBack();
    await expect.poll(wasShown).toBe('true');
    await other.evaluate(() => localStorage.removeItem('wasShown'));

    await page.goto('/settings');
    await page.getByRole('button', { name: 'Sign out' }).click();
    await expect(page.getByRole('button', { name: 'Get started' })).toBeVisible();
    const isLoaded = page.waitForEvent('load');
    await goBack();
    await isLoaded;
    expect(await wasShown()).not.toBe('true');
    await browser.close();
  });

test('sees what another tab has stored before it released its lock', async ({ page, context }) => {
  const { outputFiles } = await build({
    stdin: { contents: `export * from './platform/src/tabs'`, resolveDir: process.cwd() },
    resolveExtensions: ['.web.ts', '.ts'],
    bundle: true,
    format: 'iife',
    globalName: 'tabs',
    write: false,
  });
  const other = await context.newPage();
  for (const tab of [page, other]) {
    await tab.goto('/health');
    await tab.evaluate(`${outputFiles[0]!.text}; globalThis.tabs = tabs; localStorage.getItem('round')`);
  }
  // Without a pause, about every tenth round fails.
  for (let round = 0; round < 40; round++) {
    await other.evaluate(`new Promise((onLocked) => tabs.withTabLock('lock', () => {
      onLocked();
      return new Promise((unlock) => (globalThis.unlock = unlock));
    }))`);
    const [seen] = await Promise.all([
      page.evaluate(`tabs.waitForOtherTabs('lock').then(() => localStorage.getItem('round'))`),
      other.evaluate(`setTimeout(() => { localStorage.setItem('round', '${round}'); unlock(); }, 10)`),
    ]);
    expect(seen).toBe(String(round));
  }
});
