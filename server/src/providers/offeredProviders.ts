import type { RemoteConfigValues } from '@orlenta/contract';
import type { FastifyRequest } from 'fastify';

import { isFromBrowser } from './browsers';

const KEY = 'external_authenticators_config';

function parse(text = '{}'): { configId?: unknown; availableAuthenticators?: unknown } {
  try {
    return { ...JSON.parse(text) };
  } catch {
    return {};
  }
}

/**
 * The remote configuration with only those providers that work for this caller. The operator's own list can leave out
 * more. The document is always valid: for a missing or invalid one the app would offer all providers.
 */
export function withOfferedProviders(
  values: RemoteConfigValues,
  request: FastifyRequest,
): RemoteConfigValues {
  const { configId, availableAuthenticators: wanted } = parse(values[KEY]);
  const availableAuthenticators = request.server.providers
    .filter(({ signInPage }) => signInPage || !isFromBrowser(request))
    .map(({ name }) => name)
    .filter((name) => !Array.isArray(wanted) || wanted.includes(name));
  const id = (typeof configId === 'string' && configId.trim()) || 'server-settings';
  return { ...values, [KEY]: JSON.stringify({ configId: id, availableAuthenticators }) };
}
