import { test as base } from '@playwright/test';

import { Person } from './Person';

/** Playwright's `test` with the fixture `ann`: a new account that has completed onboarding. */
export const test = base.extend<{ ann: Person }>({
  ann: async ({ baseURL, timezoneId }, use) => use(await Person.signUp(baseURL!, { timeZone: timezoneId })),
});
