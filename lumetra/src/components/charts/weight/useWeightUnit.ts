import { LumetraMeasurementUnitSystem } from '../../../enumerations';
import { useLocalization } from '../../../provider';
import { WEIGHT_LOCALIZATION_KEYS_MAP } from '../../pickers/measurements/weightUnitKeys';

/** "kg" or "lbs" in the language of the app. */
export function useWeightUnit(unitType?: LumetraMeasurementUnitSystem): string {
  const { localize } = useLocalization();
  return localize(WEIGHT_LOCALIZATION_KEYS_MAP[unitType ?? LumetraMeasurementUnitSystem.Metric].unitKey);
}
