import { expect, it } from 'vitest';

import { getTimeText, hoursFrom, minutesFrom, timeAt } from './timeOfDay';

const HALF_PAST_EIGHT = timeAt(8, 30);
const HALF_PAST_NINE = timeAt(9, 30);
const format = (seconds: number) => new Date(seconds * 1000).toISOString().slice(11, 16);

it.each([
  [null, null, undefined],
  [0, null, undefined],
  [0, HALF_PAST_NINE, undefined],
  [HALF_PAST_EIGHT, null, '08:30'],
  [HALF_PAST_EIGHT, 0, '08:30'],
  [HALF_PAST_EIGHT, HALF_PAST_NINE, '08:30 - 09:30'],
])('writes %s to %s as %s', (startTimeSeconds, endTimeSeconds, text) => {
  expect(getTimeText({ startTimeSeconds, endTimeSeconds }, format)).toBe(text);
});

it('offers no time before the earliest one', () => {
  expect(hoursFrom(HALF_PAST_EIGHT)[0]).toBe(8);
  expect([minutesFrom(HALF_PAST_EIGHT, 8)[0], minutesFrom(HALF_PAST_EIGHT, 9)[0]]).toEqual([30, 0]);
  expect(timeAt(8, 10, HALF_PAST_EIGHT)).toBe(HALF_PAST_EIGHT);
});
