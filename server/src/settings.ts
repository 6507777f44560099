import { existsSync } from 'node:fs';
import { isIP } from 'node:net';
import { join, resolve } from 'node:path';

import type { ServerOptions } from './index';
import { readProviderSettings } from './providers/settings';

const root = join(import.meta.dirname, '../..');

/** Relative paths are resolved against the repository root, whichever command reads them. */
export const dataDirOf = (env: NodeJS.ProcessEnv) => resolve(root, env.DATA_DIR || '.data');

export const webDirOf = (env: NodeJS.ProcessEnv) => resolve(root, env.WEB_DIR || 'dist/web');

const USER_WITH_PASSWORD = String.raw`(([^/?#%]|%[\da-f]{2})*@)?`;
const DATABASE_ADDRESS = new RegExp(`^postgres(ql)?://${USER_WITH_PASSWORD}[^@#]*$`, 'i');
const SMTP_ADDRESS = new RegExp(`^smtps?://${USER_WITH_PASSWORD}[^@#]*$`, 'i');

/** The value is not quoted in the message: it may hold a password. */
const notAnAddress = (name: string, example: string) =>
  new Error(
    `${name} must be an address such as ${example}, with special characters in the user and the password percent-encoded (# is %23, / is %2F).`,
  );

function readDatabaseUrl({ DATABASE_URL: url }: NodeJS.ProcessEnv): string | undefined {
  if (!url) return undefined;
  // An address without a host is valid for PostgreSQL, whose socket is named in a parameter.
  if (!DATABASE_ADDRESS.test(url) || !URL.canParse(url.replace('@/', '@localhost/')))
    throw notAnAddress('DATABASE_URL', 'postgres://user:password@localhost/orlenta');
  return url;
}

/** The names that stand for private networks. */
const NETWORK_NAMES = ['loopback', 'linklocal', 'uniquelocal'];

function readTrustedProxy({ TRUSTED_PROXY: value }: NodeJS.ProcessEnv): string | undefined {
  if (!value) return undefined;
  const isAddress = (part: string) => isIP(part.replace(/\/\d+$/, '')) > 0 || NETWORK_NAMES.includes(part);
  if (!value.split(',').every((part: string) => isAddress(part.trim())))
    throw new Error(`TRUSTED_PROXY must be the proxy's IP address, for example 127.0.0.1, not "${value}".`);
  return value;
}

function readSmtp({ SMTP_URL: url, MAIL_FROM: from }: NodeJS.ProcessEnv): ServerOptions['smtp'] {
  if (!url && !from) return undefined;
  if (!url || !from) throw new Error('SMTP_URL and MAIL_FROM must be set together.');
  if (!SMTP_ADDRESS.test(url) || !URL.canParse(url))
    throw notAnAddress('SMTP_URL', 'smtps://user:password@mail.example');
  return { url, from };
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
  const staticDir = webDirOf(env);
  return {
    host: env.HOST || 'localhost',
    port,
    dataDir: dataDirOf(env),
    databaseUrl: readDatabaseUrl(env),
    staticDir: existsSync(join(staticDir, 'index.html')) ? staticDir : undefined,
    publicUrl: readPublicUrl(env),
    trustedProxy: readTrustedProxy(env),
    smtp: readSmtp(env),
    providers: readProviderSettings(env),
  };
}
