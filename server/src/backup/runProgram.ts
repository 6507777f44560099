import { execFile } from 'node:child_process';
import { promisify } from 'node:util';

/** Aborted when the command is stopped, so that it removes what is incomplete before it ends. */
export const stopping = new AbortController();

/** On a full disk, tar writes a line for each file. */
const MAX_ERROR_LINES = 5;

/** Runs a program of the system and returns its output. When it fails, the error says what the program has written. */
export async function runProgram(
  name: string,
  args: string[],
  env: Record<string, string> = {},
): Promise<string> {
  const { signal } = stopping;
  try {
    const options = { env: { ...process.env, ...env }, maxBuffer: Infinity, signal };
    return (await promisify(execFile)(name, args, options)).stdout;
  } catch (error) {
    signal.throwIfAborted();
    const { code, stderr, message } = error as NodeJS.ErrnoException & { stderr?: string };
    if (code === 'ENOENT') throw new Error(`the program ${name} is not installed`);
    const lines = (stderr?.trim() || message).split('\n');
    const shown = lines.slice(0, MAX_ERROR_LINES).join('\n');
    throw new Error(`${name} failed: ${shown}${lines.length > MAX_ERROR_LINES ? '\n…' : ''}`);
  }
}
