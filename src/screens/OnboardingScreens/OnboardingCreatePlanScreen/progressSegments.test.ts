import { expect, it, vi } from 'vitest';

import { getPercentTimeMs } from './progressSegments';

const platform = vi.hoisted(() => ({ IS_ANDROID: false }));
vi.mock('#/constants/AppConstantsIndex', () => platform);

it.each([
  ['Android', { 1: 40, 26: 1040, 100: 4000 }],
  ['iOS', { 1: 220, 10: 2200, 11: 2420, 26: 3420, 46: 5920, 76: 7720, 100: 11_080 }],
])('reaches each percentage on time on %s', (system, times) => {
  platform.IS_ANDROID = system === 'Android';
  expect(Object.keys(times).map((percent) => getPercentTimeMs(Number(percent)))).toEqual(
    Object.values(times),
  );
});
