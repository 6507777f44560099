import 'reflect-metadata';

import { createRequire } from 'node:module';

// The bundler makes a picture of such a file; here its path will do.
createRequire(import.meta.url).extensions['.webp'] = (module, uri) => {
  module.exports = { uri };
};

Object.assign(globalThis, {
  matchMedia: () => ({
    matches: false,
    addListener() {},
    removeListener() {},
    addEventListener() {},
    removeEventListener() {},
  }),
});
