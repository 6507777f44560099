import type { KeyObject } from 'node:crypto';

import { SignJWT } from 'jose';

import type { Database } from '../database/openDatabase';
import { exchangeOnce } from './exchangedCodes';
import { fetchFromProvider, idTokenVerifier, type Provider, refusal, type Reroute } from './Provider';

export interface AppleSettings {
  /** The bundle identifier of the iOS app. */
  clientId: string;
  /** The Services ID, for browsers. */
  serviceId?: string;
  teamId: string;
  keyId: string;
  privateKey: KeyObject;
}

const APPLE = 'https://appleid.apple.com';

/** Apple hands the app a one-time code, which the server exchanges for an identity token. */
export function apple(settings: AppleSettings, reroute: Reroute, db: Database): Provider {
  const { serviceId, teamId, keyId, privateKey } = settings;
  const verify = idTokenVerifier(reroute(`${APPLE}/auth/keys`), [APPLE]);

  const clientSecretFor = (clientId: string) =>
    new SignJWT()
      .setProtectedHeader({ alg: 'ES256', kid: keyId })
      .setIssuer(teamId)
      .setSubject(clientId)
      .setAudience(APPLE)
      .setIssuedAt()
      .setExpirationTime('5m')
      .sign(privateKey);

  async function exchange(code: string, browserRedirect?: string) {
    const clientId = browserRedirect ? serviceId : settings.clientId;
    if (!clientId) throw refusal();
    const { id_token: idToken = '' } = await fetchFromProvider<{ id_token?: string }>(
      reroute(`${APPLE}/auth/token`),
      {
        method: 'POST',
        body: new URLSearchParams({
          grant_type: 'authorization_code',
          code,
          client_id: clientId,
          client_secret: await clientSecretFor(clientId),
          ...(browserRedirect && { redirect_uri: browserRedirect }),
        }),
      },
    );
    return (await verify(idToken, [clientId])).subject;
  }

  return {
    name: 'Apple',
    grants: { apple: exchangeOnce(db, exchange) },
    // No scope is requested: Apple would then post its response to the server, where the pop-up cannot read it.
    signInPage: serviceId
      ? {
          url: reroute(`${APPLE}/auth/authorize`),
          query: { client_id: serviceId, response_type: 'code', response_mode: 'fragment' },
        }
      : undefined,
  };
}
