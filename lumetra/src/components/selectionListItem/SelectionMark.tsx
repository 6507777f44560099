import { StyleSheet, View } from 'react-native';

import { IcCheck } from '../../icons';
import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';
import type { ILumetraSelectionListItemType } from '../choice/types';
import { LumetraToggle } from '../toggle';

interface SelectionMarkProps {
  type?: ILumetraSelectionListItemType;
  isSelected: boolean;
  disabled: boolean;
}

function RadioButton({ isSelected }: { isSelected: boolean }) {
  const { themeValueProvider } = useLumetraTheme();
  if (!isSelected) {
    const borderColor = themeValueProvider.getColor('selectionListItemRadioButtonInactiveColor');
    return <View testID="inactiveRadioButton" style={[styles.radio, styles.ring, { borderColor }]} />;
  }
  const fill = themeValueProvider.getColor('selectionListItemRadioButtonActiveColor');
  const dot = themeValueProvider.getColor('selectionListItemRadioButtonInnerActiveColor');
  return (
    <View testID="activeRadioButton" style={[styles.radio, { backgroundColor: fill }]}>
      <View testID="activeRadioButtonInner" style={[styles.dot, { backgroundColor: dot }]} />
    </View>
  );
}

function CheckMark({ isSelected }: { isSelected: boolean }) {
  const { themeValueProvider } = useLumetraTheme();
  const color = themeValueProvider.getColor('selectionListItemCheckedColor');
  // Transparent instead of unmounted, so that the text does not reflow.
  return (
    <View testID="checkBoxIcon" style={{ opacity: isSelected ? 1 : 0 }}>
      <IcCheck size="medium" color={color} />
    </View>
  );
}

/** The mark at the end of a selection row. */
export function SelectionMark({ type, isSelected, disabled }: SelectionMarkProps) {
  switch (type) {
    case 'radiobutton':
      return <RadioButton isSelected={isSelected} />;
    case 'checkbox':
      return <CheckMark isSelected={isSelected} />;
    case 'toggle':
      return <LumetraToggle isActive={isSelected} disabled={disabled} />;
    default:
      return null;
  }
}

const RADIO_SIZE = scaleWidth(20);
const DOT_SIZE = scaleWidth(6);

const styles = StyleSheet.create({
  radio: {
    width: RADIO_SIZE,
    height: RADIO_SIZE,
    borderRadius: RADIO_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ring: { borderWidth: scaleWidth(1) },
  dot: { width: DOT_SIZE, height: DOT_SIZE, borderRadius: DOT_SIZE / 2 },
});
