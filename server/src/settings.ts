import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';

import type { ServerOptions } from './index';
import { readProviderSettings } from './providers/settings';

const root = join(import.meta.dirname, '../..');

/** Relative paths are resolved against the repository root, whichever command reads them. */
export const dataDirOf = (env: NodeJS.ProcessEnv) => resolve(root, env.DATA_DIR || '.data');

function readSmtp({ SMTP_URL: url, MAIL_FROM: from }: NodeJS.ProcessEnv): ServerOptions['smtp'] {
  if (!url && !from) return undefined;
  if (!url || !from) throw new Error('SMTP_URL and MAIL_FROM must be set together.');
  // The value is not quoted: it may hold a password.
  if (!/^smtps?:\/\//.test(url) || !URL.canParse(url))
    throw new Error('SMTP_URL must be an address that begins with smtp:// or smtps://.');
  return { url, from };
}

function readSilentAccountLimit({ SILENT_ACCOUNT_LIMIT: value }: NodeJS.ProcessEnv): number | undefined {
  if (!value) return undefined;
  if (!/^[1-9]\d{0,8}$/.test(value))
    throw new Error(`SILENT_ACCOUNT_LIMIT must be a number from 1 on, not "${value}".`);
  return Number(value);
}

function readPublicUrl({ PUBLIC_URL: url }: NodeJS.ProcessEnv): string | undefined {
  if (!url) return undefined;
  if (!/^https?:\/\//.test(url) || !URL.canParse(url))
    throw new Error(`PUBLIC_URL must be an address that begins with https:// or http://, not "${url}".`);
  return url.replace(/\/$/, '');
}

/** Reads the settings from the environment; all of them are optional. */
export function readSettings(env: NodeJS.ProcessEnv): ServerOptions {
  const port = Number(env.PORT || 4300);
  if (!Number.isInteger(port) || port < 0 || port > 65535) {
    throw new Error(`PORT must be a number from 0 to 65535, not "${env.PORT}".`);
  }
  const staticDir = resolve(root, env.WEB_DIR || 'dist/web');
  return {
    host: env.HOST || 'localhost',
    port,
    dataDir: dataDirOf(env),
    databaseUrl: env.DATABASE_URL || undefined,
    staticDir: existsSync(staticDir) ? staticDir : undefined,
    publicUrl: readPublicUrl(env),
    trustedProxy: env.TRUSTED_PROXY || undefined,
    silentAccountLimit: readSilentAccountLimit(env),
    smtp: readSmtp(env),
    providers: readProviderSettings(env),
  };
}
