import { spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('../..', import.meta.url));

/** The packages of commands that have another name. */
const PACKAGES = { tsc: 'typescript', playwright: '@playwright/test' };

/** The script behind a command of an installed package, for Node.js. On Windows, `npx` can't be spawned. */
export function scriptOf(command) {
  const folder = join(root, 'node_modules', PACKAGES[command] ?? command);
  const { bin } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
  return join(folder, typeof bin === 'string' ? bin : bin[command]);
}

/**
 * Runs a command and returns its exit code and output. `quiet` suppresses printing the output; further options are
 * those of `spawn`.
 */
export function run(command, args, { quiet = false, env = {}, cwd = root, ...options } = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      ...options,
      cwd,
      env: { ...process.env, ...env },
      stdio: ['ignore', quiet ? 'pipe' : 'inherit', quiet ? 'pipe' : 'inherit'],
    });
    let output = '';
    child.stdout?.on('data', (text) => (output += text));
    child.stderr?.on('data', (text) => (output += text));
    child.on('error', (error) => resolve({ code: 1, output: `${output}${error.message}\n` }));
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
}

/** Runs a command of an installed package. */
export const runScript = (command, args, options) =>
  run(process.execPath, [scriptOf(command), ...args], options);

/** Prints a one-line error without a stack trace and exits. */
export function stop(message) {
  console.error(message);
  process.exit(1);
}

const DISK_FULL = /no space left on device|quota exceeded/i;

/** Ends after a command has failed. On a full disk, one line takes the place of its output, which can be thousands. */
export function stopAfter(output, problem, advice = '') {
  if (DISK_FULL.test(output)) stop(`${problem}: the disk is full. Free some space, and run this again.`);
  stop(`${output}\n${problem}.${advice}`);
}
