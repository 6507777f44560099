import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { LumetraStyleFormatter, type LumetraMargin } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';
import { useControlName } from '../controlName';

export interface LumetraProgressBarProps {
  /** From 0 to 100. The bar fills once, to its first value; later it only ever shrinks to a smaller one. */
  progressValue: number;
  margin?: LumetraMargin;
  /** The bar's screen-reader label. */
  accessibilityLabel?: string;
}

const FILL_MS = 3000;

const designer = (theme: LumetraThemeValueProvider) => ({
  track: theme.getColor('progressBarContainerBackgroundColor'),
  fill: theme.getColor('progressBarProgressBackgroundColor'),
});

export function LumetraProgressBar({ progressValue, margin, accessibilityLabel }: LumetraProgressBarProps) {
  const { themeValueProvider } = useLumetraTheme();
  const nameOf = useControlName();
  const colors = designer(themeValueProvider);
  const [firstValue] = useState(progressValue);
  const filled = useSharedValue(0);

  useEffect(() => {
    filled.set(withTiming(firstValue, { duration: FILL_MS }));
  }, [filled, firstValue]);

  const fillStyle = useAnimatedStyle(() => ({
    width: `${Math.max(0, Math.min(filled.get(), progressValue))}%`,
  }));

  return (
    <View
      testID="container"
      role="progressbar"
      aria-label={accessibilityLabel ?? nameOf('progress')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={progressValue}
      style={[styles.track, { backgroundColor: colors.track }, LumetraStyleFormatter.formatMargin(margin)]}
    >
      <Animated.View
        testID="progression"
        style={[styles.fill, { backgroundColor: colors.fill }, fillStyle]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', height: scaleHeight(4) },
  fill: { position: 'absolute', top: 0, bottom: 0, start: 0 },
});
