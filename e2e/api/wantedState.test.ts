import type { HabitItem } from '@orlenta/contract';
import { beforeEach, describe, expect, it } from 'vitest';

import { RoutineAddition } from '#/screens/DiscoverScreen/routine/RoutineAddition';
import {
  DeleteHabitItemCommand,
  SkipHabitItemCommand,
  UpdateHabitCompletionStatusCommand,
} from '#/services/cqrs/CommandsIndex';
import { GetHabitDetailsQuery } from '#/services/cqrs/QueriesIndex';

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

describe('a tick', () => {
  const COMPLETE = '/api/v1/habit/complete';

  it.each<[string, { before?: () => void; presses: boolean[]; isAtOnce?: boolean }]>([
    ['pressed again on a card that still looks open', { presses: [true, true] }],
    [
      'pressed again after an error although it had arrived',
      { before: () => loseResponses(COMPLETE), presses: [true, true] },
    ],
    [
      'taken back before its late request has arrived',
      {
        before: () => network.addFault({ path: COMPLETE, times: 1, delay: 100, isLateRequest: true }),
        presses: [true, false],
        isAtOnce: true,
      },
    ],
  ])('%s ends as the last press says', async (_, { before, presses, isAtOnce }) => {
    await app.appApi.post('/api/v1/habit', [everyDay('Read')]);
    const [habitData] = await today();
    before?.();
    const press = (isCompleted: boolean) =>
      app.commandBus.sendAsync(
        new UpdateHabitCompletionStatusCommand({
          habitData: habitData!,
          completionDate: new Date().toISOString(),
          isCompleted,
        }),
      );
    if (isAtOnce) await Promise.all(presses.map(press));
    else for (const isCompleted of presses) await press(isCompleted);
    expect((await today())[0]!.isCompleted).toBe(presses.at(-1));
  });
});

it('leaves a habit skipped although the tick before it arrives late', async () => {
  await app.appApi.post('/api/v1/habit', [everyDay('Read')]);
  const [habitData] = await today();
  network.addFault({ path: '/api/v1/habit/complete', times: 1, delay: 100, isLateRequest: true });
  const tick = { habitData: habitData!, completionDate: new Date().toISOString(), isCompleted: true };
  await Promise.all([
    app.commandBus.sendAsync(new UpdateHabitCompletionStatusCommand(tick)),
    app.commandBus.sendAsync(new SkipHabitItemCommand({ habitData: habitData! })),
  ]);
  expect(await today()).toEqual([]);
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
