import { expect, it } from 'vitest';

import { Gate } from './Gate';

/** Lets the requests in one after another and returns their order. */
async function orderOf(gate: Gate, requests: [network: string, account: string, cost: number][]) {
  const order: string[] = [];
  const visits = requests.map(async ([network, account, cost]) => {
    const leave = await gate.enter(network, account, () => false);
    order.push(account);
    leave(cost);
  });
  await Promise.all(visits);
  return order;
}

it.each<[string, [string, string, number][], string]>([
  [
    'networks',
    [
      ['A', 'a', 9],
      ['A', 'a', 9],
      ['A', 'b', 9],
      ['B', 'c', 9],
      ['B', 'c', 9],
    ],
    'a c b c a',
  ],
  [
    'accounts of a network',
    [
      ['A', 'a', 9],
      ['A', 'a', 9],
      ['A', 'a', 9],
      ['A', 'b', 9],
    ],
    'a b a a',
  ],
  [
    'who asks for little after who asks for much',
    [
      ['A', 'a', 90],
      ['A', 'a', 90],
      ['A', 'b', 9],
      ['A', 'b', 9],
      ['A', 'b', 9],
    ],
    'a b b b a',
  ],
])('lets them take turns: %s', async (_name, requests, order) => {
  expect((await orderOf(new Gate(1, 1), requests)).join(' ')).toBe(order);
});

it('keeps places free for other networks, and none for requests that are gone', async () => {
  const gate = new Gate(2, 1);
  const entered: string[] = [];
  const enter = (network: string, account: string, isGone = false) =>
    gate
      .enter(network, account, () => isGone)
      .then((leave) => {
        entered.push(account);
        return leave;
      });
  const leaveFirst = enter('A', 'first');
  void enter('A', 'gone', true);
  void enter('A', 'second');
  void enter('A', 'third');
  void enter('B', 'other');
  const leave = await leaveFirst;
  expect(entered).toEqual(['first', 'other']);
  leave(1);
  leave(1);
  await Promise.resolve();
  await new Promise(setImmediate);
  expect(entered).toEqual(['first', 'other', 'second']);
});

it('keeps the second place of a network free for its other accounts', async () => {
  const gate = new Gate(2, 2);
  const entered: string[] = [];
  for (const account of ['greedy', 'greedy', 'usual'])
    void gate.enter('A', account, () => false).then(() => entered.push(account));
  await new Promise(setImmediate);
  expect(entered).toEqual(['greedy', 'usual']);
});

it('lets in next who was away while others took turns', async () => {
  const gate = new Gate(1, 1);
  const order: string[] = [];
  const visit = async (account: string) => {
    const leave = await gate.enter('A', account, () => false);
    order.push(account);
    await new Promise(setImmediate);
    leave(10);
  };
  const greedy = ['a', 'b', 'c', 'd'];
  await Promise.all(greedy.map(visit));
  await Promise.all([...greedy, 'usual'].map(visit));
  expect(order.join(' ')).toBe('a b c d a usual b c d');
});

it('lets a network in again and again beside networks that are always new', async () => {
  const gate = new Gate(1, 1);
  const visit = async (network: string, cost: number) => {
    const leave = await gate.enter(network, 'a', () => false);
    await new Promise(setImmediate);
    leave(cost);
  };
  let [count, isOver] = [0, false];
  const strangers = Array.from({ length: 10 }, async () => {
    while (!isOver && count < 1000) await visit(`new ${count++}`, 10);
  });
  for (let visits = 0; visits < 30; visits++) await visit('usual', 1);
  isOver = true;
  await Promise.all(strangers);
  expect(count).toBeLessThan(100);
});
