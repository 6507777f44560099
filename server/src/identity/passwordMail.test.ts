import { expect, it, vi } from 'vitest';

import { Limit } from '../limits/Limit';
import { Outbox } from '../mail/Outbox';
import { runTestServer } from '../testing/testServer';
import { countPasswordMail } from './passwordReset';

const { call, newPerson, server } = runTestServer();
const busy = runTestServer();

it('always leaves a valid link in the inbox, but sends only five mails a day', async () => {
  const person = await busy.newPerson();
  const email = 'Bea@example.com';
  await person.post('/api/v1/user/register/match', { email, name: 'B', surname: 'C', password: 'secret' });
  const send = vi.spyOn(Outbox.prototype, 'send').mockResolvedValue();
  const tryUse = vi.spyOn(Limit.prototype, 'tryUse');
  const ask = async () =>
    (await busy.call('POST', '/api/v1/password/forgot', { body: { email: email.toLowerCase() } })).status;

  const askers = Array.from({ length: 12 }, ask);
  expect(new Set(await Promise.all(askers))).toEqual(new Set([204]));
  await expect.poll(() => tryUse.mock.settledResults.length, { timeout: 10_000 }).toBe(12);
  await expect.poll(() => send.mock.calls.length).toBe(5);
  // Nobody has confirmed the address, so its owner may be somebody else, who must keep a link.
  await person.post('/api/v1/password/change', { currentPassword: 'secret', newPassword: 'changed' });

  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 23 * 60 * 60 * 1000 });
  const link = /http:\S+/.exec(send.mock.lastCall![0].text)![0];
  const body = new URLSearchParams({ code: new URL(link).searchParams.get('code')!, password: 'another' });
  expect(await (await fetch(link, { method: 'POST', body })).text()).toContain('is saved');
  // That has ended all links, so the next request gets a new one.
  await ask();
  await expect.poll(() => send.mock.calls.length, { timeout: 10_000 }).toBe(6);
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('counts the mails to one inbox together, until the owner has confirmed an address', async () => {
  const countMail = (tag: number, emailConfirmedAt: Date | null = null) =>
    countPasswordMail(server().db, { id: '', email: `cem+${tag}@example.com`, emailConfirmedAt });
  const counted = [];
  for (let tag = 1; tag <= 6; tag++) counted.push(await countMail(tag));
  expect(counted).toEqual([true, true, true, true, true, false]);
  expect(await countMail(1, new Date())).toBe(true);
});

it('writes the mail some time after the answer, so that no time tells which addresses have an account', async () => {
  const person = await newPerson();
  const email = 'ada@example.com';
  await person.post('/api/v1/user/register/match', { email, name: 'A', surname: 'B', password: 'secret' });

  const start = performance.now();
  let delayMs = 0;
  const send = vi
    .spyOn(Outbox.prototype, 'send')
    .mockImplementation(async () => void (delayMs = performance.now() - start));
  const forgot = { body: { email }, headers: { 'Idempotency-Key': 'forgot' } };
  expect((await call('POST', '/api/v1/password/forgot', forgot)).status).toBe(204);
  await expect.poll(() => send.mock.calls.length).toBe(1);
  expect(delayMs).toBeGreaterThan(450);

  // A resent request gets the same answer, but no second mail. Closing the server writes the mails that wait.
  expect((await call('POST', '/api/v1/password/forgot', forgot)).status).toBe(204);
  await server().close();
  expect(send).toHaveBeenCalledOnce();
});
