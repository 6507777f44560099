import { expect, it, vi } from 'vitest';

import { openEmbedded } from './embedded';

// In a file of its own, because another open database would set its timers on the fake clock too.
it('does not spin when the clock is set back by a year', async ({ onTestFinished }) => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const embedded = await openEmbedded(undefined);
  await embedded.exec('create table note (text text)');

  vi.setSystemTime(Date.now() - 365 * 24 * 60 * 60 * 1000);
  vi.advanceTimersToNextTimer();
  const firedAt = Date.now();
  vi.advanceTimersToNextTimer();
  expect(Date.now() - firedAt).toBeGreaterThan(1000);

  await embedded.close();
  expect(vi.getTimerCount()).toBe(0);
});
