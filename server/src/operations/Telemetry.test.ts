import { appendFile, mkdtemp, readdir, rm, truncate } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { afterEach, beforeEach, expect, it } from 'vitest';

import { Telemetry } from './Telemetry';

let folder: string;
beforeEach(async () => void (folder = await mkdtemp(join(tmpdir(), 'orlenta-reports-'))));
afterEach(() => rm(folder, { recursive: true }));

const date = new Date().toISOString();
const add = (...events: { name: string; parameters?: Record<string, string> }[]) =>
  new Telemetry(folder).add({
    deviceId: 'phone',
    events: events.map((event) => ({ ...event, date })),
    crashReports: [],
  });
const read = () => new Telemetry(folder).read(2);
const fileOfTheDay = async () => join(folder, (await readdir(folder))[0]!);

it('keeps large batches of several writers apart', async () => {
  await Promise.all([...'abcd'].map((letter) => add(...Array(200).fill({ name: letter.repeat(4999) }))));
  expect(await read()).toHaveLength(800);
});

it('skips invalid lines, and neutralises terminal escapes and changes of direction', async () => {
  await add({ name: 'first' });
  await appendFile(await fileOfTheDay(), '{"kind":"ev\nnull\n{"kind":"crashReport","deviceId":"phone"}\n');
  await add({ name: '\u001b[2Jtwo\nlines', parameters: { '\u009b1m': '\r\u202Eא\u2066' } });
  expect(await read()).toMatchObject([
    { name: 'first' },
    { name: '\uFFFD[2Jtwo\nlines', parameters: { '\uFFFD1m': '\uFFFD\uFFFDא\uFFFD' } },
  ]);
});

it('refuses more once the file of the day is full', async () => {
  await add({ name: 'first' });
  await truncate(await fileOfTheDay(), 200_000_000);
  await expect(add({ name: 'second' })).rejects.toThrow('TOO_MUCH_TODAY');
});
