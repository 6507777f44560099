import { mkdir, open, readdir, rm } from 'node:fs/promises';
import { join } from 'node:path';

import type { CrashReport, TelemetryBatch, TelemetryEvent } from '@orlenta/contract';
import { Compile } from 'typebox/compile';

import { RequestError } from '../http/RequestError';
import { inOrder } from '../limits/inOrder';
import { eraseReports } from './eraseReports';
import { StoredEntry } from './reportSchemas';
import { unlessMissing } from './unlessMissing';

export const DAYS_KEPT = 30;
const MAX_TEXT_LENGTH = 5000;
const MAX_BYTES_PER_DAY = 200_000_000;
/** Beyond the limit of the day, which a busy server reaches with events alone. */
const BYTES_FOR_CRASH_REPORTS = 20_000_000;

const cut = (_key: string, value: unknown) =>
  typeof value === 'string' ? value.slice(0, MAX_TEXT_LENGTH) : value;

/** JSON leaves these separators as they are, but newer versions of Node.js end a line at them. */
const onOneLine = (json: string) => json.replace(/[\u2028\u2029]/g, '\\n');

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
  private readonly write = inOrder();
  private readonly logged = new Set<string>();

  constructor(private readonly folder: string) {}

  async add({ deviceId, events, crashReports }: TelemetryBatch): Promise<void> {
    const linesOf = (kind: TelemetryEntry['kind'], entries: object[]) =>
      entries.map((entry) => `${onOneLine(JSON.stringify({ ...entry, kind, deviceId }, cut))}\n`).join('');
    const eventLines = linesOf('event', events);
    const crashLines = linesOf('crashReport', crashReports);
    await this.write(() => this.append(eventLines, crashLines));
  }

  /** Texts are safe to print. Lines that are no entry, for example one cut off by a full disk, are skipped. */
  async *read(days: number): AsyncGenerator<TelemetryEntry> {
    const first = dayName(Date.now() - (days - 1) * 24 * 60 * 60 * 1000);
    for (const name of (await this.files()).filter((file) => file >= first)) {
      const file = await open(join(this.folder, name));
      for await (const line of file.readLines()) {
        const entry = parseLine(line);
        if (entry) yield entry;
      }
    }
  }

  async erase(userIds: string[], signal?: AbortSignal): Promise<void> {
    const paths = (await this.files()).map((file) => join(this.folder, file));
    await eraseReports(paths, new Set(userIds), signal);
  }

  async dropOld(): Promise<void> {
    const first = dayName(Date.now() - DAYS_KEPT * 24 * 60 * 60 * 1000);
    const old = (await this.files()).filter((file) => file < first);
    await Promise.all(old.map((file) => rm(join(this.folder, file), { force: true })));
  }

  private async append(eventLines: string, crashLines: string): Promise<void> {
    await mkdir(this.folder, { recursive: true });
    const day = dayName(Date.now());
    const file = await open(join(this.folder, `${day}.jsonl`), 'a');
    try {
      const { size } = await file.stat();
      const all = Buffer.from(eventLines + crashLines);
      const hasRoom = size + all.length <= MAX_BYTES_PER_DAY;
      const lines = hasRoom ? all : Buffer.from(crashLines);
      if (!hasRoom) this.logOnce(`The reports of ${day} have reached their limit: events are refused.`);
      if (size + lines.length > MAX_BYTES_PER_DAY + BYTES_FOR_CRASH_REPORTS) {
        this.logOnce(`The reports of ${day} have reached their limit: crash reports are refused too.`);
        throw new RequestError('TOO_MUCH_TODAY');
      }
      // One write, so that another process cannot write in between; `appendFile` writes in pieces.
      const { bytesWritten } = await file.write(lines);
      if (bytesWritten < lines.length) throw new Error('Only a part of the reports could be written.');
      if (lines.length < all.length) throw new RequestError('TOO_MUCH_TODAY');
    } finally {
      await file.close();
    }
  }

  private logOnce(message: string): void {
    if (!this.logged.has(message)) console.error(message);
    this.logged.add(message);
  }

  /** Before the first report there is no folder. */
  private async files(): Promise<string[]> {
    return ((await readdir(this.folder).catch(unlessMissing)) ?? [])
      .filter((file) => file.endsWith('.jsonl'))
      .sort();
  }
}
