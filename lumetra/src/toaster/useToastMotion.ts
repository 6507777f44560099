import { useEffect, useEffectEvent, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { SCREEN_WIDTH, scaleWidth } from '../scaling';

const DISPLAY_MS = 5000;
const SLIDE_MS = 800;
const SWIPE_DISTANCE = scaleWidth(20);

const slide = {
  duration: SLIDE_MS,
  easing: Easing.out(Easing.cubic),
  // With reduced motion the toast fades, with the same duration.
  reduceMotion: ReduceMotion.Never,
};

/** Slides a toast in to its distance from the top, and out again after its timeout, a swipe or a call of `hide`. */
export function useToastMotion(top: number, onExited: () => void) {
  const isMotionReduced = useReducedMotion();
  const [isLeaving, setIsLeaving] = useState(false);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const height = useSharedValue(0);
  /** 1 above the top edge of the screen, 0 when fully visible. */
  const hiddenProgress = useSharedValue(1);

  const hide = () => setIsLeaving(true);
  const reportHidden = useEffectEvent(onExited);

  useEffect(() => {
    const timer = setTimeout(
      isLeaving ? () => reportHidden() : () => setIsLeaving(true),
      isLeaving ? SLIDE_MS : DISPLAY_MS,
    );
    return () => clearTimeout(timer);
  }, [isLeaving]);

  useEffect(() => {
    if (!isLeaving) return;
    const isSwipedAside = !isMotionReduced && Math.abs(x.get()) > SWIPE_DISTANCE;
    if (isSwipedAside) x.set(withTiming(Math.sign(x.get()) * SCREEN_WIDTH, slide));
    else hiddenProgress.set(withTiming(1, slide));
  }, [isLeaving, isMotionReduced, hiddenProgress, x]);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    if (height.get() === 0) hiddenProgress.set(withTiming(0, slide));
    height.set(nativeEvent.layout.height);
  };

  const swipe = Gesture.Pan()
    .enabled(!isLeaving)
    .onUpdate(({ translationX, translationY }) => {
      const isAside = Math.abs(translationX) > Math.abs(translationY);
      x.set(isAside ? translationX : 0);
      y.set(isAside ? 0 : Math.min(0, translationY));
    })
    .onEnd(() => {
      if (Math.abs(x.get()) > SWIPE_DISTANCE || -y.get() > SWIPE_DISTANCE) {
        scheduleOnRN(hide);
      } else {
        x.set(withTiming(0));
        y.set(withTiming(0));
      }
    });

  const style = useAnimatedStyle(() => {
    const away = hiddenProgress.get();
    if (height.get() === 0) return { opacity: 0 };
    if (isMotionReduced) return { opacity: 1 - away };
    return {
      opacity: 1,
      transform: [{ translateX: x.get() }, { translateY: y.get() - away * (top + height.get() + y.get()) }],
    };
  });

  return { hide, swipe, style, onLayout };
}
