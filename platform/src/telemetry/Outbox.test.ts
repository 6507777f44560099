import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { Outbox, type OutboxEntry } from './Outbox';

function memoryStore() {
  const texts = new Map<string, string>();
  return {
    getItem: (key: string) => texts.get(key) ?? null,
    setItem: (key: string, text: string) => Boolean(texts.set(key, text)),
    removeItem: (key: string) => void texts.delete(key),
  };
}

beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-01T08:00:00Z') }));
afterEach(() => void vi.useRealTimers());

it('sends the entries of an earlier run together with the new ones, once', async () => {
  const store = memoryStore();
  const offline = new Outbox({ store, send: () => Promise.reject(new Error('offline')) });
  offline.add('event', { name: 'open' });
  await vi.advanceTimersByTimeAsync(5_000);

  vi.clearAllTimers(); // the run ends here

  const batches: OutboxEntry[][] = [];
  const online = new Outbox({ store, send: async (entries) => Boolean(batches.push(entries)) });
  online.add('crashReport', { tag: 'x' });
  await vi.advanceTimersByTimeAsync(120_000);
  expect(batches.map((batch) => batch.map(({ kind }) => kind))).toEqual([['event', 'crashReport']]);
  expect(store.getItem('telemetry_outbox')).toBeNull();
});

it('gives up after a day without a response', async () => {
  const send = vi.fn(async () => false);
  const store = memoryStore();
  new Outbox({ store, send }).add('event', { name: 'open' });
  await vi.advanceTimersByTimeAsync(25 * 60 * 60 * 1000);
  expect(store.getItem('telemetry_outbox')).toBeNull();
  const attempts = send.mock.calls.length;
  await vi.advanceTimersByTimeAsync(60 * 60 * 1000);
  expect(send).toHaveBeenCalledTimes(attempts);
});
