import fs from 'node:fs';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import type { ErrorRecord } from '@orlenta/contract';
import { afterAll, expect, it, vi } from 'vitest';

import { aHabit, runTestServer } from '../testing/testServer';

const dataDir = await mkdtemp(join(tmpdir(), 'orlenta-disk-'));
const { call, newPerson, signIn } = runTestServer({ dataDir, databaseUrl: undefined });
afterAll(() => rm(dataDir, { recursive: true }));

it('refuses changes before the disk is full, and goes on with reading, renewing tokens and deleting', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const person = await newPerson();
  const space = { ...fs.statfsSync(dataDir), bsize: 1_000_000 };
  vi.spyOn(fs, 'statfsSync').mockImplementation(() => space);

  const save = () => person.post('/api/v1/habit', [aHabit()]);
  const { refresh_token } = person.tokens;
  const all = async () => {
    const answers = [
      await save(),
      await call('POST', '/api/v1/user/register/silent', { body: { language: 'en' } }),
      await signIn({ grant_type: 'refresh_token', refresh_token }),
      await person.post('/api/v1/user/reset?dataType=all'),
      await person.delete('/api/v1/user/photo'),
      await person.get('/api/v1/habit/list'),
    ];
    return answers.map(({ status }) => status);
  };
  space.bavail = 60;
  await expect.poll(async () => (await save()).status).toBe(507);
  expect(await all()).toEqual([507, 507, 200, 204, 204, 200]);
  expect((await save()).body satisfies ErrorRecord).toMatchObject({
    errorCode: 'DISK_FULL',
    errorMessage: 'The server has no space left for changes. Please try again later.',
  });
  expect(log.mock.calls).toEqual([[expect.stringContaining('only 60 MB left')]]);

  space.bavail = 30;
  await expect.poll(all).toEqual([507, 507, 507, 507, 507, 200]);
  space.bavail = 100;
  await expect.poll(all).toEqual([200, 200, 200, 204, 204, 200]);

  space.bavail = 60;
  await expect.poll(async () => (await save()).status).toBe(507);
  // A file system without a size of its own.
  Object.assign(space, { blocks: 0, bavail: 0 });
  await expect.poll(async () => (await save()).status).toBe(200);
});
