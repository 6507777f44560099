import { expect, it } from 'vitest';

import { WeightChartCalculator } from './WeightChartCalculator';

const calculatorFor = (targetWeight?: number) =>
  new WeightChartCalculator({ chartHeight: 160, targetWeight });

it.each<[number[], number | undefined, number[]]>([
  [[70], undefined, [71, 70.5, 70, 69.5, 69]],
  [[70, 70, 0, 70], 70, [71, 70.5, 70, 69.5, 69]],
  [[72.3, 0, 71.1], 68, [76, 74, 72, 70, 68]],
  [[88, 440], undefined, [800, 600, 400, 200, 0]],
  [[0, NaN], undefined, [100, 75, 50, 25, 0]],
])('the weights %j with the goal %s get the ruler %j and stay inside the drawing', (weights, goal, steps) => {
  const calculator = calculatorFor(goal);
  expect(calculator.calculateRulerSteps(weights)).toEqual(steps);
  for (const { y } of calculator.calculateSvgCoodinates(weights)) {
    expect(y).toBeGreaterThanOrEqual(0);
    expect(y).toBeLessThanOrEqual(calculator.svgHeight);
  }
});

it('draws a day without a log at the height of its neighbour', () => {
  const calculator = calculatorFor();
  expect(calculator.calculateSvgCoodinates([0, 72, 0, 0, 70, 0])).toEqual(
    calculator.calculateSvgCoodinates([72, 72, 72, 72, 70, 70]),
  );
});
