import { afterEach, describe, expect, it } from 'vitest';

import { calendarDay, dayOf, startOfDay, weekdayOf } from './calendarDay';

const deviceZone = process.env.TZ;
afterEach(() => {
  process.env.TZ = deviceZone;
});

const march29 = calendarDay(2026, 2, 29);

describe.each([
  ['Europe/Berlin, the clocks go forward', 'Europe/Berlin', march29, '2026-03-28T23:00:00.000Z', 23],
  [
    'Europe/Berlin, the clocks go back',
    'Europe/Berlin',
    calendarDay(2026, 9, 25),
    '2026-10-24T22:00:00.000Z',
    25,
  ],
  ['13 hours ahead', 'Pacific/Tongatapu', march29, '2026-03-28T11:00:00.000Z', 24],
  ['8 hours behind', 'America/Los_Angeles', calendarDay(2026, 0, 5), '2026-01-05T08:00:00.000Z', 24],
  ['half an hour off', 'Asia/Kolkata', march29, '2026-03-28T18:30:00.000Z', 24],
  ['midnight is skipped', 'Africa/Cairo', calendarDay(2026, 3, 24), '2026-04-23T22:00:00.000Z', 23],
  ['midnight comes twice', 'America/Havana', calendarDay(2026, 10, 1), '2026-11-01T04:00:00.000Z', 25],
])('%s', (_name, timeZone, day, start, hours) => {
  it.each(['a named zone', 'the zone of this device'])('has its first and last moment in %s', (where) => {
    process.env.TZ = timeZone;
    const zone = where === 'a named zone' ? timeZone : undefined;
    const first = startOfDay(day, zone);
    const next = startOfDay(day + 1, zone);
    expect(first.toISOString()).toBe(start);
    expect((next.getTime() - first.getTime()) / 3_600_000).toBe(hours);
    expect(dayOf(first, zone)).toBe(day);
    expect(dayOf(new Date(first.getTime() - 1), zone)).toBe(day - 1);
    expect(dayOf(new Date(next.getTime() - 1), zone)).toBe(day);
  });
});

it('computes weekdays before and after 1970, and returns NaN for an invalid date', () => {
  expect([calendarDay(2026, 2, 29), calendarDay(1969, 11, 31)].map(weekdayOf)).toEqual([0, 3]);
  expect([dayOf('soon'), dayOf('soon', 'Asia/Tokyo')]).toEqual([NaN, NaN]);
});
