import { container } from 'tsyringe';
import { beforeEach, expect, it } from 'vitest';

import { useAuthenticationStore } from '../authentication/useAuthenticationStore';
import type { HttpServiceResponse } from '../http/HttpServiceResponse';
import { SyncIdentityUserInfoStoreCommandHandler, UpdateIdentityUserCommandHandler } from './commandHandlers';
import { SyncIdentityUserInfoStoreCommand, UpdateIdentityUserCommand } from './commands';

const userCalled = (name: string) => ({ id: 'ann', isRegistered: true, name });
const ok = <Data>(data: Data): HttpServiceResponse<Data> => ({ isSuccessful: true, statusCode: 200, data });
const refused = (errorMessage: string | null): HttpServiceResponse<never> => ({
  isSuccessful: false,
  statusCode: 400,
  error: { errorMessage, errorCode: null, correlationId: null, source: 'api' },
});

let identityApi: {
  userId: string | undefined;
  getCredentials(): { userId?: string };
  updateUser(data: object): Promise<HttpServiceResponse>;
  getUserInfo(): Promise<HttpServiceResponse>;
};

beforeEach(() => {
  identityApi = {
    userId: 'ann',
    getCredentials: () => ({ userId: identityApi.userId }),
    updateUser: async () => ok(''),
    getUserInfo: async () => ok(userCalled('Ann')),
  };
  container.reset();
  container.registerInstance('IdentityApiService', identityApi);
  const sync = new SyncIdentityUserInfoStoreCommandHandler();
  container.registerInstance('ICommandBus', { sendAsync: sync.handleAsync.bind(sync) });
  useAuthenticationStore.setState({ isAuthenticated: true, userInfo: userCalled('Old') });
});

it.each([
  ['the server takes it', ok(''), ok(userCalled('Ann')), { result: true, errorMessage: undefined }, 'Ann'],
  [
    'the server refuses',
    refused('Too long'),
    ok(userCalled('Ann')),
    { result: false, errorMessage: 'Too long' },
    'Old',
  ],
  ['it refuses without a word', refused(null), ok(''), { result: false, errorMessage: undefined }, 'Old'],
  ['only the reload fails', ok(''), refused('Later'), { result: true, errorMessage: undefined }, 'Old'],
])('changes the names when %s', async (_, update, reload, outcome, name) => {
  identityApi.updateUser = async () => update;
  identityApi.getUserInfo = async () => reload;
  const command = new UpdateIdentityUserCommand({ name: 'Ann', surname: 'Lee' });
  await new UpdateIdentityUserCommandHandler().handleAsync(command);
  expect(command).toMatchObject(outcome);
  expect(useAuthenticationStore.getState().userInfo?.name).toBe(name);
});

it('keeps the record of the newest request, and none after a sign-up or a sign-out', async () => {
  const answers: ((name: string) => void)[] = [];
  identityApi.getUserInfo = () =>
    new Promise((resolve) => answers.push((name) => resolve(ok(userCalled(name)))));
  const handler = new SyncIdentityUserInfoStoreCommandHandler();
  const sync = () => handler.handleAsync(new SyncIdentityUserInfoStoreCommand());

  const [first, second] = [sync(), sync()];
  answers[1]?.('Second');
  await second;
  answers[0]?.('First');
  await first;
  expect(useAuthenticationStore.getState().userInfo?.name).toBe('Second');

  const beforeSignUp = sync();
  useAuthenticationStore.setState({ userInfo: userCalled('Registered') });
  answers[2]?.('Anonymous');
  await beforeSignUp;
  expect(useAuthenticationStore.getState().userInfo?.name).toBe('Registered');

  const late = sync();
  identityApi.userId = undefined;
  answers[3]?.('Late');
  await late;
  expect(useAuthenticationStore.getState().userInfo?.name).toBe('Registered');
});
