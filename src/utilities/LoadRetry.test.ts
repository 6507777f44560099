import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { LoadRetry } from './LoadRetry';

const listeners = vi.hoisted(() => new Set<(state: string) => void>());
vi.mock('@orlenta/platform', () => ({
  getAppState: () => 'active',
  onNetworkStateChange: () => () => {},
  onAppStateChange: (listener: (state: string) => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
}));

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it('stays cancelled when the load begins while the app returns', () => {
  const retry = new LoadRetry();
  const load = vi.fn();
  listeners.add(() => retry.cancel());
  retry.schedule(load);
  // As React Native does, also for listeners that an earlier one removes.
  [...listeners].forEach((listener) => listener('active'));
  vi.advanceTimersByTime(3_600_000);
  expect(load).not.toHaveBeenCalled();
});
