import { useEffect } from 'react';
import {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

const SWING = { duration: 750 };

/** The style that moves a card and its hand gently up and down. */
export function useWalkthroughSwingAnimation() {
  const offset = useSharedValue(0);
  useEffect(() => {
    offset.set(withSequence(withTiming(-2, SWING), withRepeat(withTiming(2, SWING), -1, true)));
    return () => cancelAnimation(offset);
  }, [offset]);
  return useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
}
