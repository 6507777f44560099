/*
 * Lets the user pick a weight from one long list and keeps the choice as a position in that list.
 * Three things move the position: the wheel, a change of unit, and `setValue` on the ref. The
 * first two also report the new entry. A change of unit is converted while rendering and reported
 * afterwards from an effect, so the caller hears of it once the new selection is in place.
 */
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useService } from '../../../container/LumetraDependencyContainer';
import type { LumetraMeasurementUnitSystem } from '../../../enumerations';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight } from '../../../scaling';
import { LumetraFontEditor, type LumetraThemeValueProvider } from '../../../theme';
import { LumetraUnitConverter } from '../measurements/LumetraUnitConverter';
import { clampedIndexOfValue, indexOfValue, type MeasurementItem } from '../measurements/MeasurementItem';
import { RULER_WEIGHTS } from '../measurements/rulerLists';
import type { MeasurementPickerRef } from '../ruler/measurementRulers';
import { WheelPicker, type WheelPickerRef } from '../wheel/WheelPicker';

export interface WeightWheelPickerProps {
  /** Its `setValue` does not call `onSelect`. */
  ref?: Ref<MeasurementPickerRef>;
  /** When it changes, the weight is converted to the nearest tenth and reported. */
  unitType: LumetraMeasurementUnitSystem;
  /** Read at mount only. The wheel starts at its first entry when no entry has this value. */
  initialValue: number;
  /**
   * Called when the wheel changes and after a change of unit, but not at mount.
   */
  onSelect?: (item: MeasurementItem) => void;
}

const designer = (theme: LumetraThemeValueProvider) => ({
  textStyle: [styles.text, { color: theme.getColor('uiTobrineDarkBlueLighten3') }],
  selectedTextStyle: [styles.selectedText, { color: theme.getColor('textColor') }],
  indicatorStyle: [styles.lines, { borderColor: theme.getColor('uiTobrineDarkBlueLighten2') }],
});

/** One wheel of every weight, in tenths of a kilogram or a pound. */
export function WeightWheelPicker({ ref, unitType, initialValue, onSelect }: WeightWheelPickerProps) {
  const { themeValueProvider } = useLumetraTheme();
  const { localize, localizeNum } = useLocalization();
  const recorder = useService('IThirdPartyScreenRecorder');
  const wheel = useRef<WheelPickerRef<number>>(null);
  const weights = RULER_WEIGHTS[unitType];

  // The unit is stored with the index because the same index means another weight in the other
  // unit's list.
  const [selection, setSelection] = useState({
    unitType,
    index: Math.max(indexOfValue(weights, initialValue), 0),
  });
  // Setting state while rendering makes React render again at once, before the wheel gets the old
  // index with the new list. The second pass finds equal units, so this does not loop.
  if (selection.unitType !== unitType) {
    const converted = LumetraUnitConverter.convertWeightToUnit({
      value: RULER_WEIGHTS[selection.unitType][selection.index]!.value,
      currentUnit: selection.unitType,
      targetUnit: unitType,
    });
    // Entries are whole tenths, so a converted 154.32 becomes 1543 / 10 = 154.3 before it is
    // looked up.
    setSelection({ unitType, index: clampedIndexOfValue(weights, Math.round(converted * 10) / 10) });
  }
  // Read with the stored unit, not the prop: in the pass that sees a new unit, the index may still
  // belong to the old list.
  const selected = RULER_WEIGHTS[selection.unitType][selection.index]!;

  // Without this callback the caller would keep the old number under the new unit.
  const reportedUnit = useRef(unitType);
  // An effect event sees the latest render, so it reports the converted entry although the effect
  // depends on the unit alone.
  const reportConversion = useEffectEvent(() => onSelect?.(selected));
  useEffect(() => {
    // The ref starts with the first unit, so the run at mount stops here.
    if (reportedUnit.current === unitType) return;
    reportedUnit.current = unitType;
    reportConversion();
  }, [unitType]);

  useImperativeHandle(ref, () => ({
    setValue: (value) => {
      // A value without an entry leaves the selection as it is.
      const index = indexOfValue(weights, value);
      if (index >= 0) setSelection({ unitType, index });
    },
    settle: () => wheel.current?.settle(),
  }));

  // React also calls the ref with null on detaching, hence the check. `void` keeps the recorder's
  // result from being taken for a cleanup function.
  return (
    <View ref={(view) => void (view && recorder.occludeSensitiveView(view))} style={styles.row}>
      <WheelPicker
        ref={wheel}
        id="weight-picker"
        accessibilityLabel={localize('loggingModal_weight_tab_text')}
        data={weights.map(({ value, displayValue }) => ({ value, label: localizeNum(displayValue) }))}
        value={selected.value}
        onValueChange={(_, index) => {
          // The index is enough, because the wheel's data has the same order as `weights`.
          setSelection({ unitType, index });
          onSelect?.(weights[index]!);
        }}
        {...designer(themeValueProvider)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'stretch' },
  text: { fontFamily: 'System', fontSize: LumetraFontEditor.normalize(21) },
  selectedText: { fontSize: LumetraFontEditor.normalize(23) },
  lines: {
    backgroundColor: 'transparent',
    borderRadius: 0,
    borderTopWidth: scaleHeight(1),
    borderBottomWidth: scaleHeight(1),
  },
});
