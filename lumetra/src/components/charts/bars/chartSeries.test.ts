import { expect, it } from 'vitest';

import { fitSeries, useChartCoreValues } from './chartSeries';

const seriesOf = (values: unknown[]) =>
  ({ data: values.map((steps, day) => ({ day, steps })), x: 'day', y: 'steps' }) as const;

it.each([
  [[], ['', '', '']],
  [[5], [0, '', '']],
  [
    [5, 5, 5, 5, 5],
    [2, 3, 4],
  ],
])('the values %j fill three slots with the days %j', (values, days) => {
  expect(fitSeries(seriesOf(values), 3).map(({ day }) => day)).toEqual(days);
});

it.each([
  [[], 0.000001, true],
  [[0, null, '', '0'], 0.000001, true],
  [['9', '10', 'n/a'], 10, false],
  [[0.4], 0.4, false],
])('the values %j have the maximum %d', (values, max, isEmptyState) => {
  expect(useChartCoreValues(seriesOf(values))).toEqual({ max, isEmptyState });
});
