import type { Page } from '@playwright/test';
import { build } from 'esbuild';

import { Account } from './Account';

export type { HabitInput } from './Account';

/** The app's keychain module, bundled to run in the page, because its encryption key never leaves the browser. */
const keychainScript = build({
  stdin: {
    contents: `export { writeKeychainEntry } from './platform/src/keychain'`,
    resolveDir: process.cwd(),
  },
  resolveExtensions: ['.web.ts', '.ts', '.js'],
  bundle: true,
  format: 'iife',
  globalName: 'keychain',
  write: false,
}).then(({ outputFiles }) => outputFiles[0]!.text);

/**
 * A test user with an account of their own.
 *
 * @example
 * const ann = await Person.signUp(server.url);
 * await ann.addHabits('Read', { title: 'Swim', startTimeSeconds: 8 * 3600, subhabits: ['Pack the bag'] });
 * await ann.openApp(page);
 */
export class Person extends Account {
  /** Signs in on the device of the page, without opening the app. */
  async signIn(page: Page): Promise<void> {
    // Any address of the server will do, as long as the app does not start there.
    await page.goto(`${this.serverUrl}/health`);
    const entry = JSON.stringify(this.keychainEntry);
    await page.evaluate(`${await keychainScript}; keychain.writeKeychainEntry(${entry})`);
    // A test that brings its own remote configuration would otherwise start with the first-run tour.
    await page.evaluate(() => {
      localStorage.setItem('WalkthroughTutorialEntry', '{"isCompleted":true}');
      // As if this person had begun here, and nobody before. The app notes a member by itself.
      localStorage.setItem('DeviceMembers', '{"areNone":true}');
    });
  }

  /** Opens the app signed in, without the splash's animation. */
  async openApp(page: Page, path = '/'): Promise<void> {
    await this.signIn(page);
    await page.evaluate(() => localStorage.setItem('skipSplash', 'true'));
    await page.goto(this.serverUrl + path);
  }
}
