import { onTestFinished, vi } from 'vitest';

import { LumetraIdentityAPIService } from '../identity/LumetraIdentityAPIService';
import { PromiseRetrier } from '../http/PromiseRetrier';
import { bindFakes } from './fakes';
import { type BROKEN, startLocalServer, type ReceivedRequest, type Reply } from './localServer';

export const KEY = 'credentials';
export const ANN = { id: 'ann', isRegistered: false };
export const NEW_TOKENS = {
  access_token: 'new',
  refresh_token: 'next',
  expires_date: '2999-01-01T00:00:00Z',
  UserId: 'ann',
};

export const refusal = (status: number): Reply => ({
  status,
  body: { errorCode: 'NO', errorMessage: 'No.' },
});

const stored = (expireDateIso: string) => ({
  accessToken: 'old',
  refreshToken: 'secret-refresh',
  expireDateIso,
  userId: 'ann',
});
export const EXPIRED = stored('2020-01-01T00:00:00Z');
export const VALID = stored('2999-01-01T00:00:00Z');

export type Answer = Reply | typeof BROKEN;
export type Answers = { token?: Answer; user?: Answer; beforeToken?: () => Promise<void> };

/** A server that accepts only the token "new", and a client that starts with the stored credentials. */
export async function startIdentityClient(credentials: object | undefined, answers: Answers = {}) {
  const answer = async ({ path, headers }: ReceivedRequest): Promise<Answer> => {
    if (path === '/auth/token') await answers.beforeToken?.();
    if (path === '/auth/token') return answers.token ?? { status: 200, body: NEW_TOKENS };
    if (path === '/api/v1/user' && answers.user) return answers.user;
    if (headers.authorization !== 'Bearer new')
      return { status: 401, body: { errorMessage: 'Who are you?' } };
    return { status: 200, body: path === '/api/v1/user' ? ANN : { path } };
  };
  const server = await startLocalServer(answer);
  onTestFinished(async () => void (await server.stop()));
  const fakes = bindFakes(server.url);
  vi.spyOn(PromiseRetrier.prototype, 'wait').mockResolvedValue();
  if (credentials) fakes.keychain.set(KEY, credentials);
  const client = new LumetraIdentityAPIService();
  const init = () => client.init({ keychainKey: KEY });
  await init();
  const asked = (path: string) => server.requests.filter((request) => request.path === path);
  return { ...fakes, requests: server.requests, client, init, answers, asked };
}
