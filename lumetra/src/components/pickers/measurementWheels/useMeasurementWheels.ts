import { systemName } from '@orlenta/platform';
import { useEffect, useEffectEvent, useState } from 'react';

import type { LumetraMeasurementUnitSystem } from '../../../enumerations';
import type { LumetraMargin } from '../../../primitives';
import { useLocalization } from '../../../provider';
import type { MeasurementItem } from '../measurements/MeasurementItem';

export const isIos = systemName === 'ios';

export interface MeasurementWheelsProps {
  /** When it changes, the wheels start again at `initialValue`; nothing is converted. */
  unitType: LumetraMeasurementUnitSystem;
  /** On iOS it is reported at mount and followed when it changes. Android does neither. */
  initialValue: number;
  onSelect: (item: MeasurementItem) => void;
  width?: number;
  margin?: LumetraMargin;
}

/** The value that a group of wheels shows, and the function that changes and reports it. */
export function useMeasurementWheels(
  { unitType, initialValue, onSelect }: MeasurementWheelsProps,
  startValue: number,
) {
  const { localizeNum } = useLocalization();
  const report = (value: number) => onSelect({ value, displayValue: localizeNum(value) });

  const startKey = isIos ? `${unitType} ${initialValue}` : `${unitType}`;
  const [selection, setSelection] = useState({ startKey, value: startValue });
  if (selection.startKey !== startKey) setSelection({ startKey, value: startValue });

  const reportStart = useEffectEvent(() => report(startValue));
  useEffect(() => {
    if (isIos) reportStart();
  }, [startKey]);

  const select = (value: number) => {
    setSelection({ startKey, value });
    report(value);
  };
  return [selection.value, select] as const;
}
