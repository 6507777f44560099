import { scaleHeight, scaleWidth, useControlName } from '@orlenta/lumetra';
import { type ReactNode, useEffect } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { useTypedLumetraTheme } from '#/hooks';

const PULSE_MS = 800;

/**
 * A placeholder for content that is loading: its blocks pulse together, and screen readers hear one progress bar.
 *
 * @example
 * <Skeleton style={styles.list}>
 *   <SkeletonBlock height={scaleHeight(72)} />
 * </Skeleton>
 */
export function Skeleton({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const nameOf = useControlName();
  const opacity = useSharedValue(1);
  const pulse = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  useEffect(() => {
    opacity.set(withRepeat(withTiming(0.5, { duration: PULSE_MS }), -1, true));
    return () => cancelAnimation(opacity);
  }, [opacity]);

  return (
    <Animated.View accessible role="progressbar" aria-label={nameOf('loading')} style={[style, pulse]}>
      {children}
    </Animated.View>
  );
}

export function SkeletonBlock(style: ViewStyle) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const backgroundColor = themeValueProvider.getColor('globalUiCoolGray50');
  return <View style={{ backgroundColor, borderRadius: scaleWidth(12), ...style }} />;
}

/** In place of a form or a list of details. */
export const SkeletonRows = ({ count }: { count: number }) => (
  <Skeleton style={{ gap: scaleHeight(16), marginTop: scaleHeight(16) }}>
    {Array.from({ length: count }, (_, row) => (
      <SkeletonBlock key={row} height={scaleHeight(56)} />
    ))}
  </Skeleton>
);
