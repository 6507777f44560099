/*
 * Lets the user pick a height and keeps it as one number, however many wheels show it. The start
 * value goes through the shared hook into the state, and each render splits that number again for
 * the wheels. A turned wheel joins its new entry with what the other wheel shows, and `select`
 * stores and reports the result.
 */
import { LumetraMeasurementUnitSystem } from '../../../enumerations';
import { useLocalization } from '../../../provider';
import { scaleWidth } from '../../../scaling';
import {
  calculateImperialValueByFeetAndInches,
  getFeetAndInchByImperialValue,
  INCHES_PER_FOOT,
} from '../measurements/imperialHeight';
import { getStartHeight, WHEEL_PICKER_HEIGHTS } from './heightWheels';
import { isIos, type MeasurementWheelsProps, useMeasurementWheels } from './useMeasurementWheels';
import { NumberWheel, WheelRow, WheelText } from './wheelParts';

export type HeightPickerProps = MeasurementWheelsProps;

const IOS_PICKER_COLUMN_WIDTH = 90;
/**
 * In design units, like the numbers for `fromMiddle`; the wheel parts scale both. The margins
 * below reach the text as they are, so they are scaled here.
 */
const COLUMN_WIDTH = isIos ? IOS_PICKER_COLUMN_WIDTH : 130;
/** On iOS the feet and inch labels are between the wheels instead of over them. */
const UNIT_PLACES = {
  centimeters: { fromMiddle: 34.5 },
  feet: isIos ? { margin: { left: scaleWidth(6), right: scaleWidth(24) } } : { fromMiddle: -33.5 },
  inches: isIos ? { margin: { left: scaleWidth(6) } } : { fromMiddle: 100.5 },
};

/** A height on one wheel of centimetres, or on two of feet and inches, reported as feet × 100 + inches. */
export function HeightPicker(props: HeightPickerProps) {
  const { unitType, initialValue, width, margin } = props;
  const { localize } = useLocalization();
  // The start value is computed on every render, but the hook takes it at mount and when its start
  // key changes, so it does not undo a selection.
  const [height, select] = useMeasurementWheels(props, getStartHeight(isIos, initialValue, unitType));
  // The lists of the other system are empty, so each branch below must read its own.
  const { centimeterValues, feetValues, inchValues } = WHEEL_PICKER_HEIGHTS[unitType];

  // On iOS the start value may lie between two entries; the wheels then show the nearest one.
  if (unitType === LumetraMeasurementUnitSystem.Metric) {
    // The two rows have different keys, so a change of system mounts new wheels instead of reusing
    // the centimetre wheel for feet.
    return (
      <WheelRow key="metric" width={width} margin={margin}>
        <NumberWheel
          id="centimeter-picker"
          accessibilityLabel={localize('unit_CM')}
          items={centimeterValues}
          value={Math.round(height)}
          onChange={select}
        />
        <WheelText {...UNIT_PLACES.centimeters}>{localize('unit_CM')}</WheelText>
      </WheelRow>
    );
  }

  const { feet, inches } = getFeetAndInchByImperialValue(height);
  // The inch wheel ends at 11. On iOS 11.6 inches would round to 12, which has no entry, so 11 is
  // shown, and turning the feet wheel then reports 11 inches too.
  const shownInches = Math.min(Math.round(inches), INCHES_PER_FOOT - 1);
  return (
    <WheelRow key="imperial" width={width} margin={margin}>
      <NumberWheel
        id="feet-picker"
        accessibilityLabel={localize('unit_FT')}
        items={feetValues}
        value={feet}
        onChange={(value) => select(calculateImperialValueByFeetAndInches(value, shownInches))}
        width={COLUMN_WIDTH}
      />
      <WheelText {...UNIT_PLACES.feet}>{localize('unit_FT')}</WheelText>
      <NumberWheel
        id="inch-picker"
        accessibilityLabel={localize('unit_IN')}
        items={inchValues}
        value={shownInches}
        onChange={(value) => select(calculateImperialValueByFeetAndInches(feet, value))}
        width={COLUMN_WIDTH}
      />
      <WheelText {...UNIT_PLACES.inches}>{localize('unit_IN')}</WheelText>
    </WheelRow>
  );
}
