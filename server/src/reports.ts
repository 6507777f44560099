import { join } from 'node:path';

import type { CrashReport } from '@orlenta/contract';

import { Telemetry, type TelemetryEntry } from './operations/Telemetry';
import { dataDirOf } from './settings';

const days = Number(process.argv[2] ?? 1);
if (!Number.isInteger(days) || days < 1) {
  console.error('Give the number of days to look back, for example: npm run reports -w server 7');
  process.exit(1);
}

function countNames(names: string[]): string[] {
  const counts = new Map<string, number>();
  for (const name of names) counts.set(name, (counts.get(name) ?? 0) + 1);
  return [...counts]
    .sort(([, a], [, b]) => b - a)
    .map(([name, count]) => `${String(count).padStart(6)}  ${name}`);
}

function describe({ date, tag, message, stack, context }: CrashReport): string {
  const lines = [`${date}  ${tag}`, message, ...(stack?.split('\n').slice(1, 6) ?? [])];
  return [...lines, ...context.map(({ label, data = '' }) => `${label}: ${data}`)].join('\n    ');
}

const only = <Kind extends TelemetryEntry['kind']>(entries: TelemetryEntry[], kind: Kind) =>
  entries.filter((entry): entry is Extract<TelemetryEntry, { kind: Kind }> => entry.kind === kind);

const entries = await new Telemetry(join(dataDirOf(process.env), 'reports')).read(days);
const crashReports = only(entries, 'crashReport');
const events = only(entries, 'event');

console.log([`Crash reports: ${crashReports.length}`, ...crashReports.map(describe)].join('\n\n'));
console.log([`\nEvents: ${events.length}`, ...countNames(events.map(({ name }) => name))].join('\n'));
