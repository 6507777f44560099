import { appendFile, mkdir, readdir, readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';

import type { CrashReport, TelemetryBatch, TelemetryEvent } from '@orlenta/contract';

const DAYS_KEPT = 30;
const LONGEST_TEXT = 5000;

const cut = (_key: string, value: unknown) =>
  typeof value === 'string' ? value.slice(0, LONGEST_TEXT) : value;

type Entry<Kind extends string, Content> = Content & { kind: Kind; deviceId: string };
export type TelemetryEntry = Entry<'event', TelemetryEvent> | Entry<'crashReport', CrashReport>;

const dayName = (time: number) => new Date(time).toISOString().slice(0, 10);

/** Events and crash reports, one file a day with an entry a line: readable while the server runs, and by any tool. */
export class Telemetry {
  constructor(private readonly folder: string) {}

  async add({ deviceId, events, crashReports }: TelemetryBatch): Promise<void> {
    const entries: TelemetryEntry[] = [
      ...events.map((event) => ({ kind: 'event' as const, deviceId, ...event })),
      ...crashReports.map((report) => ({ kind: 'crashReport' as const, deviceId, ...report })),
    ];
    await mkdir(this.folder, { recursive: true });
    const lines = entries.map((entry) => `${JSON.stringify(entry, cut)}\n`).join('');
    await appendFile(join(this.folder, `${dayName(Date.now())}.jsonl`), lines);
  }

  async read(days: number): Promise<TelemetryEntry[]> {
    const first = dayName(Date.now() - (days - 1) * 24 * 60 * 60 * 1000);
    const files = (await this.files()).filter((file) => file >= first);
    const texts = await Promise.all(files.map((file) => readFile(join(this.folder, file), 'utf8')));
    return texts.flatMap((text) =>
      text
        .split('\n')
        .filter(Boolean)
        .map((line) => JSON.parse(line)),
    );
  }

  async dropOld(): Promise<void> {
    const first = dayName(Date.now() - DAYS_KEPT * 24 * 60 * 60 * 1000);
    const old = (await this.files()).filter((file) => file < first);
    await Promise.all(old.map((file) => rm(join(this.folder, file))));
  }

  private async files(): Promise<string[]> {
    return (await readdir(this.folder).catch(() => [])).sort();
  }
}
