import 'reflect-metadata';

import { createRequire } from 'node:module';

import { vi } from 'vitest';

type ScryptCallback = (error: Error | null, hash: Buffer) => void;

// expo-image loads Expo's runtime, which only works in a bundle.
vi.mock('expo-image', async () => {
  const { Image, ImageBackground } = await import('react-native');
  return { Image, ImageBackground };
});

// Slow hashes of passwords protect nobody here, and would take a quarter of the time of the back-end tests.
vi.mock('node:crypto', async (importOriginal) => {
  const crypto = await importOriginal<typeof import('node:crypto')>();
  const scrypt = (password: string, salt: Buffer, length: number, _cost: object, callback: ScryptCallback) =>
    crypto.scrypt(password, salt, length, { N: 2 }, callback);
  return { ...crypto, scrypt };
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
