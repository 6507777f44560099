import { randomUUID } from 'node:crypto';
import { readFile } from 'node:fs/promises';

import type { HabitItem, SavedHabit } from '@orlenta/contract';
import {
  GoogleAuthenticator,
  LumetraPubSub,
  type PasswordSignIn,
  PersonChangedPubSubData,
  useAuthenticationStore,
} from '@orlenta/lumetra';
import { act } from 'react';
import { container } from 'tsyringe';
import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';

import { HabitSheet } from '#/components/HabitItemBottomSheet/HabitSheet';
import { useQuery } from '#/hooks/useQuery';
import { HabitItemUpdateFailPubSubData } from '#/messages';
import { AchievementsApiService } from '#/services/achievements/AchievementsApiService';
import { InsertOrUpdateHabitCommand, UpdateStickerHabitDataCommand } from '#/services/cqrs/CommandsIndex';
import { GetHabitListQuery } from '#/services/cqrs/QueriesIndex';
import { SubhabitOutbox } from '#/services/habits/SubhabitOutbox';
import { resolveService } from '#/services/serviceLocator';
import { STORED_ENTRIES } from '#/services/storage/storedEntries';
import { LogoutEventAuthLogoutProcessor } from '#/services/user/authLogoutProcessors';
import { useIsRegistered } from '#/services/user/membership';
import { renderHook } from '#/testing/renderHook';
import { ProfilePictureManager } from '#/utilities/ProfilePictureManager';

import { everyDay } from '../support/everyDay';
import { useSignUp } from '../../lumetra/src/screens/account/useSignUp';
import { useRequest } from '../../lumetra/src/screens/parts/useRequest';
import { startApp } from './startApp';
import { runUnreliableNetwork } from './unreliableNetwork';

const showFailure = vi.hoisted(() => vi.fn());
vi.mock('#/hooks/useFailureMessage', () => ({ useFailureMessage: () => showFailure }));
vi.mock('../../lumetra/src/provider', async (original) => ({
  ...(await original<object>()),
  useLocalization: () => ({ languageTag: 'en', localize: (key: string) => key }),
}));
vi.mock('../../lumetra/src/toaster', async (original) => ({
  ...(await original<object>()),
  useLumetraToaster: () => ({ showErrorMessage: showFailure, hideErrorMessage() {} }),
}));

const network = runUnreliableNetwork();

afterEach(() => {
  showFailure.mockClear();
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

type App = Awaited<ReturnType<typeof startApp>>;

const HOUR = 60 * 60 * 1000;
const passTime = (ms: number) => vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + ms });
const isSignedIn = () => useAuthenticationStore.getState().isAuthenticated;

async function startAsGuest() {
  const app = await startApp(network.url);
  await app.authentication.authWithSilentUser();
  return app;
}

async function registerMember(username: string) {
  const { identityApi } = await startAsGuest();
  const password = 'long enough';
  await identityApi.registerMatch({ email: username, password, name: 'Ann', surname: 'Lee' });
  return { username, password };
}

let ann: PasswordSignIn;
let bea: PasswordSignIn;
beforeAll(async () => {
  ann = await registerMember('ann@example.org');
  bea = await registerMember('bea@example.org');
});

const signedInEmail = async ({ identityApi }: App) => (await identityApi.getUserInfo()).data?.email;

/** Ends the session as another device would. */
const deleteElsewhere = ({ identityApi }: App) =>
  fetch(`${network.url}/api/v1/user`, {
    method: 'DELETE',
    headers: { Authorization: `Bearer ${identityApi.getCredentials()?.accessToken}` },
  });

async function findOutThatSessionIsOver({ appApi }: App) {
  await appApi.get('/api/v1/habit/list');
  await appApi.get('/api/v1/habit/list');
  // The app waits for other tabs before it signs out.
  await new Promise((resolve) => setTimeout(resolve, 200));
}

describe('a request that outlasts its user', () => {
  const requests = {
    'DELETE /api/v1/user': ({ authentication }: App) => authentication.deleteUser(),
    'POST /api/v1/device/logout': ({ authentication }: App) => authentication.logout(),
    'POST /api/v1/user/reset?dataType=all': ({ appApi }: App) =>
      appApi.post('/api/v1/user/reset?dataType=all'),
    'GET /api/v1/story/list?tag=a': () =>
      resolveService('IInsightApiService').get('/api/v1/story/list?tag=a'),
    'GET /api/v1/badge': () => new AchievementsApiService().getBadges(),
  };
  const answers = {
    'is lost': { losesResponse: true },
    'is a 401': { refusal: 'Please sign in again.', status: 401 },
    'is late': {},
  };
  const cases = [
    ...Object.keys(requests).flatMap((request) => [
      [request, 'is lost'],
      [request, 'is a 401'],
    ]),
    ['DELETE /api/v1/user', 'is late'],
    ['POST /api/v1/device/logout', 'is late'],
  ] as [keyof typeof requests, keyof typeof answers][];

  it.each(cases)('is not sent again for the next user: %s, whose response %s', async (request, answer) => {
    const app = await startAsGuest();
    network.requests.length = 0;
    network.addFault({
      path: request.split(' ')[1]!,
      times: 1,
      beforeResponse: () => app.authentication.authWithPassword(ann),
      ...answers[answer],
    });

    await requests[request](app);

    expect(network.requests.filter(({ method, path }) => `${method} ${path}` === request)).toHaveLength(1);
    expect([isSignedIn(), await signedInEmail(app)]).toEqual([true, ann.username]);
  });
});

it.each<[string, (app: App, title: string) => Promise<unknown>]>([
  [
    'is answered by nobody before the sign-in',
    async (app, title) => {
      const beforeResponse = () => app.authentication.authWithPassword(ann);
      network.addFault({ path: '/api/v1/habit', times: 1, losesResponse: true, beforeResponse });
      await app.appApi.post('/api/v1/habit', [{ ...everyDay(title), newId: randomUUID() }]);
    },
  ],
  [
    'arrives after the sign-in',
    async (app, title) => {
      const beforeRequest = () => app.authentication.authWithPassword(ann);
      network.addFault({ path: '/api/v1/habit', times: 1, beforeRequest });
      await app.appApi.post('/api/v1/habit', [everyDay(title)]);
    },
  ],
  [
    'arrives before the response to the sign-in',
    async (app, title) => {
      const { arrived, release } = network.holdResponse('/auth/token');
      const signIn = app.authentication.authWithPassword(ann);
      await arrived;
      const saving = app.appApi.post('/api/v1/habit', [everyDay(title)]);
      setTimeout(release, 100);
      expect((await saving).isSuccessful).toBe(true);
      await signIn;
    },
  ],
])('a habit that a guest saves is in the account to which everything goes, when it %s', async (_, save) => {
  const app = await startAsGuest();
  const title = randomUUID();
  await save(app, title);
  const { data } = await app.appApi.get<SavedHabit[]>('/api/v1/habit/list');
  expect(await signedInEmail(app)).toBe(ann.username);
  expect(data?.filter((habit) => habit.title === title)).toHaveLength(1);
});

it.each<[string, string, (app: App) => Promise<{ isSuccessful: boolean }>]>([
  ['sign-in', '/auth/token', ({ authentication }) => authentication.authWithPassword(bea)],
  ['record of a new sign-in', '/api/v1/user', ({ authentication }) => authentication.authWithPassword(bea)],
  ['start', '/api/v1/user/register/silent', ({ authentication }) => authentication.authWithSilentUser()],
])('a late %s does not replace the user who has signed in since', async (_, path, signIn) => {
  const app = await startApp(network.url);
  network.addFault({ path, times: 1, beforeResponse: () => app.authentication.authWithPassword(ann) });
  // A message would be taken for one about the other sign-in.
  expect(await signIn(app)).toEqual({ isSuccessful: false });
  expect(await signedInEmail(app)).toBe(ann.username);
});

type Change = (sheet: HabitSheet, habit: SavedHabit, app: App) => Promise<unknown>;

it.each<[string, Change]>([
  [
    'the language',
    async (_sheet, _habit, { identityApi }) => {
      const { result } = await renderHook(() => useRequest(), undefined);
      await act(() => result.current.send(() => identityApi.changeLanguage({ language: 'de' })));
    },
  ],
  ['a tick', (sheet) => sheet.tickHabit()],
  [
    'a sub-task',
    (sheet, { subhabits }) => {
      sheet.tickSubhabit(subhabits![0]!.id!);
      return sheet.sendSubhabits();
    },
  ],
  [
    'a sticker',
    (_, { id }, { commandBus }) =>
      commandBus.sendAsync(new UpdateStickerHabitDataCommand({ habitId: id, sticker: 'rocket' })),
  ],
])('the next user sees no failure of the former one: %s', async (_, change) => {
  const app = await startApp(network.url);
  await app.authentication.authWithPassword(bea);
  const towel = { id: null, habitId: null, title: 'Towel', isCompleted: false };
  const { data } = await app.appApi.post<[SavedHabit]>('/api/v1/habit', [
    { ...everyDay('Swim'), subhabits: [towel] },
  ]);
  const [habit] = data!;
  LumetraPubSub.subscribe(HabitItemUpdateFailPubSubData.token, showFailure);
  const sheet = new HabitSheet(showFailure);
  await sheet.open(habit as HabitItem, { withDate: true });
  const beforeResponse = async () => {
    await app.authentication.logout();
    await app.authentication.authWithPassword(ann);
  };
  const path = /^\/api\/v1\/(habit\/(complete|subhabit|sticker)|user\/language)/;
  network.addFault({ path, times: 1, losesResponse: true, beforeResponse });

  await change(sheet, habit, app);
  // Messages are published asynchronously.
  await new Promise((resolve) => setTimeout(resolve));
  expect(await signedInEmail(app)).toBe(ann.username);
  expect(showFailure).not.toHaveBeenCalled();
});

it('only the latest sign-in counts, although an earlier one is answered first', async () => {
  const app = await startApp(network.url);
  const early = network.holdResponse('/auth/token');
  const abandoned = app.authentication.authWithPassword(ann);
  await early.arrived;
  const late = network.holdResponse('/auth/token');
  const signIn = app.authentication.authWithPassword(bea);
  await late.arrived;
  early.release();
  // Its screen has been left, so a message would be taken for one about the other sign-in.
  expect(await abandoned).toEqual({ isSuccessful: false });
  late.release();
  expect(await signIn).toEqual({ isSuccessful: true });
  expect(await signedInEmail(app)).toBe(bea.username);
});

it('a sign-up whose registration is answered late does not replace a sign-in that has begun since', async () => {
  const app = await startAsGuest();
  container.registerInstance('IValidator', { validateEmail: () => true });
  const { result } = await renderHook(() => useSignUp({}), undefined);
  const form = {
    name: 'Cleo',
    surname: 'Lee',
    email: `${randomUUID()}@example.org`,
    password: 'long enough',
  };
  for (const name of ['name', 'surname', 'email', 'password'] as const)
    await act(async () => result.current.field(name).onChangeText(form[name]));
  const registration = network.holdResponse('/api/v1/user/register/match');
  const late = network.holdResponse('/auth/token');
  await act(async () => {
    const signUp = result.current.submit();
    await registration.arrived;
    const signIn = app.authentication.authWithPassword(bea);
    await late.arrived;
    registration.release();
    await signUp;
    late.release();
    expect(await signIn).toEqual({ isSuccessful: true });
  });
  expect(await signedInEmail(app)).toBe(bea.username);
  expect(showFailure).not.toHaveBeenCalled();
});

it('signs in although other requests find out first that the guest has been merged', async () => {
  const app = await startAsGuest();
  const beforeResponse = () => findOutThatSessionIsOver(app);
  network.addFault({ path: '/auth/token', times: 1, losesResponse: true, beforeResponse });
  expect(await app.authentication.authWithPassword(ann)).toEqual({ isSuccessful: true });
  expect([isSignedIn(), await signedInEmail(app)]).toEqual([true, ann.username]);
});

it('sends the sub-task ticks of a guest after the sign-in, when they had failed before', async () => {
  const app = await startAsGuest();
  const save = new InsertOrUpdateHabitCommand([
    { ...everyDay('Swim'), subhabits: [{ id: null, habitId: null, title: 'Towel', isCompleted: false }] },
  ]);
  await app.commandBus.sendAsync(save);
  const [{ id, subhabits }] = save.response as [SavedHabit];
  const outbox = new SubhabitOutbox();
  const completionDate = new Date().toISOString();
  outbox.add({ subhabitId: subhabits![0]!.id!, completionDate, isCompleted: true });
  network.addFault({ path: '/api/v1/habit/subhabit', times: 1, refusal: 'Not now' });
  expect(await outbox.flush()).toBeDefined();

  await app.authentication.authWithPassword(ann);
  expect(await outbox.flush()).toBeUndefined();
  const { data } = await app.appApi.get<HabitItem>(`/api/v1/habit/${id}/${completionDate}`);
  expect(data?.subhabits).toMatchObject([{ isCompleted: true }]);
});

describe('a guest who signs in', () => {
  async function startWithHabit(title: string) {
    const app = await startAsGuest();
    await app.appApi.post('/api/v1/habit', [everyDay(title)]);
    return app;
  }
  const hasHabit = async ({ appApi }: App, title: string) =>
    (await appApi.get<SavedHabit[]>('/api/v1/habit/list')).data?.some((habit) => habit.title === title);

  it.each([
    ['take', true, true],
    ['leave', true, false],
    [undefined, false, true],
  ] as const)('decides whether the habits come along: %s', async (choice, isSuccessful, isKept) => {
    const title = `Decide to ${choice}`;
    const app = await startWithHabit(title);
    const askAboutGuestData = vi.fn(async () => choice);
    // Only somebody who knows the password is asked.
    await app.authentication.authWithPassword({ ...ann, password: 'wrong one', askAboutGuestData });
    expect(askAboutGuestData).not.toHaveBeenCalled();
    expect(await app.authentication.authWithPassword({ ...ann, askAboutGuestData })).toEqual({
      isSuccessful,
    });
    expect(askAboutGuestData).toHaveBeenCalledOnce();
    expect((await signedInEmail(app)) === ann.username).toBe(isSuccessful);
    expect(await hasHabit(app, title)).toBe(isKept);
  });

  it.each([
    ['take', true],
    ['leave', false],
  ] as const)('signs in at the next try when the response to "%s" was lost', async (choice, isKept) => {
    const title = `Try to ${choice}`;
    const app = await startWithHabit(title);
    const askAboutGuestData = vi.fn(async () => {
      network.addFault({ path: '/auth/token', times: 3, losesResponse: true });
      return choice;
    });
    const signIn = () => app.authentication.authWithPassword({ ...bea, askAboutGuestData });
    expect((await signIn()).isSuccessful).toBe(false);
    expect(await signIn()).toEqual({ isSuccessful: true });
    expect(askAboutGuestData).toHaveBeenCalledOnce();
    expect(await hasHabit(app, title)).toBe(isKept);
  });

  it.each<[string, boolean, (app: App, google: string) => unknown]>([
    ['the first visitor of a device', false, () => {}],
    [
      'the first visitor of a device, who has an account already,',
      true,
      ({ identityApi }, code) =>
        identityApi.auth({ client_id: 'app', timezone: 'UTC', ui_locales: 'en', grant_type: 'google', code }),
    ],
    [
      'a guest after the only member has deleted the account',
      true,
      async ({ authentication, identityApi }) => {
        await identityApi.registerMatch({ ...ann, email: 'cleo@example.org', name: 'Cleo', surname: 'Lee' });
        await authentication.authWithPassword({ ...ann, username: 'cleo@example.org' });
        await authentication.deleteUser();
        await authentication.authWithSilentUser();
      },
    ],
    [
      'a guest whom the server has restored after the storage was emptied',
      true,
      async ({ device }) => device.storage.clear(),
    ],
  ])('%s is asked on the way to a new account: %s', async (_, isAsked, prepare) => {
    const app = await startAsGuest();
    const claims = { iss: 'https://accounts.google.com', aud: 'google-web', sub: randomUUID() };
    const token = await network.provider.idToken(claims);
    vi.spyOn(GoogleAuthenticator.prototype, 'auth').mockResolvedValue({ isSuccessful: true, token });
    await prepare(app, token);
    await app.appApi.post('/api/v1/habit', [everyDay('Read')]);
    const askAboutGuestData = vi.fn(async () => undefined);
    const signUp = { authenticatorId: 'google', askAboutGuestData } as const;
    const { isSuccessful } = await app.authentication.authWithThirdPartyAuthenticator(signUp);
    expect(isSuccessful).toBe(!isAsked);
    expect(askAboutGuestData).toHaveBeenCalledTimes(isAsked ? 1 : 0);
  });
});

describe('another person is announced once', () => {
  const leaveDevice = async ({ authentication }: App) => {
    await authentication.authWithPassword(ann);
    await authentication.logout();
    await authentication.authWithSilentUser();
  };
  const askAbout = (choice: 'take' | 'leave') => async () => choice;

  it.each<[string, (app: App) => Promise<unknown>, (app: App) => Promise<unknown>, boolean]>([
    ['a sign-out', async () => {}, ({ authentication }) => authentication.logout(), true],
    ['a deletion', async () => {}, ({ authentication }) => authentication.deleteUser(), true],
    ['a deletion elsewhere', deleteElsewhere, (app) => findOutThatSessionIsOver(app), true],
    [
      'a sign-in without the habits of the guest',
      async (app) => {
        await leaveDevice(app);
        await app.appApi.post('/api/v1/habit', [everyDay('Left')]);
      },
      ({ authentication }) =>
        authentication.authWithPassword({ ...ann, askAboutGuestData: askAbout('leave') }),
      true,
    ],
    [
      'a sign-in after a guest who had nothing to ask about',
      leaveDevice,
      ({ authentication }) =>
        authentication.authWithPassword({ ...ann, askAboutGuestData: askAbout('take') }),
      true,
    ],
    [
      'a sign-in with the habits of the guest',
      async (app) => {
        await leaveDevice(app);
        await app.appApi.post('/api/v1/habit', [everyDay('Taken')]);
      },
      ({ authentication }) =>
        authentication.authWithPassword({ ...ann, askAboutGuestData: askAbout('take') }),
      false,
    ],
    [
      'a second sign-in, when the response to the first one with the habits of the guest was lost',
      async (app) => {
        await leaveDevice(app);
        await app.appApi.post('/api/v1/habit', [everyDay('Taken')]);
        const askAboutGuestData = async () => {
          network.addFault({ path: '/auth/token', times: 3, losesResponse: true });
          return 'take' as const;
        };
        await app.authentication.authWithPassword({ ...ann, askAboutGuestData });
      },
      ({ authentication }) =>
        authentication.authWithPassword({ ...ann, askAboutGuestData: askAbout('take') }),
      false,
    ],
    [
      'a sign-in to another account after a sign-up whose response was lost',
      async ({ identityApi }) => {
        const email = `${identityApi.getCredentials()?.userId}@example.org`;
        await identityApi.registerMatch({ email, password: 'long enough', name: 'Cleo', surname: 'Lee' });
      },
      ({ authentication }) => authentication.authWithPassword(ann),
      true,
    ],
    [
      'a sign-up',
      async () => {},
      async ({ identityApi, authentication }) => {
        const [email, password] = [`${identityApi.getCredentials()?.userId}@example.org`, 'long enough'];
        await identityApi.registerMatch({ email, password, name: 'Cleo', surname: 'Lee' });
        return authentication.authWithPassword({ username: email, password, fromSignUpScreen: true });
      },
      false,
    ],
  ])('%s', async (_, prepare, change, isAnotherPerson) => {
    const app = await startAsGuest();
    await prepare(app);
    const announced: unknown[] = [];
    LumetraPubSub.subscribe(PersonChangedPubSubData.token, (_topic, { data }: PersonChangedPubSubData) =>
      announced.push(data?.userId),
    );
    await change(app);
    expect(announced).toEqual(isAnotherPerson ? [app.identityApi.getCredentials()?.userId] : []);
  });
});

it('loads the list of a screen again, without a message, when a guest signs in during its request', async () => {
  const app = await startAsGuest();
  await app.appApi.post('/api/v1/habit', [everyDay('Draw')]);
  const { release, arrived } = network.holdResponse('/api/v1/habit/list');
  const { result } = await renderHook(() => useQuery(new GetHabitListQuery()), undefined);
  await arrived;
  // React renders during the sign-in, not after it.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false);
  // The late response comes after the new credentials, and before the sign-in is complete.
  const { setCredentials } = app.identityApi;
  vi.spyOn(app.identityApi, 'setCredentials').mockImplementationOnce(async (credentials) => {
    await setCredentials.call(app.identityApi, credentials);
    release();
    await vi.waitFor(() => expect(network.requests.at(-1)?.path).toBe('/api/v1/habit/list'));
  });
  await app.authentication.authWithPassword(ann);
  const habits = expect.arrayContaining([expect.objectContaining({ title: 'Draw' })]);
  await vi.waitFor(() => expect(result.current).toMatchObject({ status: 'loaded', data: habits }));
  expect(showFailure).not.toHaveBeenCalled();
  expect(app.reports.errors.filter(({ message }) => message.includes('failed'))).toEqual([]);
});

it('does not offer a picture to the user who signs in during its upload', async () => {
  const app = await startAsGuest();
  const picture = `data:image/png;base64,${await readFile('src/assets/images/appIcon.png', 'base64')}`;
  const upload = () => new ProfilePictureManager().uploadImageToS3(picture);
  expect(await upload()).toMatchObject({ isSuccessful: true });

  const { fetch } = globalThis;
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    if (request[1]?.method === 'PUT') await app.authentication.authWithPassword(ann);
    return fetch(...request);
  });
  expect(await upload()).toEqual({ isSuccessful: false });
});

describe('a deletion that had succeeded counts as a success', () => {
  const DELETION = { path: '/api/v1/user', losesResponse: true };

  it.each<[string, (app: App) => Promise<unknown>]>([
    ['when it is sent again at once', async () => network.addFault({ ...DELETION, times: 1 })],
    [
      'at the next press, with a token that has expired',
      async ({ authentication }) => {
        network.addFault({ ...DELETION, times: 3 });
        expect((await authentication.deleteUser()).isSuccessful).toBe(false);
        passTime(2 * HOUR);
      },
    ],
    [
      'when other requests find out first that the session is over',
      async (app) =>
        network.addFault({ ...DELETION, times: 1, beforeResponse: () => findOutThatSessionIsOver(app) }),
    ],
  ])('%s', async (_, prepare) => {
    const app = await startAsGuest();
    const process = vi.fn(async () => {});
    vi.spyOn(LogoutEventAuthLogoutProcessor.prototype, 'process').mockImplementation(process);
    await prepare(app);
    expect(await app.authentication.deleteUser()).toEqual({ isSuccessful: true });
    expect([isSignedIn(), app.device.keychain.size]).toEqual([false, 0]);
    expect(process).toHaveBeenCalledExactlyOnceWith({ isUserDeleted: true });
  });
});

it('a late response to a deletion leaves the credentials of the next user, who has begun in another tab', async () => {
  const { authentication, device } = await startAsGuest();
  const { arrived, release } = network.holdResponse('/api/v1/user');
  const deletion = authentication.deleteUser();
  await arrived;
  const otherTab = await startApp(network.url, device);
  await otherTab.authentication.authWithSilentUser();
  release();
  await deletion;
  expect([...device.keychain.values()]).toMatchObject([
    { userId: otherTab.identityApi.getCredentials()?.userId },
  ]);
});

it('is signed out when the session ends elsewhere while the app starts, and can start anew', async () => {
  const first = await startAsGuest();
  network.addFault({ path: '/api/v1/user', times: 1, beforeResponse: () => deleteElsewhere(first) });
  const { authentication, identityApi, device } = await startApp(network.url, first.device);
  expect([isSignedIn(), device.keychain.size]).toEqual([false, 0]);
  expect(await authentication.authWithSilentUser()).toEqual({ isSuccessful: true });
  expect((await identityApi.getUserInfo()).statusCode).toBe(200);
});

it.each<[string, (app: App) => Promise<unknown>]>([
  ['a sign-out', ({ authentication }) => authentication.logout()],
  ['a deletion', ({ authentication }) => authentication.deleteUser()],
  ['a sign-in to another account', ({ authentication }) => authentication.authWithPassword(ann)],
  [
    'a deletion on another device that the next start finds out',
    async (app) => {
      await deleteElsewhere(app);
      await startApp(network.url, app.device);
    },
  ],
])("%s removes the account's entries, and leaves the device's", async (_, endSession) => {
  const app = await startAsGuest();
  const { storage } = app.device;
  const entry = {};
  const keys = Object.keys(STORED_ENTRIES);
  keys.forEach((key) => storage.set(key, entry));
  await endSession(app);
  // A sign-in adds its user to the members of the device.
  const removed = keys.filter((key) => key !== 'DeviceMembers' && storage.get(key) !== entry);
  expect(removed).toEqual(['Membership', 'OnboardingLastSessionEntry', 'StreakDateLog', 'Timezone']);
});

it('treats a guest who signs up as a member, also while the account fails to load', async () => {
  const { authentication, identityApi, device } = await startAsGuest();
  device.storage.set('Membership', { isRegistered: false });
  const { result, unmount } = await renderHook(useIsRegistered, undefined);
  expect(result.current).toBe(false);
  const [username, password] = ['new@example.org', 'long enough'];
  await identityApi.registerMatch({ email: username, password, name: 'Ann', surname: 'Lee' });
  network.addFault({ path: /^\/api\/v1\/user$/, times: 9, refusal: 'Try again later.' });
  await act(() => authentication.authWithPassword({ username, password, fromSignUpScreen: true }));
  expect(result.current).toBe(true);
  await unmount();
});

describe('a valid session never asks for a new sign-in', () => {
  it.each<[string, (app: App) => unknown, number]>([
    [
      'when the clock is behind',
      ({ identityApi }) =>
        identityApi.setCredentials({
          ...identityApi.getCredentials()!,
          expireDateIso: new Date(Date.now() + 24 * HOUR).toISOString(),
        }),
      200,
    ],
    [
      'when the renewal fails',
      () => network.addFault({ path: '/auth/token', times: 2, refusal: 'Try again later.' }),
      401,
    ],
  ])('%s', async (_, prepare, statusCode) => {
    const app = await startAsGuest();
    await prepare(app);
    passTime(2 * HOUR);
    const response = await app.appApi.get('/api/v1/habit/list');
    expect([response.statusCode, response.error?.errorMessage]).toEqual([
      statusCode,
      statusCode === 200 ? undefined : 'Try again later.',
    ]);
    expect((await app.appApi.get('/api/v1/habit/list')).statusCode).toBe(200);
  });
});
