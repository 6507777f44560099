import { defineConfig } from 'vitest/config';

const mainFields = ['browser', 'module', 'main'];

export default defineConfig({
  resolve: {
    alias: [
      { find: /^#\//, replacement: `${import.meta.dirname}/src/` },
      // In this form Node.js loads it by itself, which is much faster than through the transformer.
      { find: /^react-native$/, replacement: 'react-native-web/dist/cjs/index.js' },
    ],
    mainFields,
    // In the order of the bundler, where the ending counts before the platform.
    extensions: ['.ts', '.tsx', '.mjs', '.js', '.json'].flatMap((ending) => [`.web${ending}`, ending]),
  },
  ssr: { resolve: { mainFields } },
  define: { __DEV__: 'false' },
  test: {
    include: [
      '{src,lumetra,platform,contract,server,native,scripts}/**/*.test.{ts,tsx}',
      'e2e/api/**/*.test.ts',
    ],
    exclude: ['**/node_modules/**'],
    // Only guards against a hang: on a busy machine, starting a database or a bundler can take minutes.
    testTimeout: 600_000,
    hookTimeout: 600_000,
    expect: { poll: { timeout: 60_000 } },
    // Optimising the code of the embedded database takes longer than the tests then save.
    execArgv: ['--no-deprecation', '--liftoff-only'],
    setupFiles: ['./vitest.setup.ts'],
    server: { deps: { inline: [/react-native(?!-web)/, /@react-navigation/, /expo/] } },
  },
});
