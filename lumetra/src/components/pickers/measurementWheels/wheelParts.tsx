/*
 * Builds the common look of the height and weight pickers: a row, the number wheels in it, and the
 * texts beside or over them. The row sets the height and direction for everything inside. Outside
 * iOS it also draws one bar behind all wheels, and the wheels leave out their own indicator in
 * return. The texts are shifted down a little to line up with the selected numbers.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { type LumetraMargin, LumetraStyleFormatter, LumetraText } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { LumetraFontEditor, type LumetraThemeValueProvider } from '../../../theme';
import { LEFT_TO_RIGHT_PROPS, LEFT_TO_RIGHT_STYLE } from '../leftToRight';
import type { MeasurementItem } from '../measurements/MeasurementItem';
import { WheelPicker } from '../wheel/WheelPicker';
import { isIos, type MeasurementWheelsProps } from './useMeasurementWheels';

/**
 * Used as it is on iOS, where five rows of 43.2 fill it, and scaled elsewhere.
 */
const WHEEL_PICKER_HEIGHT = 216;
const IOS_LINE_HEIGHT_DIFFERENCE = 2.5;
const ANDROID_LINE_HEIGHT_DIFFERENCE = 4;

interface WheelRowProps extends Pick<MeasurementWheelsProps, 'width' | 'margin'> {
  children: ReactNode;
}

/** Wheels side by side. They form one number, so they keep their order in right-to-left layouts. */
export function WheelRow({ width, margin, children }: WheelRowProps) {
  const { themeValueProvider } = useLumetraTheme();
  // The caller's margin is spread last, so its own `horizontal` replaces the 24.
  const margins = isIos ? margin : { horizontal: scaleWidth(24), ...margin };
  // The outer view takes the width and margins, and just the inner one is forced to run from left
  // to right. The bar comes before the children, so the wheels are drawn over it.
  return (
    <View
      style={[
        width !== undefined && { width, alignSelf: 'center' },
        LumetraStyleFormatter.formatMargin(margins),
      ]}
    >
      <View {...LEFT_TO_RIGHT_PROPS} style={[styles.row, LEFT_TO_RIGHT_STYLE]}>
        {!isIos && (
          <View
            style={[styles.bar, { backgroundColor: themeValueProvider.getColor('globalUiCoolGray50') }]}
          />
        )}
        {children}
      </View>
    </View>
  );
}

/**
 * Used on every platform but iOS. The indicator is off because the bar of the row already marks
 * the selection across all wheels.
 */
const androidLook = (theme: LumetraThemeValueProvider) => ({
  rowHeight: scaleHeight(40),
  disableIndicator: true,
  textStyle: { fontSize: LumetraFontEditor.normalize(21), color: theme.getColor('globalUiCoolGray300') },
  selectedTextStyle: {
    fontSize: LumetraFontEditor.normalize(23),
    color: theme.getColor('globalUiCoolGray800'),
  },
});

interface NumberWheelProps {
  id: string;
  accessibilityLabel: string;
  items: readonly MeasurementItem[];
  /**
   * Should equal the value of an entry, so callers round or limit it first.
   */
  value: number;
  onChange: (value: number) => void;
  /** Without it the wheel takes the free width of the row. */
  width?: number;
}

/**
 * The id, label and value go to the wheel unchanged. Digits are localized in the labels alone, so
 * `onChange` gets a plain number to calculate with.
 */
export function NumberWheel({ items, onChange, width, ...props }: NumberWheelProps) {
  const { themeValueProvider } = useLumetraTheme();
  const { localizeNum } = useLocalization();
  return (
    <View style={[styles.column, width === undefined ? styles.wideColumn : { width: scaleWidth(width) }]}>
      <WheelPicker
        {...props}
        {...(isIos ? { rowHeight: WHEEL_PICKER_HEIGHT / 5 } : androidLook(themeValueProvider))}
        data={items.map(({ value, displayValue }) => ({ value, label: localizeNum(displayValue) }))}
        onValueChange={onChange}
      />
    </View>
  );
}

interface WheelTextProps {
  variant?: 'body1Regular' | 'headline2Regular';
  /**
   * Spread over the default top margin, so a `top` given here replaces it.
   */
  margin?: LumetraMargin;
  /** Lays the text over the wheels, this many design units from the middle of the row. */
  fromMiddle?: number;
  children: string;
}

/** A unit or a decimal sign at the height of the selected row. */
export function WheelText({ variant = 'body1Regular', margin, fromMiddle, children }: WheelTextProps) {
  // The shift is a fixed 2.5 on iOS, where the row height is not scaled either.
  const top = isIos ? IOS_LINE_HEIGHT_DIFFERENCE : scaleHeight(ANDROID_LINE_HEIGHT_DIFFERENCE);
  // Compared with undefined because 0 is a valid offset. The left edge of the text, not its
  // centre, lies at the middle plus the offset. Without an offset the text takes its own room
  // between the wheels, as the decimal sign does.
  const place: StyleProp<ViewStyle> = fromMiddle !== undefined && [
    styles.overlay,
    { marginLeft: scaleWidth(fromMiddle) },
  ];
  return (
    <View style={place}>
      <LumetraText variant={variant} textAlign="center" allowFontScaling={false} margin={{ top, ...margin }}>
        {children}
      </LumetraText>
    </View>
  );
}

/**
 * An overlay covers part of a wheel, so it lets touches through; otherwise the wheel could not be
 * turned there.
 */
const styles = StyleSheet.create({
  row: {
    height: isIos ? WHEEL_PICKER_HEIGHT : scaleHeight(WHEEL_PICKER_HEIGHT),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  bar: { position: 'absolute', start: 0, end: 0, height: scaleHeight(44), borderRadius: scaleWidth(8) },
  column: { flexDirection: 'row' },
  wideColumn: { flex: 1 },
  overlay: { position: 'absolute', left: '50%', pointerEvents: 'none' },
});
