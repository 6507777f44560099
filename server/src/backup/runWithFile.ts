import type { ServerOptions } from '../index';
import { fromHere, readCommand, stop } from '../readCommand';
import { readSettings } from '../settings';
import { stopping } from './runProgram';

/** Runs one of the two commands. `DATA_DIR` has no default here: that would be another folder than the service's. */
export async function runWithFile(
  command: string,
  work: (settings: ServerOptions, file: string) => Promise<string>,
): Promise<void> {
  const usage = `Usage: npm run ${command} -- --settings=<the service's settings> <file>`;
  const { positionals, env } = readCommand(usage);
  const [name, ...others] = positionals;
  if (!name || others.length > 0) stop(usage);
  if (!env.DATA_DIR) stop(`DATA_DIR is not set.\n${usage}`);
  const file = fromHere(name);
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'])
    process.on(signal, () => stopping.abort(new Error(`it was stopped (${signal})`)));
  try {
    console.log(`The ${command} is complete: ${await work(readSettings(env), file)}. File: ${file}`);
  } catch (error) {
    stop(`The ${command} failed: ${(error as Error).message}`);
  }
}
