import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

const ROTATION_MS = 900;

/** The animated style of a spinner. Each rotation starts fast and ends slower. */
export function useSpinStyle(isActive = true) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(
      isActive ? withRepeat(withTiming(1, { duration: ROTATION_MS, easing: Easing.linear }), -1) : 0,
    );
    return () => cancelAnimation(progress);
  }, [isActive, progress]);
  return useAnimatedStyle(() => ({
    transform: [{ rotate: `${interpolate(progress.get(), [0, 0.4, 1], [0, 240, 360])}deg` }],
  }));
}
