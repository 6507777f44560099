import { spawn } from 'node:child_process';

import { installPackages } from './lib/install.mjs';
import { root, scriptOf } from './lib/run.mjs';

await installPackages();

const options = { cwd: root, stdio: 'inherit' };
const env = { ...process.env, EXPO_PUBLIC_ENVIRONMENT: process.env.EXPO_PUBLIC_ENVIRONMENT ?? 'ANDROID_DEV' };
const programs = [
  spawn(
    process.execPath,
    ['--import', 'tsx', '--watch-path=server/src', '--watch-preserve-output', 'server/src/main.ts'],
    options,
  ),
  spawn(process.execPath, [scriptOf('expo'), 'start', '--web'], { ...options, env }),
];
const killAll = () => programs.forEach((program) => program.kill());
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, killAll);
for (const program of programs) program.on('close', killAll);
