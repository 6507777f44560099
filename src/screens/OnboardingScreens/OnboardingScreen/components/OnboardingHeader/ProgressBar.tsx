import { scaleHeight, scaleWidth, useControlName } from '@orlenta/lumetra';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { useTypedLumetraTheme } from '#/hooks';

const FILL_ANIMATION_MS = 350;

interface ProgressBarProps {
  totalTabs: number;
  /** Counts from 1. */
  currentTabNumber: number;
}

export function ProgressBar({ totalTabs, currentTabNumber }: ProgressBarProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const nameOf = useControlName();
  const part = (currentTabNumber / totalTabs) * 100;
  const filled = useSharedValue(part);

  useEffect(() => {
    filled.set(withTiming(part, { duration: FILL_ANIMATION_MS, easing: Easing.linear }));
  }, [filled, part]);

  const fillStyle = useAnimatedStyle(() => ({ width: `${filled.get()}%` }));
  return (
    <View
      role="progressbar"
      aria-label={nameOf('progress')}
      aria-valuemin={0}
      aria-valuemax={totalTabs}
      aria-valuenow={currentTabNumber}
      style={[styles.track, { backgroundColor: themeValueProvider.getColor('globalUiCoolGray50') }]}
    >
      <Animated.View
        style={[styles.fill, { backgroundColor: themeValueProvider.getColor('habitGreen100') }, fillStyle]}
      />
    </View>
  );
}

const HEIGHT = scaleHeight(6);

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    height: HEIGHT,
    marginHorizontal: scaleWidth(24),
    borderRadius: HEIGHT / 2,
    overflow: 'hidden',
  },
  fill: { height: '100%', borderRadius: HEIGHT / 2 },
});
