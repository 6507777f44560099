import { afterEach, expect, it, vi } from 'vitest';

const add = vi.fn();
vi.mock('../telemetry', () => ({ telemetryOutbox: () => ({ add }) }));

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('reports no failures of a page that the user leaves, until the page is shown again', async () => {
  vi.useFakeTimers();
  const page = new EventTarget();
  vi.stubGlobal('window', page);
  const { crashReports } = await import('.');
  const countOf = (...events: string[]) => {
    add.mockClear();
    for (const event of events) page.dispatchEvent(new Event(event));
    crashReports.recordError(new TypeError('Failed to fetch'), 'test');
    return add.mock.calls.length;
  };

  expect(countOf()).toBe(1);
  expect(countOf('beforeunload')).toBe(0);
  // The link was one to a mail program.
  vi.advanceTimersByTime(1000);
  expect(countOf()).toBe(1);
  expect(countOf('beforeunload', 'pagehide')).toBe(0);
  vi.advanceTimersByTime(1000);
  expect(countOf()).toBe(0);
  expect(countOf('pageshow')).toBe(1);
});
