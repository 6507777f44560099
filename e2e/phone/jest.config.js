const { resolve } = require('node:path');

// The faked device says that it is in this time zone, so its clock has to agree, wherever the tests run.
process.env.TZ = 'America/New_York';

const rootDir = resolve(__dirname, '../..');
const support = (file) => resolve(__dirname, 'support', file);

function projectFor(system) {
  const { watchPlugins, ...preset } = require(`jest-expo/${system}/jest-preset`);
  const caller = { name: 'metro', bundler: 'jest', platform: system, supportsReactCompiler: true };
  return {
    ...preset,
    displayName: system,
    rootDir,
    roots: ['<rootDir>/e2e/phone'],
    testMatch: ['**/*.phone.ts?(x)'],
    cacheDirectory: '<rootDir>/.cache/jest',
    resolver: 'react-native-worklets/jest/resolver',
    setupFiles: [
      support('nodeFetch.js'),
      ...preset.setupFiles,
      'react-native-gesture-handler/jestSetup',
      support('installFakes.ts'),
    ],
    setupFilesAfterEnv: [support('failOnErrors.ts')],
    fakeTimers: { enableGlobally: true, doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] },
    transform: {
      ...preset.transform,
      '\\.[jt]sx?$': ['babel-jest', { caller, plugins: ['@babel/plugin-transform-dynamic-import'] }],
    },
  };
}

module.exports = {
  rootDir,
  projects: [projectFor('android'), projectFor('ios')],
  globalSetup: support('startBackEnd.js'),
  // Only a guard against a hang: the tests' own timeouts count on the fake clock. A first run compiles the app.
  testTimeout: 600_000,
  maxWorkers: '50%',
  workerIdleMemoryLimit: '1500MB',
  forceExit: true,
};
