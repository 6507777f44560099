import type { Habit, HabitItem } from '@orlenta/contract';
import { LumetraPubSub, LumetraPubSubToken, useAuthenticationStore } from '@orlenta/lumetra';
import { afterEach, expect, it, vi } from 'vitest';

import type { AppApiService } from '#/services/api/AppApiService';

import { everyDay } from '../support/everyDay';
import { startApp } from './startApp';
import { runUnreliableNetwork } from './unreliableNetwork';

const network = runUnreliableNetwork();

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

type App = Awaited<ReturnType<typeof startApp>>;

const HOUR = 60 * 60 * 1000;
const passTime = (ms: number) => vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + ms });

const titles = async (appApi: AppApiService) =>
  (await appApi.get<Habit[]>('/api/v1/habit/list')).data?.map(({ title }) => title).sort();

async function startWithHabit(title: string) {
  const app = await startApp(network.url);
  await app.authentication.authWithSilentUser();
  const { data } = await app.appApi.post<Habit[]>('/api/v1/habit', [everyDay(title)]);
  return { ...app, habitId: data?.[0]?.id };
}

it("keeps an anonymous user's habits over a restart, an outage and a sign-in", async () => {
  const registered = await startWithHabit('Swim');
  const account = { email: 'ann@example.org', name: 'Ann', surname: 'Lee', password: 'long enough' };
  expect((await registered.identityApi.registerMatch(account)).isSuccessful).toBe(true);

  const first = await startWithHabit('Read');
  const userId = first.identityApi.getCredentials()?.userId;
  await network.stopBackEnd();
  const offline = await startApp(network.url, first.device);
  expect(offline.identityApi.getCredentials()?.userId).toBe(userId);
  expect(await offline.authentication.logout()).toEqual({
    isSuccessful: false,
    errorMessage: 'localized global_serverErrorScreen_title_text',
  });
  await network.startBackEnd();

  const { authentication, appApi, device } = await startApp(network.url, first.device);
  expect(useAuthenticationStore.getState()).toMatchObject({
    isAuthenticated: true,
    userInfo: { id: userId },
  });
  expect(await titles(appApi)).toEqual(['Read']);

  const signIn = { username: account.email, password: 'wrong one' };
  expect(await authentication.authWithPassword(signIn)).toMatchObject({
    errorMessage: expect.stringMatching(/\w+/),
  });
  passTime(2 * HOUR);
  expect(await authentication.authWithPassword({ ...signIn, password: account.password })).toEqual({
    isSuccessful: true,
  });
  expect(await titles(appApi)).toEqual(['Read', 'Swim']);

  expect(await authentication.logout()).toEqual({ isSuccessful: true });
  expect([device.keychain.size, [...device.storage.keys()]]).toEqual([0, ['DeviceMembers']]);
  expect((await appApi.get('/api/v1/habit/list')).statusCode).toBe(401);
});

it('ticks once although the response was lost', async () => {
  const { appApi, habitId } = await startWithHabit('Read');
  network.addFault({ path: '/api/v1/habit/complete', times: 1, losesResponse: true });
  const completionDate = new Date().toISOString();
  expect((await appApi.post('/api/v1/habit/complete', { habitId, completionDate })).isSuccessful).toBe(true);
  const item = await appApi.get<HabitItem>(`/api/v1/habit/${habitId}/${completionDate}`);
  expect(item.data?.isCompleted).toBe(true);
});

it('renews an expired token once, whatever the order of the responses', async () => {
  const { appApi, identityApi } = await startWithHabit('Read');
  passTime(2 * HOUR);
  const { release } = network.holdResponse('/api/v1/habit/list');
  network.requests.length = 0;
  const late = appApi.get('/api/v1/habit/list');
  const answers = await Promise.all([appApi.get('/api/v1/user/timezone'), identityApi.getUserInfo()]);
  release();
  expect([await late, ...answers].map(({ statusCode }) => statusCode)).toEqual([200, 200, 200]);
  expect(network.requests.filter(({ path }) => path === '/auth/token')).toHaveLength(1);
});

it('stays signed in when every response to a refresh was lost, also over a restart', async () => {
  const { appApi, device } = await startWithHabit('Read');
  passTime(2 * HOUR);
  // Three attempts before the request, and three after its 401.
  network.addFault({ path: '/auth/token', times: 6, losesResponse: true });
  expect((await appApi.get('/api/v1/habit/list')).statusCode).toBe(401);
  const restarted = await startApp(network.url, device);
  expect(await titles(restarted.appApi)).toEqual(['Read']);
});

/** Runs the work of one tab at a time, as a browser's locks do. */
function newTabLocks() {
  let last = Promise.resolve();
  const request = (_name: string, _options: object, work: () => Promise<unknown>) =>
    (last = last.then(work).then(() => {}));
  return { locks: { request } };
}

it.each([
  ['with locks', newTabLocks()],
  ['without locks', {}],
])('keeps every tab of a browser %s signed in, however long one of them waits', async (_, navigator) => {
  vi.stubGlobal('navigator', navigator);
  const { device, identityApi } = await startWithHabit('Read');
  const tabs = [identityApi, (await startApp(network.url, device)).identityApi];
  const [first, second] = tabs;
  for (const active of [tabs, tabs, [first], [first], [second], tabs]) {
    passTime(2 * HOUR);
    const answers = await Promise.all(active.map((tab) => tab!.getUserInfo()));
    expect(answers.map(({ statusCode }) => statusCode)).toEqual(active.map(() => 200));
  }
});

it('ends the session of a sign-in that was left before a guest begins, who would lose its cookie', async () => {
  const account = { email: 'bea@example.org', name: 'Bea', surname: 'Lee', password: 'long enough' };
  await (await startWithHabit('Swim')).identityApi.registerMatch(account);
  vi.stubGlobal('navigator', newTabLocks());
  const { authentication, identityApi } = await startApp(network.url);
  const reply = network.holdResponse('/auth/token');
  const abandoned = authentication.authWithPassword({ username: account.email, password: account.password });
  await reply.arrived;
  const end = network.holdRequest('/api/v1/device/logout');
  const start = authentication.authWithSilentUser();
  await vi.waitUntil(() => network.requests.at(-1)?.path === '/api/v1/user/register/silent');
  reply.release();
  await end.arrived;
  await Promise.race([start, new Promise((resolve) => setTimeout(resolve, 300))]);
  expect(identityApi.getCredentials()).toBeUndefined();
  end.release();
  expect(await Promise.all([abandoned, start])).toEqual([{ isSuccessful: false }, { isSuccessful: true }]);
});

it('keeps both tabs signed in when one was frozen while it renewed its token', async () => {
  const { device, identityApi: frozen } = await startWithHabit('Read');
  const { identityApi: active } = await startApp(network.url, device);
  const renew = frozen.authWithRefreshToken.bind(frozen);
  let thaw = () => {};
  const thawed = new Promise<void>((resolve) => (thaw = resolve));
  let isAnswered = false;
  vi.spyOn(frozen, 'authWithRefreshToken').mockImplementationOnce(async (token) => {
    const response = await renew(token);
    isAnswered = true;
    await thawed;
    return response;
  });

  passTime(2 * HOUR);
  const late = frozen.getUserInfo();
  await vi.waitUntil(() => isAnswered);
  for (let round = 0; round < 2; round++) {
    expect((await active.getUserInfo()).statusCode).toBe(200);
    passTime(2 * HOUR);
  }
  thaw();
  await late;
  passTime(2 * HOUR);
  for (const tab of [frozen, active]) expect((await tab.getUserInfo()).statusCode).toBe(200);
});

it.each([
  ['any request', (app: App) => app.appApi.get('/api/v1/habit/list')],
  ['a sign-out', (app: App) => app.authentication.logout()],
])('signs out once when %s finds that the account was deleted elsewhere', async (_, act) => {
  const app = await startWithHabit('Read');
  await app.identityApi.deleteUser();
  const onSignOut = vi.fn();
  LumetraPubSub.subscribe(LumetraPubSubToken.AUTH_LOGOUT, onSignOut);
  passTime(2 * HOUR);
  await act(app);
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect([useAuthenticationStore.getState().isAuthenticated, app.device.keychain.size]).toEqual([false, 0]);
  expect(onSignOut).toHaveBeenCalledOnce();
});

it('fails only for the account while the developer switch for it is on', async () => {
  const { device, appApi, identityApi } = await startWithHabit('Read');
  device.storage.set('OnlyIdentityAPIFailSimulatorEntry', { enabled: true });
  expect(await identityApi.getUserInfo()).toMatchObject({
    statusCode: 500,
    error: { errorCode: 'IDENTITY_SIMULATED_500' },
  });
  expect(await titles(appApi)).toEqual(['Read']);
  device.storage.clear();
  expect((await identityApi.getUserInfo()).statusCode).toBe(200);
});
