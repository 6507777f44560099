import { mkdir, open, readdir, rm } from 'node:fs/promises';
import { join } from 'node:path';

import type { CrashReport, TelemetryBatch, TelemetryEvent } from '@orlenta/contract';
import { Compile } from 'typebox/compile';

import { RequestError } from '../http/RequestError';
import { KeyedQueue } from '../limits/KeyedQueue';
import { StoredEntry } from './reportSchemas';

const DAYS_KEPT = 30;
const MAX_TEXT_LENGTH = 5000;
const MAX_BYTES_PER_DAY = 200_000_000;

const cut = (_key: string, value: unknown) =>
  typeof value === 'string' ? value.slice(0, MAX_TEXT_LENGTH) : value;

type Entry<Kind extends string, Content> = Content & { kind: Kind; deviceId: string };
export type TelemetryEntry = Entry<'event', TelemetryEvent> | Entry<'crashReport', CrashReport>;

const dayName = (time: number) => new Date(time).toISOString().slice(0, 10);

const storedEntry = Compile(StoredEntry);

/**
 * Anybody can send a report, and a terminal would obey the control characters in it, also those that reverse the
 * direction of text. Line breaks and tabs stay.
 */
const printable = (text: string) => text.replace(/[^\P{Cc}\n\t]|[\p{Bidi_Control}\u2028\u2029]/gu, '\uFFFD');

function withPrintableTexts(_key: string, value: unknown): unknown {
  if (typeof value === 'string') return printable(value);
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [printable(key), inner]));
}

function parseLine(line: string): TelemetryEntry | undefined {
  try {
    const entry: unknown = JSON.parse(line, withPrintableTexts);
    return storedEntry.Check(entry) ? entry : undefined;
  } catch {
    return undefined;
  }
}

/** Events and crash reports, one file a day with an entry a line: readable while the server runs, and by any tool. */
export class Telemetry {
  private readonly writes = new KeyedQueue(1);

  constructor(private readonly folder: string) {}

  async add({ deviceId, events, crashReports }: TelemetryBatch): Promise<void> {
    const entries: TelemetryEntry[] = [
      ...events.map((event) => ({ ...event, kind: 'event' as const, deviceId })),
      ...crashReports.map((report) => ({ ...report, kind: 'crashReport' as const, deviceId })),
    ];
    const lines = Buffer.from(entries.map((entry) => `${JSON.stringify(entry, cut)}\n`).join(''));
    await this.writes.run('file', () => this.append(lines));
  }

  /** Texts are safe to print. Lines that are no entry, for example one cut off by a full disk, are skipped. */
  async read(days: number): Promise<TelemetryEntry[]> {
    const first = dayName(Date.now() - (days - 1) * 24 * 60 * 60 * 1000);
    const entries: TelemetryEntry[] = [];
    for (const name of (await this.files()).filter((file) => file >= first)) {
      const file = await open(join(this.folder, name));
      for await (const line of file.readLines()) {
        const entry = parseLine(line);
        if (entry) entries.push(entry);
      }
    }
    return entries;
  }

  async dropOld(): Promise<void> {
    const first = dayName(Date.now() - DAYS_KEPT * 24 * 60 * 60 * 1000);
    const old = (await this.files()).filter((file) => file < first);
    await Promise.all(old.map((file) => rm(join(this.folder, file), { force: true })));
  }

  private async append(lines: Buffer): Promise<void> {
    await mkdir(this.folder, { recursive: true });
    const file = await open(join(this.folder, `${dayName(Date.now())}.jsonl`), 'a');
    try {
      if ((await file.stat()).size + lines.length > MAX_BYTES_PER_DAY)
        throw new RequestError('TOO_MUCH_TODAY');
      // One write, so that another process cannot write in between; `appendFile` writes in pieces.
      const { bytesWritten } = await file.write(lines);
      if (bytesWritten < lines.length) throw new Error('Only a part of the reports could be written.');
    } finally {
      await file.close();
    }
  }

  private async files(): Promise<string[]> {
    return (await readdir(this.folder).catch(() => [])).filter((file) => file.endsWith('.jsonl')).sort();
  }
}
