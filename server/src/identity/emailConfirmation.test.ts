import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { afterAll, expect, it } from 'vitest';

import { Outbox } from '../mail/Outbox';
import { runTestServer } from '../testing/testServer';

const dataDir = await mkdtemp(join(tmpdir(), 'orlenta-confirmation-'));
afterAll(() => rm(dataDir, { recursive: true, force: true }));
const { newPerson, server } = runTestServer({ dataDir });
const outbox = new Outbox(join(dataDir, 'outbox'));

async function register(email: string) {
  const person = await newPerson();
  const { status } = await person.post('/api/v1/user/register/match', {
    email,
    name: 'Ann',
    surname: 'Berg',
    password: 'secret',
  });
  const mails = await Promise.all((await outbox.list()).map((name) => outbox.read(name)));
  const link = mails.find((mail) => mail?.to === email)?.text.match(/http:\S+/)?.[0];
  return { person, status, link };
}

it('confirms only the owner of a link, and only while the link is valid', async () => {
  const [ann, bob] = [await register('ann@example.com'), await register('bob@example.com')];
  const { db } = server();
  await db
    .updateTable('emailConfirmation')
    .set({ endsAt: new Date(0) })
    .where('accountId', '=', bob.person.id)
    .execute();

  for (const [link, isConfirmed] of [
    [`${ann.link}x`, false],
    [bob.link, false],
    [ann.link, true],
  ] as const) {
    expect((await (await fetch(link!)).text()).includes('is confirmed')).toBe(isConfirmed);
  }
  const confirmed = await db
    .selectFrom('account')
    .select('id')
    .where('emailConfirmedAt', 'is not', null)
    .execute();
  expect(confirmed).toEqual([{ id: ann.person.id }]);
});

it.each<[string, (link: string) => string]>([
  ['an encoded "&"', (link) => link.replace('&', '%26')],
  ['an "&" that was encoded for HTML', (link) => link.replace('&', '&amp;')],
  ['its code twice', (link) => link + link.slice(link.indexOf('&'))],
])('confirms through a link that a mail program has given %s', async (what, change) => {
  const { link } = await register(`${what.length}@example.com`);
  expect(await (await fetch(change(link!))).text()).toContain('is confirmed');
});

it('sends an inbox five mails a day, and still registers its addresses after that', async () => {
  const mailed = [];
  for (let round = 0; round < 6; round++) {
    const { person, status, link } = await register(`cem+${round}@example.com`);
    expect(status).toBeLessThan(300);
    mailed.push(link !== undefined);
    await person.delete('/api/v1/user');
  }
  expect(mailed).toEqual([true, true, true, true, true, false]);
});
