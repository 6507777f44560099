import { format } from 'node:util';

import { afterEach, beforeEach, jest } from '@jest/globals';

import { errors } from './errors';

/** Warnings of libraries about each other, which the app cannot act on. */
const KNOWN_WARNINGS = /^InteractionManager has been deprecated/;
/** A press may open a screen whose code is still loading. The clock's next step draws it. */
const LAZY_SCREEN_IN_ACT = /^A component suspended inside an `act` scope/;
const { warn } = console;
// Set before the test file's imports, which may warn too.
console.warn = (...args) => {
  if (!KNOWN_WARNINGS.test(format(...args))) warn(...args);
};

beforeEach(() => {
  // The app updates by itself, from timers and responses; React must not report that as a missing `act`.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  jest.spyOn(console, 'error').mockImplementation((...args) => {
    if (!LAZY_SCREEN_IN_ACT.test(format(...args))) errors.push(format(...args));
  });
});

afterEach(() => {
  if (errors.length > 0) throw new Error(`The app reported errors:\n\n${errors.splice(0).join('\n\n')}`);
});
