import { expect, it } from 'vitest';

import { successRate, summaryOf } from './dayResult';

it.each([
  [0, 0, 0, 'completedNone', [0]],
  [0, 5, 0, 'completedNone', [5]],
  [1, 8, 12.5, 'completedSome', [8, 1]],
  // Dividing first gives 14.4999…, which is rounded down.
  [29, 200, 14.5, 'completedSome', [200, 29]],
  [199, 200, 99.5, 'completedSome', [200, 199]],
  [4, 4, 100, 'completedAll', [4]],
])('%i of %i is %d %% and %s', (doneCount, totalCount, rate, sentence, numbers) => {
  const counts = { doneCount, totalCount };
  expect(successRate(counts)).toBe(rate);
  expect(summaryOf(counts, false)).toEqual([expect.stringContaining(sentence), numbers]);
});
