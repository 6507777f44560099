import { defineConfig } from 'vitest/config';

/** Apart from the unit tests, because it first makes the bundles of both releases, which takes minutes. */
export default defineConfig({
  test: {
    root: import.meta.dirname,
    include: ['*.release.ts'],
    testTimeout: 180_000,
    hookTimeout: 900_000,
  },
});
