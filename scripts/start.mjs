import { spawn } from 'node:child_process';

import { buildWebWhenStale } from './lib/build.mjs';
import { installPackages } from './lib/install.mjs';
import { root } from './lib/run.mjs';

await installPackages();
await buildWebWhenStale();

const server = spawn(process.execPath, ['--import', 'tsx', 'server/src/main.ts'], {
  cwd: root,
  stdio: 'inherit',
});
// The terminal sends Ctrl-C to both; the server closes its data and this one ends with it.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
server.on('close', (code) => process.exit(code ?? 0));
