import {
  fetchFromProvider,
  type Identity,
  idTokenVerifier,
  type Provider,
  refusal,
  type Reroute,
} from './Provider';

export interface FacebookSettings {
  appId: string;
  appSecret: string;
}

interface Inspection {
  data?: { is_valid?: boolean; type?: string; app_id?: string; user_id?: string; expires_at?: number };
}

export function facebook({ appId, appSecret }: FacebookSettings, reroute: Reroute): Provider {
  const verify = idTokenVerifier(reroute('https://limited.facebook.com/.well-known/oauth/openid/jwks/'), [
    'https://www.facebook.com',
    'https://facebook.com',
  ]);
  const graph = <Answer>(path: string, query: Record<string, string>) =>
    fetchFromProvider<Answer>(
      `${reroute(`https://graph.facebook.com/${path}`)}?${new URLSearchParams(query)}`,
    );

  /** An access token is opaque, and one that was issued to any other app would also name a user. */
  async function inspect(token: string): Promise<Identity> {
    const { data = {} } = await graph<Inspection>('debug_token', {
      input_token: token,
      access_token: `${appId}|${appSecret}`,
    });
    // 0 means that the token never expires.
    const isExpired = !!data.expires_at && data.expires_at * 1000 <= Date.now();
    if (!data.is_valid || data.type !== 'USER' || data.app_id !== appId || !data.user_id || isExpired)
      throw refusal();
    const profile = await graph<{ first_name?: string; last_name?: string }>('me', {
      fields: 'first_name,last_name',
      access_token: token,
    }).catch(() => undefined);
    return {
      subject: data.user_id,
      name: profile?.first_name,
      surname: profile?.last_name,
      // Facebook may ignore blanks that somebody has added to the token.
      token: {
        id: token.replace(/\W/g, ''),
        endsAt: data.expires_at ? new Date(data.expires_at * 1000) : undefined,
      },
    };
  }

  return {
    name: 'Facebook',
    // Both kinds of token name a person by the same identifier.
    grants: { facebook: inspect, facebook_limited: (idToken) => verify(idToken, [appId]) },
    signInPage: {
      url: reroute('https://www.facebook.com/dialog/oauth'),
      query: { client_id: appId, response_type: 'token', scope: 'public_profile', display: 'popup' },
    },
  };
}
