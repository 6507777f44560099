import { scaleHeight } from '@orlenta/lumetra';
import { useEffect } from 'react';
import {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const LEAVE = { duration: 300 };
const BOUNCE = { duration: 150 };
const BOUNCE_DELAY_MS = 200;
const SPRING = { mass: 1, stiffness: 100 };

/** The cards bounce in from below; they and the button fade when the menu closes. */
export function useMenuMotion() {
  const entryOffset = useSharedValue(scaleHeight(100));
  const scale = useSharedValue(1);
  const exitOffset = useSharedValue(0);
  const cardsOpacity = useSharedValue(1);
  const buttonOpacity = useSharedValue(1);

  useEffect(() => {
    entryOffset.set(withSpring(0, { ...SPRING, damping: 20 }));
    const bounce = withSequence(
      withTiming(1.2, BOUNCE),
      withTiming(0.95, BOUNCE),
      withTiming(1.1, BOUNCE),
      withSpring(1, { ...SPRING, damping: 10 }),
    );
    scale.set(withDelay(BOUNCE_DELAY_MS, bounce));
  }, [entryOffset, scale]);

  const cardsStyle = useAnimatedStyle(() => ({
    opacity: cardsOpacity.get(),
    transform: [{ translateY: entryOffset.get() + exitOffset.get() }, { scale: scale.get() }],
  }));
  const buttonStyle = useAnimatedStyle(() => ({ opacity: buttonOpacity.get() }));

  const leave = (onEnd: () => void) => {
    exitOffset.set(withTiming(50, LEAVE));
    cardsOpacity.set(withTiming(0, LEAVE));
    buttonOpacity.set(
      withTiming(0, LEAVE, (isFinished) => {
        if (isFinished) scheduleOnRN(onEnd);
      }),
    );
  };
  return { cardsStyle, buttonStyle, leave };
}
