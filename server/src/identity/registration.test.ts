import { randomUUID } from 'node:crypto';

import type { ErrorRecord, Habit, UserInfo } from '@orlenta/contract';
import { expect, it } from 'vitest';

import { aHabit, type Person, runTestServer } from '../testing/testServer';
import { findByEmail } from './accounts';
import { beginPasswordReset } from './passwordReset';
import { startSessionBeside } from './sessions';

const { newPerson, personWith, signIn, server } = runTestServer();

const PASSWORD = 'six letters';
const CREDENTIALS = { grant_type: 'password', password: PASSWORD };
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
    { ...CREDENTIALS, username, current_id: guest.id, ...changes },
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
  'can be corrected by its own form ("%s"), and by nobody else',
  async (guest_data) => {
    const [guest, stranger] = [await newGuest(), await newGuest()];
    const form = { guest_data, form_token: randomUUID() };
    const wrong = await register(guest, { ...form, password: 'mistyped' });
    expect((await register(stranger, { email: wrong.email, guest_data })).errorCode).toBe('EMAIL_TAKEN');
    const { email } = await register(guest, form);
    expect((await signInAs(stranger, wrong.email, { password: 'mistyped' })).status).toBe(400);
    expect((await register(stranger, { email: wrong.email, guest_data })).errorCode).toBeUndefined();
    // Somebody else of the family uses the same browser, and so the same session.
    await register(guest, { guest_data, form_token: randomUUID() });
    expect((await signInAs(guest, email)).status).toBe(200);
  },
);

it.each<[string, string, (guest: Person, email: string) => Promise<unknown>]>([
  ['somebody has signed in', 'take', (_guest, username) => signIn({ ...CREDENTIALS, username })],
  [
    'a browser has gone on with its cookie',
    'take',
    ({ tokens }) =>
      server()
        .db.transaction()
        .execute((db) => startSessionBeside(db, tokens.refresh_token)),
  ],
  [
    'the owner of the address has reset the password',
    'leave',
    async (_guest, email) => {
      const { id } = (await findByEmail(server().db, email))!;
      const body = new URLSearchParams({ ...CREDENTIALS, code: await beginPasswordReset(server().db, id) });
      await fetch(`${server().url}/auth/password/reset`, { method: 'POST', body });
    },
  ],
])('can no longer be corrected once %s', async (_, guest_data, use) => {
  const guest = await newGuest();
  const form = { guest_data, form_token: randomUUID() };
  const { email } = await register(guest, form);
  await use(guest, email);
  await register(guest, form);
  await register(guest, { ...form, email, password: 'the thief’s' });
  expect((await signIn({ ...CREDENTIALS, username: email })).status).toBe(200);
});

it('goes on with the account that it has created before a reload of the page, for whoever knows its password', async () => {
  const guest = await newGuest();
  const form = () => ({ guest_data: 'leave', form_token: randomUUID() });
  const { email } = await register(guest, form());
  expect((await register(guest, { ...form(), email, password: 'a guess' })).errorCode).toBe('EMAIL_TAKEN');
  expect((await register(guest, { ...form(), email })).errorCode).toBeUndefined();
  expect((await signInAs(guest, email)).status).toBe(200);
  expect((await register(await newGuest(), { ...form(), email })).errorCode).toBe('EMAIL_TAKEN');
});

it('takes no address of somebody else, also with the right password', async () => {
  const { email } = await register(await newPerson());
  for (const guest_data of ['take', 'leave', 'ask', 'new'])
    expect((await register(await newGuest(), { email, guest_data })).errorCode).toBe('EMAIL_TAKEN');
});
