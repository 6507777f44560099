/*
 * Holds the entries of the height wheels and works out where they start. The lists are built once,
 * when the module loads, and their first and last entries give the range. A start value is first
 * clamped to that range, and on Android then matched to the entries.
 */
import { LumetraMeasurementUnitSystem } from '../../../enumerations';
import { clamp } from '../../../utilities/clamp';
import {
  calculateImperialValueByFeetAndInches,
  getFeetAndInchByImperialValue,
  INCHES_PER_FOOT,
} from '../measurements/imperialHeight';
import { indexOfValue, listMeasurements, type MeasurementItem } from '../measurements/MeasurementItem';
import {
  MAX_HEIGHT_IMPERIAL,
  MAX_HEIGHT_METRIC,
  MIN_HEIGHT_IMPERIAL,
  MIN_HEIGHT_METRIC,
} from '../measurements/ranges';

const { Metric, Imperial } = LumetraMeasurementUnitSystem;

type HeightLists = Record<'feetValues' | 'inchValues' | 'centimeterValues', readonly MeasurementItem[]>;

/**
 * The maxima of the ranges are exclusive, so each list ends one below. The last imperial height is
 * thus 7 feet 11, or 711, and not 8 feet.
 */
export const WHEEL_PICKER_HEIGHTS: Record<LumetraMeasurementUnitSystem, HeightLists> = {
  [Metric]: {
    feetValues: [],
    inchValues: [],
    centimeterValues: listMeasurements(MIN_HEIGHT_METRIC, MAX_HEIGHT_METRIC - 1),
  },
  [Imperial]: {
    feetValues: listMeasurements(MIN_HEIGHT_IMPERIAL, MAX_HEIGHT_IMPERIAL - 1),
    inchValues: listMeasurements(0, INCHES_PER_FOOT - 1),
    centimeterValues: [],
  },
};

export function getMaxAndMinValue(unitType: LumetraMeasurementUnitSystem, lists: HeightLists) {
  // Reads one end of the range: the first entries give 4 feet 0, so 400. An imperial end needs
  // both lists, as one number holds feet and inches.
  const at = (index: number) =>
    unitType === Metric
      ? lists.centimeterValues.at(index)!.value
      : calculateImperialValueByFeetAndInches(
          lists.feetValues.at(index)!.value,
          lists.inchValues.at(index)!.value,
        );
  return { max: at(-1), min: at(0) };
}

const listedOrFirst = (list: readonly MeasurementItem[], value: number) =>
  list[Math.max(indexOfValue(list, value), 0)]!.value;

/** Both systems clamp to the range. iOS keeps a value that no entry has; Android starts that wheel at its first entry. */
export function getStartHeight(
  isIos: boolean,
  initialValue: number,
  unitType: LumetraMeasurementUnitSystem,
): number {
  const lists = WHEEL_PICKER_HEIGHTS[unitType];
  const { min, max } = getMaxAndMinValue(unitType, lists);
  const value = clamp(initialValue, min, max);
  if (isIos) return value;
  // An initial 150.5 has no entry, so Android starts at the first one, 120.
  if (unitType === Metric) return listedOrFirst(lists.centimeterValues, value);
  // The range also lets through numbers that are no real height: 512 lies between 400 and 711, but
  // 12 is not on the inch wheel. Android keeps the 5 feet and starts at 500.
  const { feet, inches } = getFeetAndInchByImperialValue(value);
  return calculateImperialValueByFeetAndInches(feet, listedOrFirst(lists.inchValues, inches));
}
