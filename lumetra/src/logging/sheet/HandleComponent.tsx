/*
 * Draws the bar at the top of the sheet and makes it pressable. It holds no state: the parent
 * passes in whether the sheet is expanded and decides what a press does.
 */
import { StyleSheet, View } from 'react-native';

import { useControlName } from '../../components/controlName';
import { LumetraTouchable } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';

/** The sheet's grab bar. It is also a button, as an accessible alternative to dragging. */
export function HandleComponent({ isExpanded, onPress }: { isExpanded: boolean; onPress: () => void }) {
  const { themeValueProvider } = useLumetraTheme();
  const nameOf = useControlName();
  // The accessible name is the same in both states, so `aria-expanded` is what tells a screen
  // reader which one applies.
  return (
    <LumetraTouchable
      accessibilityLabel={nameOf('expand')}
      aria-expanded={isExpanded}
      onPress={onPress}
      style={styles.handle}
    >
      <View style={[styles.bar, { backgroundColor: themeValueProvider.getColor('globalUiOpacityWhite') }]} />
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  handle: { alignSelf: 'center', paddingHorizontal: scaleWidth(24), paddingVertical: scaleHeight(8) },
  bar: { width: scaleWidth(32), height: scaleWidth(4), borderRadius: scaleWidth(4), opacity: 0.8 },
});
