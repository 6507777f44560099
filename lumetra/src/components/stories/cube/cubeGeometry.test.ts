import { expect, it } from 'vitest';

import { faceStyle, targetPage } from './cubeGeometry';

it.each([
  [0, 2],
  [87, 2],
  [87.5, 1],
  [-87.5, 2],
  [-88, 3],
  [-2000, 3],
  [2000, 1],
])('settles a drag of %d from face 2 on face %d', (travel, page) => {
  expect(targetPage(2, travel, 375)).toBe(page);
});

it.each([
  [0, 1, '0deg'],
  [-187.5, expect.closeTo(0.79, 1), '-30deg'],
  [375, 0, '60deg'],
  [-1500, 0, '-60deg'],
])('shows a face at the distance %d', (distance, opacity, rotateY) => {
  const style = faceStyle(distance, 0, { width: 375, height: 812, isAndroid: true });
  expect(style.opacity).toEqual(opacity);
  expect(style.transform).toContainEqual({ rotateY });
});
