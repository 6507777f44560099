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
// Ctrl-C reaches both processes; this one waits until the server has closed its database and exited.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
server.on('close', (code) => process.exit(code ?? 0));
