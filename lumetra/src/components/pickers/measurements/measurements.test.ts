import { describe, expect, it } from 'vitest';

import { LumetraMeasurementUnitSystem } from '../../../enumerations';
import { LumetraRulerUnitConverter } from './LumetraRulerUnitConverter';
import { LumetraUnitConverter } from './LumetraUnitConverter';
import { RULER_HEIGHTS, RULER_WEIGHTS } from './rulerLists';

const { Metric, Imperial } = LumetraMeasurementUnitSystem;
const { convertCentimeterToRulerFeet, convertRulerFeetToCentimeter } = LumetraRulerUnitConverter;

describe('ruler lists', () => {
  it.each([
    [Metric, 1601, '40', '200'],
    [Imperial, 3521, '88', '440'],
  ])('of unit system %i hold every tenth without rounding noise', (unit, length, first, last) => {
    const texts = RULER_WEIGHTS[unit].map((item) => item.displayValue);
    expect([texts.length, texts[0], texts.at(-1)]).toEqual([length, first, last]);
    expect(texts.filter((text) => !/^\d+(\.[1-9])?$/.test(text))).toEqual([]);
  });

  it('goes from 11 inches to the next foot', () => {
    const heights = RULER_HEIGHTS[Imperial]();
    expect([11, 12, 48, 49].map((index) => heights[index])).toEqual([
      { value: 411, displayValue: `4'11"` },
      { value: 500, displayValue: `5'0"` },
      { value: 800, displayValue: `8'0"` },
      undefined,
    ]);
  });
});

describe('conversions', () => {
  it.each([
    [152, 500],
    [151, 411],
    [178, 510],
    [244, 800],
  ])('turn %i cm into the imperial height %i', (centimeters, code) => {
    expect(convertCentimeterToRulerFeet(centimeters)).toBe(code);
  });

  it('bring every imperial height back to itself', () => {
    const codes = RULER_HEIGHTS[Imperial]().map((item) => item.value);
    expect(codes.map(convertRulerFeetToCentimeter).map(convertCentimeterToRulerFeet)).toEqual(codes);
  });

  it.each([
    [65.3, Metric, Imperial, 143.96],
    [88, Imperial, Metric, 39.92],
    [150, Imperial, Imperial, 150],
  ])('express %d of unit system %i in %i', (value, currentUnit, targetUnit, expected) => {
    expect(LumetraUnitConverter.convertWeightToUnit({ value, currentUnit, targetUnit })).toBeCloseTo(
      expected,
    );
  });

  it.each([
    [65_349, 65.3],
    [65_350, 65.4],
    [70_050, 70.1],
  ])('round %i grams to %d kilograms', (grams, kilograms) => {
    expect(LumetraUnitConverter.convertGramToKilogram(grams, 1)).toBe(kilograms);
  });
});
