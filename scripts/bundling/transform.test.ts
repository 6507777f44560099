import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { afterAll, expect, it, vi } from 'vitest';

import { root } from '../lib/run.mjs';

const require = createRequire(import.meta.url);
const folder = mkdtempSync(join(tmpdir(), 'orlenta-cache-'));
afterAll(() => rmSync(folder, { recursive: true }));

it.each([
  ['src/config/DotEnv.ts', '"help@example.org"'],
  ['node_modules/expo-constants/build/ExponentConstants.web.js', '"name":"Orlenta"'],
  ['src/config/AppConfig.ts', undefined],
])(
  'a build finds %s in the cache only when it contains no setting of another build',
  async (file, setting) => {
    vi.stubEnv('TMPDIR', folder);
    vi.stubEnv('EXPO_PUBLIC_SUPPORT_MAIL', 'help@example.org');
    const { transformerPath, transformer, cacheStores } = require('../../metro.config.js');
    const options = { platform: 'web', type: 'module', dev: false, experimentalImportSupport: true };
    const source = readFileSync(join(root, file));
    const module = await require(transformerPath).transform(transformer, root, file, source, options);
    if (setting) expect(module.output[0].data.code.replaceAll('\\', '')).toContain(setting);

    const key = Buffer.from(file);
    await cacheStores[0].set(key, module);
    expect(Boolean(await cacheStores[0].get(key))).toBe(!setting);
  },
);
