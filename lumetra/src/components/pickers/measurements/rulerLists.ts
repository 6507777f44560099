import { LumetraMeasurementUnitSystem } from '../../../enumerations';
import {
  getFeetAndInchByImperialValue,
  getImperialValueByTotalInches,
  INCHES_PER_FOOT,
} from './imperialHeight';
import { listMeasurements, type MeasurementItem } from './MeasurementItem';
import {
  MAX_HEIGHT_IMPERIAL,
  MAX_HEIGHT_METRIC,
  MAX_WEIGHT_IMPERIAL,
  MAX_WEIGHT_METRIC,
  MIN_HEIGHT_IMPERIAL,
  MIN_HEIGHT_METRIC,
  MIN_WEIGHT_IMPERIAL,
  MIN_WEIGHT_METRIC,
} from './ranges';

/** Every tenth of a kilogram or a pound. */
export const RULER_WEIGHTS: Record<LumetraMeasurementUnitSystem, readonly MeasurementItem[]> = {
  [LumetraMeasurementUnitSystem.Metric]: listMeasurements(MIN_WEIGHT_METRIC, MAX_WEIGHT_METRIC, 10),
  [LumetraMeasurementUnitSystem.Imperial]: listMeasurements(MIN_WEIGHT_IMPERIAL, MAX_WEIGHT_IMPERIAL, 10),
};

/** Builds the list of every centimetre or every inch. */
export const RULER_HEIGHTS: Record<LumetraMeasurementUnitSystem, () => MeasurementItem[]> = {
  [LumetraMeasurementUnitSystem.Metric]: () => listMeasurements(MIN_HEIGHT_METRIC, MAX_HEIGHT_METRIC),
  [LumetraMeasurementUnitSystem.Imperial]: () =>
    listMeasurements(MIN_HEIGHT_IMPERIAL * INCHES_PER_FOOT, MAX_HEIGHT_IMPERIAL * INCHES_PER_FOOT).map(
      (totalInches) => {
        const value = getImperialValueByTotalInches(totalInches.value);
        const { feet, inches } = getFeetAndInchByImperialValue(value);
        return { value, displayValue: `${feet}'${inches}"` };
      },
    ),
};

/** Entries from one long tick of the height ruler to the next. */
export const RULER_STEPS: Record<LumetraMeasurementUnitSystem, number> = {
  [LumetraMeasurementUnitSystem.Metric]: 10,
  [LumetraMeasurementUnitSystem.Imperial]: INCHES_PER_FOOT,
};
