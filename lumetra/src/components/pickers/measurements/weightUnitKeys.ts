import { LumetraMeasurementUnitSystem } from '../../../enumerations';

export const WEIGHT_LOCALIZATION_KEYS_MAP = {
  [LumetraMeasurementUnitSystem.Metric]: { unitKey: 'unit_KG' },
  [LumetraMeasurementUnitSystem.Imperial]: { unitKey: 'unit_LBS' },
} as const;
