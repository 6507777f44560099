import { join } from 'node:path';

import { type RunningServer, startServer } from '@orlenta/server';
import { afterAll, beforeAll, it } from 'vitest';

import { buildWebWhenStale } from '../../scripts/lib/build.mjs';
import { isInstalled } from '../../scripts/lib/otherBrowsers.mjs';
import { root } from '../../scripts/lib/run.mjs';
import withoutPopUps from '../support/withoutPopUps.json' with { type: 'json' };
import { startFirefox } from './firefox';
import { Page } from './Page';
import { startSafari } from './safari';

let server: RunningServer;

beforeAll(async () => {
  await buildWebWhenStale();
  const onboarding_config = {
    id: 'test',
    tabs: [{ id: 'GREETINGS' }],
    firstHabitStartCloseButtonEnabled: true,
  };
  server = await startServer({
    host: 'localhost',
    port: 0,
    dataDir: 'memory',
    remoteConfig: { ...withoutPopUps, onboarding_config },
    staticDir: join(root, 'dist/web'),
  });
});
afterAll(() => server.close());

/** Runs in the browser. Safari does the same after a week without a visit. */
function deleteStorage() {
  localStorage.clear();
  for (const name of ['keychain', 'keychainBackup']) indexedDB.deleteDatabase(name);
  return true;
}

it.concurrent.for([
  ['Firefox', startFirefox],
  ["Safari's engine", startSafari],
] as const)(
  '%s shows a first day, an article and, without its storage, the same user',
  async ([name, start], { skip, onTestFinished }) => {
    skip(!isInstalled(name), 'not installed');
    const { send, close } = await start();
    onTestFinished(close);
    const page = new Page(send);

    await page.open(server.url);
    await page.press('Get started');
    await page.see('Welcome aboard!');
    await page.press('Continue', 'Add reflection', 'Great', 'Next', 'Add reflection');
    await page.see('successfully added');

    await page.open(`${server.url}/article_detail?id=start-small`);
    await page.until(
      'text of the article',
      () => (document.querySelector('iframe')?.clientHeight ?? 0) > 300,
    );

    // The app would keep its databases open.
    await page.open(`${server.url}/terms`);
    await page.until('storage', deleteStorage);
    await page.open(`${server.url}/calendar`);
    await page.see('Mood');
  },
);
