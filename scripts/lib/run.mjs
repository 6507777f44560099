import { spawn } from 'node:child_process';

export const root = new URL('../..', import.meta.url).pathname;

/** Runs a command and answers with its exit code and what it printed. `quiet` keeps that off the screen. */
export function run(command, args, { quiet = false, env = {}, cwd = root } = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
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

/** One line for the person at the terminal, then the end: no stack. */
export function stop(message) {
  console.error(message);
  process.exit(1);
}
