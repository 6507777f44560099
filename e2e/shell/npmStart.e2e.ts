import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { expect, test } from '@playwright/test';

import { Person } from '../support/Person';

/** The first start after a change builds the app. */
const BUILD_TIMEOUT_MS = 600_000;

// The other browser tests run a test build. These run `npm start`, with the build that users get.
test.describe.configure({ mode: 'serial' });

let folder: string;
let server: ChildProcess;
let url: string;

test.beforeAll(async () => {
  test.setTimeout(BUILD_TIMEOUT_MS);
  folder = mkdtempSync(join(tmpdir(), 'orlenta-start-'));
  const env = { ...process.env, HOST: 'localhost', PORT: '0', DATA_DIR: folder, DATABASE_URL: '' };
  server = spawn(process.execPath, ['scripts/start.mjs'], { env, stdio: ['ignore', 'pipe', 'inherit'] });
  url = await new Promise((resolve, reject) => {
    let output = '';
    server.stdout!.on('data', (text) => {
      output += text;
      const address = /ready: (\S+)/.exec(output)?.[1];
      if (address) resolve(address);
    });
    server.once('exit', () => reject(new Error(`npm start ended:\n${output}`)));
  });
});

test.afterAll(async () => {
  server.kill();
  await once(server, 'exit');
  rmSync(folder, { recursive: true });
});

test('opens the welcome screen', async ({ page }) => {
  await page.goto(url);
  await expect(page.getByRole('button', { name: 'Get started' })).toBeVisible();
});

test('opens the habits of a signed-in user', async ({ page }) => {
  const ann = await Person.signUp(url);
  await ann.addHabits('Read a page');
  await ann.openApp(page);
  await expect(page.getByRole('checkbox', { name: /Read a page/ })).toBeVisible();
});

test('offers no store pages, because the build names none', async ({ page }) => {
  const ann = await Person.signUp(url);
  await ann.openApp(page, '/settings');
  await expect(page.getByRole('button', { name: 'Get support' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Rate us' })).toHaveCount(0);
  await page.goto(`${url}/profile`);
  await expect(page.getByText('BEST HABITS')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Get: / })).toHaveCount(0);
});
