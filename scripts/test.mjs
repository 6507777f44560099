import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { createServer } from 'node:net';
import { join } from 'node:path';

import { buildGallery, buildWeb } from './lib/build.mjs';
import { provideChromium } from './lib/chromium.mjs';
import { installPackages } from './lib/install.mjs';
import { provideOtherBrowsers } from './lib/otherBrowsers.mjs';
import { root, runScript } from './lib/run.mjs';

const results = join(root, 'test-results');

/** `npm test -- calendar` runs only the tests whose path contains the word, and no other check. */
const areas = process.argv.slice(2);

const freePort = () =>
  new Promise((resolve) => {
    const server = createServer().listen(0, () => {
      const { port } = server.address();
      server.close(() => resolve(String(port)));
    });
  });

const command = (name, ...args) => runScript(name, args, { quiet: true });

const vitest = (name, ...args) =>
  command(
    'vitest',
    'run',
    ...args,
    ...areas,
    '--passWithNoTests',
    '--reporter=default',
    '--reporter=json',
    `--outputFile.json=${results}/${name}.json`,
  );

const unitTests = () => vitest('unit');
const releaseTests = () => vitest('release', '-c', 'e2e/phone/release/vitest.config.mts');

const browserTests = async () =>
  runScript('playwright', ['test', '-c', 'e2e/playwright.config.mts', '--pass-with-no-tests', ...areas], {
    quiet: true,
    env: { E2E_PORT: await freePort(), PLAYWRIGHT_JSON_OUTPUT_NAME: join(results, 'browser.json') },
  });

const phoneTests = () =>
  command(
    'jest',
    '-c',
    'e2e/phone/jest.config.js',
    '--json',
    `--outputFile=${results}/phone.json`,
    '--passWithNoTests',
    ...areas,
  );

/** Without a store page, browsers offer no rating, and an app of the maker is left out. */
const browserBundle = () =>
  buildWeb({
    folder: 'dist/web-test',
    env: {
      EXPO_PUBLIC_ENVIRONMENT: 'ANDROID_DEV',
      EXPO_PUBLIC_APP_STORE_URL: '/health?store=orlenta',
      EXPO_PUBLIC_STRONDO_STORE_URL: '/health?store=strondo',
    },
  });
const gallery = () => buildGallery('dist/web-test');
/** What `npm start` serves. One browser test runs it, and builds it itself when only some areas are tested. */
const releasedBrowserBundle = () => buildWeb();

let missingBrowsers = [];
const otherBrowserTests = async () => {
  if (areas.length === 0) missingBrowsers = await provideOtherBrowsers();
  return vitest('otherBrowsers', '-c', 'e2e/otherBrowsers/vitest.config.mts');
};

const testsInNode = { 'Phone tests': phoneTests, 'Unit and back-end tests': unitTests };
const webBundles = {
  'Browser bundle': browserBundle,
  Gallery: gallery,
  ...(areas.length === 0 && { 'Released browser bundle': releasedBrowserBundle }),
  'Firefox and Safari': otherBrowserTests,
};
const phoneReleases = { 'Android and iOS releases': releaseTests };
const checks = {
  Types: () => command('tsc', '--noEmit'),
  'Import cycles and floating promises': () => command('oxlint'),
  Lint: () => command('eslint', '.', '--max-warnings', '0'),
  Format: () => command('prettier', '--check', '.', '--log-level', 'warn'),
  'Unused code': () => command('knip', '--no-progress'),
};

/** Lanes run side by side, the steps of a lane one after the other. */
const lanes = [testsInNode, webBundles, phoneReleases, ...(areas.length ? [] : [checks])];

function read(file) {
  try {
    return JSON.parse(readFileSync(join(results, file), 'utf8'));
  } catch {
    return undefined;
  }
}

/** The browser tests that passed only at their second try. */
const flakyTests = ({ suites = [], specs = [] } = {}) => [
  ...specs
    .filter(({ tests }) => tests.some(({ status }) => status === 'flaky'))
    .map(({ file, title }) => `${file}: ${title}`),
  ...suites.flatMap((suite) => flakyTests(suite)),
];

function readCounts() {
  const inNode = ['unit.json', 'phone.json', 'release.json', 'otherBrowsers.json'].map(read);
  const browser = read('browser.json')?.stats;
  const sum = (key) => inNode.reduce((total, report) => total + (report?.[key] ?? 0), 0);
  return {
    passed: sum('numPassedTests') + (browser?.expected ?? 0),
    failed: sum('numFailedTests') + (browser?.unexpected ?? 0),
  };
}

await installPackages();
process.env.CHROMIUM = await provideChromium();
rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });

const summary = [];

async function runLane(steps) {
  for (const [name, step] of Object.entries(steps)) {
    const started = Date.now();
    const { code, output } = await step();
    const line = `${code === 0 ? '✓' : '✗'} ${name} (${Math.round((Date.now() - started) / 1000)} s)`;
    if (code !== 0) process.exitCode = 1;
    if (code !== 0) console.log(output);
    console.log(line);
    summary.push(line);
  }
}

await Promise.all(lanes.map(runLane));
// These need the web bundles, and their gestures and animations need an otherwise idle machine.
await runLane({ 'Browser tests': browserTests });

const flaky = flakyTests(read('browser.json'));
summary.push(...flaky.map((name) => `! Flaky: ${name}`));
summary.push(...missingBrowsers.map((name) => `! Not tested, because it is not installed: ${name}`));
const { passed, failed } = readCounts();
if (passed + failed + flaky.length === 0) process.exitCode = 1;
const flakyCount = flaky.length > 0 ? `, ${flaky.length} flaky` : '';
console.log(`\n${summary.join('\n')}\n\n${passed} passed, ${failed} failed${flakyCount}`);
