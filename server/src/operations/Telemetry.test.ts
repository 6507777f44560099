import { execFile } from 'node:child_process';
import { appendFile, mkdtemp, readdir, readFile, rm, stat, truncate, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setImmediate } from 'node:timers/promises';
import { promisify } from 'node:util';

import type { CrashReport } from '@orlenta/contract';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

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
async function read() {
  const entries = [];
  for await (const entry of new Telemetry(folder).read(2)) entries.push(entry);
  return entries;
}
const fileOfTheDay = async () => join(folder, (await readdir(folder))[0]!);

it('has nothing to read before the first report', async () => {
  const entries = new Telemetry(join(folder, 'reports')).read(1);
  expect(await entries.next()).toMatchObject({ done: true });
});

it('keeps large batches of several writers apart', async () => {
  await Promise.all([...'abcd'].map((letter) => add(...Array(200).fill({ name: letter.repeat(4999) }))));
  expect(await read()).toHaveLength(800);
});

it('skips invalid lines, and neutralises terminal escapes and changes of direction', async () => {
  await add({ name: 'first' });
  await appendFile(await fileOfTheDay(), '{"kind":"ev\nnull\n{"kind":"crashReport","deviceId":"phone"}\n');
  await add({ name: '\u001b[2Jtwo\nlines', parameters: { '\u009b1m': '\r\u202Eא\u2066' } });
  await add({ name: 'three\u2028lines\u2029' });
  expect(await read()).toMatchObject([
    { name: 'first' },
    { name: '\uFFFD[2Jtwo\nlines', parameters: { '\uFFFD1m': '\uFFFD\uFFFDא\uFFFD' } },
    { name: 'three\nlines\n' },
  ]);
});

it('keeps room for crash reports once events have filled the day, and logs each limit once', async () => {
  const log = vi
    .spyOn(console, 'error')
    .mockReset()
    .mockImplementation(() => {});
  const telemetry = new Telemetry(folder);
  const crash = { date, tag: 'save', message: 'Timeout', context: [] };
  const report = (crashReports: CrashReport[], events = [{ name: 'tick', date }]) =>
    telemetry.add({ deviceId: 'phone', events, crashReports });
  await report([]);
  const file = await fileOfTheDay();
  const growth = async (size: number) => (await stat(file)).size - size;

  await truncate(file, 200_000_000);
  await expect(report([])).rejects.toThrow('TOO_MUCH_TODAY');
  expect(await growth(200_000_000)).toBe(0);
  await expect(report([crash])).rejects.toThrow('TOO_MUCH_TODAY');
  await report([crash], []);
  expect(await growth(200_000_000)).toBeGreaterThan(0);

  await truncate(file, 220_000_000);
  for (let count = 0; count < 2; count++) await expect(report([crash], [])).rejects.toThrow('TOO_MUCH_TODAY');
  expect(await growth(220_000_000)).toBe(0);
  expect(log.mock.calls.flat()).toEqual([
    expect.stringContaining('events are refused'),
    expect.stringContaining('crash reports are refused too'),
  ]);
});

describe('the erasure of a deleted user', () => {
  const deleted = ['12345678-1234-1234-1234-123456789012'];
  /** Only the second day names the user of the device. */
  async function write(tinyReports: number) {
    const unnamed = '{"deviceId":"phone"}\n'.repeat(tinyReports);
    await writeFile(join(folder, '2026-12-25.jsonl'), unnamed);
    const named = `{"userId":"${deleted[0]}","deviceId":"phone"}\n`;
    await writeFile(join(folder, '2026-12-26.jsonl'), named + unnamed);
  }
  const countLeft = async () => {
    const files = (await readdir(folder)).map((name) => readFile(join(folder, name), 'latin1'));
    return (await Promise.all(files)).join('').split('phone').length - 1;
  };

  const writeOfManyDevices = () => {
    const reports = Array.from(
      { length: 500_000 },
      (_, index) => `{"userId":"${deleted[0]}","deviceId":"phone ${index}"}\n`,
    );
    return writeFile(join(folder, '2026-12-26.jsonl'), reports.join(''));
  };

  it.each([
    ['more than a million tiny reports', () => write(800_000)],
    ['hundreds of thousands of devices', writeOfManyDevices],
  ])('takes little memory, also for %s', async (_name, writeReports) => {
    await writeReports();
    const script = `
      const { Telemetry } = await import(${JSON.stringify(join(import.meta.dirname, 'Telemetry.ts'))});
      await new Telemetry(${JSON.stringify(folder)}).erase(${JSON.stringify(deleted)});`;
    const options = ['--max-old-space-size=48', '--import', 'tsx', '--input-type=module', '--eval', script];
    await promisify(execFile)(process.execPath, options);
    expect(await countLeft()).toBe(0);
  });

  it('goes on behind the zeros that a power cut can leave in a file', async () => {
    await write(10);
    await appendFile(join(folder, '2026-12-26.jsonl'), Buffer.alloc(9_000_000));
    await appendFile(join(folder, '2026-12-26.jsonl'), '\n{"deviceId":"phone"}\n');
    await new Telemetry(folder).erase(deleted);
    expect(await countLeft()).toBe(0);
  });

  it('lets requests do more than one step at a time', async () => {
    await write(200_000);
    let isErasing = true;
    const erasure = new Telemetry(folder).erase(deleted).finally(() => (isErasing = false));
    const waits: number[] = [];
    while (isErasing) {
      const start = performance.now();
      await setImmediate();
      waits.push(performance.now() - start);
    }
    await erasure;
    const isLong = (wait = 0) => wait > 5;
    const longWaits = waits.flatMap((wait, index) => (isLong(wait) ? [isLong(waits[index + 1])] : []));
    expect(longWaits.filter(Boolean).length / longWaits.length).toBeLessThan(0.5);
  });

  it('stops when the server closes, and goes on after its next start', async () => {
    await write(10);
    const closing = new AbortController();
    const erasure = new Telemetry(folder).erase(deleted, closing.signal);
    closing.abort();
    await expect(erasure).rejects.toThrow('aborted');
    expect(await countLeft()).toBe(21);
    await new Telemetry(folder).erase(deleted);
    expect(await countLeft()).toBe(0);
  });
});
