import { execFile } from 'node:child_process';
import { promisify } from 'node:util';

/** Aborted when the command is stopped, so that it removes what is incomplete before it ends. */
export const stopping = new AbortController();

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
    throw new Error(`${name} failed: ${stderr?.trim() || message}`);
  }
}
