import { createRemoteJWKSet, errors, type JWTPayload, jwtVerify } from 'jose';

import { RequestError } from '../http/RequestError';

/** The caller's identity according to a provider. */
export interface Identity {
  subject: string;
  name?: string;
  surname?: string;
  /** What identifies the token, however it is spelled, and its end, if it has one. */
  token: { id: string; endsAt?: Date; worksOnce?: boolean };
}

export interface Provider {
  /** As the app's remote configuration names it. */
  name: 'Apple' | 'Google' | 'Facebook';
  /** By grant type. Each refuses a token that the provider did not issue for this app, or that has expired. */
  grants: Record<string, (token: string, browserRedirect?: string, guestId?: string) => Promise<Identity>>;
  /** Where a browser signs in. Absent when the provider is set up for phones only. */
  signInPage?: { url: string; query: Record<string, string> };
}

/** Maps a provider's URL to the one that is requested; tests point it at a fake provider. */
export type Reroute = (url: string) => string;

const TIMEOUT_MS = 10_000;

export const refusal = () => new RequestError('CODE_NOT_VALID');

/** Fetches a provider's JSON response. A provider outage is not reported as a rejected token. */
export async function fetchFromProvider<Answer>(url: string, init?: RequestInit): Promise<Answer> {
  const response = await fetch(url, { ...init, signal: AbortSignal.timeout(TIMEOUT_MS) }).catch(
    () => undefined,
  );
  if (response?.status === 400) throw refusal();
  const answer: unknown = response?.ok && (await response.json().catch(() => undefined));
  if (!answer) throw new RequestError('UNAVAILABLE');
  return answer as Answer;
}

const BAD_TOKEN_ERRORS = [
  errors.JWSInvalid,
  errors.JWTInvalid,
  errors.JWSSignatureVerificationFailed,
  errors.JWTClaimValidationFailed,
  errors.JWTExpired,
  errors.JWKSNoMatchingKey,
  errors.JWKSMultipleMatchingKeys,
  errors.JOSEAlgNotAllowed,
  errors.JOSENotSupported,
];

const textOf = (claim: unknown) => (typeof claim === 'string' ? claim : undefined);

/** Checks an OpenID token: signature, issuer, audience and expiry. The provider's keys are cached. */
export function idTokenVerifier(keysUrl: string, issuer: string[]) {
  const keys = createRemoteJWKSet(new URL(keysUrl), { timeoutDuration: TIMEOUT_MS });
  return async (token: string, audience: string[]): Promise<Identity> => {
    let claims: JWTPayload;
    try {
      const rules = { issuer, audience, algorithms: ['RS256'], requiredClaims: ['exp'], clockTolerance: 30 };
      claims = (await jwtVerify(token, keys, rules)).payload;
    } catch (error) {
      throw BAD_TOKEN_ERRORS.some((kind) => error instanceof kind)
        ? refusal()
        : new RequestError('UNAVAILABLE');
    }
    const subject = textOf(claims.sub);
    if (!subject) throw refusal();
    return {
      subject,
      name: textOf(claims.given_name),
      surname: textOf(claims.family_name),
      // Without the signature, whose last letter has several equivalents.
      token: { id: token.slice(0, token.lastIndexOf('.')), endsAt: new Date(claims.exp! * 1000) },
    };
  };
}
