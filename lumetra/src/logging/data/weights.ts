import { LumetraUnitConverter, MEASUREMENTS } from '../../components/pickers';
import { LumetraMeasurementUnitSystem } from '../../enumerations';
import { clamp } from '../../utilities/clamp';
import type { LogDatum } from './records';

const { Metric, Imperial } = LumetraMeasurementUnitSystem;

export const WEIGHT_UNIT_KEYS = {
  [Metric]: 'calendarScreen_loggingModal_tab_5_unit_kg_text',
  [Imperial]: 'calendarScreen_loggingModal_tab_5_unit_lbs_text',
} as const;

const round = (value: number, decimals: number) => Number(value.toFixed(decimals));

/** Two decimals of a kilogram are enough for every tenth of a pound to read back unchanged. */
export function toKilogramText(value: number, currentUnit: LumetraMeasurementUnitSystem): string {
  return String(
    round(LumetraUnitConverter.convertWeightToUnit({ value, currentUnit, targetUnit: Metric }), 2),
  );
}

/** A save drops `dataType`, so a weight that the server holds in pounds is converted when it is loaded. */
export const inKilograms = (datum: LogDatum): LogDatum =>
  Number(datum.dataType) === Imperial
    ? { data: toKilogramText(Number(datum.data), Imperial), dataType: null }
    : datum;

/** The weight to show, to one decimal. Nothing when the text is not a weight. */
export function readWeight(kilograms: string | undefined, targetUnit: LumetraMeasurementUnitSystem) {
  const value = Number(kilograms);
  if (!(value > 0 && Number.isFinite(value))) return undefined;
  return round(LumetraUnitConverter.convertWeightToUnit({ value, currentUnit: Metric, targetUnit }), 1);
}

/** The nearest weight that the pickers offer. They would show their first entry for any other value. */
export function nearestPickerWeight(value: number, unitType: LumetraMeasurementUnitSystem): number {
  const { min, max } = MEASUREMENTS[unitType].weight;
  return clamp(round(value, 1), min, max);
}
