import { generateKeyPairSync } from 'node:crypto';
import { once } from 'node:events';
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';

import { type JWTPayload, jwtVerify, SignJWT } from 'jose';

import type { ProviderSettings } from '../providers/settings';

type Answer = [status: number, body: object];

/** Apple, Google and Facebook on one local port. It checks our credentials as they do. */
export async function startFakeProviders() {
  const signingKeys = generateKeyPairSync('rsa', { modulusLength: 2048 });
  const appleKeys = generateKeyPairSync('ec', { namedCurve: 'P-256' });
  /** Apple's one-time codes, each with the identity token that it gives. */
  const appleCodes = new Map<string, string>();
  /** Facebook's access tokens, each with its inspection result. */
  const facebookTokens = new Map<string, object>();
  const state = { isDown: false };

  const keys: Answer = [200, { keys: [{ ...signingKeys.publicKey.export({ format: 'jwk' }), kid: 'key' }] }];

  /** Valid for an hour, unless the claims say otherwise. */
  const idToken = (claims: JWTPayload, key = signingKeys.privateKey) =>
    new SignJWT({ exp: Math.floor(Date.now() / 1000) + 3600, ...claims })
      .setProtectedHeader({ alg: 'RS256', kid: 'key' })
      .sign(key);

  async function exchangeAppleCode(form: URLSearchParams): Promise<Answer> {
    const rules = {
      issuer: 'TEAM',
      subject: form.get('client_id') ?? '',
      audience: 'https://appleid.apple.com',
    };
    const isOurs = await jwtVerify(form.get('client_secret') ?? '', appleKeys.publicKey, rules).catch(
      () => false,
    );
    const code = form.get('code') ?? '';
    const token = appleCodes.get(code);
    const lacksRedirect =
      form.get('client_id') === 'apple-web' && !form.get('redirect_uri')?.endsWith('/auth/callback');
    if (!isOurs || lacksRedirect || !appleCodes.delete(code)) return [400, { error: 'invalid_grant' }];
    return [200, { id_token: token }];
  }

  async function answer(request: IncomingMessage): Promise<Answer> {
    if (state.isDown) return [503, {}];
    const { pathname, searchParams: query } = new URL(request.url!, 'http://provider');
    switch (pathname) {
      case '/www.googleapis.com/oauth2/v3/certs':
      case '/appleid.apple.com/auth/keys':
      case '/limited.facebook.com/.well-known/oauth/openid/jwks/':
        return keys;
      case '/appleid.apple.com/auth/token':
        return exchangeAppleCode(new URLSearchParams(await text(request)));
      case '/graph.facebook.com/debug_token':
        if (query.get('access_token') !== 'facebook-app|secret') return [400, {}];
        return [200, { data: facebookTokens.get(query.get('input_token') ?? '') ?? { is_valid: false } }];
      case '/graph.facebook.com/me':
        return [200, { first_name: 'Fay', last_name: 'Book' }];
      default:
        return [404, {}];
    }
  }

  /** Google's page in a pop-up: two links sign in, as one person or another, and one cancels. */
  async function googlePage(query: URLSearchParams): Promise<string> {
    const [aud, nonce] = [query.get('client_id')!, query.get('nonce')];
    const back = `${query.get('redirect_uri')}#state=${query.get('state')}`;
    const signInAs = (name: string) =>
      idToken({
        ...{ iss: 'https://accounts.google.com', aud, nonce, sub: name },
        ...{ given_name: name, family_name: 'Berg' },
      });
    return `<a href="${back}&id_token=${await signInAs('Gil')}">Allow</a>
      <a href="${back}&id_token=${await signInAs('Bo')}">Use another account</a>
      <a href="${back}&error=access_denied">Deny</a>`;
  }

  const server = createServer((request, response) => {
    const { pathname, searchParams } = new URL(request.url!, 'http://provider');
    if (pathname === '/accounts.google.com/o/oauth2/v2/auth') {
      void googlePage(searchParams).then((page) =>
        response.writeHead(200, { 'Content-Type': 'text/html' }).end(page),
      );
      return;
    }
    void answer(request).then(([status, body]) =>
      response.writeHead(status, { 'Content-Type': 'application/json' }).end(JSON.stringify(body)),
    );
  }).listen(0, '127.0.0.1');
  await once(server, 'listening');
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

  const settings = {
    google: { webClientId: 'google-web', iosClientId: 'google-ios' },
    apple: {
      clientId: 'apple-app',
      serviceId: 'apple-web',
      teamId: 'TEAM',
      keyId: 'KEY',
      privateKey: appleKeys.privateKey,
    },
    facebook: { appId: 'facebook-app', appSecret: 'secret' },
    reroute: (address) => address.replace('https:/', url),
  } satisfies ProviderSettings;

  return {
    settings,
    state,
    appleCodes,
    facebookTokens,
    idToken,
    close: () => void server.close().closeAllConnections(),
  };
}
