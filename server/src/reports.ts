import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { ReportSummary } from './operations/ReportSummary';
import { Telemetry } from './operations/Telemetry';
import { type DeviceEvent, formatTimelines } from './operations/timelines';
import { readCommand, stop } from './readCommand';
import { dataDirOf } from './settings';

const USAGE = `Usage: npm run reports -- [--settings=<the service's settings>] [days to look back]
  --device=<id>     what happened on one device, in order
  --channel=<name>  only the events that one channel received
  --verbose         with the parameters that every event has`;

const { chosen, positionals, env } = readCommand(USAGE, {
  device: { type: 'string' },
  channel: { type: 'string' },
  verbose: { type: 'boolean' },
});
const days = Number(positionals[0] ?? 1);
if (!Number.isInteger(days) || days < 1 || positionals.length > 1) stop(USAGE);

const { device, channel, verbose } = chosen;
const dataDir = dataDirOf(env);
if (!existsSync(dataDir)) stop(`There is no folder ${dataDir}.\n${USAGE}`);
const folder = join(dataDir, 'reports');
const summary = new ReportSummary();
const timeline: DeviceEvent[] = [];
try {
  for await (const entry of new Telemetry(folder).read(days)) {
    if (device && entry.deviceId !== device) continue;
    if (channel && (entry.kind !== 'event' || entry.channel !== channel)) continue;
    summary.add(entry);
    if (device && entry.kind === 'event') timeline.push(entry);
  }
} catch (error) {
  stop(`The reports cannot be read: ${(error as Error).message}\n${USAGE}`);
}

console.log(`${folder}, ${days === 1 ? 'today' : `the last ${days} days`} (UTC)\n`);
console.log(device ? formatTimelines(timeline, { isVerbose: verbose === true }) : summary.listEvents());
if (!channel) console.log(`\n${summary.listCrashReports()}`);
