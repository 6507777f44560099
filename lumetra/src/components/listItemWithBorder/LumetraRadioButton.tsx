import { StyleSheet, View } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';

import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';
import { useSelection } from './useSelection';

const designer = (theme: LumetraThemeValueProvider) => ({
  dot: theme.getColor('listItemWithBorderRadioButtonInnerActiveColor'),
  fill: theme.getColor('listItemWithBorderRadioButtonActiveColor'),
  ring: theme.getColor('listItemWithBorderRadioButtonInactiveColor'),
  noRing: theme.getColor('transparent'),
});

/** The animation progress at which the ring has faded out. */
const RING_FADE_END = 0.2;

export function LumetraRadioButton({ isSelected }: { isSelected: boolean }) {
  const { themeValueProvider } = useLumetraTheme();
  const { dot, fill, ring, noRing } = designer(themeValueProvider);
  const selection = useSelection(isSelected);
  const circleStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(selection.get(), [0, 1], [dot, fill]),
    borderColor: interpolateColor(selection.get(), [0, RING_FADE_END, 1], [ring, noRing, noRing]),
  }));
  return (
    <Animated.View testID="activeRadioButton" style={[styles.circle, circleStyle]}>
      <View style={[styles.dot, { backgroundColor: dot }]} />
    </Animated.View>
  );
}

const SIZE = scaleWidth(20);
const DOT_SIZE = scaleWidth(6);

const styles = StyleSheet.create({
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: scaleWidth(1),
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: DOT_SIZE, height: DOT_SIZE, borderRadius: DOT_SIZE / 2 },
});
