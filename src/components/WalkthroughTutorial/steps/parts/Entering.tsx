import { type ReactNode, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

interface EnteringProps {
  /** The offset from which it moves into its place. */
  from: { x?: number; y?: number };
  durationMs: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Moves and fades in. Unlike a layout animation, it lets its place change on the way. */
export function Entering({ from, durationMs, style, children }: EnteringProps) {
  const { x = 0, y = 0 } = from;
  const remaining = useSharedValue(1);
  useEffect(() => {
    remaining.set(withTiming(0, { duration: durationMs, easing: Easing.out(Easing.cubic) }));
  }, [remaining, durationMs]);
  const motion = useAnimatedStyle(() => ({
    opacity: 1 - remaining.get(),
    transform: [{ translateX: remaining.get() * x }, { translateY: remaining.get() * y }],
  }));
  return (
    <Animated.View pointerEvents="box-none" style={[style, motion]}>
      {children}
    </Animated.View>
  );
}
