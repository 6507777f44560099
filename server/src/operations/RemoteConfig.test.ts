import { readFileSync } from 'node:fs';
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setImmediate } from 'node:timers/promises';

import { expect, it, onTestFinished, vi } from 'vitest';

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

it('keeps the last good configuration, and logs once why, while the file cannot be read', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'orlenta-config-'));
  onTestFinished(() => rm(folder, { recursive: true }));
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const file = join(folder, 'remote-config.json');
  const config = new RemoteConfig(folder);
  const read = async () => (await config.read()).min_app_version;

  await writeFile(file, '{ "min_app_version": "2.0.0" }');
  expect(await read()).toBe('2.0.0');
  // Like a file without permission, which would not stop a test that runs as root.
  await rm(file);
  await mkdir(file);
  expect([await read(), await read()]).toEqual(['2.0.0', '2.0.0']);
  expect(log.mock.calls).toEqual([[expect.stringMatching(/remote-config\.json can't be read.*EISDIR/)]]);
  await rm(file, { recursive: true });
  expect(await read()).toBeUndefined();
  // Some editors remove the file for a moment while they save it.
  await writeFile(file, '{ "min_app_version": "3.0.0", }');
  expect([await read(), (await new RemoteConfig(folder).read()).min_app_version]).toEqual(['2.0.0', '2.0.0']);
});

it('never keeps half a file, also when processes that share it start together', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'orlenta-config-'));
  onTestFinished(() => rm(folder, { recursive: true }));
  const documents = { localizations_config: 'x'.repeat(10_000) };
  await new RemoteConfig(folder).createWhenMissing(documents);
  await new RemoteConfig(folder).read();
  const startOften = async () => {
    for (let count = 0; count < 100; count++) await new RemoteConfig(folder).read();
  };
  const starts = Promise.all([startOften(), startOften(), startOften()]);

  while (await Promise.race([starts.then(() => false), setImmediate(true)]))
    expect(JSON.parse(readFileSync(join(folder, 'remote-config.last-good.json'), 'utf8'))).toEqual(documents);
});

it('starts with the last good configuration, and says so, after a slip in the file', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'orlenta-config-'));
  onTestFinished(() => rm(folder, { recursive: true }));
  const log = vi.spyOn(console, 'error').mockClear().mockReturnValue();
  const write = (name: string, text: string) => writeFile(join(folder, name), text);
  const versionAfterStart = async () => (await new RemoteConfig(folder).read()).min_app_version;

  await write('remote-config.json', '{ "min_app_version": "2.0.0", }');
  expect(await versionAfterStart()).toBeUndefined();
  await write('remote-config.json', '{ "min_app_version": "2.0.0" }');
  expect(await versionAfterStart()).toBe('2.0.0');
  await write('remote-config.json', '{ "min_app_version": "3.0.0", }');
  expect(await versionAfterStart()).toBe('2.0.0');
  // Its copy is damaged too.
  await write('remote-config.last-good.json', '');
  expect(await versionAfterStart()).toBeUndefined();
  expect(log.mock.calls.map(([line]) => /the (last good|built-in) one/.exec(line)?.[1])).toEqual([
    'built-in',
    'last good',
    'built-in',
  ]);
});
