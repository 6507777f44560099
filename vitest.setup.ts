import 'reflect-metadata';

import { createRequire } from 'node:module';

import { vi } from 'vitest';

// expo-image loads Expo's runtime, which only works in a bundle.
vi.mock('expo-image', async () => {
  const { Image, ImageBackground } = await import('react-native');
  return { Image, ImageBackground };
});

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
