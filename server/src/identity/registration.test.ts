import type { ErrorRecord, Habit, UserInfo } from '@orlenta/contract';
import { expect, it } from 'vitest';

import { aHabit, type Person, runTestServer } from '../testing/testServer';

const { newPerson, personWith, signIn } = runTestServer();

const PASSWORD = 'six letters';
let count = 0;
const newAddress = () => `sign.up${++count}@example.com`;

async function newGuest() {
  const guest = await newPerson();
  await guest.post('/api/v1/habit', [aHabit()]);
  return guest;
}

async function register({ post }: Person, changes: Record<string, string> = {}) {
  const registration = { email: newAddress(), name: 'Ada', surname: 'Berg', password: PASSWORD, ...changes };
  const { body } = await post<ErrorRecord | ''>('/api/v1/user/register/match', registration);
  return { email: registration.email, errorCode: body ? body.errorCode : undefined };
}

const signInAs = (guest: Person, username: string, changes: Record<string, string> = {}) =>
  signIn(
    { grant_type: 'password', username, password: PASSWORD, current_id: guest.id, ...changes },
    { Authorization: guest.Authorization },
  );

const habitsOf = async ({ get }: Person) => (await get<Habit[]>('/api/v1/habit/list')).body.length;

it("creates another account for a guest who leaves everything, and deletes the guest's at the sign-in", async () => {
  const guest = await newGuest();
  const { email } = await register(guest, { guest_data: 'leave' });
  // The app may be closed before the sign-in, and the guest then has everything.
  expect((await guest.get<UserInfo>('/api/v1/user')).body.isRegistered).toBe(false);
  expect(await habitsOf(guest)).toBe(1);
  const member = personWith((await signInAs(guest, email, { guest_data: 'leave' })).body);
  expect([member.id === guest.id, await habitsOf(member)]).toEqual([false, 0]);
  expect((await guest.get('/api/v1/user')).status).toBe(401);
});

it.each(['take', 'leave'])(
  'can be corrected by its own guest ("%s") until somebody has signed in, and by nobody else',
  async (guest_data) => {
    const [guest, stranger] = [await newGuest(), await newGuest()];
    const wrong = await register(guest, { guest_data, password: 'mistyped' });
    expect((await register(stranger, { email: wrong.email, guest_data })).errorCode).toBe('EMAIL_TAKEN');
    const { email } = await register(guest, { guest_data });
    expect((await signInAs(stranger, wrong.email, { password: 'mistyped' })).status).toBe(400);
    expect((await register(stranger, { email: wrong.email, guest_data })).errorCode).toBeUndefined();

    await signInAs(guest, email);
    const attempts = [register(guest), register(guest, { email, password: 'the thief’s' })];
    const outcomes = (await Promise.all(attempts)).map(({ errorCode }) => errorCode);
    expect(outcomes).toEqual(
      guest_data === 'take' ? ['ALREADY_REGISTERED', 'EMAIL_TAKEN'] : ['NOT_SIGNED_IN', 'NOT_SIGNED_IN'],
    );
    expect((await signInAs(guest, email)).status).toBe(200);
  },
);

it('takes no address of somebody else, also with the right password', async () => {
  const { email } = await register(await newPerson());
  for (const guest_data of ['take', 'leave', 'ask', 'new'])
    expect((await register(await newGuest(), { email, guest_data })).errorCode).toBe('EMAIL_TAKEN');
});
