import { PGlite } from '@electric-sql/pglite';
import { sql } from 'kysely';
import { afterEach, expect, it, vi } from 'vitest';

import { openDatabase } from './openDatabase';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const panic = { name: 'error', severity: 'PANIC', message: 'No space left on device' };

it.each([
  ['a query never ends', () => new Promise<never>(() => {}), 'a query did not end'],
  ['the database panics', async () => [panic] as never[], 'No space left on device'],
])('ends the process with a clear line when %s', async (_case, run, reason) => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const exit = vi.spyOn(process, 'exit').mockImplementation(() => undefined as never);
  const { db } = await openDatabase({});
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] });
  vi.spyOn(PGlite.prototype, 'execProtocolStream').mockImplementationOnce(run);
  const query = sql`select ${1}::integer`.execute(db).catch(() => {});
  if (reason === panic.message) await query;
  else {
    await vi.waitUntil(() => vi.getTimerCount() > 0);
    // After a suspended machine wakes up, its timers fire once.
    vi.setSystemTime(Date.now() + 24 * 60 * 60 * 1000);
    vi.advanceTimersByTime(1000);
    expect(exit).not.toHaveBeenCalled();
    vi.advanceTimersByTime(60_000);
  }
  expect(exit.mock.calls).toEqual([[1]]);
  expect(log).toHaveBeenCalledWith(expect.stringContaining(`has stopped (${reason})`));
});
