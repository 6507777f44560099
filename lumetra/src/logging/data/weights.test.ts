/*
 * Checks the weight conversions against the picker: what it offers must survive the trip through
 * kilograms, and other input must be rejected or clamped.
 */
import { expect, it } from 'vitest';

import { LumetraMeasurementUnitSystem } from '../../enumerations';
import { nearestPickerWeight, readWeight, toKilogramText } from './weights';

const { Metric, Imperial } = LumetraMeasurementUnitSystem;

it('reads every pound value of the picker back from its kilograms', () => {
  // Covers 88.0 to 440.0 in tenths: (880 + 3520) / 10 = 440. Dividing whole numbers avoids the
  // rounding errors of adding 0.1 repeatedly.
  const pounds = Array.from({ length: 3521 }, (_, step) => (880 + step) / 10);
  expect(pounds.map((value) => readWeight(toKilogramText(value, Imperial), Imperial))).toEqual(pounds);
  expect(toKilogramText(154, Imperial)).toBe('69.85');
});

it.each([undefined, '', '0', '-3', 'heavy', 'Infinity'])('treats %j as no weight', (text) => {
  expect(readWeight(text, Metric)).toBeUndefined();
});

it.each([
  [61.44, Metric, 61.4],
  [12, Metric, 40],
  [250, Metric, 200],
  [440.9, Imperial, 440],
])('starts the picker for %d in unit system %d at %d', (value, unitType, start) => {
  expect(nearestPickerWeight(value, unitType)).toBe(start);
});
