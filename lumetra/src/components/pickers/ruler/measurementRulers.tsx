import { type Ref, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';

import { LumetraMeasurementUnitSystem } from '../../../enumerations';
import { LumetraRulerUnitConverter } from '../measurements/LumetraRulerUnitConverter';
import { LumetraUnitConverter } from '../measurements/LumetraUnitConverter';
import { clampedIndexOfValue, indexOfValue } from '../measurements/MeasurementItem';
import { RULER_HEIGHTS, RULER_STEPS, RULER_WEIGHTS } from '../measurements/rulerLists';
import {
  LumetraRulerSelect,
  type LumetraRulerSelectProps,
  type LumetraRulerSelectRef,
} from './LumetraRulerSelect';

export interface MeasurementPickerRef {
  /** Moves to the entry with exactly this value. Does nothing when there is none. */
  setValue(value: number): void;
  /** Stops a picker that still moves, and returns the value that it shows. */
  settle(): number | undefined;
}

export interface MeasurementRulerProps extends Omit<
  LumetraRulerSelectProps,
  'ref' | 'data' | 'initialIndex'
> {
  ref?: Ref<MeasurementPickerRef>;
  /** When it changes, the value under the mark is converted and reported. */
  unitType: LumetraMeasurementUnitSystem;
  /** Read at mount only. The ruler starts at its first entry when no entry has this value. */
  initialValue: number;
}

interface ConvertingRulerProps extends MeasurementRulerProps, Pick<LumetraRulerSelectProps, 'data'> {
  /** Converts a value of the other unit system into `unitType`. */
  convert: (value: number) => number;
}

function ConvertingRuler({ ref, unitType, initialValue, convert, ...props }: ConvertingRulerProps) {
  const { data } = props;
  const ruler = useRef<LumetraRulerSelectRef>(null);
  const shownUnit = useRef(unitType);

  useImperativeHandle(ref, () => ({
    setValue: (value) => {
      const index = indexOfValue(data, value);
      if (index >= 0) ruler.current?.setIndex(index);
    },
    settle: () => ruler.current?.settle().value,
  }));

  const convertShownValue = useEffectEvent(() => {
    ruler.current?.setIndex(clampedIndexOfValue(data, convert(ruler.current.getCurrentData().value)));
  });
  // A layout effect, so that it runs before a scroll event can read the old offset against the new list.
  useLayoutEffect(() => {
    if (shownUnit.current === unitType) return;
    shownUnit.current = unitType;
    convertShownValue();
  }, [unitType]);

  return (
    <LumetraRulerSelect {...props} ref={ruler} initialIndex={Math.max(indexOfValue(data, initialValue), 0)} />
  );
}

/** Kilograms or pounds in tenths. A change of the unit system lands on a whole number. */
export function LumetraRulerWeightSelect(props: MeasurementRulerProps) {
  const convert =
    props.unitType === LumetraMeasurementUnitSystem.Metric
      ? LumetraUnitConverter.convertLbsToKilogram
      : LumetraUnitConverter.convertKilogramToLbs;
  return (
    <ConvertingRuler
      data={RULER_WEIGHTS[props.unitType]}
      convert={(value) => Math.round(convert(value))}
      {...props}
    />
  );
}

/** Centimetres, or feet × 100 + inches. */
export function LumetraRulerHeightSelect({ step, ...props }: MeasurementRulerProps) {
  const { unitType } = props;
  const convert =
    unitType === LumetraMeasurementUnitSystem.Metric
      ? LumetraRulerUnitConverter.convertRulerFeetToCentimeter
      : LumetraRulerUnitConverter.convertCentimeterToRulerFeet;
  return (
    <ConvertingRuler
      data={RULER_HEIGHTS[unitType]()}
      step={step ?? RULER_STEPS[unitType]}
      convert={convert}
      {...props}
    />
  );
}
