import { LumetraMeasurementUnitSystem } from '../../../enumerations';
import { CM_TO_FT, INCH_TO_FT, KG_TO_GR, KG_TO_LBS, LBS_TO_KG, M_TO_CM } from './UnitConversionConstants';

interface WeightConversion {
  value: number;
  currentUnit: LumetraMeasurementUnitSystem;
  targetUnit: LumetraMeasurementUnitSystem;
}

/** Results are not rounded unless the method takes a number of decimals. Feet are decimal: 5.5 is 5 ft 6 in. */
export const LumetraUnitConverter = {
  convertKilogramToLbs: (kilograms: number): number => kilograms * KG_TO_LBS,

  convertLbsToKilogram: (pounds: number): number => pounds * LBS_TO_KG,

  convertWeightToUnit({ value, currentUnit, targetUnit }: WeightConversion): number {
    if (currentUnit === targetUnit) return value;
    return value * (targetUnit === LumetraMeasurementUnitSystem.Metric ? LBS_TO_KG : KG_TO_LBS);
  },

  convertGramToKilogram(grams: number, decimals?: number): number {
    if (decimals === undefined) return grams / KG_TO_GR;
    return Math.round((grams * 10 ** decimals) / KG_TO_GR) / 10 ** decimals;
  },

  convertKilogramToGram: (kilograms: number): number => kilograms * KG_TO_GR,

  convertMeterToCentimeter: (meters: number): number => meters * M_TO_CM,

  convertInchToFeet: (inches: number): number => inches * INCH_TO_FT,

  convertCentimeterToFeet: (centimeters: number): number => centimeters * CM_TO_FT,
};
