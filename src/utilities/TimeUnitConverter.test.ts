import { afterEach, expect, it, vi } from 'vitest';

import { TimeUnitConverter } from './TimeUnitConverter';

afterEach(() => void vi.useRealTimers().unstubAllEnvs());

it.each([
  [0, '00:00:00'],
  [3725, '01:02:05'],
  [360_059.5, '100:00:59.5'],
])('writes %s seconds as %s', (seconds, text) => {
  expect(TimeUnitConverter.secondsToReadableTime(seconds)).toBe(text);
});

it.each([
  [8.5, '2026-03-29T08:30+02:00'],
  [25, '2026-03-30T01:00+02:00'],
])('reads %s hours by the clock on the day when summer time begins', (hours, time) => {
  vi.stubEnv('TZ', 'Europe/Berlin').setSystemTime('2026-03-29T12:00Z');
  expect(TimeUnitConverter.secondsToDate(hours * 3600)).toEqual(new Date(time));
});
