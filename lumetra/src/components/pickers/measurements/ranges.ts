import { LumetraGender, LumetraMeasurementUnitSystem } from '../../../enumerations';

/** Kilograms. */
export const MIN_WEIGHT_METRIC = 40;
export const MAX_WEIGHT_METRIC = 200;
/** Pounds. */
export const MIN_WEIGHT_IMPERIAL = 88;
export const MAX_WEIGHT_IMPERIAL = 440;
/** Centimetres. */
export const MIN_HEIGHT_METRIC = 120;
export const MAX_HEIGHT_METRIC = 244;
/** Whole feet. */
export const MIN_HEIGHT_IMPERIAL = 4;
export const MAX_HEIGHT_IMPERIAL = 8;

export const MEASUREMENTS = {
  [LumetraMeasurementUnitSystem.Metric]: {
    weight: { min: MIN_WEIGHT_METRIC, max: MAX_WEIGHT_METRIC },
    height: { min: MIN_HEIGHT_METRIC, max: MAX_HEIGHT_METRIC },
  },
  [LumetraMeasurementUnitSystem.Imperial]: {
    weight: { min: MIN_WEIGHT_IMPERIAL, max: MAX_WEIGHT_IMPERIAL },
    height: { min: MIN_HEIGHT_IMPERIAL, max: MAX_HEIGHT_IMPERIAL },
  },
};

/** The initial value of a weight picker when the user's weight is unknown. */
export const DEFAULT_WEIGHTS: Record<LumetraMeasurementUnitSystem, Record<LumetraGender, number>> = {
  [LumetraMeasurementUnitSystem.Metric]: {
    [LumetraGender.Female]: 65,
    [LumetraGender.Male]: 80,
    [LumetraGender.NonBinary]: 70,
    [LumetraGender.Other]: 70,
  },
  [LumetraMeasurementUnitSystem.Imperial]: {
    [LumetraGender.Female]: 143,
    [LumetraGender.Male]: 176,
    [LumetraGender.NonBinary]: 154,
    [LumetraGender.Other]: 154,
  },
};
