import { execFile } from 'node:child_process';
import { promisify } from 'node:util';

import { root, scriptOf } from '../scripts/lib/run.mjs';

export type Settings = Record<string, string>;

/** Runs a package's command with these build settings and no others. */
export function npx([command, ...args]: [string, ...string[]], settings: Settings, cwd = root) {
  const inherited = Object.entries(process.env).filter(([name]) => !/^(EXPO_|PORT$|NODE_ENV$)/.test(name));
  const env = {
    ...Object.fromEntries(inherited),
    CI: '1',
    EXPO_OFFLINE: '1',
    EXPO_NO_DOTENV: '1',
    ...settings,
  };
  return promisify(execFile)(process.execPath, [scriptOf(command), ...args], {
    cwd,
    env: env as unknown as NodeJS.ProcessEnv,
    maxBuffer: Infinity,
  });
}
