import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { expect, it, onTestFinished } from 'vitest';

import { LANGUAGES } from '../texts/texts';
import { RemoteConfig } from './RemoteConfig';

it("offers stories in every language, unless the operator's file says otherwise", async () => {
  const folder = await mkdtemp(join(tmpdir(), 'orlenta-config-'));
  onTestFinished(() => rm(folder, { recursive: true }));
  const config = new RemoteConfig(folder);
  const storyLanguages = async () => JSON.parse((await config.read()).insights_config!).availableLanguages;

  expect(await storyLanguages()).toEqual(LANGUAGES);
  await config.createWhenMissing({ min_app_version: '1.0.0' });
  expect(await storyLanguages()).toEqual(LANGUAGES);
  await rm(join(folder, 'remote-config.json'));
  await config.createWhenMissing({ insights_config: { availableLanguages: ['en'] } });
  expect(await storyLanguages()).toEqual(['en']);
});
