import { join } from 'node:path';
import { parseArgs } from 'node:util';

import { listCrashReports, formatTimelines } from './operations/timelines';
import { Telemetry } from './operations/Telemetry';
import { dataDirOf } from './settings';

const USAGE =
  'Usage: npm run reports -- [days to look back] [--channel firebase] [--device <id>] [--verbose]';

function readArguments() {
  try {
    const { values, positionals } = parseArgs({
      allowPositionals: true,
      options: { channel: { type: 'string' }, device: { type: 'string' }, verbose: { type: 'boolean' } },
    });
    const days = Number(positionals[0] ?? 1);
    if (Number.isInteger(days) && days >= 1) return { ...values, days };
  } catch {
    // An unknown option gets the usage line too.
  }
  console.error(USAGE);
  process.exit(1);
}

const { days, channel, device, verbose } = readArguments();
const stored = await new Telemetry(join(dataDirOf(process.env), 'reports')).read(days);
const entries = stored.filter(({ deviceId }) => !device || deviceId === device);

const events = entries.filter((entry) => entry.kind === 'event');
console.log(formatTimelines(events, { channel, isVerbose: verbose }));

if (!channel) {
  const crashReports = entries.filter((entry) => entry.kind === 'crashReport');
  console.log(`\n${listCrashReports(crashReports)}`);
}
