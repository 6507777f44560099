/*
 * Pins the start values of the weight and height wheels on both platforms, including those where
 * the two differ.
 */
import { expect, it } from 'vitest';

import { LumetraMeasurementUnitSystem } from '../../../enumerations';
import { getStartHeight } from './heightWheels';
import { getStartWeight, WHEEL_PICKER_WEIGHTS } from './weightWheels';

const { Metric, Imperial } = LumetraMeasurementUnitSystem;

// 65.99 gives 65.9 because the tenth is cut off. With a limit of 150, Android clamps 180.3 to the
// end of the shortened lists, 150.9, while iOS lowers the whole part and keeps the tenth, 150.3.
it.each([
  // initial, unit, maxValue, Android, iOS
  [65.99, Metric, undefined, 65.9, 65.9],
  [65.3, Metric, undefined, 65.3, 65.3],
  [199.95, Metric, undefined, 199.9, 199.9],
  [39.9, Metric, undefined, 40, 40],
  [500, Imperial, undefined, 439.9, 439.9],
  [250, Metric, 150, 150.9, 150.9],
  [180.3, Metric, 150, 150.9, 150.3],
  [180.3, Metric, 0, 180.3, 180.3],
])(
  'the weight %d (unit %i, at most %s) starts at %d on Android and %d on iOS',
  (value, unit, max, ...starts) => {
    // Android comes first, in the order of the last two columns.
    expect(
      [false, true].map((isIos) => getStartWeight(isIos, value, WHEEL_PICKER_WEIGHTS[unit], max)),
    ).toEqual(starts);
  },
);

// 150.5 and 512 lie within the range but have no entry, so the platforms differ there.
it.each([
  [100, Metric, 120, 120],
  [244, Metric, 243, 243],
  [150.5, Metric, 120, 150.5],
  [510, Imperial, 510, 510],
  [512, Imperial, 500, 512],
  [800, Imperial, 711, 711],
  [180, Imperial, 400, 400],
])('the height %d (unit %i) starts at %d on Android and %d on iOS', (value, unit, ...starts) => {
  expect([false, true].map((isIos) => getStartHeight(isIos, value, unit))).toEqual(starts);
});
