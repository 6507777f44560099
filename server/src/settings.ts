import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';

import type { ServerOptions } from './index';

const builtWeb = join(import.meta.dirname, '../../dist/web');

/** Reads the settings of a run from its environment; a laptop needs none of them. */
export function readSettings(env: NodeJS.ProcessEnv): ServerOptions {
  const port = Number(env.PORT || 4300);
  if (!Number.isInteger(port) || port < 0 || port > 65535) {
    throw new Error(`PORT must be a number from 0 to 65535, not "${env.PORT}".`);
  }
  const staticDir = env.WEB_DIR ? resolve(env.WEB_DIR) : builtWeb;
  return {
    host: env.HOST || 'localhost',
    port,
    dataDir: resolve(env.DATA_DIR || '.data'),
    databaseUrl: env.DATABASE_URL || undefined,
    staticDir: existsSync(staticDir) ? staticDir : undefined,
  };
}
