import { ignoreDoublePress } from '@orlenta/platform';
import { useEffect, useEffectEvent, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
  type SharedValue,
  type WithTimingConfig,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { SCREEN_HEIGHT, SCREEN_WIDTH } from '../../scaling';
import type { HiddenStyle } from './modalAnimations';

export interface ModalMotion {
  isVisible: boolean;
  /** A sheet starts just below the bottom edge; a card must travel from the middle of the screen. */
  position: 'center' | 'bottom';
  backdropOpacity: number;
  entry: HiddenStyle;
  exit: HiddenStyle;
  entryMs: number;
  exitMs: number;
  onWillShow?: () => void;
  onShown?: () => void;
  onWillHide?: () => void;
  onHidden: () => void;
}

/** The drag offset of the modal. */
export interface ModalDrag {
  x: SharedValue<number>;
  y: SharedValue<number>;
  /** The vertical offset at which the modal is off screen. */
  exitDistance: SharedValue<number>;
  /** A closing modal no longer follows the drag. */
  isLeaving: SharedValue<boolean>;
}

const FADE: HiddenStyle = { opacity: 0 };

const timing = (duration: number): WithTimingConfig => ({
  duration,
  easing: Easing.out(Easing.cubic),
  // With reduced motion the modal fades, with the same duration.
  reduceMotion: ReduceMotion.Never,
});

/** Runs the modal's entry and exit animations and calls the lifecycle callbacks. */
export function useModalMotion(modal: ModalMotion) {
  const { isVisible, position, backdropOpacity } = modal;
  const isMotionReduced = useReducedMotion();
  const [isLaidOut, setIsLaidOut] = useState(false);

  const hiddenStyle = useSharedValue(isMotionReduced ? FADE : modal.entry);
  const hiddenProgress = useSharedValue(1);
  const backdrop = useSharedValue(0);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const exitDistance = useSharedValue(SCREEN_HEIGHT);
  const isLeaving = useSharedValue(false);

  const report = useEffectEvent((event: 'onWillShow' | 'onShown' | 'onWillHide' | 'onHidden') => {
    modal[event]?.();
  });

  const enter = useEffectEvent((onEnd: () => void) => {
    const entering = timing(modal.entryMs);
    isLeaving.set(false);
    backdrop.set(withTiming(1, entering));
    x.set(withTiming(0, entering));
    y.set(withTiming(0, entering));
    hiddenProgress.set(
      withTiming(0, entering, (isFinished) => {
        if (isFinished) scheduleOnRN(onEnd);
      }),
    );
  });

  const leave = useEffectEvent((onEnd: () => void) => {
    const end = (isFinished?: boolean) => {
      'worklet';
      if (isFinished) scheduleOnRN(onEnd);
    };
    const leaving = timing(modal.exitMs);
    const [dragX, dragY] = [x.get(), y.get()];
    isLeaving.set(true);
    backdrop.set(0);
    if (isMotionReduced || (!dragX && !dragY)) {
      hiddenStyle.set(isMotionReduced ? FADE : modal.exit);
      hiddenProgress.set(withTiming(1, leaving, end));
    } else if (Math.abs(dragX) > Math.abs(dragY)) {
      x.set(withTiming(Math.sign(dragX) * SCREEN_WIDTH, leaving, end));
    } else {
      y.set(withTiming(Math.sign(dragY) * exitDistance.get(), leaving, end));
    }
  });

  useEffect(() => report(isVisible ? 'onWillShow' : 'onWillHide'), [isVisible]);

  useEffect(() => {
    if (!isLaidOut) return;
    if (isVisible) {
      enter(() => {
        // A second press can also come when the controls have only just reached their places.
        ignoreDoublePress();
        report('onShown');
      });
    } else leave(() => report('onHidden'));
  }, [isVisible, isLaidOut]);

  const contentStyle = useAnimatedStyle(() => {
    const { opacity = 1, scale = 1, side } = hiddenStyle.get();
    const away = hiddenProgress.get();
    const shift = side ? away * exitDistance.get() * (side === 'below' ? 1 : -1) : 0;
    return {
      opacity: 1 - away * (1 - opacity),
      transform: [
        { translateX: x.get() },
        { translateY: y.get() + shift },
        { scale: 1 - away * (1 - scale) },
      ],
    };
  });

  const backdropStyle = useAnimatedStyle(() => {
    const dragged = Math.min(1, Math.abs(x.get()) / SCREEN_WIDTH + Math.abs(y.get()) / exitDistance.get());
    return { opacity: backdropOpacity * backdrop.get() * (1 - dragged) };
  });

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    exitDistance.set(position === 'bottom' ? height : (SCREEN_HEIGHT + height) / 2);
    setIsLaidOut(true);
    // A switch that shows or hides a part of the sheet moves away, and its backdrop or another switch takes its place.
    ignoreDoublePress();
  };

  const drag: ModalDrag = { x, y, exitDistance, isLeaving };
  return { contentStyle, backdropStyle, onLayout, drag };
}
