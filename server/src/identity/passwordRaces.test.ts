import { randomUUID } from 'node:crypto';
import { setTimeout } from 'node:timers/promises';

import { beforeEach, expect, it, vi } from 'vitest';

import { runTestServer } from '../testing/testServer';
import { beginPasswordReset } from './passwordReset';
import { replacePassword } from './passwords';
import * as secrets from './secrets';
import { startSessionBeside } from './sessions';

vi.mock('./secrets', { spy: true });

const { call, signIn, newPerson, server } = runTestServer();

beforeEach(() => void vi.clearAllMocks());

let count = 0;
async function newMember() {
  const person = await newPerson();
  const registration = {
    email: `member${++count}@example.com`,
    name: 'Ada',
    surname: 'Berg',
    password: 'the old one',
    form_token: randomUUID(),
  };
  await person.post('/api/v1/user/register/match', registration);
  return {
    id: person.id,
    code: await beginPasswordReset(server().db, person.id),
    signIn: (password: string) => signIn({ grant_type: 'password', username: registration.email, password }),
    changePassword: () =>
      person.post('/api/v1/password/change', { currentPassword: 'the old one', newPassword: 'changed' }),
    registerAgain: () => person.post('/api/v1/user/register/match', registration),
  };
}
type Member = Awaited<ReturnType<typeof newMember>>;

async function reset(code: string): Promise<boolean> {
  const body = new URLSearchParams({ code, password: 'the new one' });
  const page = await fetch(`${server().url}/auth/password/reset`, { method: 'POST', body });
  return (await page.text()).includes('Your new password is saved');
}

it.each([
  ['a sign-in', (member: Member) => member.signIn('the old one')],
  ['a change of the password', (member: Member) => member.changePassword()],
])('does not let %s with the old password outlive a reset', async (_name, request) => {
  const member = await newMember();
  // The reset happens while the old password is being checked.
  vi.mocked(secrets.isPassword).mockImplementationOnce(() => reset(member.code));
  expect((await request(member)).status).toBe(400);
  expect((await member.signIn('the new one')).status).toBe(200);
});

it('does not let a repeated registration outlive a reset through another process', async () => {
  const member = await newMember();
  const passwordHash = await secrets.hashPassword('the new one');
  vi.mocked(secrets.hashPassword).mockImplementationOnce(async () => {
    await server()
      .db.transaction()
      .execute((db) => replacePassword(db, member.id, passwordHash));
    return 'the old one';
  });
  expect((await member.registerAgain()).status).toBe(400);
  expect((await member.signIn('the new one')).status).toBe(200);
});

it('ends a session that a copied refresh token starts during a change of the password', async () => {
  const { id, tokens } = await newPerson();
  const { db } = server();
  let change: Promise<unknown> | undefined;
  const copy = await db.transaction().execute(async (transaction) => {
    const started = await startSessionBeside(transaction, tokens.refresh_token);
    change = db.transaction().execute((other) => replacePassword(other, id, 'the new one'));
    // The change must wait for this transaction. If it does not, it is over by then.
    await Promise.race([change, setTimeout(500)]);
    return started;
  });
  await change;
  const headers = { Authorization: `Bearer ${copy.accessToken}` };
  expect((await call('GET', '/api/v1/user', { headers })).status).toBe(401);
});

it('ends a reset link when the password is changed', async () => {
  const member = await newMember();
  await member.changePassword();
  expect(await reset(member.code)).toBe(false);
});

it('takes a reset link once, also when it comes twice at the same moment', async () => {
  const { code } = await newMember();
  expect((await Promise.all([reset(code), reset(code)])).sort()).toEqual([false, true]);
});

it('asks for a new password only while the link can be used, however often it is opened', async () => {
  const { code } = await newMember();
  const hasForm = async () => {
    const page = await fetch(`${server().url}/auth/password/reset?lang=en&code=${code}`);
    return (await page.text()).includes('<form');
  };
  expect([await hasForm(), await hasForm(), await reset(code), await hasForm()]).toEqual([
    true,
    true,
    true,
    false,
  ]);
});

it.each(['', '?lang=en', `?lang=en&code=${'x'.repeat(500)}`])(
  'shows a page for a mailed link that has been damaged to %j',
  async (query) => {
    for (const path of ['/auth/password/reset', '/auth/email/confirm']) {
      const page = await fetch(server().url + path + query);
      expect(await page.text()).toContain('This link has expired');
    }
  },
);

it('spends no password hash on a wrong reset code', async () => {
  expect(await reset('guess')).toBe(false);
  expect(secrets.hashPassword).not.toHaveBeenCalled();
});
