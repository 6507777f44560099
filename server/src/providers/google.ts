import { idTokenVerifier, type Provider, type Reroute } from './Provider';

export interface GoogleSettings {
  webClientId: string;
  iosClientId?: string;
}

export function google({ webClientId, iosClientId }: GoogleSettings, reroute: Reroute): Provider {
  const verify = idTokenVerifier(reroute('https://www.googleapis.com/oauth2/v3/certs'), [
    'https://accounts.google.com',
    'accounts.google.com',
  ]);
  const audience = iosClientId ? [webClientId, iosClientId] : [webClientId];
  return {
    name: 'Google',
    grants: { google: (idToken) => verify(idToken, audience) },
    signInPage: {
      url: reroute('https://accounts.google.com/o/oauth2/v2/auth'),
      query: {
        client_id: webClientId,
        response_type: 'id_token',
        scope: 'openid profile',
        prompt: 'select_account',
      },
    },
  };
}
