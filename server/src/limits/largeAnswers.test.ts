import { expect, it, vi } from 'vitest';

import * as items from '../habits/items';
import { type Person, runTestServer } from '../testing/testServer';

vi.mock('../habits/items', { spy: true });

const { call, newPerson } = runTestServer({ trustedProxy: 'loopback' });

const DAY_MS = 24 * 60 * 60 * 1000;
const load = ({ Authorization }: Person, days: number, address: string, method = 'GET') => {
  const now = Date.now();
  const start = new Date(now - (days - 1) * DAY_MS).toISOString();
  const path = `/api/v1/habit/details/${start}/${new Date(now).toISOString()}`;
  return call(method, path, { headers: { Authorization, 'X-Forwarded-For': address } });
};

it('computes one large answer at a time, in turns for each address, while small ones never wait', async () => {
  const crowd = await Promise.all(Array.from({ length: 10 }, () => newPerson()));
  const other = await newPerson();
  const started: string[] = [];
  const ends: (() => void)[] = [];
  vi.mocked(items.loadItems).mockImplementation(async (_db, account, days) => {
    if (days.length > 1) {
      started.push(account.id);
      await new Promise<void>((resolve) => ends.push(resolve));
    }
    return [];
  });

  const answers = crowd.map((person, index) =>
    load(person, 365, '203.0.113.1', index % 2 === 0 ? 'GET' : 'HEAD'),
  );
  await vi.waitUntil(() => started.length === 1);
  answers.push(load(other, 365, '203.0.113.2'));
  expect((await load(crowd[9]!, 1, '203.0.113.1')).status).toBe(200);
  expect(started).toHaveLength(1);

  while (started.length < answers.length || ends.length > 0) {
    await vi.waitUntil(() => ends.length > 0);
    expect(ends).toHaveLength(1);
    ends.shift()!();
  }
  for (const { status } of await Promise.all(answers)) expect(status).toBe(200);
  expect(started.indexOf(other.id)).toBeLessThan(6);
});
