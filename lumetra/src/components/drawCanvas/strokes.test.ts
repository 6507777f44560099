import { expect, it } from 'vitest';

import { drawStrokes, NO_STROKES, type StrokesAction } from './strokes';

const draw = (...steps: (StrokesAction['type'] | [number, number])[]) =>
  steps.reduce(
    (strokes, step) =>
      drawStrokes(
        strokes,
        typeof step === 'string'
          ? ({ type: step } as StrokesAction)
          : { type: 'point', x: step[0], y: step[1] },
      ),
    NO_STROKES,
  );

it('writes a stroke as a vector path of whole numbers', () => {
  expect(draw([10.4, 20.6], [11.5, 21], [13, 22.2]).current).toBe('M10,21 12,21 13,22 ');
  expect(draw([-2.5, -0.4]).current).toBe('M-3,0 ');
});

it('begins anew after a reset in the middle of a stroke', () => {
  const strokes = draw([1, 1], 'end', [2, 2], [3, 3], 'reset', [4, 4], 'end', 'end');
  expect(strokes).toEqual({ current: '', finished: ['M4,4 '] });
});
