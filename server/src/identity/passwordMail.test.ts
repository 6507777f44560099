import { expect, it, vi } from 'vitest';

import { Outbox } from '../mail/Outbox';
import { runTestServer } from '../testing/testServer';

const { call, newPerson } = runTestServer();

it('answers before it writes the mail, so that the time does not tell which addresses have an account', async () => {
  const person = await newPerson();
  const email = 'ada@example.com';
  await person.post('/api/v1/user/register/match', { email, name: 'A', surname: 'B', password: 'secret' });

  let answer: (status: number) => void;
  const answered = new Promise<number>((resolve) => (answer = resolve));
  const send = vi.spyOn(Outbox.prototype, 'send').mockImplementation(async () => void (await answered));
  const forgot = { body: { email }, headers: { 'Idempotency-Key': 'forgot' } };
  answer!((await call('POST', '/api/v1/password/forgot', forgot)).status);
  expect(await answered).toBe(204);
  await expect.poll(() => send.mock.calls.length).toBe(1);

  // A resent request gets the same answer, but no second mail.
  expect((await call('POST', '/api/v1/password/forgot', forgot)).status).toBe(204);
  expect((await call('GET', '/health')).status).toBe(200);
  expect(send).toHaveBeenCalledOnce();
});
