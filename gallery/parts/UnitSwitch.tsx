/*
 * Offers a button that asks its parent for the other measurement system.
 */
import { LumetraButton, LumetraMeasurementUnitSystem } from '@orlenta/lumetra';

const { Metric, Imperial } = LumetraMeasurementUnitSystem;

interface UnitSwitchProps {
  unitType: LumetraMeasurementUnitSystem;
  onChange: (unitType: LumetraMeasurementUnitSystem) => void;
}

/**
 * Keeps no state: the button changes nothing until the parent passes back a new `unitType`. Metric
 * leads to Imperial, and anything else to Metric.
 */
export function UnitSwitch({ unitType, onChange }: UnitSwitchProps) {
  return (
    <LumetraButton
      title="Switch units"
      size="small"
      onPress={() => onChange(unitType === Metric ? Imperial : Metric)}
    />
  );
}
