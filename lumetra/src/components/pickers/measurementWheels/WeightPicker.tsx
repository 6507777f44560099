/*
 * Lets the user pick a weight whose whole part and tenth turn separately but are stored as one
 * number. The hook holds that number, each render splits it, and a turned wheel joins its new part
 * with the other shown part before `select` stores and reports it. The limit shortens the
 * whole-number wheel and leaves the tenths complete.
 */
import { useLocalization } from '../../../provider';
import { scaleWidth } from '../../../scaling';
import { WEIGHT_LOCALIZATION_KEYS_MAP } from '../measurements/weightUnitKeys';
import { isIos, type MeasurementWheelsProps, useMeasurementWheels } from './useMeasurementWheels';
import {
  calculateValue,
  getStartWeight,
  limitLists,
  splitValueAsIntegerAndDecimal,
  WHEEL_PICKER_WEIGHTS,
} from './weightWheels';
import { NumberWheel, WheelRow, WheelText } from './wheelParts';

export interface WeightPickerProps extends MeasurementWheelsProps {
  /** The largest selectable whole number. 0 means no limit. */
  maxValue?: number;
}

const IOS_PICKER_COLUMN_WIDTH = 100;
/**
 * Column widths and the unit's offset are scaled by the wheel parts. The gap becomes a margin,
 * which they pass on unscaled, so it is scaled at its use.
 */
const LAYOUT = isIos
  ? { whole: IOS_PICKER_COLUMN_WIDTH, tenth: IOS_PICKER_COLUMN_WIDTH, gap: 8, unit: 117 }
  : { whole: 96, tenth: 85, gap: 0, unit: 78.5 };

/** A weight on two wheels, whole units and tenths, with the language's decimal sign between them. */
export function WeightPicker(props: WeightPickerProps) {
  const { unitType, initialValue, maxValue, width, margin } = props;
  const { localize, localizeNum } = useLocalization();
  const lists = WHEEL_PICKER_WEIGHTS[unitType];
  // Takes the full lists and the limit, because iOS and Android apply the limit differently.
  const [weight, select] = useMeasurementWheels(props, getStartWeight(isIos, initialValue, lists, maxValue));
  const { integer, decimal } = splitValueAsIntegerAndDecimal(weight);
  const { integerValues, decimalValues } = limitLists(lists, maxValue);
  // A new `maxValue` does not restart the hook. If it falls to 150 while the weight is 180.3, the
  // wheels show 150 and 3, and choosing tenth 5 reports 150.5. The list is not empty, since its
  // first entry stays under any limit.
  const shownInteger = Math.min(integer, integerValues.at(-1)!.value);
  const unit = localize(WEIGHT_LOCALIZATION_KEYS_MAP[unitType].unitKey);
  const separator = localize('picker_unitSeparator_text');

  return (
    <WheelRow width={width} margin={margin}>
      <NumberWheel
        id="weight-integer-picker"
        accessibilityLabel={unit}
        items={integerValues}
        value={shownInteger}
        onChange={(value) => select(calculateValue(value, decimal))}
        width={LAYOUT.whole}
      />
      <WheelText variant="headline2Regular" margin={{ horizontal: scaleWidth(LAYOUT.gap) }}>
        {separator}
      </WheelText>
      <NumberWheel
        id="weight-decimal-picker"
        accessibilityLabel={`${localizeNum(`0${separator}1`)} ${unit}`}
        items={decimalValues}
        value={decimal}
        onChange={(value) => select(calculateValue(shownInteger, value))}
        width={LAYOUT.tenth}
      />
      <WheelText fromMiddle={LAYOUT.unit}>{unit}</WheelText>
    </WheelRow>
  );
}
