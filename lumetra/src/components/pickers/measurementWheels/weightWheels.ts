import { LumetraMeasurementUnitSystem } from '../../../enumerations';
import { clamp } from '../../../utilities/clamp';
import { indexOfValue, listMeasurements, type MeasurementItem } from '../measurements/MeasurementItem';
import { MEASUREMENTS } from '../measurements/ranges';

export interface WeightLists {
  integerValues: readonly MeasurementItem[];
  decimalValues: readonly MeasurementItem[];
}

/** A weight as its whole part and its tenth, or the positions of the two on their wheels. */
export interface WeightParts {
  integer: number;
  decimal: number;
}

function listsOf(unitType: LumetraMeasurementUnitSystem): WeightLists {
  const { min, max } = MEASUREMENTS[unitType].weight;
  return { integerValues: listMeasurements(min, max - 1), decimalValues: listMeasurements(0, 9) };
}

export const WHEEL_PICKER_WEIGHTS: Record<LumetraMeasurementUnitSystem, WeightLists> = {
  [LumetraMeasurementUnitSystem.Metric]: listsOf(LumetraMeasurementUnitSystem.Metric),
  [LumetraMeasurementUnitSystem.Imperial]: listsOf(LumetraMeasurementUnitSystem.Imperial),
};

/** Cuts the whole numbers at `maxValue`; 0 means no limit. The first entry always stays. */
export const limitLists = (lists: WeightLists, maxValue?: number): WeightLists => ({
  ...lists,
  integerValues: lists.integerValues.filter(
    ({ value }, index) => !maxValue || index === 0 || value <= maxValue,
  ),
});

export const calculateValue = (integer: number, decimal: number): number => (integer * 10 + decimal) / 10;

/** The tenth is cut off, not rounded. It is read from the text because 65.3 - 65 is less than 0.3. */
export const splitValueAsIntegerAndDecimal = (value: number): WeightParts => ({
  integer: Math.floor(value),
  decimal: Number(String(value).split('.')[1]?.[0] ?? 0),
});

export const getMaxAndMinValue = ({ integerValues, decimalValues }: WeightLists) => ({
  max: calculateValue(integerValues.at(-1)!.value, decimalValues.at(-1)!.value),
  min: calculateValue(integerValues[0]!.value, decimalValues[0]!.value),
});

function splitWithin(value: number, lists: WeightLists): WeightParts {
  const { min, max } = getMaxAndMinValue(lists);
  return splitValueAsIntegerAndDecimal(clamp(value, min, max));
}

/** Android: a weight above the shown lists starts both wheels at their ends. */
export function getInitialIndexes(initialValue: number, shownLists: WeightLists): WeightParts {
  const { integer, decimal } = splitWithin(initialValue, shownLists);
  return {
    integer: Math.max(indexOfValue(shownLists.integerValues, integer), 0),
    decimal: Math.max(indexOfValue(shownLists.decimalValues, decimal), 0),
  };
}

/** iOS: `maxValue` limits the whole part and leaves the tenth as it is. */
export function getInitialValues(initialValue: number, lists: WeightLists, maxValue?: number): WeightParts {
  const { integer, decimal } = splitWithin(initialValue, lists);
  return { integer: Math.min(integer, limitLists(lists, maxValue).integerValues.at(-1)!.value), decimal };
}

export function getStartWeight(
  isIos: boolean,
  initialValue: number,
  lists: WeightLists,
  maxValue?: number,
): number {
  if (isIos) {
    const { integer, decimal } = getInitialValues(initialValue, lists, maxValue);
    return calculateValue(integer, decimal);
  }
  const { integer, decimal } = getInitialIndexes(initialValue, limitLists(lists, maxValue));
  return calculateValue(lists.integerValues[integer]!.value, lists.decimalValues[decimal]!.value);
}
