import type { HabitItem } from '@orlenta/contract';
import { SyncIdentityUserInfoStoreCommand } from '@orlenta/lumetra';
import { beforeEach, expect, it } from 'vitest';

import { RoutineAddition } from '#/screens/DiscoverScreen/routine/RoutineAddition';
import { saveAccount } from '#/screens/SettingsScreens/AccountInformationScreen/saveAccount';
import {
  DeleteHabitItemCommand,
  InsertOrUpdateHabitCommand,
  SkipHabitItemCommand,
  UpdateHabitCompletionStatusCommand,
} from '#/services/cqrs/CommandsIndex';
import { GetHabitDetailsQuery } from '#/services/cqrs/QueriesIndex';
import { NewHabitIds } from '#/services/habits/NewHabitIds';

import { PasswordChange } from '../../lumetra/src/screens/account/PasswordChange';
import { everyDay } from '../support/everyDay';
import { startApp } from './startApp';
import { runUnreliableNetwork } from './unreliableNetwork';

const network = runUnreliableNetwork();
let app: Awaited<ReturnType<typeof startApp>>;

beforeEach(async () => {
  app = await startApp(network.url);
  await app.authentication.authWithSilentUser();
});

/** A request is sent three times before it fails. */
const loseResponses = (path: string) => network.addFault({ path, times: 3, losesResponse: true });

async function today(): Promise<HabitItem[]> {
  const now = new Date();
  return (await app.queryProcessor.processAsync(new GetHabitDetailsQuery(now, now))).data ?? [];
}

const COMPLETE = '/api/v1/habit/complete';

async function addHabit() {
  await app.appApi.post('/api/v1/habit', [everyDay('Read')]);
  const [habitData] = await today();
  return {
    habitData: habitData!,
    tick(isCompleted: boolean) {
      const tick = { habitData: habitData!, completionDate: new Date().toISOString(), isCompleted };
      return app.commandBus.sendAsync(new UpdateHabitCompletionStatusCommand(tick));
    },
  };
}

it.each([
  ['on a card that still looks open', () => {}],
  ['after an error although the first press had arrived', () => loseResponses(COMPLETE)],
])('keeps a habit done that is ticked again %s', async (_, breakNetwork) => {
  const { tick } = await addHabit();
  breakNetwork();
  await tick(true);
  await tick(true);
  expect(await today()).toMatchObject([{ isCompleted: true }]);
});

type AddedHabit = Awaited<ReturnType<typeof addHabit>>;

it.each([
  ['taken back', ({ tick }: AddedHabit) => tick(false), [{ isCompleted: false }]],
  [
    'followed by a skip',
    ({ habitData }: AddedHabit) => app.commandBus.sendAsync(new SkipHabitItemCommand({ habitData })),
    [],
  ],
])('does not let a late tick win that is %s', async (_, pressAgain, expected) => {
  const habit = await addHabit();
  const { arrived, release } = network.holdRequest(COMPLETE);
  const presses = [habit.tick(true), arrived.then(() => pressAgain(habit))];
  await arrived;
  // Time enough for the second request to overtake the first.
  for (let trip = 0; trip < 3; trip++) await today();
  release();
  await Promise.all(presses);
  expect(await today()).toMatchObject(expected);
});

it('deletes a habit at the second press although the first had arrived', async () => {
  await app.appApi.post('/api/v1/habit', [everyDay('Read')]);
  const [habitData] = await today();
  loseResponses('/api/v1/habit/');
  const results = [];
  for (let press = 0; press < 2; press++) {
    const command = new DeleteHabitItemCommand({ habitData: habitData! });
    await app.commandBus.sendAsync(command);
    results.push(command.result);
  }
  expect(results).toEqual([false, true]);
});

const SOURCES = ['the habit', 'its routine'] as const;

/** Resolves to the command that saves the habit. */
function openForm(source: (typeof SOURCES)[number]) {
  const addition = source === 'its routine' && new RoutineAddition();
  const newIds = new NewHabitIds();
  let newId: string | undefined;
  return async (title = 'Read') => {
    const habit = { ...everyDay(title), presetId: 'read' };
    if (addition) return addition.run([habit]);
    newId = newIds.idFor(habit, newId);
    const command = new InsertOrUpdateHabitCommand([{ ...habit, newId }]);
    await app.commandBus.sendAsync(command);
    return command;
  };
}

it.each(SOURCES)('adds a habit once when %s is opened and saved again', async (source) => {
  loseResponses('/api/v1/habit');
  expect((await openForm(source)()).result).toBe(false);
  expect((await openForm(source)()).result).toBe(true);
  expect(await today()).toHaveLength(1);
  // After a confirmed save, the user wants a second one.
  await openForm(source)();
  expect(await today()).toHaveLength(2);
});

it.each(SOURCES)('adds a habit once when %s is opened again before the response', async (source) => {
  const { arrived, release } = network.holdRequest('/api/v1/habit');
  const firstSave = openForm(source)();
  await arrived;
  const save = openForm(source);
  release();
  await firstSave;
  loseResponses('/api/v1/habit');
  await save();
  expect(await today()).toHaveLength(1);
  // The first save has been confirmed, so its habit stays.
  await save('Write');
  expect((await today()).map(({ title }) => title)).toEqual(['Read', 'Write']);
});

it('keeps a renamed habit when its first name is added again, although no response came', async () => {
  const save = openForm('the habit');
  for (const title of ['Read', 'Write']) {
    loseResponses('/api/v1/habit');
    await save(title);
  }
  await openForm('the habit')();
  expect((await today()).map(({ title }) => title).sort()).toEqual(['Read', 'Write']);
});

it("saves the edited name and keeps another device's change of the other", async () => {
  await app.identityApi.updateUser({ name: 'Ann', surname: 'Lee' });
  await app.commandBus.sendAsync(new SyncIdentityUserInfoStoreCommand());
  await app.identityApi.updateUser({ name: 'Ann', surname: 'Berg' });
  expect(await saveAccount({ name: ' Anna ' })).toEqual({ result: true });
  expect((await app.identityApi.getUserInfo()).data).toMatchObject({ name: 'Anna', surname: 'Berg' });
});

it('adds a routine once, as it is selected at the press that succeeds', async () => {
  const [bed, water, sun] = ['bed', 'water', 'sun'].map((id) => ({ ...everyDay(id), presetId: id }));
  const addition = new RoutineAddition();
  loseResponses('/api/v1/habit');
  expect((await addition.run([bed!, water!])).result).toBe(false);
  expect((await addition.run([{ ...bed!, title: 'Make the bed' }, sun!])).result).toBe(true);
  expect((await today()).map(({ title }) => title)).toEqual(['Make the bed', 'sun']);
});

it.each([
  ['the same new password', 'the old one', 'a new one', true],
  ['another new password', 'the old one', 'a better one', true],
  ['a wrong current password', 'a guess', 'a better one', false],
])(
  'after a change of the password whose response was lost, a press with %s',
  async (_, currentPassword, newPassword, isSuccessful) => {
    const email = `${crypto.randomUUID()}@example.org`;
    const account = { email, name: 'Ann', surname: 'Lee', password: 'the old one' };
    await app.identityApi.registerMatch(account);
    loseResponses('/api/v1/password/change');
    const change = new PasswordChange();
    await change.run({ currentPassword: 'the old one', newPassword: 'a new one' });
    expect((await change.run({ currentPassword, newPassword })).isSuccessful).toBe(isSuccessful);
    const username = email;
    const password = isSuccessful ? newPassword : 'a new one';
    expect(await app.authentication.authWithPassword({ username, password })).toEqual({ isSuccessful: true });
  },
);
