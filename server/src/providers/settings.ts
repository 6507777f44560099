import { createPrivateKey } from 'node:crypto';

import type { Database } from '../database/openDatabase';
import { apple, type AppleSettings } from './apple';
import { facebook, type FacebookSettings } from './facebook';
import { google, type GoogleSettings } from './google';
import type { Provider, Reroute } from './Provider';

export interface ProviderSettings {
  apple?: AppleSettings;
  google?: GoogleSettings;
  facebook?: FacebookSettings;
  reroute?: Reroute;
}

/** The providers that have their settings. */
export function createProviders(
  db: Database,
  { reroute = (url) => url, ...settings }: ProviderSettings = {},
): Provider[] {
  return [
    settings.google && google(settings.google, reroute),
    settings.apple && apple(settings.apple, reroute, db),
    settings.facebook && facebook(settings.facebook, reroute),
  ].filter((provider) => provider !== undefined);
}

/** Undefined when none of the variables is set; throws when only some are. */
function allOrNone<Field extends string>(env: NodeJS.ProcessEnv, variables: Record<Field, string>) {
  const names = Object.values<string>(variables);
  if (names.every((name) => !env[name])) return undefined;
  if (names.some((name) => !env[name])) throw new Error(`${names.join(', ')} must be set together.`);
  const values = Object.entries<string>(variables).map(([field, name]) => [field, env[name]]);
  return Object.fromEntries(values) as Record<Field, string>;
}

function readAppleKey(pem: string) {
  try {
    return createPrivateKey(pem.replaceAll('\\n', '\n'));
  } catch {
    throw new Error('APPLE_PRIVATE_KEY must hold the text of a .p8 file.');
  }
}

export function readProviderSettings(env: NodeJS.ProcessEnv): ProviderSettings {
  const appleKeys = allOrNone(env, {
    clientId: 'APPLE_CLIENT_ID',
    teamId: 'APPLE_TEAM_ID',
    keyId: 'APPLE_KEY_ID',
    privateKey: 'APPLE_PRIVATE_KEY',
  });
  const { GOOGLE_WEB_CLIENT_ID: webClientId, GOOGLE_IOS_CLIENT_ID: iosClientId } = env;
  return {
    apple: appleKeys && {
      ...appleKeys,
      privateKey: readAppleKey(appleKeys.privateKey),
      serviceId: env.APPLE_SERVICE_ID,
    },
    google: webClientId ? { webClientId, iosClientId } : undefined,
    facebook: allOrNone(env, { appId: 'FACEBOOK_APP_ID', appSecret: 'FACEBOOK_APP_SECRET' }),
  };
}
